#include "modules/npc/ConferenceChoice.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/RookieConst.h"
#include "modules/npc/NpcConst.h"
#include "modules/npc/NpcMediator.h"

namespace npc {

ConferenceChoice::ConferenceChoice(NpcMediator& mediator)
    : View("Npc_ConferenceChoice", "Npc")
    , mediator_(mediator)
{
    name = "conferenceChoice";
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
    region->on(events::rollOver, [light] { light->visible(true); });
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
    mediator_.ask(Service::LEAGUEGAMESELECTTEAM, {{"teamId", stid_}});
}

void ConferenceChoice::guideOn()
{
    constexpr int guidedBelow = 280;
    if (RookieConst::step() < guidedBelow)
        tell("Rookie", "go");
}

}
