#include "modules/act/ActMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "modules/act/GameEndPanel.h"
#include "modules/act/ShopPanel.h"
#include "modules/act/TierPanel.h"
#include "modules/act/WXSharePanel.h"

namespace act {

ActMediator::ActMediator(const Ref<View>& view)
    : Mediator("actMediator", view, "Act")
    , back(view)
{
    for (const TierEvent& event : tierEvents)
        on(event.notification, &ActMediator::respondToShowTiers);
    on("showShop", &ActMediator::respondToShow<ShopPanel>);
    on("showWXShare", &ActMediator::respondToShow<WXSharePanel>);
    on("showGameEnd", &ActMediator::respondToShow<GameEndPanel>);
    hears(Service::ACTGAMEENDDATA, "updateGameEnd", nobody);
    hears(Service::ACTGAMEENDADD, "updateAttDef", &ActMediator::respondToUpdateAttDef);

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

// --- The panels -----------------------------------------------------------------------------------------------------

void ActMediator::respondToShowTiers(const Notification& asked)
{
    const TierEvent& event = *std::ranges::find(tierEvents, asked.name, &TierEvent::notification);
    Ref<TierPanel>& panel = keptPanels_[asked.name];
    if (!panel || event.countsCoupons())
        panel = make<TierPanel>(*this, event);
    back->add(panel);
}

template <class Panel>
void ActMediator::respondToShow()
{
    back->add(make<Panel>(*this));
}

void ActMediator::respondToUpdateAttDef(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        CommonUIGet::alertBox(w("getSuccess"));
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
        CommonUIGet::alertBox(w("gotGift"));
    ask(Service::HALLOWEEN_INFO);
}

void ActMediator::respondToSingleChange(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("convertsec"));
}

}
