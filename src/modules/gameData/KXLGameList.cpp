#include "modules/gameData/KXLGameList.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Player.h"

namespace gameData {

KXLGameList::KXLGameList(GameDataMediator& mediator, const KXLGameInfoList& games)
    : TitledList("GD_KXLGameList", "GameData")
{
    name = "KXLGameList";
    cur = 3;
    mediator.addTabs(*this, GameDataMediator::todayFixture);
    addButton(
        "rankBtn", w("teamRank"), [&mediator] { mediator.showKXLTeamRank(); }, GeneralBtn::quiet);
    showTitles("GD_GameHead", {"timeTxt", "mainTxt", "resultTxt", "guestTxt"});
    for (const Ref<KXLGameInfoData>& game : games.infoList)
        addGame(mediator, *game);
    showRows(w("noGames"));
}

void KXLGameList::addGame(GameDataMediator& mediator, const KXLGameInfoData& game)
{
    const Ref<RowMC> row = addRow("GD_KXLGameRow");
    const auto showTeam = [&row](const char* field, const char* logo, int team, bool wins) {
        row->writeHtml(field, ObjUtil::swapColor(Player::getKXLTeamName(team), wins ? "#ff5548" : "#b4bfd0"));
        row->put(logo, CommonUIGet::getTeamLogo(std::to_string(team)));
    };
    const int home = game.homeTeamScore, guest = game.awayTeamScore;
    row->write("timeTxt", *game.dateTime);
    showTeam("mainTxt", "homeLogo", game.homeTeamId, home > guest);
    showTeam("guestTxt", "guestLogo", game.awayTeamId, guest > home);
    row->write("resultTxt", std::to_string(home) + "-" + std::to_string(guest));
    ObjUtil::partButton(row, [&mediator, id = game.gameBoxid] { mediator.showGame(id); });
}

}
