#include "modules/wpGame/WpGameTableRow.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/wpGame/Tournaments.h"
#include "platform/Text.h"

namespace wpGame {

WpGameTableRow::WpGameTableRow(const PKGroupVsData& table)
    : RowMC("Wp_WpGameTableRow", "WpGame")
{
    name = "table";
    isme = isOwn(table.home) || isOwn(table.away);
    part("light")->visible(false);
    ObjUtil::lightUnderPointer(*this, *part("light"));
    showSide("home", table.home);
    showSide("away", table.away);
    if (!table.home || !table.away)
        return;
    const Ref<GeneralBtn> watch
        = addButton("btntxt", w(isme ? "enterGame" : "lookPk"), {}, isme ? "Source_GeneralBtn" : GeneralBtn::quiet);
    watch->on(events::click, [home = Int64(table.home->teamId)] { OtherClub::watchMatch(home); });
}

void WpGameTableRow::showSide(const std::string& side, const Ref<PKGroupUserData>& club)
{
    if (!club)
        return write(side + "tn", w("bye"));
    const std::string league = Global::myTeamInfo->leagerName;
    const char* const colour = isOwn(club) ? "#ff0000" : !league.empty() && club->leagueName == league ? "#ff6600" : "#ffffff";
    writeHtml(side + "tn", ObjUtil::swapColor(text::escaped(*club->teamName), colour));
    put(side + "logo/pos", CommonUIGet::getTeamLogo(club->teamLogo, {.w = 56, .h = 56}));
    put(side + "lvtxt", CommonUIGet::getLv(club->grade));
    if (!isOwn(club))
        onTap(side + "logo", [other = OtherClub::of(club->teamId, club->teamName)] { OtherClub::showProfile(other); });
}

}
