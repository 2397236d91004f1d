#include "modules/rookie/GiftPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Equ.h"
#include "common/stores/Prop.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace rookie {

GiftPane::GiftPane(const std::array<int, 3>& gifts, Task take)
    : View("Rookie_GiftPane", "Rookie")
{
    name = "giftPane";
    place(std::round((Global::screeWidth - width()) / 2), std::round((Global::screeHeight - height()) / 2) + 24);
    write("titleTxt", w("giftTitle"));
    write("hintTxt", w("giftHint"));
    for (std::size_t i = 0; i < gifts.size(); ++i)
        fill("txt" + std::to_string(i + 1), gifts[i]);
    addButton("getBtn", w("getGift"), std::move(take));
}

void GiftPane::fill(const std::string& slot, int gift)
{
    if (gift == money) {
        write(slot + "/txt", Global::word("FP"));
        return put(slot + "/pos", art::make("MoneyPic_Rookie"));
    }
    const Rect room = part(slot + "/pos")->bounds();
    const Ref<Container> picture = make<Container>();
    (gift == shoes ? ImageUtil::loadEqu : ImageUtil::loadProp)(
        gift, {.parent = picture, .at = {0, 0, room.width, room.height}, .name = "img"});
    put(slot + "/pos", picture);

    if (gift == shoes && Equ::list[gift]) {
        write(slot + "/txt", Equ::list[gift]->name);
        explain(slot, [] {
            const Ref<EquiData> article = make<EquiData>();
            article->id = -1;
            article->equiId = shoes;
            article->grade = 0;
            article->playerId = 0;
            return CommonUIGet::getEquTips(article);
        });
    } else if (const Ref<PropsData> item = Prop::getProp(gift)) {
        write(slot + "/txt", item->name);
        explain(slot, [item] {
            const std::string title = ObjUtil::swapColor(text::escaped(item->name), "#ff0000");
            return CommonUIGet::getTips(300, 118, title + "<br/><br/>" + text::escaped(item->info), {.show = false});
        });
    }
}

void GiftPane::explain(const std::string& slot, std::function<Ref<DisplayObject>()> makeTip)
{
    const auto close = [this] {
        if (const Ref<DisplayObject> tip = std::exchange(tip_, {}).lock())
            tip->leave();
    };
    const auto open = [this, close, makeTip] {
        close();
        const Ref<DisplayObject> tip = parent()->add(makeTip());
        const Point finger = parent()->pointer();
        tip->name = "tips";
        tip->place(std::min(finger.x + 1, Global::screeWidth - tip->width()),
            std::min(finger.y + 1, Global::screeHeight - tip->height()));
        tip_ = tip;
    };
    HoverTip::on(part(slot), open, close);
}

}
