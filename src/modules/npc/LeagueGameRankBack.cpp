#include "modules/npc/LeagueGameRankBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/NpcConst.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "modules/npc/NpcMediator.h"
#include "modules/npc/Season.h"
#include "platform/Text.h"

namespace npc {

LeagueGameRankBack::LeagueGameRankBack(NpcMediator& mediator, const Rect& room)
    : mediator_(mediator)
{
    name = "LeagueGameRankBack";
    scrollPane->horizontalScrollPolicy = TouchScrollPane::OFF;
    setScrollPane(room.x, room.y, room.width, room.height);
}

void LeagueGameRankBack::showData(const List<Ref<PKLeagueRank>>& lines)
{
    clearAll();
    Season::sort(lines);
    for (const Ref<PKLeagueRank>& line : lines) {
        rowArr.push(rowOf(*line));
        if (rowArr.last()->isme)
            meData = line;
    }
    flush(false);
}

Ref<RowMC> LeagueGameRankBack::rowOf(const PKLeagueRank& line) const
{
    const int id = int(ObjUtil::toNumber(line.teamId));
    const Ref<RowMC> row = make<RowMC>("Npc_LeagueGameRankRow");
    const bool own = row->isme = id == NpcConst::ownTeam();
    const auto write = [&](const char* field, const std::string& words) {
        row->writeHtml(field, ObjUtil::swapColor(text::escaped(words), own ? "#ff0000" : "#ffffff"));
    };
    row->name = own ? "ownRow" : "row";
    row->part<Clip>("bg")->stopAt(own ? "own" : line.rank <= Season::placesThatGoOn ? "through" : "out");
    write("rank", std::to_string(line.rank));
    write("tname", own ? std::string(Global::myTeamInfo->teamName) : Player::getKXLTeamName(id));
    write("record", Season::recordOf(line));
    row->put("logo", CommonUIGet::getTeamLogo(own ? std::string(Global::myTeamInfo->teamLogo) : std::to_string(id)));
    if (!own)
        ObjUtil::partButton(row, [&mediator = mediator_, id] { mediator.viewTeam(NpcConst::idOf(NpcConst::season, id)); });
    return row;
}

}
