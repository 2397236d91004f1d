#include "modules/npc/LeagueGameBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/NpcConst.h"
#include "common/util/ObjUtil.h"
#include "modules/npc/CoachSpeakMC.h"
#include "modules/npc/ConferenceChoice.h"
#include "modules/npc/LeagueGameRelugarBack.h"
#include "modules/npc/NpcItem.h"
#include "modules/npc/NpcMediator.h"
#include "modules/npc/PlainMC.h"
#include "modules/npc/PostSeasonBack.h"

namespace npc {

LeagueGameBack::LeagueGameBack(NpcMediator& mediator)
    : View("Npc_LeagueGameBack", "Npc")
    , mediator_(mediator)
{
    name = "LeagueGameBack";
}

LeagueGameBack::~LeagueGameBack() = default;

void LeagueGameBack::drawTeams()
{
    for (const auto& [id, teamName] : NpcConst::kxlTeams)
        NpcItem::addTo(*this, id, teamName);
}

// --- The choice -----------------------------------------------------------------------------------------------------

LeagueGameBack::LeagueGameBack(NpcMediator& mediator, Start start)
    : LeagueGameBack(mediator)
{
    if (start == Start::atOnce) {
        showChoice();
        return;
    }
    coach_ = add(make<CoachSpeakMC>(w("leagueGameGuide"), "enterGame", [this] {
        showChoice();
        ConferenceChoice::guideOn();
    }));
}

void LeagueGameBack::showChoice()
{
    remove(std::exchange(coach_, nullptr).get());
    add(make<ConferenceChoice>(mediator_));
}

// --- The regular season ---------------------------------------------------------------------------------------------

LeagueGameBack::LeagueGameBack(NpcMediator& mediator, const Ref<PKLeagueMain>& season)
    : LeagueGameBack(mediator)
{
    drawTeams();
    plainMc_ = add(make<PlainMC>());
    pane_ = add(make<LeagueGameRelugarBack>(mediator, season));
    const int last = int(ObjUtil::toNumber(season->parentTeamId));
    const bool playing = Global::isPkNow && Global::pkType == ConstantNames::Kxl_Pk;
    plainMc_->flyTo(last == 0 ? NpcConst::ownTeam() : playing ? pane_->nextTeamId : last);
}

void LeagueGameBack::showRelugarCalendar(int month, const PKLeagueVsList& fixtures)
{
    if (pane_)
        pane_->showCalendar(month, fixtures.vsList, fixtures.maxDayNum);
}

void LeagueGameBack::takeOff()
{
    if (!pane_)
        return;
    const Ref<LeagueGameRelugarBack> pane = std::exchange(pane_, nullptr);
    const Rect room = pane->bounds();
    pane->deaf = pane->childrenDeaf = true;
    Tween::to(pane, 0.5, {.x = room.x + room.width / 2, .y = room.y + room.height / 2, .scaleX = 0, .scaleY = 0, .alpha = 0},
        Ease::quadIn, Callback(this, [this, pane = pane.get()] {
            plainMc_->flyTo(pane->nextTeamId);
            remove(pane);
        }));
}

// --- The post-season ------------------------------------------------------------------------------------------------

LeagueGameBack::LeagueGameBack(NpcMediator& mediator, const PKLeagueVsInfoList& list)
    : LeagueGameBack(mediator)
{
    drawTeams();
    const Bracket bracket(list.vsList, NpcConst::ownTeam());
    add(make<PostSeasonBack>(mediator, bracket, list.todayPkNum));
    if (bracket.outcome() == Bracket::stillIn)
        return;
    showPostSeasonResult(bracket.outcome() == Bracket::won, bracket.placing());
    letCoachStepAside();
}

// He stands before the lower half of the bracket.
void LeagueGameBack::letCoachStepAside()
{
    const Task toggle = [this] {
        part("coachBtn")->visible(coach_->visible());
        coach_->visible(!coach_->visible());
    };
    coach_->addButton("asideBtn", w("seeBracket"), toggle, GeneralBtn::quiet);
    add(addButton("coachBtn", w("callCoach"), toggle))->visible(false);
}

void LeagueGameBack::showPostSeasonResult(bool champion, int placing)
{
    if (champion) {
        coach_ = add(
            make<CoachSpeakMC>(w("postSeasonSuc"), "GagePeakBtn", [this] { mediator_.ask(Service::LEAGUEGAMESTARTWCMODE); }));
        return;
    }
    const std::string conference = w(NpcConst::ownTeam() == NpcConst::westTeamId ? "west" : "east");
    const std::string place = w(placing == 8 ? "force8" : placing == 4 ? "force4" : placing == 2 ? "yajun" : "guanjun");
    coach_ = add(make<CoachSpeakMC>(w("postSeasonFail", conference + place), "RebackPostSeasonBtn",
        [this] { mediator_.ask(spends(Service::LEAGUEGAMERESTARTPOSTSEASION)); }));
}

}
