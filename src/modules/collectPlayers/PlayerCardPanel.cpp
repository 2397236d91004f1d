#include "modules/collectPlayers/PlayerCardPanel.h"

#include "common/kit/buttons/GeneralBtn.h"

namespace collectPlayers {

PlayerCardPanel::PlayerCardPanel()
    : HeadPanel("Collect_PlayerCardPanel", "playerCardPanel", 5)
{
    collectBtn_ = addButton("collectBtn", w("10000"), [this] {
        if (curCard)
            collect(curCard->data.as<PlayerCardData>());
    });
    addButton(
        "backBtn", w("10003"), [this] { goBack(); }, GeneralBtn::quiet);
}

PlayerCardPanel::~PlayerCardPanel() = default;

void PlayerCardPanel::show(const Cards& cards)
{
    data = cards;
    data.sort([](const Ref<PlayerCardData>& a, const Ref<PlayerCardData>& b) { return *a->grade > *b->grade; });
    if (data.empty())
        write("caption", "");
    else
        sayStars(data.first()->currCollectGrade);
    flushPage(1);
}

void PlayerCardPanel::sayStars(int stars)
{
    write("caption", stars > 0 ? w("collected", stars) : w("notCollected"));
}

void PlayerCardPanel::flushPage(int page)
{
    if (curCard)
        std::exchange(curCard, nullptr)->lightVisible(false);
    const auto [first, end] = turnTo(page, data.count(), w("noneOfHim"));
    for (int at = first; at < end; ++at) {
        const Ref<PlayerCardData> card = data[std::size_t(at)];
        const Ref<CollectHead> head = headOf(at - first, card->playerId, card->grade, 0);
        head->data = card;
        lay(head);
        if (at == first)
            tapped(*head);
    }
    collectBtn_->isGray(!curCard);
}

void PlayerCardPanel::tapped(CollectHead& head)
{
    if (curCard)
        curCard->lightVisible(false);
    curCard = &head;
    head.lightVisible(true);
}

void PlayerCardPanel::collected(int cardId)
{
    const Ref<PlayerCardData> card = data.find([cardId](const Ref<PlayerCardData>& one) { return one->cardId == cardId; });
    if (data.remove(card))
        sayStars(card->grade);
    flushPage(1);
}

}
