#include "modules/teamInfo/TeamInfoMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/ToRoster.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"
#include "modules/teamInfo/TeamInfoBack.h"
#include "records/social.h"

namespace teamInfo {

namespace {

constexpr int anotherClubsRoster = 2, anotherClubsRings = 1;

Ref<ChatData> toChatData(const TeamData& team)
{
    return OtherClub::of(team.teamId, team.teamName, team.teamLogo, team.grade);
}

}

TeamInfoMediator::TeamInfoMediator(const Ref<TeamInfoBack>& view)
    : Mediator("teamInfoMediator", view, "TeamInfo")
    , back_(view)
    , needed_(make<Needed>(*this, [this] { beRemove(); }))
{
    hears(Service::VIEWTEAM, "viewTeam", &TeamInfoMediator::respondToViewTeam);
    on("showTeamInfo", &TeamInfoMediator::respondToShowTeamInfo);
    on("flushTeamInfo", &TeamInfoMediator::respondToFlushTeamInfo);
}

void TeamInfoMediator::onRegister()
{
    back_->init(*this);
}

void TeamInfoMediator::respondToShowTeamInfo(double teamId)
{
    askedFor_ = teamId;
    needed_->ask(Service::VIEWTEAM, {{"teamId", teamId}});
}

// The profile lies beneath another room, where players have changed clubs.
void TeamInfoMediator::respondToFlushTeamInfo()
{
    ask(Service::VIEWTEAM, {{"teamId", askedFor_}}, Overlay::none);
}

void TeamInfoMediator::respondToViewTeam(Ref<TeamPlayerList> club, const Echo& asked)
{
    if (!asked.unasked() && asked["teamId"].number() != askedFor_)
        return;
    const bool awaited = needed_->came(Service::VIEWTEAM);
    if (!club->team) {
        CommonUIGet::alertBox(w("noClub"));
        return beRemove();
    }
    if (!club->playerRingList)
        club->playerRingList = make<PlayerRingList>();
    club_ = club;
    back_->initData(club);
    if (awaited) // else he may be writing to somebody
        Global::stage->focus(nullptr);
}

void TeamInfoMediator::act(Action action)
{
    const double id = ObjUtil::toNumber(club_->team->teamId);
    const auto want = [this](const char* wish) { tell("Main", wish, toChatData(*club_->team)); };
    switch (action) {
    case Action::challenge:
        return want("wantPK");
    case Action::watch:
        return tell("Main", "viewPk", id);
    case Action::message:
        return want("wantMsg");
    case Action::trade:
        return want("wantTrade");
    case Action::befriend:
        return want("wantFriend");
    case Action::honours:
        return tell("Main", "showModule", id, "Honor");
    case Action::equipment:
        EngineInter::closeModule("MyTeamPlayer"); // it reads what is handed over only when it starts
        RookieConst::myteamType = anotherClubsRoster;
        RookieConst::playerObj = club_;
        EngineInter::openPanel("MyTeamPlayer");
    }
}

void TeamInfoMediator::showRing()
{
    EngineInter::closeModule("Aureole");
    RookieConst::playerObj = club_;
    RookieConst::ringType = anotherClubsRings;
    EngineInter::openPanel("Aureole");
}

void TeamInfoMediator::more(int playerId)
{
    ToRoster::player(ObjUtil::toNumber(club_->team->teamId), playerId);
}

}
