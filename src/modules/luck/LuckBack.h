#pragma once

#include "common/base/BaseMC.h"
#include "modules/luck/ring.h"
#include "records/events.h"

namespace luck {

// The cabinet of the lucky draw: a ring of prizes round the one that was won, and the row of login days.
class LuckBack final : public BaseMC {
public:
    LuckBack();
    void wire(const Ref<Mediator>& mediator, Task start, Task share);
    void init(const std::vector<int>& ring, const TeamLoginDayData& state);
    void showCounts(const TeamLoginDayData& state);
    void spin(int cell, int prize, Task landed); // nothing can be touched meanwhile

private:
    void showDays(int tier, int loginDays);
    void setBtns(bool drawsLeft);
    void move(std::size_t phase);
    void setSelect();
    void holdInput(bool held);

    const Ref<View> u;
    std::array<Phase, 3> round {};
    int cur = 0; // the cell that the light visits next
    int prize_ = 0;
    Task landed_;
    TimerId timeId = 0;
};

}
