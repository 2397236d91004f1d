#pragma once

#include "common/base/Mediator.h"
#include "records/cards.h"
#include "records/generic.h"

class BaseMC;

namespace collectPlayers {

class CpFusionPane;
class HeadPanel;
class MyCardPanel;
class PlayerCardPanel;
class TeamPanel;

// One panel at a time in the window, each asked for anew when it is shown. A player's cards take the place of the album or of
// the club's cards, and lead back there.
class CollectPlayersMediator final : public Mediator {
public:
    explicit CollectPlayersMediator(const Ref<BaseMC>& view);
    ~CollectPlayersMediator() override;
    void onRegister() override;

private:
    enum Title { album, myCards, fusion };
    void select(Title title);
    void show(const Ref<HeadPanel>& panel); // none: an empty window

    void respondToShowTeamCard();
    void askTeam(int teamId);
    void respondToShowPlayersPane(Ref<TeamPlayerCollectData> reply, const Echo& asked);
    void respondToColllectAllTeam(Ref<MyCollectKXLTeamData> push);

    void sendShowAllCardsPanel();
    void askCardsOf(int playerId);
    void respondToShowPlayerCardPane(Ref<TeamPlayerCardData> reply, const Echo& asked);
    void showMyCards(const List<Ref<PlayerCardData>>& cards);
    void showCardsOfOne(const List<Ref<PlayerCardData>>& cards);
    void respondToCollectPlayer(Ref<DefaultData> reply, const Echo& asked);

    void showFusion();
    void sendFusionPlayerCard(const std::string& cardIds);
    void respondToFusionPlayerCard(Ref<PlayerCardData> card, const Echo& asked);

    const Ref<BaseMC> back_;
    const Ref<TeamPanel> teamPanel;
    Ref<MyCardPanel> myCardPanel;
    Ref<PlayerCardPanel> playerCardPanel;
    Ref<CpFusionPane> fusionPanel;
    Ref<HeadPanel> shown_;
    Title selectedPanel = album;
};

}
