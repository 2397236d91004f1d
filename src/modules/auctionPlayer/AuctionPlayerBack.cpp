#include "modules/auctionPlayer/AuctionPlayerBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/CommonRuleBack.h"
#include "modules/auctionPlayer/AuctionPlayerMediator.h"
#include "platform/Text.h"

namespace auctionPlayer {

namespace {

constexpr int lotsInRow = 3;
constexpr double lotStepX = 240, lotStepY = 214;

}

AuctionPlayerBack::AuctionPlayerBack()
    : BaseMC("Auction_playerBack", "AuctionPlayer")
{
    fillScreen("auctionBack");
    write("title", w("bidPlayer"));
}

void AuctionPlayerBack::init(AuctionPlayerMediator& mediator)
{
    mediator_ = &mediator;
    addCross(mediator_);
    addRules("ruleBtn", w("auctionRuleBtn"), w("rule"));
    addButton(
        "toggleBtn", w("lastBtn"), [this] { mediator_->toggle(); }, GeneralBtn::quiet);
    addButton("mainBtn", w("bidPlayer"), [this] { mediator_->act(); });
    addButton(
        "infoBtn", Global::word("VIEWINFO"), [this] { mediator_->askInfo(); }, GeneralBtn::quiet);
}

// It keeps its middle.
void AuctionPlayerBack::label(std::string_view name, const std::string& caption)
{
    const Ref<GeneralBtn> button = part<GeneralBtn>(name);
    const double before = button->width();
    button->text(caption);
    button->x(button->x() + (before - button->width()) / 2);
}

void AuctionPlayerBack::showLots(const List<Ref<BidPlayerData>>& lots, Caption caption, bool previous)
{
    CommonRuleBack::closeFor(*part("ruleBtn"));
    label("toggleBtn", previous ? w("curBtn") : w("lastBtn"));
    sayEmpty("empty", lots.empty(), w("noLots"));
    stands_.clear();
    const Ref<Container> stage = make<Container>();
    for (const Ref<BidPlayerData>& lot : lots) {
        const int place = stage->count();
        const Ref<View> stand = stands_[lot.get()] = stage->add(make<View>("Auction_Lot"));
        stand->name = "lot";
        stand->place(place % lotsInRow * lotStepX, place / lotsInRow * lotStepY);
        CommonUIGet::getFiledPlayer(lot->bidPlayerId, {.pos = true, .lock = false})->standOn(*stand, "pos_player");
        stand->writeHtml("count", w("allCount", *lot->totalCount));
        stand->writeHtml("txt", captionOf(*lot, caption));
        ObjUtil::partButton(stand, [this, lot] { mediator_->select(lot); });
    }
    put("pos_lots", lots.empty() ? nullptr : stage);
}

std::string AuctionPlayerBack::captionOf(const BidPlayerData& lot, Caption caption) const
{
    const double winner = ObjUtil::toNumber(lot.winTeamId);
    if (caption == Caption::none)
        return "";
    if (caption == Caption::bids)
        return *lot.bidCount == 0 ? ObjUtil::swapColor(w("nobid"), "#ffffff") : w("hasbid", *lot.bidCount);
    if (winner == 0)
        return w("auctionlose");
    return winner == Global::myTeamId ? w("bidWinPrice", *lot.winPrice) : w("bidWin", text::escaped(*lot.winTeamName));
}

void AuctionPlayerBack::showSelected(const BidPlayerData& lot, const std::string& mainLabel)
{
    for (const auto& [whose, stand] : stands_)
        stand->part("selected")->visible(whose == &lot);
    label("mainBtn", mainLabel);
}

}
