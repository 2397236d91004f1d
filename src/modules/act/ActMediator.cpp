#include "modules/act/ActMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "modules/act/Carnival.h"
#include "modules/act/GameEndPanel.h"
#include "modules/act/ShopPanel.h"
#include "modules/act/ThankDay.h"
#include "modules/act/TierPanel.h"
#include "modules/act/WXSharePanel.h"
#include "platform/Text.h"

namespace act {

namespace {

constexpr int blessingService = 300;
constexpr double blessingLasts = 3'600'000;
constexpr const char* noHearts = "101507";

}

ActMediator::ActMediator(const Ref<View>& view)
    : Mediator("actMediator", view, "Act")
    , back(view)
{
    for (const TierEvent& event : tierEvents)
        on(event.notification, &ActMediator::respondToShowTiers);
    on("showShop", &ActMediator::respondToShowShop);
    on("showWXShare", &ActMediator::respondToShowWXShare);

    on("showGameEnd", &ActMediator::respondToShowGameEnd);
    hears(Service::ACTGAMEENDDATA, "updateGameEnd", nobody);
    hears(Service::ACTGAMEENDADD, "updateAttDef", &ActMediator::respondToUpdateAttDef);

    on("showThankDay", &ActMediator::respondToShowThankDay);
    on("propChange", &ActMediator::respondToPropChange);
    hears(Service::SINGLE_PLAYER_INFO, "playerInfo", &ActMediator::respondToPlayerInfo);
    hears(Service::SINGLE_BLESS, "singleBless", &ActMediator::respondToSingleBless);
    hears(Service::ACT_AUTUMN_MAIN_LOTTERY, "autumnMainLottery", &ActMediator::respondToAutumnMainLottery);
    hears(Service::HOLIDAYLOTTERYDRAWPUSH, "autumnMainLottery");
    hears(Service::ACT_AUTUMN_LOTTERY, "autumnLottery", &ActMediator::respondToAutumnLottery);

    on("showCarnival", &ActMediator::respondToShowCarnival);
    hears(Service::ACT_AUTUMN_PKAREA, "autumnPKCount", &ActMediator::respondToAutumnPKCount);
    hears(Service::Auction_Info, "auctionInfo", &ActMediator::respondToAuctionInfo);
    hears(Service::Auction_Current, "auctionCurrent", &ActMediator::respondToAuctionCurrent);
    hears(Service::Auction_Update, "auctionUpdate", &ActMediator::respondToAuctionUpdate);
    hears(Service::Auction_Prop, "auctionProp", &ActMediator::respondToAuctionProp);

    hears(Service::ACT_STORNGREWARD, "updateReward", &ActMediator::respondToGift);
    hears(Service::ACT_AUTUMN_PKAREA_GIFT, "autumnPKGift", &ActMediator::respondToGift);
    hears(Service::HALLOWEEN_GET_GIFT, "halloweenGetGift", &ActMediator::respondToHalloweenGetGift);
    hears(Service::SINGLE_CARD_CHANGE, "singleChange", &ActMediator::respondToSingleChange);
    hears(Service::HALLOWEEN_INFO, "halloweenInfo", nobody);
    hears(Service::ACT_SENDSTRONG, "actsendStrong", nobody);
    hears(Service::ACTGAMETIME, "updateIcon", nobody);
    hears(Service::ACT_AUTUMN_BUFF, "autumnBuff", nobody);
    hears(Service::ACT_NATION_ACTIVE, "nationalActive", nobody);
    hears(Service::ACT_NATION_GET_ACTIVE, "getActiveAward", nobody);
}

ActMediator::~ActMediator() = default;

// --- Panels to look at ----------------------------------------------------------------------------------------------

void ActMediator::respondToShowTiers(const Notification& asked)
{
    const TierEvent& event = *std::ranges::find(tierEvents, asked.name, &TierEvent::notification);
    Ref<TierPanel>& panel = keptPanels_[asked.name];
    if (!panel || event.countsCoupons())
        panel = make<TierPanel>(*this, event);
    back->add(panel);
}

void ActMediator::respondToShowShop()
{
    back->add(make<ShopPanel>(*this));
}

void ActMediator::respondToShowWXShare()
{
    back->add(make<WXSharePanel>(*this));
}

// --- The end of the season ------------------------------------------------------------------------------------------

void ActMediator::respondToShowGameEnd()
{
    back->add(make<GameEndPanel>(*this));
    ask(Service::ACTGAMEENDDATA, {}, Overlay::none);
}

void ActMediator::rqsGetReward(int type) const
{
    ask(spends(Service::ACTGAMEENDADD), {{"type", type}}, Overlay::none);
}

void ActMediator::respondToUpdateAttDef(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    const auto isBlessing = [](const Ref<ServiceData>& service) { return service->type == blessingService; };
    if (!Prop::myService.find(isBlessing)) {
        Prop::myService.push(make<ServiceData>());
        Prop::myService.last()->type = blessingService;
    }
    for (const Ref<ServiceData>& service : Prop::myService)
        if (isBlessing(service))
            service->stopTime = ObjUtil::toInt64(text::ofNumber(ObjUtil::toNumber(service->stopTime) + blessingLasts));
    tell("Main", "setServiceStatus");
    CommonUIGet::alertBox(w("getSuccess"));
}

// --- Thanksgiving ---------------------------------------------------------------------------------------------------

void ActMediator::respondToShowThankDay()
{
    if (!thank)
        thank = make<ThankDay>(*this);
    back->add(thank);
}

void ActMediator::respondToPlayerInfo(Ref<DefaultData> blessings)
{
    if (!thank)
        return;
    thank->blessings->updatePlayerInfo(*blessings->gamedatetime);
    thank->blessings->showBlessCount(text::toInt(blessings->val));
}

void ActMediator::bless(const std::string& club, const std::string& message)
{
    if (singleBless)
        return;
    singleBless = later(LoadingBar::patience, this, [this] { singleBless = 0; });
    ask(Service::SINGLE_BLESS, {{"friendTeamName", club}, {"msg", message}, {"topicMsg", message}});
}

void ActMediator::respondToSingleBless(Ref<DefaultData> reply)
{
    cancel(std::exchange(singleBless, 0));
    if (refused(*reply))
        return;
    CommonUIGet::alertBox(w("yellSec"));
    ask(Service::SINGLE_PLAYER_INFO);
}

void ActMediator::respondToAutumnMainLottery(Ref<SysAtvLottoData> prizes)
{
    if (thank && thank->lottery)
        thank->lottery->updateLottery(prizes->prizeList);
}

void ActMediator::respondToAutumnLottery(Ref<DefaultData> reply)
{
    if (reply->val == noHearts)
        CommonUIGet::confirmBox(w("noEnoughPumpkin"), this, [] { ToShop::open(ThankLottery::heart); });
    else if (!refused(*reply))
        CommonUIGet::alertBox(text::escaped(*reply->gamedatetime));
}

void ActMediator::respondToPropChange()
{
    if (thank && thank->lottery)
        thank->lottery->showHeartNum();
}

// --- The carnival ---------------------------------------------------------------------------------------------------

void ActMediator::respondToShowCarnival()
{
    if (!carnival)
        carnival = make<Carnival>(*this);
    back->add(carnival);
}

void ActMediator::respondToAutumnPKCount(Ref<DefaultData> matches)
{
    if (carnival)
        carnival->matchArea->updateView(matches->flag);
}

void ActMediator::respondToAuctionInfo(Ref<BidPropsMain> auction)
{
    if (carnival)
        carnival->auction->updateView(*auction);
}

void ActMediator::respondToAuctionCurrent(Ref<BidPropsData> lot)
{
    if (carnival)
        carnival->auction->replace(lot->pid, lot);
}

void ActMediator::respondToAuctionUpdate(Ref<ReplaceBidPropsData> change)
{
    if (carnival && change->newBidPropsData)
        carnival->auction->replace(change->oldBidPropsId, change->newBidPropsData);
}

void ActMediator::respondToAuctionProp(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox("成功参与竞拍");
    if (carnival)
        carnival->auction->refresh();
}

// --- What only the server starts ------------------------------------------------------------------------------------

void ActMediator::respondToGift(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("getSuccess"));
}

void ActMediator::respondToHalloweenGetGift(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox("领取成功");
    ask(Service::HALLOWEEN_INFO);
}

void ActMediator::respondToSingleChange(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("convertsec"));
}

}
