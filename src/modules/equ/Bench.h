#pragma once

#include "common/stores/EquConfig.h"
#include "modules/equ/Slot.h"

namespace equ {

class EquBack;

// The catalogue's entry of an article; an empty one when the catalogue lacks it.
int preciousOfType(int type); // the club's purple and orange articles

// Base of the workshop's six panes: slots that take what the manager picks from the lists, and one button. What lies in
// its slots is left out of the lists.
class Bench : public View {
public:
    virtual void selEqu(const Ref<EquiData>&) { }
    virtual void selProp(int) { }
    virtual void count() = 0; // writes cost and rate

    bool holds(const EquiData& article) const;
    int placed(int item) const; // in so many slots

protected:
    Bench(std::string_view symbol, EquBack& back);

    // Each takes the place and the name of its guide. A tap on one of equipment takes that out.
    Ref<Slot> slot(const char* guide, Task tapped = {});
    Ref<Slot> equipmentSlot(const char* guide);
    Ref<Slot> itemSlot(const char* guide, Task tapped = {});
    void takeOffEqu(Slot& slot);
    virtual void takenOff(Slot&) { }
    bool refuses(const char* word) const; // says it, unless it is none

    // The slot is empty at once; its picture flies to another and goes there.
    void fly(Slot& from, const Slot& to, double seconds, Task arrived = {});
    void spin(const Slot& slot, Task turned);
    void flash(const Slot& slot, const char* art = "Equ_Glow");

    EquBack& back_;

private:
    std::vector<Ref<Slot>> equipmentSlots_, itemSlots_;
};

}
