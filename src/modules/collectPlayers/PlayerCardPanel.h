#pragma once

#include "modules/collectPlayers/HeadPanel.h"
#include "modules/collectPlayers/MyPlayerCard.h"

namespace collectPlayers {

// The cards of one player, of which the manager collects one at a time.
class PlayerCardPanel final : public HeadPanel {
public:
    PlayerCardPanel();
    ~PlayerCardPanel() override;

    std::function<void(const Ref<PlayerCardData>& card)> collect;
    Task goBack;

    void show(const Cards& cards);
    void collected(int cardId); // takes it from the list
    void flushPage(int page) override;

private:
    void tapped(CollectHead& head) override;
    void sayStars(int stars);

    Ref<GeneralBtn> collectBtn_;
    Cards data;
    Ref<CollectHead> curCard;
};

}
