#pragma once

#include "common/base/View.h"
#include "modules/myTeamPlayer/Roster.h"

namespace myTeamPlayer {

// One slot of a player: what he wears of one kind, or the empty place for it.
class EquPosItem final : public View {
public:
    using Tapped = std::function<void(EquPosItem& slot)>;
    EquPosItem(const EquKind& kind, int playerId, const Roster& club);

    void downEqu(); // shows it empty

    const int posType, playerID;
    const bool own; // of the manager's club
    Ref<EquiData> data;
};

// An owned article with its level and its sheen, for a slot or the strip.
Ref<Clip> iconOf(const EquiData& article);

// Writes a player on a row or on the equipment pane: picture, name, ratings and the five slots.
void showPlayerOn(View& view, const TeamPlayerData& entry, const Roster& club, const EquPosItem::Tapped& slotTapped);

}
