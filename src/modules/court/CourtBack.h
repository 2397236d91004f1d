#pragma once

#include "modules/court/BenchSeat.h"
#include "modules/court/Doors.h"
#include "modules/court/MoveInHand.h"

namespace court {

// The home court: the starting five, the bench, the jar and the doors. It shows who is picked up; what may be done with him is
// for the mediators to say.
class CourtBack final : public View {
public:
    CourtBack();

    void flush(); // from the roster; whoever is picked up goes back
    std::vector<Ref<Place>> places() const; // the slots, then the seats
    void showChangeMode(bool on, bool withRoom);
    void showDrinkStatusBar(int stock, Task tapped);

    void pickUp(Place& place);
    void putDown();
    bool holds(const DisplayObject& touched) const; // it belongs to the player who is picked up
    void advise(); // marks for the guide who had best come on, or whose place he who is picked up should take
    void showNumber(int shift, const Place& over); // it goes along with the player who is there

    const Ref<MoveInHand> hand = make<MoveInHand>();
    std::vector<Ref<Place>> posArr;
    const Ref<BenchSeat> benchSeat = make<BenchSeat>();

private:
    void drawSlots();
    void mark(const char* symbol, const std::string& name, const Place& place);

    const Ref<Container> marks_ = make<Container>(); // lights, beneath the figures
    const Ref<Container> drag = make<Container>(); // the floating figure; it never follows the finger
    Ref<Tween> lifting_, fading_;
    std::map<int, Weak<Container>> numbers_; // by player
    Ref<Doors> doors_;
};

// The jar as it looks with this stock.
Ref<View> jarOf(int stock);

}
