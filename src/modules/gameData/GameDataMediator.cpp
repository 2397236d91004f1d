#include "modules/gameData/GameDataMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/cards/KXLPlayerDataPane.h"
#include "common/kit/cards/PlayerInfo.h"
#include "common/stores/Player.h"
#include "common/stores/PriceHistory.h"
#include "common/util/ObjUtil.h"
#include "modules/gameData/KXLGameInfoPane.h"
#include "modules/gameData/KXLGameList.h"
#include "modules/gameData/KxlTeamListBack.h"
#include "modules/gameData/MyFixturesPane.h"
#include "modules/gameData/MyPlayerGameDataPane.h"
#include "modules/gameData/SeasonStatisticsBack.h"
#include "platform/Text.h"

namespace gameData {

GameDataMediator::GameDataMediator(const Ref<View>& view)
    : Mediator("gameDataMediator", view, "GameData")
    , back(view)
{
    hears(Service::KXLGAMEINFO, "kXLGameInfo", &GameDataMediator::showPane<KXLGameList, KXLGameInfoList>);
    hears(Service::MYPLAYERGAMEDATA, "myPlayerGameData", &GameDataMediator::showPane<MyPlayerGameDataPane, PKPlayerStatData>);
    hears(Service::MYPLAYERDATARESET, "myPlayerGameData");
    hears(Service::MYFIXTURES, "showMyFixtures", &GameDataMediator::showPane<MyFixturesPane, MyCourseDataList>);
    hears(Service::KXLTEAMDATA, "kxlTeamData", &GameDataMediator::showPane<KxlTeamListBack, KxlTeamList>);
    hears(Service::KXLGAMEDATA, "kXLGameData", &GameDataMediator::respondToKXLGameData);
    hears(Service::KXLPLAYERFIVEDAYDATA, "showKXLPlayerData", &GameDataMediator::respondToShowKXLPlayerData);
    hears(Service::PLAYERPRICECHANGE, "playerPriceChange", &GameDataMediator::respondToPlayerPriceChange);
    on("viewTodayFixture", &GameDataMediator::showTodayFixture);
    on("viewGameDetail", &GameDataMediator::showGame);
}

GameDataMediator::~GameDataMediator() = default;

// --- The five panes -------------------------------------------------------------------------------------------------

void GameDataMediator::addTabs(Container& pane, Tab selected)
{
    static constexpr std::pair<const char*, void (GameDataMediator::*)()> tabs[] {
        {"todayFixture", &GameDataMediator::showTodayFixture},
        {"playerData", &GameDataMediator::showPlayerData},
        {"myFixture", &GameDataMediator::showMyFixture},
        {"teamRank", &GameDataMediator::showKXLTeamRank},
        {"seasonCount", &GameDataMediator::showSeasonStatistics},
    };
    std::vector<std::string> names;
    std::vector<Hear> choices;
    for (int tab = 0; tab <= (selected < teamRank ? myFixture : seasonCount); ++tab) {
        names.push_back(w(tabs[tab].first));
        choices.push_back([this, tab] { (this->*tabs[tab].second)(); });
    }
    pane.add(CommonUIGet::getTabs(names, std::move(choices), {.selected = selected, .x = 28, .y = 20}));
}

template <class Pane, class Reply>
void GameDataMediator::showPane(Ref<Reply> reply)
{
    back->clear();
    back->add(make<Pane>(*this, *reply));
}

void GameDataMediator::showTodayFixture()
{
    ask(Service::KXLGAMEINFO);
}

void GameDataMediator::showPlayerData()
{
    ask(Service::MYPLAYERGAMEDATA);
}

void GameDataMediator::resetFigures(int playerId)
{
    ask(spends(Service::MYPLAYERDATARESET), {{"playerId", playerId}});
}

void GameDataMediator::showMyFixture()
{
    ask(Service::MYFIXTURES);
}

void GameDataMediator::showKXLTeamRank()
{
    ask(Service::KXLTEAMDATA);
}

void GameDataMediator::showSeasonStatistics()
{
    showPane<SeasonStatisticsBack>(Player::players);
}

// --- One game -------------------------------------------------------------------------------------------------------

void GameDataMediator::showGame(Value gameBoxId)
{
    ask(Service::KXLGAMEDATA, {{"gameBoxId", gameBoxId}});
}

void GameDataMediator::respondToKXLGameData(Ref<KXLGameData> game)
{
    if (!back->isInside(Global::main.get())) // the answer came late, and would lie over a match
        return;
    if (!boxScore_) {
        boxScore_ = make<KXLGameInfoPane>();
        boxScore_->leavesWith(*viewComponent());
    }
    if (!boxScore_->stage())
        ObjUtil::addMC(Global::main, boxScore_);
    boxScore_->showData(game);
}

// --- One player -----------------------------------------------------------------------------------------------------

void GameDataMediator::sendViewPlayerData(const Ref<KXLPlayerData>& line, const std::string& time)
{
    line_ = line;
    time_ = time;
    if (const List<Ref<KXLScorePlayerData>> kept = Player::playerFiveDayData[line->playerId]; !kept.empty())
        return showPlayerFiveDataPane(line->playerId, kept);
    ask(Service::KXLPLAYERFIVEDAYDATA, {{"playerId", line->playerId}});
}

// The player's window that a box score opens asks in the name of this module too.
void GameDataMediator::respondToShowKXLPlayerData(Ref<KXLScorePlayerDataList> reply)
{
    if (PlayerInfo::getInstance()->stage())
        return PlayerInfo::getInstance()->showPlayerFiveDataPane(reply->playerId, reply->list);
    if (line_ && line_->playerId == reply->playerId) // or else that window has been closed
        showPlayerFiveDataPane(reply->playerId, reply->list);
}

void GameDataMediator::showPlayerFiveDataPane(int playerId, const List<Ref<KXLScorePlayerData>>& games)
{
    KXLPlayerDataPane::getInstance()->init(playerId, games, line_, time_);
    KXLPlayerDataPane::getInstance()->show();
}

void GameDataMediator::respondToPlayerPriceChange(Ref<MoneyList> reply)
{
    PlayerInfo::getInstance()->takePrices(*reply);
}

}
