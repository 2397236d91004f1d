#include "modules/freeBuy/SellPane.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"

namespace freeBuy {

namespace {

constexpr int cardsInLine = 4;
constexpr Point keypadPlace {352, 236};

}

SellPane::SellPane(Acts acts)
    : SaleForm("FreeBuy_SellPane", "FreeBuy", std::move(acts), keypadPlace)
    , list_(add(TouchScrollPane::downOver(*part("scrollTxt"))))
{
    name = "sellPane";
    list_->name = "cards";
    bg = CommonUIGet::addCommBgSF(
        this, [this] { beClose(); }, w("SELL"));
}

void SellPane::leftStage()
{
    SaleForm::leftStage();
    PlayerTips::removePlayerTips();
}

void SellPane::showSellPlayer(const Listings& listed)
{
    listed_ = listed;
    cards_.clear();
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        addCard(entry, Listing::fromSquad);
    for (const Ref<TeamPlayerData>& entry : Player::roomPlayers)
        addCard(entry, Listing::fromRoom);

    const Ref<Container> grid = make<Container>();
    for (const Card& card : cards_) {
        const int i = grid->count();
        grid->add(card.view)->place(i % cardsInLine * card.view->width(), i / cardsInLine * card.view->height());
    }
    const double scrolled = list_->verticalScrollPosition();
    list_->source(grid);
    list_->verticalScrollPosition(std::min(scrolled, list_->maxVerticalScrollPosition));
    sayEmpty("empty", cards_.empty(), w("nobodyToSell"));

    const auto chosen
        = std::ranges::find_if(cards_, [this](const Card& card) { return selData && card.entry->playerId == selData->playerId; });
    if (cards_.empty())
        selData = nullptr;
    else if (chosen == cards_.end() || chosen->from != from_)
        selectPlayer(chosen == cards_.end() ? cards_.front() : *chosen);
    else
        selData = chosen->entry;
    showTickets();
    updateBtn();
}

void SellPane::addCard(const Ref<TeamPlayerData>& entry, int from)
{
    const Ref<PlayerData> known = entry ? Player::getSingleKXLPlayer(entry->playerId) : nullptr;
    if (!known || known->grade.find('X') != std::string::npos)
        return;
    const Ref<View> view = make<View>("FreeBuy_SellCard");
    const Ref<PlayerFigure> figure
        = CommonUIGet::getFiledPlayer(entry->playerId, {.pos = true, .salary = entry->buyPrice, .faceid = entry->faceId});
    const bool listed = listed_.has(entry->playerId);
    if (listed)
        figure->remove(figure->find("hurtMc").get());
    view->name = "card";
    view->put("figure", figure);
    view->write("whereTxt", from == Listing::fromRoom ? w("resting") : "");
    view->write("shou/txt", w("onSale"));
    view->part("shou")->visible(listed);
    ObjUtil::partButton(view, [this, index = cards_.size()] {
        selectPlayer(cards_[index]);
        showTips(cards_[index]);
    });
    cards_.push_back({entry, from, view});
}

void SellPane::selectPlayer(const Card& card)
{
    show(card.entry, card.from);
    ObjUtil::partButton(part<Clip>("selMc"), [this] {
        for (const Card& one : cards_)
            if (one.entry == selData)
                showTips(one);
    });
    updateBtn();
}

void SellPane::updateBtn()
{
    for (const Card& card : cards_)
        card.view->part("chosen")->visible(card.entry == selData);
    showListed(selData && listed_.has(selData->playerId));
}

// Over the list, below or above his card, so that the price stays in reach.
void SellPane::showTips(const Card& card) const
{
    const Ref<Clip> tip
        = CommonUIGet::getPlayerTips(card.entry->playerId, {.buttons = 1, .room = card.from == Listing::fromRoom});
    const Rect area = part("scrollTxt")->bounds(), frame = PlayerTips::frameOf(*tip);
    const Point corner = fromStage(card.view->onStage({0, 0}));
    const double below = corner.y + card.view->height();
    const double top = below + frame.height <= area.bottom() ? below : corner.y - frame.height;
    const Point at = tip->parent()->fromStage(
        onStage({std::min(corner.x, area.right() - frame.width), std::clamp(top, 0.0, area.bottom() - frame.height)}));
    tip->place(at.x - frame.x, at.y - frame.y);
}

}
