#include "modules/myTeamPlayer/EquPosItem.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/gradedName.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace myTeamPlayer {

EquPosItem::EquPosItem(const EquKind& kind, int playerId, const Roster& club)
    : View("MyTeams_EquPosItem", "MyTeamPlayer")
    , posType(kind.type)
    , playerID(playerId)
    , own(club.isMe())
    , data(club.worn(playerId, kind.type))
{
    name = "slot" + std::to_string(kind.type);
    childrenDeaf = true;
    button = own;
    write("txt", w(kind.word));
    if (data)
        put("Pic", iconOf(*data));
    else
        downEqu();
}

void EquPosItem::downEqu()
{
    data = nullptr;
    const Ref<Clip> empty = make<Clip>("EquPosPicBack");
    empty->name = "empty";
    empty->child<DisplayObject>("plus")->visible(own);
    put("Pic", empty);
}

Ref<Clip> iconOf(const EquiData& article)
{
    const Ref<Clip> icon = CommonUIGet::getEqu(article.equiId, {.showTip = false, .grade = article.grade});
    const Rect picture = icon->child<DisplayObject>("pos")->bounds();
    CommonUIGet::addEquFluxay(article.equiId, icon, picture.x, picture.y, picture.width, picture.height);
    return icon;
}

void showPlayerOn(View& view, const TeamPlayerData& entry, const Roster& club, const EquPosItem::Tapped& slotTapped)
{
    const int id = entry.playerId;
    const Ref<PlayerFigure> figure = CommonUIGet::getFiledPlayer(id,
        {.pos = !club.isMe(), .lock = club.isMe(), .toolTime = entry.toolTime, .salary = entry.buyPrice, .faceid = entry.faceId});
    figure->name = "figure";
    view.put("picture", figure);

    const Ref<PlayerData> player = Roster::catalogued(id);
    const Roster::Gains gains = club.gains(id);
    view.writeHtml("pname", graded(*player, player->name) + "(" + text::escaped(player->position) + ")");
    view.write("attTitle", Global::word("Att"));
    view.write("defTitle", Global::word("Def"));
    view.writeHtml("attval", std::to_string(player->attrCap) + gains.attack);
    view.writeHtml("defval", std::to_string(player->guaCap) + gains.defence);

    for (const EquKind& kind : equKinds) {
        const Ref<EquPosItem> slot = make<EquPosItem>(kind, id, club);
        slot->on(events::click, [slot = slot.get(), slotTapped] { slotTapped(*slot); });
        view.put("equ" + std::to_string(kind.type), slot);
    }
}

}
