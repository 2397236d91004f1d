#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/charts/PlayerDataMap.h"
#include "common/kit/charts/PlayerPriceCurve.h"
#include "records/realGames.h"

struct PlayerInfoOptions {
    std::optional<List<Ref<MoneyData>>> prices; // to draw instead of those that are kept or asked for
    std::string salary = "--"; // markup, as the two extras
    int power = -1; // -1: the ranking shows in its place
    std::string attackExtra, defenceExtra;
    std::string asker; // the module that hears the answers; none: nothing is asked
    int ranking = 0;
};

// All about one player of the catalogue, in a window of 960 by 640. It asks for his prices and games in the name of the
// module that shows it, whose mediator hands the replies back:
//
//     hears(Service::PLAYERPRICECHANGE, …)     panel->takePrices(*reply);
//     hears(Service::KXLPLAYERFIVEDAYDATA, …)  panel->showPlayerFiveDataPane(reply->playerId, reply->list);
class PlayerInfo : public BaseMC, public Lasting {
public:
    static const Ref<PlayerInfo>& getInstance(const std::string& title = ""); // the first title stays; none is "球员资料"
    explicit PlayerInfo(const std::string& title = "");

    void init(const Ref<PlayerData>& player, const PlayerInfoOptions& options = {});
    void setBtn(const std::vector<Ref<DisplayObject>>& buttons, double gap = 20);
    // Whether the cross closes the mediator's whole module or only the panel.
    void directCloseSetM(const Ref<Mediator>& mediator, bool throughMediator);

    void takePrices(const MoneyList& reply); // keeps them, and draws them if they are his
    void setPriceCurve(int id, const List<Ref<MoneyData>>& prices); // nothing for another player than the one shown
    void sendViewPlayerData();
    void showPlayerFiveDataPane(int id, const List<Ref<KXLScorePlayerData>>& games);

    int playerId = 0;
    // A game that the statistics are to show in any case, and its day. Set them after init().
    Ref<KXLPlayerData> curPlayerData;
    std::string curTime;
    Ref<GeneralBtn> histroy; // opens the statistics

private:
    void showCard();
    void showTexts(const PlayerData& player, const PlayerInfoOptions& options);
    void showTrend(const PlayerData& player);
    void showPrices(const PlayerInfoOptions& options);

    std::string asker_;
    const Ref<PlayerDataMap> bars_;
    const Ref<PlayerPriceCurve> curve_;
};
