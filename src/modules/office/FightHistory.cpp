#include "modules/office/FightHistory.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/util/ObjUtil.h"
#include "modules/office/ask.h"

namespace office {

PastMatch::PastMatch(const PKInfoData& match)
    : own {match.homeTeamName, match.homeLogo, match.homeScore}
    , rival {match.awayTeamName, match.awayLogo, match.awayScore}
{
    if (!OtherClub::isOwn(match.homeTeamId))
        std::swap(own, rival);
}

bool PastMatch::wasPlayed() const
{
    const auto awarded = [](int score) { return score == 0 || score == 20; };
    return !awarded(own.score) && !awarded(rival.score);
}

FightHistory::FightHistory(const PKInfoDataList& matches)
    : TitledList("Office_FightHistory", "Office")
{
    name = "FightHistory";
    bg->title(w("PkHistoryBtn"));
    for (const Ref<PKInfoData>& entry : matches.list)
        addMatch(*entry);
    showRows(w("noMatches"));
}

void FightHistory::addMatch(const PKInfoData& entry)
{
    const PastMatch match(entry);
    const Ref<RowMC> row = addRow("Office_FightHistoryRow");
    const Value kind = Words().raw("pktype" + std::to_string(entry.pkType));
    const int lead = match.own.score - match.rival.score;
    row->part<Clip>("end")->stopAt(lead > 0 ? 1 : lead < 0 ? 2 : 3); // won, lost, even
    row->put("ownLogo", CommonUIGet::getTeamLogo(match.own.logo));
    row->put("logo", CommonUIGet::getTeamLogo(match.rival.logo));
    row->write("rivalname", match.rival.name);
    row->writeHtml("res", resultOf(match));
    row->write("gametype", kind.none() ? "" : kind.text());
    row->write("gametime", entry.stopTime);
    row->part("more")->visible(match.wasPlayed());
    if (match.wasPlayed())
        ObjUtil::partButton(row, [id = entry.pkid] { ask(Service::PKHISTORYDETAIL, {{"pkId", id}}); });
}

std::string FightHistory::resultOf(const PastMatch& match) const
{
    const std::string score = std::to_string(match.own.score) + ":" + std::to_string(match.rival.score);
    if (match.own.score > match.rival.score)
        return ObjUtil::swapColor(score + w("pkWin"), "#00cf22");
    if (match.own.score < match.rival.score)
        return ObjUtil::swapColor(score + w("pkLose"), "#ff7800");
    return ObjUtil::swapColor(score, "#ffffff");
}

}
