#pragma once

#include "modules/collectPlayers/HeadPanel.h"
#include "records/cards.h"

namespace collectPlayers {

// The album: three pages of the league's teams, or the players of one of them.
class TeamPanel final : public HeadPanel {
public:
    TeamPanel();
    ~TeamPanel() override;

    std::function<void(int teamId)> openTeam;
    std::function<void(int playerId)> openPlayer;

    void showTeams(int page);
    void mark(const List<Ref<CollectKXLTeamData>>& progress); // and turns to the first page
    void showPlayers(const List<Ref<PlayerCollectData>>& players);
    void reflush() { openTeam(teamId_); }
    void flushPage(int page) override;

private:
    Ref<CollectHead> logoOf(int teamId, const std::string& teamName);
    void markLogo(CollectHead& logo) const;
    void light(const Ref<CollectHead>& logo);
    void tapped(CollectHead& head) override;

    Ref<GeneralBtn> backBtn_; // shows with a team's players
    std::optional<List<Ref<CollectKXLTeamData>>> dataArr; // none until the server has told
    List<Ref<PlayerCollectData>> players_;
    ById<Ref<CollectHead>> logos_;
    Ref<CollectHead> curLogo;
    int teamPage = 1;
    int teamId_ = 0; // tapped last
};

}
