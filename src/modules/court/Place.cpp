#include "modules/court/Place.h"

#include "common/kit/CommonUIGet.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "display/Art.h"

namespace court {

namespace {

// His cross or his star: a press there asks what it means.
bool isMark(const DisplayObject& part)
{
    return part.name == "hurtMc" || part.name == "WMBestMc";
}

}

Place::Place(int posId)
    : View("", "Court")
    , Spot {posId}
{
    button = true;
    if (!onCourt())
        return;
    const Ref<View> shadow = add(make<View>("Court_SeatShadow"));
    shadow->name = "seatShadow" + CommonUIGet::getPos(posId);
    shadow->put("badge", CommonUIGet::getPosMc(posId));
    shadow->deaf = true;
}

void Place::setPlayer(int id)
{
    playerId = id;
    if (playerMC)
        playerMC->leave();
    playerMC = add(figure());
}

bool Place::onMark(const DisplayObject* touched) const
{
    while (touched && touched != this && !isMark(*touched))
        touched = touched->parent();
    return touched != this;
}

Ref<Clip> Place::figure() const
{
    if (const Ref<TeamPlayerData> entry = Player::getMyPlayerById(playerId)) {
        const FigureOptions look {.pos = true,
            .showPower = true,
            .equArr = Equ::getMyEqu(Equ::allTypes, playerId),
            .toolTime = entry->toolTime,
            .salary = entry->buyPrice,
            .faceid = entry->faceId};
        return onCourt() ? CommonUIGet::getFiledPlayer(playerId, look) : CommonUIGet::getBenchPlayer(playerId, look);
    }
    const Ref<View> nobody = make<View>(onCourt() ? "Court_EmptySlot" : posId == locked ? "activeBtn" : "Court_EmptySeat");
    nobody->name = posId == locked ? "activeBtn" : "empty";
    if (onCourt())
        nobody->write("txt", w("emptySlot"));
    return nobody;
}

void Place::giveUp(Container& floating)
{
    const Ref<Container> card = playerMC->child<Container>("bg");
    for (const Ref<DisplayObject>& part : card->children())
        if (part->name == "EquEffectMc" || part->name == "LockMc")
            floating.add(part);
        else if (part->name == "pname" || part->name == "grade")
            part->visible(false);
    for (const Ref<DisplayObject>& part : playerMC->children())
        if (isMark(*part))
            part->visible(false);
        else if (part != card.get())
            floating.add(part);
    card->alpha(0.55);
}

}
