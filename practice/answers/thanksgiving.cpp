// The thanksgiving event: blessings between clubs, and the lottery that is paid with hearts. memory["feast"]: what all clubs
// share today, the `blessings` sent, by club, and the pieces `left`, by id.
#include "common/ConstantNames.h"
#include "platform/Text.h"
#include "practice/Activities.h"
#include "practice/Chat.h"
#include "practice/World.h"

namespace practice::thanksgiving {

namespace {

constexpr int blessingsADay = 10, heartsOfFirst = 5;
constexpr const char* why = "感恩回馈";

struct Stock {
    int id, type, count;
};
constexpr Stock stocks[]
    = {{615, 2, 2}, {208, 2, 5}, {118, 1, 10}, {304, 1, 20}, {104, 1, 60}, {302, 1, 120}, {128, 1, 200}, {131, 1, 300}};

Value feastOf(PracticeServer& server)
{
    if (!server.memory.has("feast")) {
        Value blessings, left;
        for (int at = 0; at < 4; ++at)
            blessings.set(clubs::neighbours()[at * 3]["teamId"].text(), 7 - 2 * at + server.day() % 2);
        for (const Stock& stock : stocks)
            left.set(std::to_string(stock.id), stock.count);
        server.memory.set("feast", {{"blessings", blessings}, {"left", left}});
    }
    return server.memory["feast"];
}

int leftOf(PracticeServer& server, const Stock& stock)
{
    return feastOf(server)["left"][std::to_string(stock.id)].integer();
}

// --- Blessings ---

int sentBy(const Club& club)
{
    return club.today("thanks")["sent"].integer();
}

Reply showBlessings(Guest& guest, const Value&)
{
    return {"DefaultData",
        {{"val", std::to_string(sentBy(guest.club))},
            {"gamedatetime", activities::ranking(guest.server, feastOf(guest.server)["blessings"])}}};
}

Reply bless(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const Club other = clubs::named(guest.server, asked["friendTeamName"]);
    if (!activities::runs(club, ConstantNames::ACT_THANKDAY))
        return activities::notRunning();
    if (!other || other == club)
        return refused("123103");
    if (sentBy(club) >= blessingsADay)
        return refused("123104");
    club.today("thanks").set("sent", sentBy(club) + 1);
    feastOf(guest.server)["blessings"].set(std::to_string(club.id()), sentBy(club));
    if (sentBy(club) <= 3)
        club.give(ConstantNames::Prop_Heart, 1, why);
    chat::whisper(club, other, asked["msg"].text());
    return done();
}

const OnNewDay rewardTheKindest([](PracticeServer& server) {
    const Value over = server.memory["feast"];
    if (over.none())
        return;
    server.memory.table()->remove("feast");
    const std::vector<std::string> ranks = text::split(activities::ranking(server, over["blessings"]), ",");
    for (int rank = 0; rank < heartsOfFirst && rank + 1 < std::ssize(ranks); ++rank)
        clubs::of(server, text::toInt(ranks[rank])).give(ConstantNames::Prop_Heart, heartsOfFirst - rank, why);
});

// --- The lottery: every piece that is left is as likely ---

Reply prizes(PracticeServer& server)
{
    const List<Value> all;
    for (const Stock& stock : stocks)
        all.push({{"id", stock.id}, {"type", stock.type}, {"num", leftOf(server, stock)}});
    return {"SysAtvLottoData", {{"prizeList", all}}};
}

int piecesLeft(PracticeServer& server)
{
    int sum = 0;
    for (const Stock& stock : stocks)
        sum += leftOf(server, stock);
    return sum;
}

std::string drawOne(const Club& club)
{
    PracticeServer& server = club.server();
    const Stock* drawn = stocks;
    for (int piece = server.random(piecesLeft(server)); piece >= leftOf(server, *drawn); ++drawn)
        piece -= leftOf(server, *drawn);
    increase(feastOf(server)["left"], std::to_string(drawn->id), -1);
    if (drawn->type == 1)
        club.give(drawn->id, 1, why);
    else
        club.giveEquipment(drawn->id, why);
    return (drawn->type == 1 ? league::item(drawn->id) : league::article(drawn->id))["name"].text();
}

Reply draw(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const bool many = asked["tp"].integer() == 2;
    const int draws = many ? 6 : 1;
    if (!activities::runs(club, ConstantNames::ACT_THANKDAY))
        return activities::notRunning();
    if (piecesLeft(guest.server) < draws)
        return refused("123105");
    if (!club.take(ConstantNames::Prop_Heart, many ? 5 : 1, why))
        return refused("101507");
    std::map<std::string, int> won;
    for (int one = 0; one < draws; ++one)
        ++won[drawOne(club)];
    std::vector<std::string> names;
    for (const auto& [name, count] : won)
        names.push_back(name + "×" + std::to_string(count));
    guest.server.push(Service::HOLIDAYLOTTERYDRAWPUSH, prizes(guest.server));
    return {"DefaultData", {{"val", "0"}, {"gamedatetime", "恭喜经理，抽到" + text::join(names, "、") + "！"}}};
}

const Answers answers = {
    {Service::SINGLE_PLAYER_INFO, showBlessings},
    {Service::SINGLE_BLESS, bless},
    {Service::ACT_AUTUMN_MAIN_LOTTERY, [](Guest& guest, const Value&) { return prizes(guest.server); }},
    {Service::ACT_AUTUMN_LOTTERY, draw},
};

}

}
