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
    addButton("startBtn", w("startPk"), [this] { start(); });
}

void ConferenceChoice::offer(const std::string& side, int teamId)
{
    const Ref<Clip> region = onTap(side, [this, teamId] {
        stid_ = teamId;
        part("west/light")->visible(teamId == NpcConst::westTeamId);
        part("east/light")->visible(teamId == NpcConst::eastTeamId);
    });
    DisplayObject* const light = part(side + "/light").get();
    light->visible(false);
    write(side + "/txt", w(side));
    region->on(events::rollOver, [light] { light->visible(true); });
    region->on(events::rollOut, [this, light, teamId] { light->visible(stid_ == teamId); });
}

void ConferenceChoice::start()
{
    if (stid_ == 0)
        return CommonUIGet::alertBox(w("selectForces"));
    Global::myTeamInfo->leagueTeamId = stid_;
    guideOn();
    mediator_.send(Service::LEAGUEGAMESELECTTEAM, {{"teamId", stid_}});
}

void ConferenceChoice::guideOn()
{
    constexpr int guidedBelow = 280;
    if (RookieConst::step() < guidedBelow)
        Global::facade->routeNotification("go", {}, {}, "Rookie/*");
}

}
