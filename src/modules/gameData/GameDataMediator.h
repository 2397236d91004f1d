#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "records/catalogue.h"
#include "records/history.h"
#include "records/realGames.h"

namespace gameData {

class KXLGameInfoPane;

// One list pane lies on the back view at most: that of the last reply. The box score lies over everything.
class GameDataMediator final : public Mediator {
public:
    explicit GameDataMediator(const Ref<View>& view);
    ~GameDataMediator() override;

    enum Tab { todayFixture, playerData, myFixture, teamRank, seasonCount };
    void addTabs(Container& pane, Tab selected); // the last two stand only on their own panes

    void showTodayFixture();
    void showPlayerData();
    void showMyFixture();
    void showKXLTeamRank();
    void showSeasonStatistics();

    void showGame(Value gameBoxId);
    void resetFigures(int playerId);
    void sendViewPlayerData(const Ref<KXLPlayerData>& line, const std::string& time);

private:
    template <class Pane, class Reply>
    void showPane(Ref<Reply> reply);
    void respondToKXLGameData(Ref<KXLGameData> game);
    void respondToShowKXLPlayerData(Ref<KXLScorePlayerDataList> reply);
    void showPlayerFiveDataPane(int playerId, const List<Ref<KXLScorePlayerData>>& games);
    void respondToPlayerPriceChange(Ref<MoneyList> reply);

    const Ref<View> back;
    Ref<KXLGameInfoPane> boxScore_;
    Ref<KXLPlayerData> line_; // that the last games were asked for, and its time
    std::string time_;
};

}
