// Any club as others see it.
#include "practice/Campaign.h"
#include "practice/Chat.h"
#include "practice/Matches.h"
#include "practice/Ranks.h"
#include "practice/World.h"

namespace practice {

namespace {

// The others of its match are no clubs of the server, but can be looked at while they play, and the
// campaign's teams at any time.
Club anyClub(const Club& viewer, int teamId)
{
    PracticeServer& server = viewer.server();
    if (const Club club = clubs::of(server, teamId))
        return club;
    for (const Ref<Match>& match : matches::running(server))
        for (const Club& side : {match->fixture.home, match->fixture.away})
            if (side.id() == teamId)
                return side;
    const Club team = campaign::computerTeam(server, teamId, viewer);
    if (team)
        matches::fieldOthers(team, viewer); // as it would play him
    return team;
}

Reply view(Guest& guest, const Value& asked)
{
    const Club club = anyClub(guest.club, asked["teamId"].integer());
    if (!club)
        return {"TeamPlayerList", Value::emptyTable()};
    if (clubs::of(guest.server, club.id())) {
        club.team().set("rankAll", ranks::amongClubs(guest.server, club.id()));
        if (club.level() >= ranks::rankFightLevel)
            Value(club.all["teamInfo"]).set("areanaRank", ranks::inRankFight(guest.server, club.id()));
    }
    Value shown = club.all["teamInfo"].copy();
    shown.set("curDate", guest.server.date());
    shown.set("online", chat::present(club));
    shown.set("pkStat", int(matches::kindOf(guest.server, club.id()) != 0));
    if (club != guest.club)
        shown.table()->remove("teamPwd");
    return {"TeamPlayerList", shown};
}

// A neighbour's favourite player; every fourth bears a title.
const OnReady pastOfNeighbour([](const Club& club) {
    if (!club.neighbour())
        return;
    const int place = club.id() % 1000;
    Value team = club.team();
    team.set("talentTeamId", league::players()[place * 3 % 100]["playerid"]);
    if (place % 4 == 0)
        team.set("honorId", 1 + club.level() / 20);
});

const Answers answers = {{Service::VIEWTEAM, view}};

}
}
