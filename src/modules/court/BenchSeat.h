#pragma once

#include "modules/court/Place.h"

namespace court {

// The six seats, and below them what the squad is worth, what it earns and what it may earn.
class BenchSeat final : public View {
public:
    BenchSeat();

    void flush(); // seats the bench players in the order of the roster
    void initData();
    void showUnlockTip(Task unlock);

    std::vector<Ref<Place>> benArr;

private:
    void seat(const std::function<bool(int salary, int other)>& before);
    void roll(const std::string& field, int value, const char* color);

    std::map<std::string, TimerId> rolls_;
};

}
