#include "modules/npc/ConferenceChoice.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/LoginState.h"
#include "common/base/refusedInstead.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/NpcConst.h"
#include "common/stores/RookieConst.h"
#include "display/Stage.h"
#include "modules/npc/NpcMediator.h"

namespace npc {

namespace {

int& joined = perLogin(0); // the conference that the server has let the club into since it may choose

}

ConferenceChoice::ConferenceChoice(NpcMediator& mediator)
    : View("Npc_ConferenceChoice", "Npc")
    , mediator_(mediator)
    , opening_(Global::stage->pointerDown())
{
    name = "conferenceChoice";
    joined = 0;
    Global::stage->on(events::release, this, [this] { opening_ = false; });
    write("title", w("joinLeagueGameTxt"));
    offer("west", NpcConst::westTeamId);
    offer("east", NpcConst::eastTeamId);
    choose(0);
    addButton("startBtn", w("startPk"), [this] { start(); });
}

void ConferenceChoice::offer(const std::string& side, int teamId)
{
    const Ref<Clip> region = onTap(side, [this, teamId] { choose(teamId); });
    DisplayObject* const light = part(side + "/light").get();
    write(side + "/txt", w(side));
    region->on(events::rollOver, [this, light, teamId] { light->visible(!opening_ || stid_ == teamId); });
    region->on(events::rollOut, [this, light, teamId] { light->visible(stid_ == teamId); });
}

void ConferenceChoice::choose(int teamId)
{
    stid_ = teamId;
    for (const std::string mark : {"light", "chosen"}) {
        part("west/" + mark)->visible(teamId == NpcConst::westTeamId);
        part("east/" + mark)->visible(teamId == NpcConst::eastTeamId);
    }
}

void ConferenceChoice::start()
{
    if (stid_ == 0)
        return CommonUIGet::alertBox(w("selectForces"));
    Global::myTeamInfo->leagueTeamId = stid_;
    guideOn();
    mediator_.ask(Service::LEAGUEGAMESELECTTEAM, {{"teamId", stid_}}, [](Bytes answer, const Echo& asked) {
        if (refusedIn(answer))
            Global::myTeamInfo->leagueTeamId = joined;
        else
            joined = asked["teamId"].integer();
    });
}

void ConferenceChoice::guideOn()
{
    constexpr int guidedBelow = 280;
    if (RookieConst::step() < guidedBelow)
        tell("Rookie", "go");
}

}
