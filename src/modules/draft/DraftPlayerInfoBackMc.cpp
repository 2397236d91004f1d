#include "modules/draft/DraftPlayerInfoBackMc.h"

#include "common/Global.h"
#include "common/kit/figures/gradedName.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "platform/Text.h"

namespace draft {

DraftPlayerInfoBackMc::DraftPlayerInfoBackMc()
    : View("Draft_DraftPlayerInfoBackMc")
    , bars_(add(make<PlayerDataMap>()))
    , curve_(add(make<PlayerPriceCurve>()))
{
    name = "playerCard";
    for (const char* caption : {"Money", "Rank", "Att", "Def", "Df", "Lb", "Qd", "Zg", "Fg", "Gm", "Sw"})
        write(caption, Global::word(caption));
    bars_->place(part("datatxt")->x(), part("datatxt")->y());
    const Rect map = part("maptxt")->bounds();
    curve_->place(map.x, map.y);
    curve_->size(map.width, map.height);
}

void DraftPlayerInfoBackMc::show(const PlayerData& player)
{
    constexpr double fullScale = 90, barHeight = 10, gap = 18;
    playerId_ = player.playerid;
    writeHtml("pname", graded(player, player.name) + text::escaped("(" + player.position + ")"));
    writeHtml("grade", graded(player, player.grade));
    write("tname", Player::getKXLTeamName(player.teamid));
    write("money", say::millions(player.price));
    write("attval", player.attrCap);
    write("defval", player.guaCap);
    write("rank", *player.rank);
    write("txt_basePay", say::lowestPrice(player.lowPrice));
    bars_->init(playerId_, fullScale, barHeight, gap);
    curve_->init(playerId_, Player::playerPriceChange[playerId_]);
}

void DraftPlayerInfoBackMc::showPlayerPriceChange(int playerId, const List<Ref<MoneyData>>& prices)
{
    if (playerId == playerId_)
        curve_->init(playerId, prices);
}

}
