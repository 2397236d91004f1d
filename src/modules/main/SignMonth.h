#pragma once

#include "modules/main/SignReward.h"
#include "records/generic.h"

#include <optional>
#include <vector>

namespace hub {

// The server's month, as its answer to DAYSIGN_ENTRY tells it.
struct SignMonth {
    static std::optional<SignMonth> of(const DefaultData& reply); // none when it names no day of the calendar

    enum class Reward { tooEarly, waits, claimed };
    Reward reward(int index) const;
    bool isSigned(int day) const;
    int signedDays() const;
    int dayInCell(int cell) const; // cells count from 0, seven a row from Sunday; 0: it is blank

    int year, month, today;
    int firstWeekday, length;
    std::vector<std::string> dayFlags, weekFlags;
};

}
