// The calendar on which a manager signs in once a day, and the rewards of its month. kept("daySign"): by month, the days on
// which he did and the weeks whose reward he has.
#include "modules/main/SignReward.h"
#include "platform/Text.h"
#include "practice/World.h"

#include <chrono>

namespace practice {

namespace {

constexpr int signedAlready = 105001, tooFewDays = 105002, claimedAlready = 105003;
constexpr int dailyFunds = 20;

// What a club has done in the server's month.
struct Month {
    explicit Month(const Club& club)
    {
        const std::chrono::year_month_day now {std::chrono::sys_days(std::chrono::days(club.server().day()))};
        const std::string month = std::to_string(int(now.year())) + "-" + std::to_string(unsigned(now.month()));
        today = int(unsigned(now.day()));
        length = int(unsigned((now.year() / now.month() / std::chrono::last).day()));
        date = month + "-" + std::to_string(today);
        Value months = club.kept("daySign");
        if (months.has("month")) { // an older memory knows only one
            const Value only = months.copy();
            months.table()->clear();
            months.set(only["month"].text(), {{"days", only["days"]}, {"weeks", only["weeks"]}});
        }
        if (!months.has(month))
            months.set(month, {{"days", List<Value>()}, {"weeks", List<Value>()}});
        days = months[month]["days"].list();
        claimed = months[month]["weeks"].list();
    }

    int today, length;
    std::string date;
    List<Value> days, claimed;
};

std::string flags(const List<Value>& set, int count)
{
    std::vector<std::string> each;
    for (int number = 1; number <= count; ++number)
        each.push_back(set.contains(number) ? "1" : "0");
    return text::join(each, ":");
}

// These replies carry their result in the flag.
Reply result(int code, const std::string& words = "")
{
    return {"DefaultData", {{"val", words}, {"flag", code}}};
}

Reply entry(Guest& guest, const Value&)
{
    const Month month(guest.club);
    return {
        "DefaultData", {{"val", flags(month.days, month.length)}, {"gamedatetime", flags(month.claimed, 3) + ":" + month.date}}};
}

Reply sign(Guest& guest, const Value&)
{
    const Month month(guest.club);
    if (month.days.contains(month.today))
        return result(signedAlready);
    month.days.push(month.today);
    guest.club.earn(funds, dailyFunds, "每日签到");
    guest.club.did("daySign");
    return result(0, "签到成功，资金 +" + std::to_string(dailyFunds) + "万！");
}

Reply claim(Guest& guest, const Value& asked)
{
    const Month month(guest.club);
    const int step = asked["step"].integer();
    const auto& rewards = hub::SignReward::all;
    if (step < 1 || step > std::ssize(rewards) || month.days.count() < rewards[step - 1].days)
        return result(tooFewDays);
    if (month.claimed.contains(step))
        return result(claimedAlready);
    month.claimed.push(step);
    const hub::SignReward& reward = rewards[step - 1];
    const std::string why = "签到礼包";
    if (reward.funds)
        guest.club.earn(funds, reward.funds, why);
    for (const auto& [item, count] : reward.items)
        guest.club.give(item, count, why);
    if (reward.equipment)
        guest.club.giveEquipment(reward.equipment, why);
    return result(0, "礼包领到了，已经放进背包！");
}

Reply notSigned(int code)
{
    return result(code);
}

const Refusals refusals = {{Service::DAYSIGN_SIGN, notSigned}, {Service::DAYSIGN_GETREWARD, notSigned}};

const Answers answers = {{Service::DAYSIGN_ENTRY, entry}, {Service::DAYSIGN_SIGN, sign}, {Service::DAYSIGN_GETREWARD, claim}};

const Orders orders = {
    {"signed", "DAYS: the club has signed in on the first days of this month, before today",
        [](Order& order) {
            const Month month(order.club);
            month.days.clear();
            for (int day = 1; day < month.today && day <= order.number(0); ++day)
                month.days.push(day);
        }},
};

}

}
