#pragma once

#include "common/base/BaseMC.h"
#include "modules/versusGame/Figures.h"
#include "modules/versusGame/VersusConst.h"
#include "records/arena.h"

class PlayersCell;
class TouchScrollPane;

namespace versusGame {

class GameCount;
class VersusGameMediator;

// One game after the other: three are picked from the bench, GameCount counts the scores up, and the result leads on.
class VsPanel final : public BaseMC {
public:
    explicit VsPanel(VersusGameMediator& mediator);
    ~VsPanel() override;

    void updateInfo(const Ref<PKThreeResistData>& game);
    void gameBegin(const Ref<PKThreeResistData>& game);
    void endRest(int playerId);
    void cardIsUsed();
    bool inGame() const { return bool(data_); }
    void clear(); // for the next game

private:
    void leftStage() override;
    void showArea(int area);
    void showRivals(const std::vector<int>& playerIds);
    void showFigures(const char* attackField, const char* defenceField, Figures figures);
    void showButtons();
    void dim(const PlayersCell& cell) const;

    const Ref<PlayersCell>& cellOf(int playerId);
    void updatePlayers();
    void clickPlayer(const PlayersCell& cell);
    bool putOnCourt(int playerId);
    void begin();
    void showRests(const PKThreeResistData& game);
    void calCdTime();

    void seatPlayersOf(const PKThreeResistData& game);
    void showResult();
    void showEnd();

    VersusGameMediator& mediator_;
    const Ref<Container> bench_ = make<Container>(), rivals_;
    const Ref<GameCount> count_;
    const Ref<TouchScrollPane> row_;
    std::map<int, Ref<PlayersCell>> cells_;
    std::vector<int> selectedIds_; // in the order of their choosing
    std::array<int, VersusConst::side> slots_ {}; // who stands there; 0: nobody
    int area_ = 0;
    bool entered_ = false, cardUsed_ = false;

    Ref<PKThreeResistData> data_; // from its start until its result is closed
    TimerId rests_ = 0;
    double restsAt_ = 0;
};

}
