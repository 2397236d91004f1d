#pragma once

#include "modules/collectPlayers/HeadPanel.h"
#include "modules/collectPlayers/MyPlayerCard.h"

namespace collectPlayers {

// The club's cards, one head a player.
class MyCardPanel final : public HeadPanel {
public:
    MyCardPanel();

    std::function<void(int playerId)> openPlayer;

    void show(const Cards& cards);
    void flushPage(int page) override;

private:
    void tapped(CollectHead& head) override { openPlayer(head.index); }

    std::vector<MyPlayerCard> groups_;
};

}
