#include "modules/wpGame/WpGameTeamRow.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "modules/wpGame/Tournaments.h"
#include "platform/Text.h"

namespace wpGame {

WpGameTeamRow::WpGameTeamRow(const Ref<PKGroupUserData>& club)
    : RowMC("Wp_WpGameTeamRow", "WpGame")
{
    name = "club";
    isme = isOwn(club);
    const auto marked = [this](const std::string& html) { return isme ? ObjUtil::swapColor(html, "#ff0000") : html; };
    writeHtml("tn/level", marked("LV." + std::to_string(club->grade)));
    writeHtml("tn/tname", marked(text::escaped(*club->teamName)));
    put("logo/pos", CommonUIGet::getTeamLogo(club->teamLogo, {.w = 40, .h = 40}));
    setBack(art::make("WpGameTeamRowLight"));
    if (isme)
        return;
    const Ref<ChatData> other = OtherClub::of(club->teamId, club->teamName);
    onTap("logo", [other] { OtherClub::showProfile(other); });
    onTap("tn", [other] { OtherClub::openMenu(other); });
}

}
