#include "modules/collectPlayers/TeamPanel.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Player.h"
#include "common/util/StateUtil.h"

namespace collectPlayers {

namespace {

constexpr int teamsInTheAlbum = 30;

}

TeamPanel::TeamPanel()
    : HeadPanel("Collect_TeamPanel", "teamPanel", 5)
{
    addRules("rule", w("10001"), w("rule"));
    backBtn_ = addButton(
        "backBtn", w("10003"), [this] { showTeams(teamPage); }, GeneralBtn::quiet);
}

TeamPanel::~TeamPanel() = default;

void TeamPanel::flushPage(int page)
{
    if (!backBtn_->visible())
        return showTeams(page);
    const auto [first, end] = turnTo(page, players_.count(), w("noPlayers"));
    for (int at = first; at < end; ++at) {
        const PlayerCollectData& player = *players_[std::size_t(at)];
        const Ref<CollectHead> head = headOf(player.playerId, player.playerId, player.grade, player.cardNum);
        head->deaf = player.grade == 0 && player.cardNum == 0;
        head->filter(head->deaf ? StateUtil::grayFilter : nullptr);
        lay(head);
    }
}

// --- The teams ------------------------------------------------------------------------------------------------------

void TeamPanel::showTeams(int page)
{
    teamPage = page;
    backBtn_->visible(false);
    write("caption", w("albumHint"));
    light(nullptr);
    const auto [first, end] = turnTo(page, teamsInTheAlbum);
    for (int at = first; at < end; ++at) {
        const Value team = Global::publicWord["kxlTeamName"][at];
        if (team.none() || team[0].integer() > ConstantNames::Last_Team)
            continue;
        const Ref<CollectHead> logo = logoOf(team[0].integer(), team[1].text());
        markLogo(*logo);
        lay(logo);
        if (!curLogo)
            light(logo);
    }
}

Ref<CollectHead> TeamPanel::logoOf(int teamId, const std::string& teamName)
{
    if (logos_.has(teamId))
        return logos_[teamId];
    const Ref<CollectHead> logo = make<CollectHead>();
    logo->name = "team" + std::to_string(teamId);
    logo->teamId = teamId;
    logo->setTeamLogo(teamId);
    logo->setTeamName(teamName);
    ObjUtil::setButton(logo);
    logo->on(events::click, this, [this, logo = logo.get()] {
        light(logo);
        teamId_ = logo->teamId;
        reflush();
    });
    logos_.set(teamId, logo);
    return logo;
}

void TeamPanel::mark(const List<Ref<CollectKXLTeamData>>& progress)
{
    dataArr = progress;
    showTeams(1);
}

void TeamPanel::markLogo(CollectHead& logo) const
{
    if (!dataArr)
        return;
    const Ref<CollectKXLTeamData> begun
        = dataArr->find([&](const Ref<CollectKXLTeamData>& team) { return team->kxlTeamId == logo.teamId; });
    const bool complete = begun && begun->isFinish == 1;
    const int total = Player::getKXLTeamPlayersNum(logo.teamId, bool(begun));
    logo.filter(begun ? nullptr : StateUtil::grayFilter);
    logo.setRate(complete ? "" : std::to_string(begun ? *begun->collectNum : 0) + "/" + std::to_string(total));
    logo.setFull(complete);
}

void TeamPanel::light(const Ref<CollectHead>& logo)
{
    if (curLogo)
        curLogo->lightVisible(false);
    if ((curLogo = logo))
        curLogo->lightVisible(true);
}

// --- The players of one ---------------------------------------------------------------------------------------------

void TeamPanel::showPlayers(const List<Ref<PlayerCollectData>>& players)
{
    players_ = players;
    backBtn_->visible(true);
    write("caption", Player::getKXLTeamName(teamId_));
    flushPage(1);
}

void TeamPanel::tapped(CollectHead& head)
{
    openPlayer(head.index);
}

}
