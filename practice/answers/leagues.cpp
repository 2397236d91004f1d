#include "practice/Leagues.h"
#include "practice/World.h"

namespace practice::leagues {

namespace {

const Orders orders = {
    {"league", "LEAGUE [POST]: the manager is a member of that league, 1 to 7; post 4 is the leader's",
        [](Order& order) {
            const ClubLeague league = of(order.server, order.number(0));
            const int post = order.number(1, LeagueConst::member);
            if (post == LeagueConst::lead)
                league.appoint(league.leader(), LeagueConst::otherLead);
            league.admit(order.club, post);
        }},
};

}

}
