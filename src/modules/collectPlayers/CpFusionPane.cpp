#include "modules/collectPlayers/CpFusionPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/PageBar.h"
#include "platform/Text.h"
#include "records/club.h"

namespace collectPlayers {

CpFusionPane::CpFusionPane()
    : HeadPanel("Collect_FusionPanel", "fusionPanel", 2)
{
    write("cost", w("cost"));
    addButton("fuseBtn", w("title4"), [this] { check(); });
    addRules("rule3", w("10001"), w("rule3"));
}

void CpFusionPane::show(const Cards& cards)
{
    list_ = cards;
    for (const Ref<PlayerCardData>& card : list_)
        card->playerCap = capOf(card->playerId);
    freeSlots();
    flushPage(1);
}

void CpFusionPane::flushPage(int page)
{
    list_.sort([](const Ref<PlayerCardData>& a, const Ref<PlayerCardData>& b) {
        return std::pair(*a->playerCap, *a->grade) > std::pair(*b->playerCap, *b->grade);
    });
    const auto [first, end] = turnTo(page, list_.count(), w("noneToFuse"));
    for (int at = first; at < end; ++at) {
        const Ref<PlayerCardData> card = list_[std::size_t(at)];
        const Ref<CollectHead> head = headOf(card->cardId, card->playerId, card->grade, 0);
        head->name = "card";
        head->leadsOn = true; // four are picked in a row, and a tap takes one back
        head->data = card;
        lay(head);
    }
}

// --- The slots ------------------------------------------------------------------------------------------------------

void CpFusionPane::tapped(CollectHead& head)
{
    const auto slot = std::ranges::find(slots_, Ref<CollectHead>(&head));
    if (slot == slots_.end())
        return pick(head);
    std::exchange(*slot, nullptr)->leave();
    list_.push(head.data.as<PlayerCardData>());
    flushPage(1);
}

void CpFusionPane::pick(CollectHead& head)
{
    const auto slot = std::ranges::find(slots_, Ref<CollectHead>());
    if (slot == slots_.end())
        return CommonUIGet::alertBox(w("lessCardTip2"));
    const std::string number = std::to_string(slot - slots_.begin() + 1);
    *slot = add(Ref<CollectHead>(&head));
    head.name = "slot" + number;
    head.place(part("place" + number)->x(), part("place" + number)->y());
    list_.remove(head.data.as<PlayerCardData>());
    removeResult();
    flushPage(1);
}

void CpFusionPane::freeSlots()
{
    for (Ref<CollectHead>& head : slots_)
        if (head)
            std::exchange(head, nullptr)->leave();
}

// --- Fusing ---------------------------------------------------------------------------------------------------------

void CpFusionPane::check()
{
    if (Global::myTeamInfo->moneyFP < FusionRules::cost)
        return CommonUIGet::alertBox(w("moneyLack"));
    std::vector<std::string> selectedIds;
    for (const Ref<CollectHead>& head : slots_) {
        if (!head)
            return CommonUIGet::alertBox(w("lessCardTip1"));
        selectedIds.push_back(std::to_string(head->index));
    }
    fuse(text::join(selectedIds, ","));
}

// Other cards may stand in the slots by then.
void CpFusionPane::showMergeEnd(const PlayerCardData& card, const std::vector<int>& spentIds)
{
    for (const Ref<CollectHead>& head : slots_)
        if (head)
            list_.push(head->data.as<PlayerCardData>());
    for (const int id : spentIds)
        list_.remove(list_.find([id](const Ref<PlayerCardData>& one) { return one->cardId == id; }));
    freeSlots();
    flushPage(pageBar->pageNo());
    const Rect room = part("middle")->bounds();
    if (!result_) {
        result_ = make<Container>();
        result_->name = "result";
        result_->place(room.x + room.width / 2, room.y + room.height / 2);
        result_->add(make<CollectHead>())->place(-room.width / 2, -room.height / 2);
    }
    result_->at(0).as<CollectHead>()->setHead(card.playerId, card.grade, card.currCollectGrade);
    removeResult();
    add(result_)->rotation(0);
    turning_ = Tween::number(this, 0, 360, 1, [this](double degrees) { result_->rotation(degrees); });
}

void CpFusionPane::removeResult()
{
    if (turning_)
        turning_->stop();
    if (result_)
        result_->leave();
}

}
