/*
 * Asks the rules of a club's profile two things: which actions it offers, given both clubs' state,
 * and in which order it shows the players. The other club comes in as a TeamPlayerList, while the
 * manager's own match and friends are read from global stores.
 */
#include "common/stores/Friend.h"
#include "common/util/ObjUtil.h"
#include "game/common/Stores.h"
#include "modules/teamInfo/ProfileRules.h"

namespace {

class ProfileRules : public Stores { };

}

TEST_F(ProfileRules, OfferWhatTheTwoClubsCanDo)
{
    using enum teamInfo::Action;
    struct Case {
        const char* id;
        bool online, playing, wePlay;
        std::vector<teamInfo::Action> actions;
    };
    // Trade needs a club that is online and no match on either side. A club that plays can be
    // watched instead of challenged; if only we play, neither is offered.
    const Case cases[] {
        {"8000", true, false, false, {}},
        {"8001", true, false, false, {challenge, message, trade, befriend, honours, equipment}},
        {"8001", false, false, false, {challenge, message, befriend, honours, equipment}},
        {"8001", true, true, true, {watch, message, befriend, honours, equipment}},
        {"8001", true, false, true, {message, befriend, honours, equipment}},
        {"10001", true, false, false, {challenge, message, trade, befriend, honours}},
    };
    Global::myTeamId = 10001;
    // With an empty list of friends, befriend can be offered.
    Friend::friendArr = {};
    for (const Case& one : cases) {
        TeamPlayerList club;
        club.team = make<TeamData>();
        club.team->teamId = ObjUtil::toInt64(one.id);
        club.online = one.online;
        club.pkStat = int(one.playing);
        Global::isPkNow = one.wePlay;
        EXPECT_EQ(teamInfo::actionsFor(club), one.actions) << &one - cases;
    }
}

TEST_F(ProfileRules, PutTheBestGradeFirst)
{
    int id = 0;
    for (const char* grade : {"A", "X", "N", "S-", "?", "A+"})
        signedUp(player(++id, grade)->playerid);
    std::vector<int> order;
    for (const Ref<TeamPlayerData>& entry : teamInfo::byGrade(Player::myPlayers))
        order.push_back(entry->playerId);
    // A grade that is not known, "?", stands even before X.
    EXPECT_EQ(order, (std::vector {5, 2, 4, 6, 1, 3}));
    // The sorting is done on a copy; the club's own order stays.
    EXPECT_EQ(Player::myPlayers.first()->playerId, 1);
}
