#include "modules/prop/PropUseXPlayer.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"

namespace prop {

PropUseXPlayer::PropUseXPlayer(std::function<void(int)> ok)
    : View("Prop_PropUseXPlayer", "Prop")
    , cards_(add(make<Container>()))
{
    name = "PropUseXPlayer";
    write("txt", w("chooseX"));
    onTap("closeBtn", [this] { ObjUtil::closeMC(nullptr, Ref<DisplayObject>(this)); });
    addButton("okBtn", Global::word("Ok"), [this, ok = std::move(ok)] { ok(chosen_); });
    cards_->place(part("pos")->x(), part("pos")->y());
    showPlayers();
}

void PropUseXPlayer::showPlayers()
{
    constexpr int columns = 5, across = 104, down = 114;
    chosen_ = 0;
    put("chosenPos", nullptr);
    write("nameTxt", w("xHint"));
    cards_->clear();
    for (const int id : Player::initXPlayers) {
        if (!Player::getSingleKXLPlayer(id))
            continue;
        const int at = cards_->count() / 2;
        const Ref<DisplayObject> card = cards_->add(CommonUIGet::getBenchPlayer(id));
        card->name = "star";
        card->place(at % columns * across, at / columns * down);
        const Ref<View> label = cards_->add(make<View>("Prop_StarName"));
        label->write("txt", Player::getSingleKXLPlayer(id)->shortName);
        label->place(card->x() - 4, card->y() + 84);
        ObjUtil::setButton(card);
        if (Player::getMyPlayerById(id))
            card->filters({StateUtil::grayFilter});
        else
            card->on(events::click, [this, id, card = card.get()] { choose(id, card); });
    }
}

void PropUseXPlayer::choose(int playerId, const Ref<DisplayObject>& card)
{
    if (const Ref<DisplayObject> before = chosenCard_.lock())
        before->filters({});
    chosen_ = playerId;
    chosenCard_ = card;
    card->filters({make<GlowFilter>(0xff0000, 1, 5, 5, 2)});
    put("chosenPos", CommonUIGet::getFiledPlayer(playerId, {.pos = true}));
    write("nameTxt", Player::getSingleKXLPlayer(playerId)->name);

    if (growing_)
        growing_->finish();
    const Ref<Clip> tip = CommonUIGet::getPlayerTips(playerId, {.kind = 1});
    constexpr double gap = 20;
    // Below the card or above it, and off the button.
    const Rect room = card->boundsIn(Global::main.get());
    const double button = part("okBtn")->boundsIn(Global::main.get()).x;
    const bool below = room.bottom() + tip->height() < Global::mainHeight;
    growing_ = ObjUtil::expandMC(
        Global::main, tip, 0, std::min(room.x, button - tip->width() - gap), below ? room.bottom() : room.y - tip->height());
}

void PropUseXPlayer::leftStage()
{
    Loop::post(PlayerTips::removePlayerTips);
    View::leftStage();
}

}
