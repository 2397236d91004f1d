#include "modules/main/EquUseProp.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/PopBox.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

namespace hub {

void EquUseProp::offer(int equiId, const PlayerData& player, Callback accept)
{
    PopBox::getInstance()->init("", nullptr, {}, {}); // the plain frame, and a cross that does nothing more
    CommonUIGet::alertPopBox2(make<EquUseProp>(equiId, player, std::move(accept)), 1);
}

EquUseProp::EquUseProp(int equiId, const PlayerData& player, Callback accept)
    : View("EquUseProp", "Main")
{
    name = "EquUseProp";
    writeHtml("prop", w("equProp", Player::getColorByGrade(player.grade), text::escaped(player.shortName)));
    const Ref<Clip> icon = CommonUIGet::getEqu(equiId, {.showTip = false});
    icon->size(part("pmc")->width(), part("pmc")->height());
    put("pmc", icon);
    put("playertxt", CommonUIGet::getBenchPlayer(player.playerid, {.showPower = true}));
    addButton("btntxt", Global::word("Ok"), [accept = std::move(accept)] {
        PopBox::closePop();
        accept();
    });
}

}
