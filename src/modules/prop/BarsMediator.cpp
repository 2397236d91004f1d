#include "modules/prop/BarsMediator.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/PropTips.h"
#include "common/util/ObjUtil.h"
#include "modules/prop/PropRules.h"

namespace prop {

BarsMediator::BarsMediator(const Ref<PropBack>& back, const Ref<UseMediator>& uses, Task toShop)
    : Mediator("barsMediator", back, "Prop")
    , bag_(back->pane)
    , uses_(uses)
    , toShop_(std::move(toShop))
{
    on("pKUseProp", &BarsMediator::respondToPKUseProp);
    on("pkHideProp", &BarsMediator::respondToPkHideProp);
    on("propChange", &BarsMediator::refresh);
    uses_->onPlayerWanted.add(this, [this](const Ref<PData>& drink) { showPlayers(drink); });
    uses_->onAnswered.add(this, [this] { useAnswered(); });
}

void BarsMediator::onRemove()
{
    ObjUtil::closeMC(nullptr, itemBar_, false);
    ObjUtil::closeMC(nullptr, playerBar_, false);
}

// --- Opening --------------------------------------------------------------------------------------------------------

void BarsMediator::respondToPKUseProp(Value, const std::string& list)
{
    currentFun_ = list;
    bag_->leave();
    if (!itemBar_)
        itemBar_ = make<ItemBar>([this](const Ref<PData>& item) { useFromBar(item); }, toShop_, [this] { closeBar(); });
    Global::main->add(itemBar_);
    refresh();
}

// The player bar tells of a drink itself, where its card would cover the players.
void BarsMediator::useFromBar(const Ref<PData>& item)
{
    if (PropRules::useOf(item->id) != Use::onPlayer) {
        const Ref<PropTips> card = CommonUIGet::getPropTips(item->id);
        CommonUIGet::setTipsPos(card);
    }
    uses_->useProp(item);
}

void BarsMediator::showPlayers(const Ref<PData>& drink)
{
    drink_ = drink;
    if (!playerBar_)
        playerBar_ = make<PlayerBar>([this](int playerId) { uses_->use(drink_->id, playerId); }, [this] { closePlayers(); });
    Global::main->add(playerBar_);
    refresh();
}

void BarsMediator::closePlayers()
{
    ObjUtil::closeMC(nullptr, std::exchange(playerBar_, nullptr));
    refresh();
}

void BarsMediator::layOut()
{
    constexpr double above = 0.4; // of the height that the bars leave free
    const auto heightOf = [](const Ref<View>& bar) { return bar ? bar->part("bg")->height() : 0; };
    double y = std::floor(above * (Global::mainHeight - heightOf(itemBar_) - heightOf(playerBar_)));
    for (const Ref<View>& bar : {Ref<View>(itemBar_), Ref<View>(playerBar_)})
        if (bar) {
            bar->place(std::floor((Global::mainWidth - bar->part("bg")->width()) / 2), y);
            y += heightOf(bar);
        }
}

// --- After a use ----------------------------------------------------------------------------------------------------

// Play goes on behind the bars, so they go; in a pause and outside a match they stay.
void BarsMediator::useAnswered()
{
    Global::isPkNow && !Global::isPkSleep ? closeBar() : refresh();
}

void BarsMediator::refresh()
{
    if (itemBar_) {
        itemBar_->show(PropRules::barItems(currentFun_));
        itemBar_->mark(playerBar_ ? drink_->id : 0);
    }
    if (playerBar_)
        playerBar_->show(*drink_);
    layOut();
}

// --- Closing --------------------------------------------------------------------------------------------------------

void BarsMediator::respondToPkHideProp(Ref<DisplayObject> tapped)
{
    const auto holds = [&](const Ref<DisplayObject>& bar) { return bar && tapped && tapped->isInside(bar.get()); };
    if (!holds(itemBar_) && !holds(playerBar_))
        closeBar();
}

void BarsMediator::closeBar()
{
    if (itemBar_)
        beRemove();
    else if (playerBar_)
        closePlayers();
}

}
