#include "modules/main/EquUseProp.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/PopBox.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

namespace hub {

EquUseProp::EquUseProp(int equiId, const PlayerData& player, Task accept)
    : BoxView("EquUseProp", "Main")
{
    name = "EquUseProp";
    writeHtml("prop", w("equProp", Player::getColorByGrade(player.grade), text::escaped(player.shortName)));
    const Ref<Clip> icon = CommonUIGet::getEqu(equiId, {.showTip = false});
    icon->size(part("pmc")->width(), part("pmc")->height());
    put("pmc", icon);
    put("playertxt", CommonUIGet::getBenchPlayer(player.playerid, {.showPower = true}));
    addButton("btntxt", Global::word("Ok"), [this, accept = std::move(accept)] {
        close();
        accept();
    });
}

void EquUseProp::offer(const Counted* owner, const Task& decline)
{
    const Task fill = [self = Ref(this)] {
        const Ref<PopBox>& box = PopBox::getInstance();
        box->setTitle(1);
        box->setContent(self, self->width(), self->part("above")->height()); // its button stands where the box has its own
        box->setBtns({});
        box->show();
    };
    PopBox::getInstance()->ask(owner, this, fill, decline);
}

}
