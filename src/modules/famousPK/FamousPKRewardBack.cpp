#include "modules/famousPK/FamousPKRewardBack.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/Mediator.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/Prize.h"
#include "common/util/ObjUtil.h"
#include "modules/famousPK/FamousPKConst.h"
#include "modules/famousPK/FamousRules.h"
#include "records/club.h"

namespace famousPK {

namespace {

std::string nameOfCard(int number)
{
    return "card_" + std::to_string(number);
}

}

FamousPKRewardBack::FamousPKRewardBack()
    : BaseMC("FamousPK_FamousPKRewardBack", "FamousPK")
{
    name = "famousPKRewardBack";
    addWindow(w("rewardTitle"));
    writeHtml("rewardNoteTxt", w("rewardNoteTxt1"));
    write("rufTxt", w("rufTxt"));
    write("remarkTxt", w("remarkTxt"));
}

void FamousPKRewardBack::init(const PKDynastyGiftListData& reward)
{
    unsure_ = false;
    picked_ = std::min(reward.gifts.count(), FamousPKConst::picks);
    const bool usedUp = picked_ == FamousPKConst::picks;
    writeHtml("weekCountTxt", w("weekCount", std::min(picked_, 1), std::max(picked_ - 1, 0)));
    write("kreditTxt", usedUp ? "" : w(picked_ == 0 ? "freeReward" : "payReward"));
    for (int number = 1; number <= FamousPKConst::cards; ++number)
        put("place" + std::to_string(number), layCard(number));
    for (const Ref<PKDynastyGiftData>& gift : reward.gifts)
        if (gift->index >= 1 && gift->index <= FamousPKConst::cards)
            showOne(*gift);
    if (usedUp)
        tell("Duplicate", "removeRewardBtn");
}

Ref<View> FamousPKRewardBack::layCard(int number)
{
    const Ref<View> card = make<View>("FamousPK_RewardMC");
    card->name = nameOfCard(number);
    card->part("fc")->visible(false);
    card->onTap("bc", [this, number] { clickCard(number); });
    return card;
}

void FamousPKRewardBack::showOne(const PKDynastyGiftData& gift)
{
    const Prize prize {gift.propsType == FamousPKConst::equipmentGift ? Prize::equipment : Prize::item, gift.propsId};
    const bool known = !prize.name().empty();
    const std::string title = known ? prize.name() : w("unknownGift");
    View& card = *child<View>(nameOfCard(gift.index));
    card.part("bc")->visible(false);
    card.part("fc")->visible(true);
    card.put("fc/pmc", prize.picture(71));
    card.writeHtml("fc/name", title);
    if (known)
        card.onTap("fc", [prize] { prize.showCard(); });
    if (clickIndex != gift.index)
        return;
    clickIndex = -1;
    CommonUIGet::alertPopBox(w("conWrod", title), this, [] {}, {.okText = w("yesBtn")});
}

void FamousPKRewardBack::clickCard(int number)
{
    if (unsure_)
        return ask(Service::FAMOUSPK_SHOW_REWARD);
    clickIndex = number;
    const Task pick = [this, number] {
        unsure_ = true;
        ask(spends(Service::FAMOUSPK_GET_REWARD), {{"index", number}}, [](Ref<PKDynastyGiftListData> picks) {
            if (!EngineInter::checkModule("FamousPK"))
                Mediator::refused(picks->code);
        });
    };
    if (picked_ == 0) {
        pick();
    } else if (picked_ == FamousPKConst::picks) {
        CommonUIGet::alertBox(w("hasGetReward"));
        for (int one = 1; one <= FamousPKConst::cards; ++one)
            part(nameOfCard(one) + "/bc")->deaf = true;
    } else if (Global::myTeamInfo->moneyFK < FamousPKConst::pickPrice) {
        CommonUIGet::confirmBox(w("FamousPKNotEnoughMoney", picked_), this, [] { tell("Main", "showModule", {}, "BuyTicket"); },
            {.okText = w("addMoney")});
    } else {
        CommonUIGet::confirmBox(w("FamousPay", picked_), this, pick, {.okText = w("yesBtn")});
    }
}

}
