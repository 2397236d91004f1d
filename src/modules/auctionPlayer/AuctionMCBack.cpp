#include "modules/auctionPlayer/AuctionMCBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Signing.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/CheckBox_Btn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/gradedName.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/util/say.h"
#include "modules/auctionPlayer/AuctionPlayerMediator.h"
#include "modules/auctionPlayer/BidRules.h"
#include "platform/Text.h"

namespace auctionPlayer {

namespace {

constexpr int pricesInRow = 5, leastCells = 20;
constexpr double cellStepX = 128, cellStepY = 66;

}

AuctionMCBack::AuctionMCBack(AuctionPlayerMediator& mediator)
    : BaseMC("Auction_BidBack", "AuctionPlayer")
    , mediator_(mediator)
    , grid_(add(TouchScrollPane::downOver(*part("scroll"))))
{
    name = "bidPanel";
    fillScreen("auctionBack");
    onTap("btn_close", [this] { beClose(); });
    write("title", w("bidPlayer"));
    write("myBids", w("myBids"));
    write("result/winnerMsg", w("winner"));
    write("result/priceMsg", w("winPrice"));
    write("entry/fromMsg", w("from"));
    write("entry/rangeMsg", w("range"));
    for (const std::string field : {"entry/price1", "entry/price2"}) {
        write(field + "/unit", Global::word("Million"));
        CommonUIGet::initNumChange(part<TextField>(field + "/priceTxt"),
            {.min = 1,
                .max = BidRules::highest,
                .x = part("pos_keypad")->x(),
                .y = part("pos_keypad")->y(),
                .parent = Ref(this)});
    }
    const Ref<CheckBox_Btn> box = make<CheckBox_Btn>();
    box->name = "check";
    box->init(0, [this] { tick(!range_); });
    put("entry/pos_check", box);
    part("entry/rangeMsg")->on(events::click, [this] { tick(!range_); });
    addButton("entry/okBtn", Global::word("Ok"), [this] { bid(); });
}

void AuctionMCBack::show(const MyBidPlayerMoneyData& bids, bool over)
{
    playerId_ = bids.bidPlayerId;
    priceList_ = Signing::ids(*bids.priceList);
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId_);
    const std::string name = player ? graded(*player, player->name) : w("aPlayer");
    put("pos_player", CommonUIGet::getBigPlayer(playerId_, {.pos = true, .lock = false}));
    showPrices();
    over = over || ObjUtil::toNumber(bids.winTeamId) != 0;
    part("result")->visible(over);
    part("entry")->visible(!over);
    over ? showResult(bids, name) : showEntry(name);
}

void AuctionMCBack::showPrices()
{
    const Ref<Container> cells = make<Container>();
    for (int i = 0; i < std::max(leastCells, int(priceList_.size())); ++i) {
        const Ref<View> cell = cells->add(make<View>("Auction_Price"));
        const bool filled = i < int(priceList_.size());
        cell->name = filled ? "bid" : "blank";
        cell->place(i % pricesInRow * cellStepX, i / pricesInRow * cellStepY);
        cell->part("filled")->visible(filled);
        cell->write("priceTxt", filled ? say::millions(priceList_[i]) : "");
    }
    grid_->source(cells);
}

void AuctionMCBack::showResult(const MyBidPlayerMoneyData& bids, const std::string& player)
{
    writeHtml("result/bidend", w("bidEnd", player));
    write("result/winner", bids.winTeamName->empty() ? "--" : *bids.winTeamName);
    write("result/price", say::millions(*bids.winPrice));
}

void AuctionMCBack::showEntry(const std::string& player)
{
    writeHtml("entry/enterBid", w("auctionTitle2", player));
    write("entry/price1/priceTxt", "");
    showTokens();
    tick(false);
}

void AuctionMCBack::showTokens()
{
    const Ref<MyPropsData> tokens = Prop::getMyProp(ConstantNames::Prop_BidToken);
    write("entry/tokens", w("tokens", tokens ? int(tokens->num) : 0));
}

void AuctionMCBack::tick(bool range)
{
    range_ = range;
    part<CheckBox_Btn>("entry/check")->hook->visible(range);
    write("entry/price2/priceTxt", "");
    part("entry/price2/priceTxt")->deaf = !range;
    part("entry/price2")->alpha(range ? 1 : 0.35);
}

void AuctionMCBack::bid()
{
    const Ref<TextField> from = part<TextField>("entry/price1/priceTxt"), to = part<TextField>("entry/price2/priceTxt");
    const int start = text::toInt(from->text());
    const std::optional<int> end = range_ ? std::optional(text::toInt(to->text())) : std::nullopt;
    const BidRules::Verdict verdict = BidRules::check(start, end, priceList_);
    if (verdict.fault)
        return CommonUIGet::alertBox(w(verdict.fault));
    if (ToShop::lacks(ConstantNames::Prop_BidToken, w("NoProp"), verdict.tokens))
        return;
    from->text("");
    to->text("");
    mediator_.bid(playerId_, start, end.value_or(start));
}

}
