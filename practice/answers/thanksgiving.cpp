// The thanksgiving event: blessings between clubs, and the lottery that is paid with hearts.
#include "common/ConstantNames.h"
#include "platform/Text.h"
#include "practice/Activities.h"
#include "practice/Chat.h"
#include "practice/World.h"

#include <numeric>

namespace practice::thanksgiving {

namespace {

constexpr int blessingsADay = 10, heartsOfFirst = 5;
constexpr const char* why = "感恩回馈";

struct Stock {
    int id, type, count;
};
constexpr Stock stocks[]
    = {{615, 2, 2}, {208, 2, 5}, {118, 1, 10}, {304, 1, 20}, {104, 1, 60}, {302, 1, 120}, {128, 1, 200}, {131, 1, 300}};

// What all clubs share today.
struct Feast {
    explicit Feast(PracticeServer& server)
    {
        for (int at = 0; at < 4; ++at)
            blessings.set(clubs::neighbours()[at * 3]["teamId"].text(), 7 - 2 * at + server.day() % 2);
        for (const Stock& stock : stocks)
            left.push_back(stock.count);
    }
    Value blessings = Value::emptyTable(); // sent, by club
    std::vector<int> left;
};

struct Today {
    std::optional<Feast> feast;
};

Feast& feastOf(PracticeServer& server)
{
    std::optional<Feast>& feast = server.state<Today>().feast;
    return feast ? *feast : feast.emplace(server);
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
            {"gamedatetime", activities::ranking(guest.server, feastOf(guest.server).blessings)}}};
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
    feastOf(guest.server).blessings.set(std::to_string(club.id()), sentBy(club));
    if (sentBy(club) <= 3)
        club.give(ConstantNames::Prop_Heart, 1, why);
    chat::whisper(club, other, asked["msg"].text());
    return done();
}

const OnNewDay rewardTheKindest([](PracticeServer& server) {
    const std::optional<Feast> over = std::exchange(server.state<Today>().feast, std::nullopt);
    if (!over)
        return;
    const std::vector<std::string> ranks = text::split(activities::ranking(server, over->blessings), ",");
    for (int rank = 0; rank < heartsOfFirst && rank + 1 < std::ssize(ranks); ++rank)
        clubs::of(server, text::toInt(ranks[rank])).give(ConstantNames::Prop_Heart, heartsOfFirst - rank, why);
});

// --- The lottery: every piece that is left is as likely ---

Reply prizes(PracticeServer& server)
{
    const List<Value> all;
    for (std::size_t at = 0; at < std::size(stocks); ++at)
        all.push({{"id", stocks[at].id}, {"type", stocks[at].type}, {"num", feastOf(server).left[at]}});
    return {"SysAtvLottoData", {{"prizeList", all}}};
}

int piecesLeft(PracticeServer& server)
{
    return std::reduce(feastOf(server).left.begin(), feastOf(server).left.end());
}

std::string drawOne(const Club& club)
{
    std::vector<int>& left = feastOf(club.server()).left;
    std::size_t at = 0;
    for (int piece = club.server().random(piecesLeft(club.server())); piece >= left[at]; ++at)
        piece -= left[at];
    --left[at];
    const int id = stocks[at].id;
    if (stocks[at].type == 1)
        club.give(id, 1, why);
    else
        club.giveEquipment(id, why);
    return (stocks[at].type == 1 ? league::item(id) : league::article(id))["name"].text();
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
