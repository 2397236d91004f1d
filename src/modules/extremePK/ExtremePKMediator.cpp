#include "modules/extremePK/ExtremePKMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/windows/BoxView.h"
#include "records/club.h"

namespace extremePK {

namespace {

using Rules = ExtremeConst;
constexpr int granted = 1, rewardTitle = 9;

}

ExtremePKMediator::ExtremePKMediator(const Ref<ExtremePKBack>& view)
    : Mediator("extremePKMediator", view, "ExtremePK")
    , back_(view)
    , needed_(make<Needed>(*this, [this] { beRemove(); }))
{
    hears(Service::EXTREMEPKENTRY, "extremePKEntry", &ExtremePKMediator::respondToExtremePKEntry);
    hears(Service::EXTREMEPKSTART, "startGame", &ExtremePKMediator::respondToStartGame);
    hears(Service::EXTREMEPKGIVEUP, "giveUpGame", &ExtremePKMediator::respondToGiveUpGame);
    hears(Service::EXTREMEPKADDPOWER, "addPower", &ExtremePKMediator::respondToAddPower);
    hears(Service::EXTREMEPKCOMPLETE, "getReward", &ExtremePKMediator::respondToGetReward);
    hears(Service::EXTREMEPKPAY, "extremePKPay", &ExtremePKMediator::respondToExtremePKPay);
    on("extremePKEnd", &ExtremePKMediator::respondToExtremePKEnd); // the hub hears it, and the hall hands it on
}

void ExtremePKMediator::onRegister()
{
    back_->closesModule(this);
    back_->act = [this](Rules::Action action) { act(action); };
    needed_->ask(Service::EXTREMEPKENTRY);
}

void ExtremePKMediator::askState() const
{
    ask(Service::EXTREMEPKENTRY);
}

void ExtremePKMediator::respondToExtremePKEntry(Ref<MyPKChallengeData> state)
{
    needed_->came(Service::EXTREMEPKENTRY);
    data = state;
    refresh();
}

void ExtremePKMediator::refresh() const
{
    if (data)
        back_->show(*data);
}

void ExtremePKMediator::act(Rules::Action action)
{
    if (!data)
        return;
    switch (action) {
    case Rules::start:
        return start();
    case Rules::watch:
        return watch();
    case Rules::pay:
        return pay();
    case Rules::giveUp:
        return giveUp();
    case Rules::collect:
        return collect();
    case Rules::boost:
        return boost();
    }
}

// --- A match ----------------------------------------------------------------------------------------------------------

void ExtremePKMediator::start()
{
    if (Global::myTeamInfo->grade < Rules::level)
        return CommonUIGet::alertBox(w("grade"));
    if (data->pkCount == 1)
        return CommonUIGet::alertBox(w("count"));
    if (data->step != 1 || data->isWin != 0 || fitForFirstMatch())
        ask(Service::EXTREMEPKSTART);
}

bool ExtremePKMediator::fitForFirstMatch()
{
    const Task toCourt = [this] {
        if (EngineInter::curBigModule != "Court") // its door would close it
            tell("Main", "showCourt");
        beRemove();
    };
    if (MatchCheck::firstFailing(MatchCheck::all, Rules::stamina) != MatchCheck::stamina)
        return MatchCheck::passes(MatchCheck::all, {}, Rules::stamina);
    CommonUIGet::confirmBox(w("powerLow"), this, toCourt, {.okText = w("enterCourt"), .cancelText = w("noBtn")});
    return false;
}

void ExtremePKMediator::respondToStartGame(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply) || !data)
        return;
    data->isPking = 1;
    refresh();
}

void ExtremePKMediator::watch()
{
    tell("Main", "viewPk", Global::myTeamId);
    askState();
}

void ExtremePKMediator::respondToExtremePKEnd(Ref<PKChallengeEndPKData> end)
{
    const auto notice = [this](const char* key) { CommonUIGet::alertPopBox(w(key), this, [] {}, {.okText = w("yesBtn")}); };
    if (end->pkResult == Rules::broken)
        notice("sysSecLose");
    else if (end->pkResult == Rules::wonAll)
        CommonUIGet::alertPopBox(
            w("secWinAll"), this, [this] { ask(Service::EXTREMEPKCOMPLETE); }, {.okText = w("getRewardBtn")});
    else if (end->pkResult == Rules::won)
        showWin();
    else if (end->pkResult == Rules::lost && end->step == 1)
        notice("secLoseAll");
    else if (end->pkResult == Rules::lost)
        CommonUIGet::confirmBox(w("secLose"), this, [this] { act(Rules::collect); },
            {.okText = w("getRewardBtn"), .cancelText = w("payBtn"), .cancel = [this] { act(Rules::pay); }});
    askState();
    tell("Pk", "exitPkRoom");
}

void ExtremePKMediator::showWin()
{
    static const Rules::Button buttons[] {
        {Rules::start, "goOnBtn"}, {Rules::giveUp, "giveUpBtn"}, {Rules::boost, "addPowerBtn"}, {Rules::collect, "getRewardBtn"}};
    const Ref<BoxView> box = make<BoxView>("ExtremePK_Sec_MC_4");
    box->name = "winBox";
    box->writeHtml("sec_Txt", w("secWin"));
    int place = 0;
    for (const Rules::Button& button : buttons) {
        const char* const art = place++ == 0 ? "Source_GeneralBtn" : GeneralBtn::quiet;
        const Callback press(this, [this, &button, box = box.get()] {
            box->close();
            act(button.action);
        });
        box->addButton("sec_btn_txt_" + std::to_string(place), w(button.caption), press, art)->name = button.caption;
    }
    box->open(this);
    askState();
}

// --- Between two matches ------------------------------------------------------------------------------------------------

void ExtremePKMediator::boost()
{
    if (data->addPowerCount >= Rules::boosts)
        return CommonUIGet::alertBox(w("addPowerCount"));
    const Task back = [this] {
        if (Global::lang == "zh-cn")
            refresh();
    };
    const Task take = [this, back] {
        const auto count = [this, seen = data](Ref<DefaultData> reply) {
            if (reply->val == "0" && *data->addPowerCount == *seen->addPowerCount)
                data->addPowerCount = data->addPowerCount + 1;
        };
        ask(spends(Service::EXTREMEPKADDPOWER), {}, {this, count});
        askState();
        back();
    };
    CommonUIGet::confirmBox(w("addPower" + std::to_string(std::max(0, *data->addPowerCount) + 1)), this, take,
        {.okText = w("yesBtn"), .cancelText = w("noBtn"), .cancel = back});
}

void ExtremePKMediator::respondToAddPower(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (!refused(*reply))
        CommonUIGet::alertBox(w("addPowerWin"));
    refresh();
}

void ExtremePKMediator::pay()
{
    const int number = data->payCount + 1, price = Rules::priceAfter(data->payCount);
    if (Global::myTeamInfo->moneyFK < price)
        CommonUIGet::confirmBox(w("notEnoughMoney", number, price), this, ToShop::recharge, {.okText = w("addMoney")});
    else
        CommonUIGet::confirmBox(
            w("secPay", number, price), this, [this] { ask(spends(Service::EXTREMEPKPAY)); }, {.okText = w("yesBtn")});
}

void ExtremePKMediator::respondToExtremePKPay(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply) || !data)
        return;
    data->payCount = data->payCount + 1;
    askState();
}

// --- The end of the challenge ---------------------------------------------------------------------------------------------

void ExtremePKMediator::giveUp()
{
    if (data->isPking != 0)
        return CommonUIGet::alertBox(w("isPking"));
    const Task leave = [this] {
        ask(Service::EXTREMEPKGIVEUP, {}, [](Ref<DefaultData> reply) { refused(*reply); }); // the screen has closed by then
        askState();
        beRemove();
    };
    CommonUIGet::confirmBox(w("secGiveUP"), this, leave, {.okText = w("yesBtn"), .cancelText = w("noBtn")});
}

// Only a screen that was opened again in the meantime hears this.
void ExtremePKMediator::respondToGiveUpGame(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || reply->val != "0")
        return;
    CommonUIGet::alertBox(w("secGiveUpWin"));
    if (data) {
        data->step = 1;
        data->isWin = 0;
    }
    refresh();
    askState();
}

void ExtremePKMediator::collect()
{
    const Task take = [this] {
        ask(Service::EXTREMEPKCOMPLETE);
        askState();
    };
    if (data->isGet == 0)
        CommonUIGet::confirmBox(w("secGetRewardBtn"), this, take, {.okText = w("getRewardBtn")});
}

void ExtremePKMediator::respondToGetReward(Ref<PKChallengeAwardData> award, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (award->code != granted) {
        const std::string why = Global::error(std::to_string(award->code));
        return CommonUIGet::alertBox(why.empty() ? Global::error("100001") : why);
    }
    if (data) {
        data->isGet = 1;
        data->pkCount = 1;
    }
    refresh();
    showAward(*award);
    askState();
}

void ExtremePKMediator::showAward(const PKChallengeAwardData& award) const
{
    const Ref<BoxView> box = make<BoxView>("ExtremePK_Reward_MC");
    box->name = "rewardBox";
    box->writeHtml("secTxt", w(data && data->step == Rules::steps && data->isWin == 1 ? "reward2" : "reward1"));
    box->write("rewardTxt", w("yourReward"));
    box->writeHtml("rufTxt", w("ruf", *award.sw));
    box->writeHtml("kreditTxt", w("kredit", *award.jf));
    for (const auto& [place, prize] : {std::pair("propTxt1", Prize {Prize::equipment, award.propZP}),
             std::pair("propTxt2", Prize {Prize::item, award.propQHS})})
        if (prize.id != 0) {
            const Ref<Container> icon = prize.icon();
            icon->name = "prize";
            box->put(place, icon);
        }
    box->open(this, rewardTitle);
}

}
