#include "modules/act/GameEndPanel.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "modules/act/eventParts.h"
#include "modules/act/rewardTiers.h"
#include "platform/Text.h"
#include "records/generic.h"

namespace act {

namespace {

constexpr int paidBlessing = 1, tiersOfOwnAccounts = 4;
constexpr int blessingService = 300;
constexpr double blessingLasts = 3'600'000;
constexpr double seasonRowGap = 6;

// Its start is told without the last five characters.
std::string seasonEndTime()
{
    const Ref<SysAtvData> running = activityOf(ConstantNames::ACT_GAMEEND);
    if (!running)
        return "";
    const std::string start = text::part(*running->startTime, 0, std::max(0, text::length(*running->startTime) - 5));
    return ":<font color='#00ff00'>" + text::escaped(start) + "  --  " + text::escaped(*running->endTime) + "</font>";
}

void addBlessing()
{
    const auto isBlessing = [](const Ref<ServiceData>& service) { return service->type == blessingService; };
    if (!Prop::myService.find(isBlessing)) {
        Prop::myService.push(make<ServiceData>());
        Prop::myService.last()->type = blessingService;
    }
    for (const Ref<ServiceData>& service : Prop::myService)
        if (isBlessing(service))
            service->stopTime = ObjUtil::toInt64(text::ofNumber(ObjUtil::toNumber(service->stopTime) + blessingLasts));
    tell("Main", "setServiceStatus");
}

}

GameEndPanel::GameEndPanel(Mediator& mediator)
    : EventPanel(mediator, "Act_GameEnd", "gameEnd", mediator.w("blessTitle"))
    , mediator_(mediator)
{
    name = "GameEndPanel";
    blessings_ = blessings();
    put("tabTxt", CommonUIGet::getTabs({w("title1"), w("title2")}, {[this] { showPage(1); }, [this] { showPage(2); }}));
    showPage(1);
    mediator.ask(Service::ACTGAMEENDDATA, {}, Overlay::none);
}

void GameEndPanel::showPage(int page)
{
    showBanner(w("title" + std::to_string(page)), seasonEndTime());
    writeHtml("wordTxt", w("word" + std::to_string(page)));
    if (page == 2 && !recharges_)
        recharges_ = recharges();
    blessings_->visible(page == 1);
    if (recharges_)
        recharges_->visible(page == 2);
}

Ref<TouchScrollPane> GameEndPanel::blessings()
{
    const Ref<Container> rows = make<Container>();
    for (const int type : {0, paidBlessing}) {
        const std::string key = "bless" + std::to_string(type + 1);
        const Ref<View> row = rows->add(make<View>("Act_" + key));
        row->name = key;
        row->y(type * (row->height() + seasonRowGap));
        row->writeHtml("txt", w(key));
        row->addButton("btnTxt", w("getReward"), [this, type] { take(type); });
    }
    const Ref<TouchScrollPane> pane = add(TouchScrollPane::downOver(*part("txt")));
    pane->source(rows);
    return pane;
}

Ref<TouchScrollPane> GameEndPanel::recharges()
{
    const Ref<Container> rows = make<Container>();
    for (int at = 0; at < (Global::flg == channel::own ? tiersOfOwnAccounts : std::ssize(bigChargeTiers)); ++at) {
        const Ref<View> row = rows->add(make<View>("Act_SeasonCharge"));
        row->name = "tier" + std::to_string(at);
        row->y(at * (row->height() + seasonRowGap));
        row->write("chargeTxt", w("charge"));
        row->write("giftTxt", w("gift"));
        row->write("money", bigChargeTiers[at].text);
        row->writeHtml("txt", w("prop" + std::to_string(at + 1)));
        const Ref<TextField> gifts = row->part<TextField>("txt");
        gifts->y(gifts->y() + std::round((gifts->height() - gifts->textHeight()) / 2) - 2);
    }
    const Ref<TouchScrollPane> pane = add(TouchScrollPane::downOver(*part("txt")));
    pane->source(rows);
    return pane;
}

// He is asked about the price once.
void GameEndPanel::take(int type)
{
    if (type != paidBlessing || Player::hasMoneyBuff)
        return bless(type);
    CommonUIGet::confirmBox(w("confirm"), this, [this] {
        bless(paidBlessing);
        Player::hasMoneyBuff = true;
    });
}

void GameEndPanel::bless(int type)
{
    mediator_.ask(spends(Service::ACTGAMEENDADD), {{"type", type}}, Overlay::none, [](Ref<DefaultData> reply) {
        if (reply->val == "0")
            addBlessing();
    });
}

}
