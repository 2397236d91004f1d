#include "modules/wpGame/WpGameBack.h"

#include "common/Global.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/wpGame/Tournaments.h"
#include "modules/wpGame/WpGameListBack.h"
#include "modules/wpGame/WpGameMyRecordBack.h"
#include "modules/wpGame/WpGamePkListBack.h"
#include "modules/wpGame/WpGameRulesBack.h"
#include "modules/wpGame/WpGameTeamListBack.h"

namespace wpGame {

namespace {

void takeAway(const Ref<DisplayObject>& window)
{
    if (window)
        window->leave();
}

}

WpGameBack::WpGameBack()
    : View("Wp_WpGameBack", "WpGame")
{
    fillScreen("cupBack");
    write("title", w("title"));
    write("WpGameEventsBack/regularGame/txt", w("regularGame"));
    write("WpGameEventsBack/groupGame/txt", w("groupGame"));
    write("WpGameEventsBack/groupGame/note", w("notOpen"));
    addButton(
        "myRecordBtn", w("myRecord"), [this] { showRecord(); }, GeneralBtn::quiet);
}

WpGameBack::~WpGameBack() = default;

void WpGameBack::init(WpGameMediator& mediator, Task exit)
{
    mediator_ = &mediator;
    const Ref<ExitBtn> button = CommonUIGet::getExitBtn(std::move(exit));
    button->name = "exitBtn";
    put("exitPos", button);
    list_ = add(make<WpGameListBack>(mediator, [this](const Ref<PKGroupData>& tournament) { showRules(tournament); }));
    list_->place(part("centrePos")->x(), part("centrePos")->y());
}

void WpGameBack::leftStage()
{
    closeWindows();
    View::leftStage();
}

// --- The hall -------------------------------------------------------------------------------------------------------

void WpGameBack::showHall()
{
    takeAway(std::exchange(waiting_, nullptr));
    part("WpGameEventsBack")->visible(true);
    list_->visible(true);
}

void WpGameBack::showTournaments(const List<Ref<PKGroupData>>& tournaments)
{
    list_->showListData(tournaments);
}

void WpGameBack::showUsersList(std::string_view titleKey, const List<Ref<PKGroupUserData>>& clubs)
{
    takeAway(find("WpGameTeamListBack"));
    add(make<WpGameTeamListBack>(w(titleKey), clubs))->place(part("rightPos")->x(), part("rightPos")->y());
}

// --- Its windows ----------------------------------------------------------------------------------------------------

void WpGameBack::showRules(const Ref<PKGroupData>& tournament)
{
    takeAway(rules_.lock());
    const Ref<WpGameRulesBack> window = make<WpGameRulesBack>(*mediator_, tournament, *ruleOf(tournament->pkId));
    rules_ = window.get();
    ObjUtil::addMC(Global::centerMain, window);
}

void WpGameBack::closeRules()
{
    if (const Ref<WpGameRulesBack> window = rules_.lock())
        window->beClose();
}

void WpGameBack::undoRulesButton()
{
    if (const Ref<WpGameRulesBack> window = rules_.lock())
        window->showButtons();
}

void WpGameBack::showRecord()
{
    takeAway(record_.lock());
    const Ref<WpGameMyRecordBack> window = make<WpGameMyRecordBack>(results_);
    record_ = window.get();
    ObjUtil::addMC(Global::centerMain, window);
}

void WpGameBack::closePairings()
{
    takeAway(pairings_.lock());
}

void WpGameBack::showPairings(const PKGroupViewVsList& round)
{
    pairings_ = Global::centerMain->add(make<WpGamePkListBack>(round.pkName, round.vsList)).get();
}

void WpGameBack::closeWindows()
{
    takeAway(rules_.lock());
    takeAway(record_.lock());
    closePairings();
}

// --- Waiting --------------------------------------------------------------------------------------------------------

Ref<View> WpGameBack::showWaiting(const char* art)
{
    closeWindows();
    takeAway(waiting_);
    part("WpGameEventsBack")->visible(false);
    list_->visible(false);
    waiting_ = add(make<View>(art, w));
    waiting_->name = art;
    return waiting_;
}

void WpGameBack::nameTournament(int pkId)
{
    const Ref<GameRule> rule = ruleOf(pkId);
    waiting_->write("pkname", rule ? *rule->config->pkName : w("title"));
}

void WpGameBack::openWaitingRoom(Task cancel)
{
    showWaiting("WpGameWord2")->addButton("WpGameExitBtn", w("cancelSign"), std::move(cancel), GeneralBtn::quiet);
}

// A room that the club has left behind, as at the start of its match, only leads back.
void WpGameBack::updateWaitingRoom(const PKGroupWaitList& room)
{
    const bool waits = bool(room.teamList.find(isOwn));
    nameTournament(room.pkId);
    waiting_->write("count", std::to_string(room.currSize) + "/" + std::to_string(room.maxSize));
    waiting_->write("minutes", waits ? w("waitMinutes", *room.waitTime) : w("waitOver"));
    waiting_->part("filled")->scaleX(std::clamp(double(room.currSize) / std::max(1, *room.maxSize), 0.0, 1.0));
    waiting_->part<GeneralBtn>("WpGameExitBtn")->text(w(waits ? "cancelSign" : "toHall"));
    showUsersList("waiting", room.teamList);
}

void WpGameBack::showNextRound(const PKGroupStopData& result)
{
    showWaiting("WpGameWord1");
    nameTournament(result.pkId);
    waiting_->write("through", w("through"));
    const auto left = result.teamList.size();
    waiting_->write("next", w(left == 2 ? "nextIsFinal" : left == 4 ? "nextIsSemifinal" : "nextRound"));
    showUsersList("stillIn", result.teamList);
}

}
