#include "modules/npc/PostSeasonBack.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/NpcConst.h"
#include "modules/npc/NpcMediator.h"
#include "platform/Text.h"

namespace npc {

PostSeasonBack::PostSeasonBack(NpcMediator& mediator, const Bracket& bracket, int todayPkNum)
    : View("Npc_PostSeasonBack", "Npc")
    , mediator_(mediator)
{
    name = "postSeasonBack";
    write("heading", w("postSeason"));
    writeHtml("gamenum", DailyMatches {todayPkNum}.label());
    for (int order = 1; order <= Bracket::final; ++order) {
        const Bracket::Series series = bracket.getPkListByOrder(order).value_or(Bracket::Series {});
        showSide("h" + std::to_string(order), series.home, series.away);
        showSide("a" + std::to_string(order), series.away, series.home);
    }
    const Ref<View> champion = make<View>("PostSeasonChampion");
    champion->name = "champion";
    put("lasttxt", champion);
    showTeam(*champion, bracket.champion());

    const bool decided = bracket.outcome() != Bracket::stillIn;
    addSpeedChoice(*this, mediator_.speed)->visible(!decided);
    addButton("startBtn", w("startPk"), [this] {
        mediator_.startMatch(Service::LEAGUEGAMEPOSTSEASONSTART, {{"speedLev", mediator_.speed}});
    })->isGray(decided);
}

void PostSeasonBack::showSide(const std::string& place, const Bracket::Side& side, const Bracket::Side& other)
{
    const Ref<View> box = make<View>("PostSeasonTeamInfo");
    const bool known = side.team != 0, own = known && side.team == NpcConst::ownTeam();
    box->name = place;
    put(place + "txt", box);
    showTeam(*box, side.team);
    box->part("own")->visible(own);
    box->part("win")->visible(known && side.wins > other.wins);
    box->part("lost")->visible(known && side.wins < other.wins);
    if (!known)
        return;
    const std::string teamName = own ? std::string(Global::myTeamInfo->teamName) : NpcConst::kxlTeams[side.team];
    constexpr int lettersBesideEmblem = 4;
    const bool isLong = text::length(teamName) > lettersBesideEmblem;
    if (isLong)
        box->put("logo", nullptr);
    box->writeHtml(isLong ? "longName" : "tname", ObjUtil::swapColor(text::escaped(teamName), own ? "#ff6600" : "#ffffff"));
    box->writeHtml("score", ObjUtil::swapColor(side.wins, own ? "#ff6600" : "#888888"));
}

void PostSeasonBack::showTeam(View& box, int team)
{
    box.part("unknown")->visible(team == 0);
    if (team == 0)
        return;
    const bool own = team == NpcConst::ownTeam();
    box.put("logo", CommonUIGet::getTeamLogo(own ? std::string(Global::myTeamInfo->teamLogo) : std::to_string(team)));
    if (!own)
        ObjUtil::partButton(&box, [this, team] { mediator_.viewTeam(NpcConst::idOf(NpcConst::postSeason, team)); });
}

}
