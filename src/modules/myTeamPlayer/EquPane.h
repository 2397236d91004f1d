#pragma once

#include "common/base/ListMC.h"
#include "modules/myTeamPlayer/EquPosItem.h"

class SmallTabPanelPhone;

namespace myTeamPlayer {

// Lies over the list: one player with his slots, and below him what the bag holds of one kind.
class EquPane final : public ListMC {
public:
    struct Acts {
        EquPosItem::Tapped slotTapped;
        std::function<void(const Ref<EquiData>&)> itemTapped;
        std::function<void(int type)> kindChosen;
        Task lockTapped;
    };
    explicit EquPane(Acts acts);

    void showPlayer(const TeamPlayerData& entry, const Roster& club);
    void showBag(int type, int litId, bool cardFirst);

private:
    void showLock(int playerId);
    Ref<Clip> cell(const Ref<EquiData>& article, bool lit);

    const Acts acts_;
    Ref<SmallTabPanelPhone> tab;
};

}
