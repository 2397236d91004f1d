#pragma once

#include "common/base/BaseMC.h"
#include "modules/trainingCamp/ScoreRace.h"
#include "records/trainingCamp.h"

class PlayersCell;
class TouchScrollPane;

namespace trainingCamp {

class BuyPanel;
class Hoop;
class TrainingCampMediator;

// The camp's court: the picked player on the left, the boss on the right, the scoreboard and the hoop between them, and the
// club's other players in a row below.
class TrainingCampBack final : public BaseMC {
public:
    TrainingCampBack();
    ~TrainingCampBack() override;
    void init(TrainingCampMediator& mediator);

    void updatePlayers(int pick = 0); // 0 leaves the pick as it is
    bool hasPick() const { return selectedId_ != 0; }
    bool showsDuel() const { return race_ || find("endBanner"); }
    void setPlayerTime(const TeamSpetrainData& camp);
    void clearCd(int playerId);
    void updateInfo(const TeamSpetrainData& camp);
    void updateOppPlayer(int bossId);
    void updateBuy(const TeamSpetrainData& camp);

protected:
    void leftStage() override;

private:
    const Ref<PlayersCell>& cellOf(int playerId);
    void showPicked();
    void clickPlayer(const PlayersCell& cell);
    void countDown(int seconds);
    void showPacks();
    void showCounters(const TeamSpetrainData& camp);
    void showRatings(const std::string& side, double attack, double defence);

    void begin(const Ref<TeamSpetrainPKBossData>& duel);
    void tick(const TeamSpetrainPKBossData& duel);
    void showScores(int mine, int boss);
    void showEnd(const TeamSpetrainPKBossData& duel);
    void showButtons(bool shown);
    void stopDuel();

    TrainingCampMediator* mediator_ = nullptr;
    const Ref<TouchScrollPane> row_;
    const Ref<Container> bench_ = make<Container>();
    std::map<int, Ref<PlayersCell>> cells_; // by player
    int selectedId_ = 0;
    TimerId minutes_ = 0;
    double countedAt_ = 0;

    const Ref<Hoop> hoop_;
    std::optional<ScoreRace> race_;
    TimerId duelTimer_ = 0; // the race's ticks, then the banner's stay
    Ref<BuyPanel> buyPanel_;
};

}
