#include "modules/fansSupportFight/MatchRow.h"

#include "common/kit/OtherClub.h"
#include "common/util/ObjUtil.h"
#include "modules/fansSupportFight/FansPage.h"
#include "modules/fansSupportFight/FansRules.h"

namespace fans {

namespace {

constexpr const char *plainName = "#ffffff", *scheduledName = "#00a2ff", *leading = "#ff7e00";
const std::vector<std::string> whilePlaying {"msg", "viewInfo", "friend", "addBlack"};

}

Ref<RowMC> MatchRow::ofWar(const StarFansVSData& match, int index)
{
    const Ref<MatchRow> row = make<MatchRow>("FSF_vsListRow", moduleName);
    row->write("roomNoTxt", index + 1);
    row->showClubs(match, plainName, whilePlaying);
    row->showScore(match);
    row->showStatus("viewBtn", match);
    return row;
}

Ref<RowMC> MatchRow::ofTable(const StarFansVSData& match, int index)
{
    const Ref<MatchRow> row = make<MatchRow>("FSFl_TableRow", moduleName);
    row->write("roomNumTxt", index + 1);
    row->showClubs(match, plainName, whilePlaying);
    row->showStatus("statusTxt", match);
    return row;
}

Ref<RowMC> MatchRow::ofSchedule(const StarFansVSData& match)
{
    const Ref<MatchRow> row = make<MatchRow>("FSFGameCell", moduleName);
    row->write("time", *match.pkTime);
    row->showClubs(match, scheduledName, {});
    row->showScore(match);
    return row;
}

void MatchRow::showClubs(const StarFansVSData& match, const std::string& color, const std::vector<std::string>& actions)
{
    showClub("tname1", match.homeTeamId, match.homeTeamName, color, actions);
    showClub("tname2", match.awayTeamId, match.awayTeamName, color, actions);
}

// 1:0 is no score that was played.
void MatchRow::showScore(const StarFansVSData& match)
{
    const int first = match.homeScore, second = match.awayScore;
    if (first <= 1 && second <= 1)
        return;
    writeHtml("point1txt", ObjUtil::swapColor(first, first > second ? leading : plainName));
    writeHtml("point2txt", ObjUtil::swapColor(second, first > second ? plainName : leading));
}

void MatchRow::showStatus(const std::string& control, const StarFansVSData& match)
{
    const int status = match.pkStatus;
    write(control + "/txt",
        status == running         ? w("watch")
            : status == preparing ? w("preparing")
            : status == over      ? w("over")
                                  : "");
    part(control + "/face")->visible(status == running);
    if (status == running)
        onTap(control, [club = *match.homeTeamId] { OtherClub::watchMatch(club); });
    else
        part(control)->alpha(0.65);
}

}
