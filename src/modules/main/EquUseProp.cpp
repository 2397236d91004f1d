#include "modules/main/EquUseProp.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/PopBox.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

namespace hub {

void EquUseProp::offer(int equiId, const PlayerData& player, Callback accept)
{
    const Ref<EquUseProp> content = make<EquUseProp>(equiId, player, std::move(accept));
    const Ref<PopBox>& box = PopBox::getInstance();
    box->init("", nullptr, {}, {}); // without buttons, and with a cross that does nothing more
    box->setContent(content, content->width(), content->part("above")->height()); // its button stands where the box has its own
    box->show();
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
