#include "modules/league/LeaguePkRecordPanel.h"

#include "common/Global.h"
#include "common/kit/lists/ClubRow.h"
#include "common/util/ObjUtil.h"

namespace league {

namespace {

// In the records of the war, stopTime holds the building's type.
std::string leagerService(const std::string& type)
{
    const Words w("League");
    return type == "0" ? type : w.raw("building" + type).text();
}

Ref<RowMC> warHistoryRow(const PKInfoData& match, int number)
{
    const Ref<ClubRow> row = make<ClubRow>("League_LeaguePkHistoryRow");
    row->write("numTxt", number);
    row->write("buildingTxt", leagerService(match.stopTime));
    row->showClub("pkUserTxt1", match.homeTeamId, match.homeTeamName);
    row->showClub("pkUserTxt2", match.awayTeamId, match.awayTeamName);
    row->put("logo1", CommonUIGet::getTeamLogo(match.homeLogo, {.w = 80, .h = 80}));
    row->put("logo2", CommonUIGet::getTeamLogo(match.awayLogo, {.w = 80, .h = 80}));
    const bool won = match.homeScore > match.awayScore;
    const std::string score = std::to_string(match.homeScore) + ":" + std::to_string(match.awayScore);
    row->writeHtml("report",
        ObjUtil::swapColor(
            Global::word(won ? "Win" : "Loss") + score + Global::word(won ? "Loss" : "Win"), won ? "#ff6600" : "#ffffff"));
    return row;
}

}

LeaguePkRecordPanel::LeaguePkRecordPanel()
    : WarList("League_LeaguePkRecord", "LeaguePkRecordPanel", "warRecords")
{
    showTitles("warRecordColumns");
}

void LeaguePkRecordPanel::updateComPoint(const List<Ref<PKInfoData>>& matches)
{
    clearAllForCleanUp();
    for (const Ref<PKInfoData>& match : matches)
        rowArr.push(warHistoryRow(*match, rowArr.count() + 1));
    showRows(w("noWarRecords"));
}

}
