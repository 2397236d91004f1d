#include "modules/rankTop/PlayerTopBack.h"

#include "common/kit/cards/PlayerPromptBox.h"
#include "common/stores/Player.h"
#include "modules/rankTop/PlayerRow.h"

namespace rankTop {

namespace {

std::string allPositions()
{
    return Words("FreeBuy")("pos");
}

}

PlayerTopBack::PlayerTopBack()
    : RankPanel("Rank_PlayerTopBack", {"rank", "player", "price", "value", "position"}, "PlayerRereshMsg",
        [this](int page, const std::string& playerName) { showPage(page, playerName); })
{
    name = "playerTop";
    const Ref<PlayerPromptBox> names = make<PlayerPromptBox>();
    names->getDataFun = Player::playerFilterByName;
    names->sp->dirUp = true;
    addSearch(names, "InputPlayerName");

    teamBox_->name = "teamBox";
    teamBox_->init(
        [this](const std::string& team) {
            teamName = team;
            showPage(1, "");
        },
        w("InputTeamName"));
    fitInto(teamBox_, "teamTxt");
    addPositions();
    for (Sorter& sorter : sorters_) {
        write(std::string(sorter.button) + "/txt", w("change"));
        onTap(sorter.button, [this, &sorter] { turn(sorter); });
    }
}

void PlayerTopBack::addPositions()
{
    positions_->name = "posSel";
    positions_->maxHeight = positions_->gapH * 6; // all entries show
    positions_->init({{"0", allPositions()}, {"C", "C"}, {"PF", "PF"}, {"SF", "SF"}, {"SG", "SG"}, {"PG", "PG"}},
        {{"0", allPositions()}}, 152, 40, true, false);
    positions_->selectedCall = [this] { showPage(1, ""); };
    put("posTxt", positions_);
}

void PlayerTopBack::showByRank(const std::string& playerName)
{
    teamName.clear();
    positions_->val(allPositions());
    sortType = byRank;
    for (Sorter& sorter : sorters_)
        sorter.fallsFirst = true;
    showSorters();
    showPage(1, playerName);
}

void PlayerTopBack::showPrompts()
{
    showPrompt();
    teamBox_->text(teamBox_->defaultText);
}

void PlayerTopBack::turn(Sorter& sorter)
{
    sorter.fallsFirst = !sorter.fallsFirst;
    sortType = sorter.fallsFirst ? sorter.falls : sorter.rises;
    showSorters();
    showPage(1, "");
}

void PlayerTopBack::showSorters()
{
    for (const Sorter& sorter : sorters_) {
        const std::string button = sorter.button;
        part<Clip>(button + "/arrow")->stopAt(sorter.fallsFirst ? 2 : 1);
        part(button + "/lit")->visible(sortType == sorter.rises || sortType == sorter.falls);
    }
}

void PlayerTopBack::showPage(int page, const std::string& playerName)
{
    const Player::RankPage found
        = Player::playerRankTop(page, rowsAPage, playerName, sortType, positions_->val().text(), teamName);
    pageThrough(playerName);
    clearAll();
    for (const Ref<PlayerData>& player : found.list)
        rowArr.push(make<PlayerRow>(*player));
    showRows(found.pageNo, found.total, "noPlayers");
}

}
