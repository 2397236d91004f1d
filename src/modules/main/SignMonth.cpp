#include "modules/main/SignMonth.h"

#include "platform/Text.h"

#include <chrono>

namespace hub {

std::optional<SignMonth> SignMonth::of(const DefaultData& reply)
{
    namespace chrono = std::chrono;
    const std::vector<std::string> parts = text::split(text::replaced(reply.gamedatetime, "-", ":"), ":");
    if (parts.size() < 6)
        return {};
    const int year = text::toInt(parts[3]), month = text::toInt(parts[4]), today = text::toInt(parts[5]);
    if (year < 1 || year > 9999 || month < 1 || month > 12)
        return {};
    const chrono::year_month whole = chrono::year(year) / month;
    const int length = int(unsigned((whole / chrono::last).day()));
    if (today < 1 || today > length)
        return {};
    const int firstWeekday = int(chrono::weekday(chrono::sys_days(whole / 1)).c_encoding());
    return SignMonth {year, month, today, firstWeekday, length, text::split(reply.val, ":"), parts};
}

bool SignMonth::isSigned(int day) const
{
    return day >= 1 && day <= int(dayFlags.size()) && dayFlags[day - 1] == "1";
}

int SignMonth::signedDays() const
{
    int count = 0;
    for (int day = 1; day <= length; ++day)
        count += isSigned(day);
    return count;
}

int SignMonth::dayInCell(int cell) const
{
    const int day = cell - firstWeekday + 1;
    return day >= 1 && day <= length ? day : 0;
}

SignMonth::Reward SignMonth::reward(int index) const
{
    if (signedDays() < SignReward::all[index].days)
        return Reward::tooEarly;
    return weekFlags[index] == "1" ? Reward::claimed : Reward::waits;
}

}
