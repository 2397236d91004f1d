#include "modules/collectPlayers/HeadPanel.h"

#include "common/kit/lists/PageBar.h"
#include "common/util/ObjUtil.h"

namespace collectPlayers {

namespace {

constexpr int headRows = 2;

}

HeadPanel::HeadPanel(std::string_view symbol, const std::string& name, int columns)
    : ListMC(symbol, "CollectPlayers")
    , columns_(columns)
{
    this->name = name;
    add(page_)->name = "page";
    setPage(part("pos_page")->x(), part("pos_page")->y(), headRows * columns);
}

std::pair<int, int> HeadPanel::turnTo(int page, int entries, const std::string& whenEmpty)
{
    page_->clear();
    sayEmpty("heads", entries == 0, whenEmpty);
    const int size = headRows * columns_, first = (pageBar->showPage(page, entries) - 1) * size;
    return {first, std::min(first + size, entries)};
}

void HeadPanel::lay(const Ref<CollectHead>& head)
{
    const Rect room = part("heads")->bounds(), card = head->at(0)->bounds();
    const int place = page_->count();
    head->place(std::round(room.x + room.width / columns_ * (place % columns_ + 0.5) - card.width / 2),
        std::round(room.y + room.height / headRows * (place / columns_ + 0.5) - card.height / 2));
    page_->add(head);
}

Ref<CollectHead> HeadPanel::headOf(int key, int playerId, int stars, int cards)
{
    if (const Ref<CollectHead> kept = heads_[key]) {
        kept->updateInfo(playerId, stars, cards);
        return kept;
    }
    const Ref<CollectHead> head = make<CollectHead>();
    head->name = "card";
    head->index = key;
    head->setHead(playerId, stars, cards);
    ObjUtil::setButton(head);
    head->on(events::click, this, [this, head = head.get()] { tapped(*head); });
    heads_.set(key, head);
    return head;
}

}
