// What a club gets for coming every day: activity points, the lucky draw, and the gifts of its first week.
#include "platform/Text.h"
#include "practice/Activities.h"
#include "practice/HotNumbers.h"
#include "practice/Leagues.h"
#include "practice/World.h"

#include <algorithm>

namespace practice::everyDay {

namespace {

// --- Activity points: those of a task come with the deed that completes it ---

struct DailyTask {
    int id;
    const char* deed;
    int times, points;
};
// On each day of the week, from Monday on, one of the first six counts twice; on Sunday all do.
constexpr DailyTask dailyTasks[] = {{2, "dailyMission", 2, 10}, {3, "hallMatch", 3, 15}, {7, "strengthen", 2, 10},
    {4, "teamMatch", 1, 10}, {13, "rankFight", 3, 15}, {1, "leagueMission", 2, 10}, {12, "enterDraft", 1, 5}};
constexpr int sunday = 6, firstWelfare = 21;

int weekday(const Club& club)
{
    return (club.server().day() + 3) % 7;
}

int pointsOf(const Club& club, const DailyTask& task)
{
    return task.points * (weekday(club) == sunday || weekday(club) == &task - dailyTasks ? 2 : 1);
}

const OnDeed earnPoints([](const Club& club, const std::string& deed, int times) {
    for (const DailyTask& task : dailyTasks) {
        const int done = club.today("deeds")[deed].integer();
        if (deed != task.deed || done < task.times || done - times >= task.times)
            continue;
        increase(club.team(), "liveCount", pointsOf(club, task));
        if (const ClubLeague league = leagues::of(club))
            league.add("liveCount", pointsOf(club, task));
        increase(club.today("activity"), "points", pointsOf(club, task));
    }
});

const OnHotNumbers welfare([](const Club& club, List<Value>& numbers) { numbers.push({{"id", firstWelfare + weekday(club)}}); });

// The client asks for the counters only at its login, so they come anew before the hub shows them.
Reply showPoints(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    List<Value> numbers, tasks;
    OnHotNumbers::run(club, numbers);
    guest.push(Service::LEFTHOTNUM, {"HotNumDataList", {{"hotList", numbers}}});
    for (const DailyTask& task : dailyTasks)
        tasks.push({{"activityId", task.id}, {"liveNum", pointsOf(club, task)}, {"maxNum", task.times},
            {"currentNum", std::min(task.times, club.today("deeds")[task.deed].integer())}});
    return {"ActivityData",
        {{"teamId", club.id()}, {"liveCount", club.team()["liveCount"].integer()}, {"infoList", tasks},
            {"currentCount", club.today("activity")["points"].integer()}}};
}

// --- The lucky draw ---

constexpr const char* luckyRing
    = "117,131,301,111,128,104,164,132,302,112,125,101,306,134,303,114,129,120,165,133,304,115,126,116";

int anyOfRing(PracticeServer& server)
{
    const std::vector<std::string> ring = text::split(luckyRing, ",");
    return text::toInt(ring[server.random(int(ring.size()))]);
}

int drawsOf(const Club& club)
{
    const int days = club.kept("luck")["days"].integer();
    return days >= 6 ? 3 : days >= 3 ? 2 : 1;
}

// A clock that was ahead breaks no row: the one before it goes on.
void countDay(const Club& club)
{
    Value luck = club.kept("luck");
    const int today = club.server().day();
    if (luck["lastDay"].integer() - luck["days"].integer() >= today) // this row has not begun yet
        for (const char* const field : {"days", "lastDay"})
            luck.set(field, luck["before"][field]);
    const int since = today - luck["lastDay"].integer();
    if (since > 1) {
        luck.set("before", {{"days", luck["days"]}, {"lastDay", luck["lastDay"]}});
        luck.set("days", 0);
    }
    if (since > 0)
        increase(luck, "days");
    luck.set("lastDay", today);
}

const OnLoad daysInARow([](const Club& club, Value&) { countDay(club); });
const OnNewDay staysOn([](PracticeServer& server) {
    for (const Ref<Guest>& guest : server.guests())
        if (guest->club && guest->club.kept("luck").has("lastDay"))
            countDay(guest->club);
});

void cameOn(const Club& club, int days)
{
    club.kept("luck").set("days", days);
    club.kept("luck").set("lastDay", club.server().day());
}

const OnReady aFewDays([](const Club& club) { cameOn(club, 4); });

Reply showLuck(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    Value luck = club.kept("luck");
    if (!luck["next"].truth())
        luck.set("next", anyOfRing(guest.server));
    return {"TeamLoginDayData",
        {{"loginDay", luck["days"].integer()}, {"currNum", club.today("luck")["draws"].integer()}, {"maxNum", drawsOf(club)},
            {"propId", luck["next"]}, {"propIds", luckyRing}}};
}

Reply drawLuck(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    Value luck = club.kept("luck");
    if (const int draws = club.today("luck")["draws"].integer(); draws < drawsOf(club) && luck["next"].truth()) {
        club.today("luck").set("draws", draws + 1);
        club.give(luck["next"].integer(), 1, "幸运抽奖");
        luck.set("next", 0);
    }
    return showLuck(guest, asked);
}

// --- The first week ---

constexpr struct {
    const char *items, *equipment = "";
} noviceGifts[] = {{"131:5,117:1", "102:1"}, {"104:2,301:5,111:2"}, {"128:5,120:1", "202:1"}, {"101:2,302:4,112:2"},
    {"129:3,306:1", "403:1"}, {"165:1,303:3,176:1"}, {"164:1,118:1", "604:1"}};

Reply listDays(Guest& guest, const Value&)
{
    const int today = activities::dayOfClub(guest.club);
    const List<Value> days;
    for (int day = 1; const auto& gift : noviceGifts) {
        const bool claimed = guest.club.kept("novice")[std::to_string(day)].truth();
        days.push({{"day", day}, {"props", gift.items}, {"equis", gift.equipment}, {"isReceive", int(claimed)},
            {"isExpired", int(day < today && !claimed)}});
        ++day;
    }
    return {"ActiveLoginDayDateList", {{"list", days}, {"day", today}}};
}

Reply claimDay(Guest& guest, const Value& asked)
{
    const int day = asked["day"].integer();
    Value novice = guest.club.kept("novice");
    if (day != activities::dayOfClub(guest.club) || day < 1 || day > std::ssize(noviceGifts) || novice.has(std::to_string(day)))
        return refused("102001");
    novice.set(std::to_string(day), true);
    activities::grant(guest.club, noviceGifts[day - 1].items, noviceGifts[day - 1].equipment, "七日礼包");
    return done();
}

const Answers answers = {
    {Service::NEWSHOWACTIVEINFO, showPoints},
    {Service::SHOWLUCK, showLuck},
    {Service::GETLUCKPROP, drawLuck},
    {Service::NOVICEBAGDAYLIST, listDays},
    {Service::NOVICEBAGGETAWARD, claimDay},
};

const Orders orders = {
    {"login-days", "DAYS: the manager has come on so many days in a row",
        [](Order& order) { cameOn(order.club, order.number(0)); }},
    {"lucky", "ITEM: the next lucky draw wins it", [](Order& order) { order.club.kept("luck").set("next", order.number(0)); }},
    {"novice-day", "DAY: today is this day of the club's first week",
        [](Order& order) { order.club.kept("novice").set("firstDay", order.server.day() + 1 - order.number(0)); }},
};

}

}
