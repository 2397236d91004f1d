#include "modules/vireoRankfight/BlessPanel.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "modules/vireoRankfight/RankFightConst.h"
#include "platform/Text.h"

namespace vireoRankfight {

BlessPanel::BlessPanel(const VireoRankfightMediator& mediator)
    : BaseMC("RFightBlessPanel", "VireoRankfight")
    , mediator_(mediator)
{
    name = "BlessPanel";
    addWindow(w("title"));
    add(CommonUIGet::getTabs({w("attBless"), w("defBless")}, {[this] { showTab(0); }, [this] { showTab(1); }},
        {.x = part("tabs")->x(), .y = part("tabs")->y()}));
    if (!mediator.royal.empty())
        addButton("freeBtn", w("freeBtn"), [this] { showRoyal(); });
    for (int index = 0; index < RankFightConst::slotsAKind; ++index) {
        write("place" + std::to_string(index) + "/needs", w("needsRank", RankFightConst::blessings[index].worstRank));
        rows_.push_back(makeRow(index));
    }
    followRank();
    showTab(0);
}

void BlessPanel::followRank()
{
    const int allowed = RankFightConst::blessingsFor(mediator_.myRank);
    for (int index = 0; index < RankFightConst::slotsAKind; ++index) {
        part("place" + std::to_string(index))->visible(index >= allowed);
        rows_[index]->visible(index < allowed && !timesObj.empty());
    }
}

void BlessPanel::update(const std::string& counts)
{
    timesObj.clear();
    int slot = 0;
    for (const std::string& count : text::split(counts, ","))
        timesObj[slot++] = text::toInt(count);
    followRank();
    showRows();
}

void BlessPanel::addBless(int slot, int amount)
{
    timesObj[slot] += amount;
    showCounts();
}

void BlessPanel::showTab(int tab)
{
    tIndex = tab;
    writeHtml("detail", w(tab == 0 ? "detail1" : "detail2"));
    showRows();
}

// --- The rows -------------------------------------------------------------------------------------------------------

Ref<View> BlessPanel::makeRow(int index)
{
    const Ref<View> row = add(make<View>("RFightBlessRow"));
    const Ref<DisplayObject> place = part("place" + std::to_string(index));
    row->name = "blessing";
    row->place(place->x(), place->y());
    row->addButton("buyBtn", w("buy"), [this, index] { buy(index); });
    // The keypad stands beside the blessing that it counts.
    constexpr double gap = 8;
    const Ref<DisplayObject> keypad = part("keypad");
    const bool left = index < RankFightConst::slotsAKind / 2;
    CommonUIGet::initNumChange(row->part<TextField>("buy"),
        {.max = RankFightConst::mostAtOnce,
            .x = left ? place->x() + place->width() + gap : place->x() - gap - keypad->width(),
            .y = keypad->y(),
            .change = [this, index] { showPrice(index); },
            .parent = this});
    row->part("buy")->on(events::click, this, [this, index] { showPrice(index); });
    return row;
}

void BlessPanel::showRows()
{
    for (int index = 0; index < std::ssize(rows_); ++index) {
        View& row = *rows_[index];
        row.part<Clip>("sign")->stopAt(slotOf(index) + 1);
        row.write("attDef", w(tIndex == 0 ? "addAtt" : "addDef", RankFightConst::blessings[index].bonus));
        row.write("buy", 1);
        showPrice(index);
    }
    showCounts();
}

void BlessPanel::showPrice(int index)
{
    rows_[index]->write("money", w("blessingPrice", amountOf(index) * RankFightConst::blessings[index].price));
}

void BlessPanel::showCounts()
{
    if (timesObj.empty())
        return;
    for (int index = 0; index < std::ssize(rows_); ++index)
        rows_[index]->write("leftTime", w("leftBless", timesObj[slotOf(index)]));
}

int BlessPanel::slotOf(int index) const
{
    return tIndex * RankFightConst::slotsAKind + index;
}

int BlessPanel::amountOf(int index) const
{
    return text::toInt(rows_[index]->part<TextField>("buy")->text());
}

void BlessPanel::buy(int index)
{
    const Task pay = [this, amount = amountOf(index), slot = slotOf(index)] { mediator_.rqsBuy(amount, slot); };
    if (std::exchange(Global::firstRFightBuy, true))
        return pay();
    CommonUIGet::confirmBox(w("sureBuyBless", rows_[index]->part<TextField>("money")->text()), this, pay);
}

void BlessPanel::showRoyal()
{
    if (!royal_) {
        royal_ = make<BaseMC>("RFightRoyal");
        royal_->name = "royal";
        royal_->fillScreen("rfightBack");
        royal_->addCross();
        royal_->write("tname", mediator_.royal + w("royalTxt"));
        royal_->write("hint", w("adoreHint"));
        royal_->addButton("adore", w("adore"), [this] { mediator_.rqsBuy(1, RankFightConst::royalSlot); });
    }
    ObjUtil::addMC(parent(), royal_);
}

}
