#pragma once

#include <string>

// Dates and durations as texts. All of them take milliseconds; a date counts from 1970 and shows in the device's own time.
class DateFormatUtil {
public:
    // "yyyy-MM-dd HH:mm" and the other eight patterns of the game.
    explicit DateFormatUtil(std::string pattern)
        : pattern_(std::move(pattern))
    {
    }
    std::string format(double date) const;

    static int getDatePart(double date, int part); // 1 to 6: year to second; a date of 0 is now
    static std::string getCountDown(double moment); // until a day after the moment
    // All of it, from the largest unit down to the seconds: "1分30秒". A gap may part each number from its unit.
    static std::string getTimeLeft(double duration, const char* gap = "");
    static std::string getLessTime(double duration) { return getTimeLeft(duration); }
    static std::string getCountMinute(double duration); // minutes and seconds of the hour, with unit words
    static std::string getLessCountTime(double duration); // the same as "m:s"
    static std::string getMinuteSecond(double duration, int part = 1); // 1: the minutes of the hour, 2: the seconds

private:
    std::string pattern_;
};
