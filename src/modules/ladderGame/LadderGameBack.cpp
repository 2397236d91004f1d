#include "modules/ladderGame/LadderGameBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/ladderGame/LadderConst.h"
#include "platform/Text.h"
#include "records/club.h"

namespace ladderGame {

namespace {

constexpr int boughtWithPoints = 7; // a category of the shop

std::string iconOf(int tier)
{
    return "P" + std::to_string(tier);
}

}

LadderGameBack::LadderGameBack()
    : BaseMC("LadderGame_Back", "LadderGame")
{
    addWindow(w("title"));
    bg->btn_close->leave();
    part("state")->visible(false);
}

void LadderGameBack::initMedia(LadderGameMediator& mediator)
{
    mediator_ = &mediator;
    const Ref<ExitBtn> exit = CommonUIGet::getExitBtn({}, {.moduleName = "LadderGame"});
    exit->name = "exitBtn";
    put("exitPos", exit);
    for (const std::string title :
        {"todayGameNum", "gradeTitle", "scoreTitle", "chengzhangTitle", "rewardTitle", "missing/growUpNeedTitle"})
        write("state/" + title, w(title.substr(title.find('/') + 1)));
    for (int tier = 1; tier <= LadderConst::tiers; ++tier) {
        write(iconOf(tier) + "/name", w("tb" + std::to_string(tier)));
        write(iconOf(tier) + "/from", LadderConst::gradeNum[tier - 1]);
        ObjUtil::setButton(part(iconOf(tier)));
        part(iconOf(tier))->on(events::press, this, [this, tier] { pClick(tier); });
    }
    write("state/marker/caption", w("MytpTitle"));
    part("state/marker")->deaf = part("state/focus")->deaf = true;
    addButton("state/startBtn", w("startGamePay"), [this] { start(); });
    addButton(
        "state/giveUpBtn", w("giveUpGameBtn"), [this] { mediator_->giveupGame(currLvl); }, GeneralBtn::quiet);
    addButton(
        "state/convertBtn", w("expointShop"), [] { ToShop::category(boughtWithPoints); }, GeneralBtn::quiet);
    addRules("state/ruleBtn", w("lookRule"), w("gameRulesText"));
}

void LadderGameBack::show(const DefaultData& state)
{
    const std::vector<std::string> games = text::split(*state.gamedatetime + ":", ":");
    growth_ = text::toInt(state.val);
    free_ = text::toInt(games[0]);
    paid_ = text::toInt(games[1]);
    currLvl = LadderConst::tierOf(growth_);

    part("state")->visible(true);
    write("state/todayNum", w("todayNum", free_, paid_));
    write("state/score", std::to_string(*state.flag) + w("fen"));
    write("state/grade", getCurrGrade());
    part<Clip>("state/badge")->stopAt(currLvl);
    put("state/marker/logo", CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo));
    showGrowth();
    announce();
    standOn("state/marker", currLvl);

    const Ref<GeneralBtn> start = part<GeneralBtn>("state/startBtn");
    const bool runs = LadderGameMediator::matchRuns();
    start->text(w(runs                       ? "enteryGame"
            : free_ < LadderConst::freeGames ? "startGame"
            : dayIsUsedUp()                  ? "usedUp"
                                             : "startGamePay"));
    start->isGray(!runs && dayIsUsedUp());
    start->deaf = false; // who is still here tomorrow taps it
    focus(currLvl);
    part("state/missing")->visible(false);
}

void LadderGameBack::showGrowth()
{
    const bool atTop = currLvl == LadderConst::tiers;
    const int from = LadderConst::gradeNum[currLvl - 1], next = LadderConst::gradeNum[currLvl];
    write("state/growth", std::to_string(growth_) + "/" + (atTop ? "----" : std::to_string(next)) + w("dian"));
    part("state/bar")->scaleX(atTop ? 1 : std::max(0.01, (double(growth_) - from) / (next - from)));
}

std::string LadderGameBack::getCurrGrade() const
{
    return w("tb" + std::to_string(LadderConst::nameOf(growth_)));
}

void LadderGameBack::announce()
{
    const int before = std::exchange(oldLvl, currLvl);
    if (before != 0 && before != currLvl)
        CommonUIGet::alertPopBox(
            w(currLvl > before ? "levelUpTxt" : "levelDownTxt", getCurrGrade()), this, [] {}, {.okText = w("yesIknow")});
}

// --- The tier in focus ----------------------------------------------------------------------------------------------

void LadderGameBack::pClick(int tier)
{
    const double missing = double(LadderConst::gradeNum[tier - 1]) - growth_;
    part("state/missing")->visible(missing > 1);
    write("state/missing/growUpNeed", w("growUpNeed", missing));
    focus(tier);
}

void LadderGameBack::focus(int tier)
{
    write("state/tierTitle", w("tb" + std::to_string(tier)));
    writeHtml("state/reward", w("rewardInfo", LadderConst::winPointArr[tier - 1], LadderConst::lossPointArr[tier - 1]));
    standOn("state/focus", tier);
    part("state/startBtn")->visible(tier == currLvl);
    part("state/giveUpBtn")->visible(tier == currLvl && tier >= LadderConst::firstToGiveUp);
}

void LadderGameBack::standOn(std::string_view mark, int tier)
{
    const Ref<DisplayObject> icon = part(iconOf(tier));
    part(mark)->place(icon->x(), icon->y());
}

bool LadderGameBack::dayIsUsedUp() const
{
    return free_ >= LadderConst::freeGames && paid_ >= LadderConst::paidGames;
}

void LadderGameBack::start() const
{
    if (LadderGameMediator::matchRuns())
        mediator_->intoGame();
    else if (dayIsUsedUp())
        mediator_->renewsCounts([] {}); // on a new day the button only says so
    else if (mediator_->renewsCounts([this] { start(); }))
        return;
    else if (free_ < LadderConst::freeGames)
        mediator_->startGame();
    else
        mediator_->payGame(paid_ + 1);
}

}
