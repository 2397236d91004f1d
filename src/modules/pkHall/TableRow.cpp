#include "modules/pkHall/TableRow.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/PKHallConst.h"
#include "modules/pkHall/clubLines.h"
#include "records/club.h"

namespace pkHall {

TableRow::TableRow(Ref<PKTableData> table)
    : RowMC("PkHall_TableRow", "PkHall")
    , pkData(std::move(table))
{
    const PKTableData& data = *pkData;
    const bool full = !isNobody(data.teamId) && !isNobody(data.otherTeamId);
    isme = OtherClub::isOwn(data.teamId) || OtherClub::isOwn(data.otherTeamId);
    const bool named = full || isme || data.room == PKHallConst::friendRoom;
    name = isme ? "ownTable" : "table";
    part("own")->visible(isme);
    part("playing")->visible(full);
    part("waiting")->visible(!full);
    part("free")->visible(!full);
    writeHtml("roomNumTxt", coloured(named ? std::to_string(data.tableId) : "?", isme ? ownColour : "#aaaaaa"));

    if (named) {
        showSide(1, data.teamName, data.leagueName, data.logId);
    } else {
        writeLines(*this, "pkUserTxt1/", "", "???");
        showLogo(1, "0");
    }
    if (full && !data.otherTeamName->empty())
        showSide(2, data.otherTeamName, data.otherLeagueName, data.otherLogId);
    else if (!full && !isme)
        writeLines(*this, "pkUserTxt2/", "", w("waitPlayer"));

    setBack(make<Clip>("RoomRowBack"));
    insert(onBack, indexOf(part("own").get())); // over the row's ground
    addAction(full);
}

void TableRow::showSide(int side, const std::string& club, const std::string& league, const std::string& logo)
{
    const char* const tagColour = Global::myTeamInfo->leagerName == league ? ownLeagueColour : "#cccccc";
    writeLines(*this, "pkUserTxt" + std::to_string(side) + "/", leagueTag(league, isme ? ownColour : tagColour),
        coloured(club, isme ? ownColour : "#01c5ff"));
    showLogo(side, logo);
}

void TableRow::showLogo(int side, const std::string& logo)
{
    put("logo" + std::to_string(side), CommonUIGet::getTeamLogo(logo, {.w = 80, .h = 80}));
}

// A finger that wants to see more tables may begin on the button, which therefore waits until it is lifted.
void TableRow::addAction(bool full)
{
    const auto request = [this](int service) { ask(service, {{"tableId", pkData->tableId}, {"type", pkData->room}}); };
    if (full)
        addButton("statusTxt", w(isme ? "goPK" : "watchPK"), {}, isme ? "Source_GeneralBtn" : GeneralBtn::quiet)
            ->on(events::click, [this] { OtherClub::watchMatch(pkData->teamId); });
    else if (isme)
        addButton("statusTxt", w("exitPK"), {}, GeneralBtn::quiet)->on(events::click, [request] { request(Service::EXITTABLE); });
    else
        addButton("statusTxt", w("joinPK"), {})->on(events::click, [this, request] {
            if (maySit(pkData->room, "noJoinPk"))
                request(Service::JOINTABLE);
        });
}

}
