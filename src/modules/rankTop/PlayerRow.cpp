#include "modules/rankTop/PlayerRow.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/figures/gradedName.h"
#include "common/util/ImageUtil.h"
#include "display/Art.h"

namespace rankTop {

namespace {

// "120万(↑4万)"
std::string withChange(int now, int before, const std::string& unit)
{
    const std::string figure = std::to_string(now) + unit, change = std::to_string(std::abs(now - before)) + unit + ")";
    if (now == before)
        return figure;
    return figure + (now > before ? ObjUtil::swapColor("(↑" + change, "#ff0000") : ObjUtil::swapColor("(↓" + change, "#00ff00"));
}

}

PlayerRow::PlayerRow(const PlayerData& player)
    : ClubRow("Rank_PlayerRow", "RankTop")
{
    showPlace("rank", player.rank);
    const Rect head = part("head")->bounds();
    ImageUtil::loadPlayer(player.playerid, {.parent = this, .at = head, .index = indexOf(part("head").get())});
    const std::string called = Global::lang == "zh-cn" ? player.name : player.shortName + "(" + player.name + ")";
    writeHtml("name", graded(player, called + " " + player.grade));
    if (player.isHurt)
        put("hurt", art::make("SmallHurt"));
    if (player.teamid <= 0)
        put("wait", art::make("WaitBigMC"));
    writeHtml("price", withChange(player.price, player.beforePrice, Global::word("Million")));
    writeHtml("value", withChange(player.cap, player.beforeCap, ""));
    write("position", player.position);
    onTap("viewBtn", [id = int(player.playerid)] { tell("RankTop", "viewPlayerInfo", id); });
}

}
