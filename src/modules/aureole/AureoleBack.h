#pragma once

#include "common/base/ListMC.h"
#include "common/stores/ById.h"
#include "modules/aureole/SelectedAureole.h"
#include "records/roster.h"

class BaseButton;

namespace aureole {

class PlayerColumn;
class RingGrid;

// The players at the left, the selection bar on top, and beneath it the rings of the bag or of one player. It changes its
// lists only when the server has agreed. Another club's rings can only be looked at.
class AureoleBack final : public ListMC {
public:
    AureoleBack();
    ~AureoleBack() override;

    static constexpr int bag = 0; // stands for a player's id
    enum Operation { takeOn, takeOff };

    const bool own;
    ById<Rings> dataObj; // by wearer; empty until the rings have come

    Task explore;
    std::function<void(Operation, int playerId, int id)> operate;
    std::function<void(const std::string& ids, int baseId)> mergeMany;

    void setPlayer(const List<Ref<TeamPlayerData>>& players);
    void setdata(const List<Ref<PlayerRingData>>& rings, const List<Ref<TeamPlayerData>>& players);
    void updatePlayerAureole(int id); // its record names the new wearer
    void flushPage(int page) override;

    // What the guide does for the manager, too.
    bool chooseFirstRing(); // false when there is none
    void wear();
    void chooseFirstPlayer();

private:
    void addButtons();
    void show(int wearer);
    void updatePageAureole();
    void showBonus();
    void showDetails(const RingData& ring);

    void updateIconInfo(const Ref<AureoleCell>& cell);
    void addAur(const AureoleCell& cell);
    void chooseAll();
    void showChooseAll(bool choose);
    void cancel(Ref<RingData> ring);
    bool nothingPicked();

    void choosePlayer(int playerId);
    void flyAway(const Ref<AureoleCell>& cell, Point toOnStage);
    void merge();

    const Ref<PlayerColumn> players_;
    const Ref<RingGrid> grid_;
    const Ref<SelectedAureole> bar_;
    const Ref<View> cover_;
    const Ref<BaseButton> bagBtn_;
    Ref<GeneralBtn> wearBtn_, chooseAllBtn_;
    int shown_ = bag;
    int page_ = 1;
};

}
