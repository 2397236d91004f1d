#include "modules/act/ThankDayMediator.h"

#include "common/ConstantNames.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/windows/LoadingBar.h"
#include "modules/act/ThankDay.h"
#include "platform/Text.h"

namespace act {

namespace {

constexpr const char* noHearts = "101507";

}

ThankDayMediator::ThankDayMediator(const Ref<View>& view)
    : Mediator("thankDayMediator", view, "Act")
    , back(view)
{
    on("showThankDay", &ThankDayMediator::respondToShowThankDay);
    on("propChange", &ThankDayMediator::respondToPropChange);
    hears(Service::SINGLE_PLAYER_INFO, "playerInfo", &ThankDayMediator::respondToPlayerInfo);
    hears(Service::SINGLE_BLESS, "singleBless", &ThankDayMediator::respondToSingleBless);
    hears(Service::ACT_AUTUMN_MAIN_LOTTERY, "autumnMainLottery", &ThankDayMediator::respondToAutumnMainLottery);
    hears(Service::HOLIDAYLOTTERYDRAWPUSH, "autumnMainLottery");
    hears(Service::ACT_AUTUMN_LOTTERY, "autumnLottery", &ThankDayMediator::respondToAutumnLottery);
}

ThankDayMediator::~ThankDayMediator() = default;

void ThankDayMediator::respondToShowThankDay()
{
    if (!thank)
        thank = make<ThankDay>(*this);
    back->add(thank);
}

void ThankDayMediator::respondToPlayerInfo(Ref<DefaultData> blessings)
{
    if (!thank)
        return;
    thank->blessings->updatePlayerInfo(*blessings->gamedatetime);
    thank->blessings->showBlessCount(text::toInt(blessings->val));
}

void ThankDayMediator::bless(const std::string& club, const std::string& message)
{
    if (singleBless)
        return;
    singleBless = later(LoadingBar::patience, this, [this] { singleBless = 0; });
    ask(Service::SINGLE_BLESS, {{"friendTeamName", club}, {"msg", message}, {"topicMsg", message}});
}

void ThankDayMediator::respondToSingleBless(Ref<DefaultData> reply)
{
    cancel(std::exchange(singleBless, 0));
    if (refused(*reply))
        return;
    CommonUIGet::alertBox(w("yellSec"));
    ask(Service::SINGLE_PLAYER_INFO);
}

void ThankDayMediator::respondToAutumnMainLottery(Ref<SysAtvLottoData> prizes)
{
    if (thank && thank->lottery)
        thank->lottery->updateLottery(prizes->prizeList);
}

void ThankDayMediator::respondToAutumnLottery(Ref<DefaultData> reply)
{
    if (reply->val == noHearts)
        CommonUIGet::confirmBox(w("noEnoughPumpkin"), this, [] { ToShop::open(ConstantNames::Prop_Heart); });
    else if (!refused(*reply))
        CommonUIGet::alertBox(text::escaped(*reply->gamedatetime));
}

void ThankDayMediator::respondToPropChange()
{
    if (thank && thank->lottery)
        thank->lottery->showHeartNum();
}

}
