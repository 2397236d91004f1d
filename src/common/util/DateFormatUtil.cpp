/*
 * Turns dates into calendar texts and durations into counts of units. Dates go through local,
 * which limits them and splits them in the device's time zone, and durations through Clockwork,
 * which limits them too and never falls below 0. The unit words come from the language file
 * through Global::word.
 */
#include "common/util/DateFormatUtil.h"

#include "common/Global.h"
#include "platform/Loop.h"
#include "platform/Text.h"

#include <algorithm>
#include <cstdint>
#include <ctime>
#include <map>

namespace {

constexpr std::int64_t second = 1000, minute = 60 * second, hour = 60 * minute, day = 24 * hour;

// A server may claim any date and duration: what lies further off is told as this.
constexpr double furthest = 1e8 * day;

// As strftime knows them.
const std::map<std::string, const char*> patterns {
    {"yyyy-MM-dd", "%Y-%m-%d"},
    {"yyyy-MM-dd HH:mm", "%Y-%m-%d %H:%M"},
    {"yyyy-MM-dd HH:mm:ss", "%Y-%m-%d %H:%M:%S"},
    {"MM月dd日", "%m月%d日"},
    {"MM月dd日 HH:mm", "%m月%d日 %H:%M"},
    {"yyyy年MM月dd日", "%Y年%m月%d日"},
    {"HH:mm", "%H:%M"},
    {"MM-dd", "%m-%d"},
    {"HH:mm:ss", "%H:%M:%S"},
};

std::tm local(double date)
{
    // The limit comes before the cast, since turning a double that time_t cannot hold into one is
    // undefined.
    const std::time_t seconds = static_cast<std::time_t>(std::clamp(date, -furthest, furthest) / second);
    std::tm parts {};
    localtime_r(&seconds, &parts);
    return parts;
}

std::string counted(std::int64_t number, const char* unit, const char* gap = "")
{
    return std::to_string(number) + gap + Global::word(unit);
}

// A time that has run out stays at 0.
struct Clockwork {
    explicit Clockwork(double duration)
        : all(duration > 0 ? static_cast<std::int64_t>(std::min(duration, furthest)) : 0)
    {
    }
    std::int64_t all;
    // Days have no upper bound but the limit above; each smaller part counts what the next larger
    // unit leaves over. So 90061000 ms are 1 day, 1 hour, 1 minute and 1 second.
    std::int64_t days() const { return all / day; }
    std::int64_t hours() const { return all % day / hour; }
    std::int64_t minutes() const { return all % hour / minute; }
    std::int64_t seconds() const { return all % minute / second; }
};

}

std::string DateFormatUtil::format(double date) const
{
    const auto known = patterns.find(pattern_);
    if (known == patterns.end())
        return "date Valifdate";
    const std::tm parts = local(date);
    char text[64];
    // The count from strftime sets the length of the string. It is 0 when the text does not fit,
    // so a longer pattern may need a larger buffer.
    return {text, std::strftime(text, sizeof text, known->second, &parts)};
}

int DateFormatUtil::getDatePart(double date, int part)
{
    const std::tm parts = local(date == 0 ? Clock::date() : date);
    switch (part) {
    case 1:
        // A tm counts its years from 1900 and its months from 0.
        return parts.tm_year + 1900;
    case 2:
        return parts.tm_mon + 1;
    case 3:
        return parts.tm_mday;
    case 4:
        return parts.tm_hour;
    case 5:
        return parts.tm_min;
    case 6:
        return parts.tm_sec;
    default:
        return 0;
    }
}

std::string DateFormatUtil::getCountDown(double moment)
{
    const Clockwork left(moment + day - Clock::date());
    if (left.all <= 0)
        return "已过期";
    // A moment that is now or still ahead leaves a whole day or more, and hours() would start
    // again from 0. The text therefore stands at 23:59:59 until less than a day is left.
    if (left.all >= day)
        return counted(23, "Hour") + counted(59, "Minute") + counted(59, "Second");
    return counted(left.hours(), "Hour") + text::twoDigits(left.minutes()) + Global::word("Minute")
        + text::twoDigits(left.seconds()) + Global::word("Second");
}

std::string DateFormatUtil::getTimeLeft(double duration, const char* gap)
{
    const Clockwork left(duration);
    std::string text;
    if (left.days() > 0)
        text += counted(left.days(), "Day", gap);
    // Once a larger unit is in the text, the smaller ones follow even at 0: 3605000 ms give 1
    // hour, 0 minutes and 5 seconds, but 5000 ms only the seconds.
    if (left.hours() > 0 || !text.empty())
        text += counted(left.hours(), "Hour", gap);
    if (left.minutes() > 0 || !text.empty())
        text += counted(left.minutes(), "Minute", gap);
    return text + counted(left.seconds(), "Second", gap);
}

std::string DateFormatUtil::getCountMinute(double duration)
{
    const Clockwork left(duration);
    // A part that is 0 is left out, unless both are; then both are shown, so that the text is not
    // empty.
    const bool none = left.minutes() <= 0 && left.seconds() <= 0;
    return (left.minutes() > 0 || none ? counted(left.minutes(), "Minute") : "")
        + (left.seconds() > 0 || none ? counted(left.seconds(), "Second") : "");
}

std::string DateFormatUtil::getLessCountTime(double duration)
{
    const Clockwork left(duration);
    const std::string minutes = std::to_string(left.minutes()), seconds = std::to_string(left.seconds());
    // A part that is 0 goes together with the colon: 120000 ms give "2", 45000 give "45", 65000
    // give "1:5", and 0 gives "0:0".
    if (left.minutes() > 0 && left.seconds() <= 0)
        return minutes;
    return left.seconds() > 0 && left.minutes() <= 0 ? seconds : minutes + ":" + seconds;
}

std::string DateFormatUtil::getMinuteSecond(double duration, int part)
{
    const Clockwork left(duration);
    return part == 1 ? std::to_string(left.minutes()) : part == 2 ? std::to_string(left.seconds()) : "";
}
