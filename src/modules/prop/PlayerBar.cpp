#include "modules/prop/PlayerBar.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "modules/prop/PropRules.h"

namespace prop {

PlayerBar::PlayerBar(std::function<void(int)> drink, Task close)
    : View("Prop_PlayerBar", "Prop")
    , drink_(std::move(drink))
    , cards_(add(make<Container>()))
{
    name = "playerBar";
    write("txt", w("myPlayer"));
    onTap("mc_close", std::move(close));
    cards_->place(part("pos")->x(), part("pos")->y());
}

void PlayerBar::show(const PData& drink)
{
    constexpr int columns = 6, across = 136, down = 140, below = 4;
    write("txt2", w("clickuse") + " " + drink.name);
    write("infoTxt", drink.info);
    cards_->clear();
    for (const int id : PropRules::barPlayers()) {
        const bool inMatch = Global::isPkNow && Player::pkPlayerPower.has(id);
        const int power = inMatch ? Player::pkPlayerPower[id] : Player::getMyPlayerById(id)->power;
        const Ref<DisplayObject> card = CommonUIGet::getFiledPlayer(id, {.pos = true, .showPower = true, .power = power});
        const int at = cards_->count();
        card->name = "player";
        card->place(at % columns * across, at / columns * down + 32);
        ObjUtil::setButton(card);
        cards_->add(card)->on(events::click, [this, id] { drink_(id); });
    }
    part("bg")->height(cards_->y() + std::max(1, (cards_->count() + columns - 1) / columns) * down + below);
}

}
