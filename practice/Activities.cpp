#include "practice/Activities.h"

#include "common/ConstantNames.h"
#include "platform/Text.h"
#include "practice/Rowdy.h"
#include "practice/World.h"

#include <algorithm>

namespace practice::activities {

namespace {

using N = ConstantNames;
const std::vector<int> forEverybody {N::Act_PlayerBid, N::ACT_MatchQuiz, N::ACT_SevenDayBag};
// A newcomer is left in peace by whatever wants his coupons. Then one of each list comes, and when he knows the game the rest.
constexpr int levelOfEvents = 5, levelOfAll = 15;
const std::vector<int> standing {N::ACT_FirstPay, N::ACT_Luck};
const std::vector<int> ofTheDay[]
    = {{N::ACT_Carnival, N::ACT_DAYCONSUME1}, {N::ACT_THANKDAY, N::ACT_SHOP}, {N::ACT_Strong1, N::ACT_CHARGE},
        {N::ACT_DAYCONSUME2}, {N::ACT_GAMEEND, N::ACT_BIGCHARGE}, {N::ACT_Strong2, N::ACT_CONSUME}}; // in turns
constexpr int daysOfNovice = 7;

std::vector<int> ofCalendar(const Club& club)
{
    std::vector<int> ids = forEverybody;
    const std::ptrdiff_t most = club.level() >= levelOfAll ? 2 : club.level() >= levelOfEvents ? 1 : 0;
    for (const std::vector<int>& some : {standing, ofTheDay[std::size_t(club.server().day()) % std::size(ofTheDay)]})
        std::ranges::copy_n(some.begin(), std::min(most, std::ssize(some)), std::back_inserter(ids));
    if (dayOfClub(club) > daysOfNovice)
        std::erase(ids, N::ACT_SevenDayBag);
    if (club.kept("firstPay")["given"].truth())
        std::erase(ids, N::ACT_FirstPay);
    return ids;
}

Value recordsOf(const Club& club)
{
    const PracticeServer& server = club.server();
    const std::string today = text::split(server.date(), " ")[0];
    const List<Value> records;
    for (const int id : running(club))
        records.push({{"sysAtvId", id}, {"status", 1}, {"startTime", today + " 00:00"}, {"endTime", today + " 23:59"}});
    return {{"sysAtvDataList", records}};
}

void run(PracticeServer& server, const Value& which)
{
    server.memory.set("running", which);
    server.push(Service::ACTIVITYCHANGE, done());
}

void runThese(Order& order)
{
    const List<Value> ids;
    for (std::size_t i = 0; i < order.words.size(); ++i)
        if (order.word(i) != "all")
            ids.push(order.number(i));
        else {
            for (const int id : forEverybody)
                ids.push(id);
            for (const int id : standing)
                ids.push(id);
            for (const std::vector<int>& some : ofTheDay)
                for (const int id : some)
                    ids.push(id);
        }
    run(order.server, ids);
}

const Answers activityAnswers = {
    {Service::ACTIVITYLIST,
        [](Guest& guest, const Value&) {
            return Reply {"SysAtvListData", recordsOf(guest.club)};
        }},
};

const OnFound firstDay([](const Club& club) { dayOfClub(club); });
const OnLoad atLoad([](const Club& club, Value& load) {
    load.set("activeData", recordsOf(club));
    const List<Value> shown;
    for (const int id : running(club))
        shown.push(id);
    club.kept("activities").set("shown", shown);
});
const OnNewDay turnOfCalendar([](PracticeServer& server) {
    if (server.memory["running"].isText())
        server.push(Service::ACTIVITYCHANGE, done());
});

const Orders activityOrders = {
    {"activities", "[ID]… or all: these run from now on, and no others", runThese},
    {"calendar", "from now on the activities take turns by the day", [](Order& order) { run(order.server, "calendar"); }},
};

}

std::vector<int> running(const Club& club)
{
    const Value which = club.server().memory["running"];
    if (which.none())
        return {N::Act_PlayerBid};
    std::vector<int> ids;
    if (!which.isList())
        ids = ofCalendar(club);
    else
        for (const Value& id : which.list())
            ids.push_back(id.integer());
    const auto has = [&ids](int id) { return std::ranges::count(ids, id) > 0; };
    if (has(N::ACT_THANKDAY) && !has(N::Act_LotteryDraw))
        ids.push_back(N::Act_LotteryDraw); // while it runs the shop sells hearts
    return ids;
}

bool runs(const Club& club, int activity)
{
    return std::ranges::count(running(club), activity) > 0;
}

bool pays(const Club& club, int activity)
{
    const bool byCalendar = club.server().memory["running"].isText(); // an order ends the others at once
    return runs(club, activity)
        || (byCalendar && std::ranges::count(club.kept("activities")["shown"].list(), Value(activity)) > 0);
}

int dayOfClub(const Club& club)
{
    Value novice = club.kept("novice");
    if (!novice.has("firstDay") || novice["firstDay"].integer() > club.server().day()) // the device's clock was put right
        novice.set("firstDay", club.server().day());
    return club.server().day() - novice["firstDay"].integer() + 1;
}

void grant(const Club& club, const std::string& items, const std::string& equipment, const std::string& why)
{
    for (const std::string& entry : text::split(items, ","))
        if (const auto parts = text::split(entry, ":"); parts.size() == 2)
            club.give(text::toInt(parts[0]), text::toInt(parts[1]), why);
    for (const std::string& entry : text::split(equipment, ","))
        if (!entry.empty())
            club.giveEquipment(text::toInt(text::split(entry, ":")[0]), why);
}

std::string ranking(PracticeServer& server, const Value& counts)
{
    std::vector<std::pair<int, int>> ranked; // count and club
    const Ref<Table> all = counts.table();
    for (const auto& [id, count] : *all)
        ranked.emplace_back(count.integer(), text::toInt(id));
    std::ranges::sort(ranked, std::greater());
    std::string lines;
    for (const auto& [count, id] : ranked)
        lines += std::to_string(id) + ":" + rowdy::name(server, clubs::of(server, id).name()) + ":" + std::to_string(count) + ",";
    return lines;
}

}
