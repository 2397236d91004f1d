#pragma once

#include "display/Tween.h"
#include "modules/collectPlayers/FusionRules.h"
#include "modules/collectPlayers/HeadPanel.h"
#include "modules/collectPlayers/MyPlayerCard.h"

#include <array>

namespace collectPlayers {

// Four cards go from the list into the slots, and come out as a new one.
class CpFusionPane final : public HeadPanel {
public:
    CpFusionPane();

    std::function<void(const std::string& cardIds)> fuse;

    void show(const Cards& cards); // the slots are free then
    void showMergeEnd(const PlayerCardData& card, const std::vector<int>& spentIds);
    void removeResult();
    void flushPage(int page) override;

private:
    void tapped(CollectHead& head) override;
    void pick(CollectHead& head);
    void freeSlots();
    void check();

    Cards list_; // without those in the slots
    std::array<Ref<CollectHead>, FusionRules::cards> slots_;
    Ref<Container> result_; // turns around the middle of its head
    Ref<Tween> turning_;
};

}
