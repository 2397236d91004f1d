#include "common/stores/FreeBuyConst.h"
#include "common/stores/RookieConst.h"
#include "modules/swap/SwapRules.h"
#include "platform/Text.h"
#include "practice/Chat.h"
#include "practice/Market.h"
#include "practice/World.h"

// The board on which each club may say, in one notice, what it would swap. Neighbours keep it filled.
namespace practice {

namespace {

constexpr int mostDays = 3;
constexpr int fewest = 8; // below this many the neighbours post again

// Oldest first, each with teamId, type, content and `until`. Those whose time is up are gone.
List<Value> board(PracticeServer& server)
{
    if (!server.memory.has("notices"))
        server.memory.set("notices", List<Value>());
    const List<Value> all = server.memory["notices"].list();
    const double latest = server.now() + mostDays * PracticeServer::aDay; // the device's clock may have been ahead
    for (Value notice : all.copy()) {
        notice.set("until", std::min(notice["until"].number(), latest));
        if (notice["until"].number() <= server.now())
            all.remove(notice);
    }
    return all;
}

Value noticeOf(const Club& club)
{
    return board(club.server()).find([&](const Value& one) { return one["teamId"] == club.id(); });
}

void pin(const Club& club, int type, const std::string& content, double duration)
{
    board(club.server())
        .push({{"teamId", club.id()}, {"type", type}, {"content", content}, {"until", club.server().now() + duration}});
}

void letNeighboursPost(PracticeServer& server)
{
    // By type; "#" is one of the club's players.
    static const std::vector<std::string> texts[] {
        {"求一名能护筐的中锋", "缺个会传球的控卫，价钱好商量",
            "急需三分射手！替补也行，只要空位敢投，差价我来补，晚上八点以后都在线。"},
        {"#可以谈", "板凳太挤，#想换个地方打球", "阵容重建，除了当家球星都能谈，#优先，有意的经理直接来找我。"},
        {"用#换一名锋线", "后卫换内线，一换一", "#加差价，换同位置更强的"},
    };
    if (board(server).count() >= fewest)
        return;
    for (int id = 9011; id <= 9027; ++id) {
        const Club club = clubs::of(server, id);
        const int type = id % 3;
        const std::string player = league::player(club.players().last()["playerId"].integer())["name"].text();
        if (noticeOf(club).none())
            pin(club, type + 1, text::replaced(texts[type][std::size_t(id / 3 % 3)], "#", player),
                (1800 + server.random(250'000)) * 1000.0);
    }
}

Reply browse(Guest& guest, const Value& asked)
{
    letNeighboursPost(guest.server);
    const int type = asked["type"].integer();
    const std::string keyword = asked["keyword"].text();
    const List<Value> found;
    for (const Value& one : board(guest.server)) {
        const Club club = clubs::of(guest.server, one["teamId"].integer());
        if ((type == 0 || one["type"] == type) && (club.name() + "\n" + one["content"].text()).find(keyword) != std::string::npos)
            found.insert(0,
                {{"type", one["type"]}, {"content", one["content"]}, {"teamName", club.name()}, {"teamId", club.id()},
                    {"online", int(chat::present(club))}, {"endTime", std::floor(one["until"].number())},
                    {"surplusTime", std::floor(one["until"].number() - guest.server.now())}});
    }
    return {"FreeTradeDataList", market::pageOf(found, "freeTradeDataList", asked)};
}

bool wellFormed(const Value& asked)
{
    const int type = asked["type"].integer(), length = text::length(asked["content"].text());
    return type >= 1 && type <= 3 && length >= 1 && length <= SwapRules::longestNotice;
}

Reply post(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int days = asked["tradeDay"].integer();
    if (club.level() < RookieConst::swapMd)
        return refused("111013");
    if (!noticeOf(club).none())
        return refused("111010");
    if (!wellFormed(asked) || days < 1 || days > mostDays)
        return refused("111012");
    if (!club.take(FreeBuyConst::ticket, days, "张贴交换告示"))
        return lacksItem();
    pin(club, asked["type"].integer(), asked["content"].text(), days * PracticeServer::aDay);
    club.did("postNotice");
    return done();
}

Reply amend(Guest& guest, const Value& asked)
{
    Value notice = noticeOf(guest.club);
    if (notice.none())
        return refused("111011");
    if (!wellFormed(asked))
        return refused("111012");
    notice.set("type", asked["type"].integer());
    notice.set("content", asked["content"].text());
    return done();
}

Reply takeDown(Guest& guest, const Value& asked)
{
    const bool own = asked["tradeTeamId"].integer() == guest.club.id();
    return own && board(guest.server).remove(noticeOf(guest.club)) ? done() : refused("111011");
}

const Answers answers = {
    {Service::NEWSWAPLIST, browse},
    {Service::NEWSWAPSELL, post},
    {Service::NEWSWAPUPDATE, amend},
    {Service::NEWSWAPDEL, takeDown},
};

}
}
