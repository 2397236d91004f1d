#include "common/kit/cards/PropTips.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"

Ref<PropTips> PropTips::getInstance(int itemId, double extraHeight)
{
    static const Ref<PropTips> card = make<PropTips>();
    card->init(itemId, extraHeight);
    ObjUtil::closeMC(card, "OkBtn", false);
    ObjUtil::closeMC(card, "quickChangeBtn", false);
    return card;
}

PropTips::PropTips(int itemId, double extraHeight)
    : tips(add(art::make("Prop_PropTips")))
{
    name = "tips";
    tips->place(gap, gap);
    on(events::rollOut, [this] { removePlayerTips(); });
    if (itemId != none)
        init(itemId, extraHeight);
}

void PropTips::init(int itemId, double extraHeight)
{
    const Ref<PropsData> item = Prop::getProp(itemId);
    if (!item)
        return;
    data = item;
    while (count() > 2)
        removeAt(2);
    tips->child<TextField>("nameTxt")->text(data->name);
    const Ref<TextField> info = tips->child<TextField>("infoTxt");
    info->text(data->info);
    info->height(std::ceil(info->textHeight()) + 15);
    bg->init(tips->width() + 2 * (gap + tips->child<TextField>("nameTxt")->x()), tips->height() + gap + extraHeight);

    removePlayerTips();
    presses_ = Global::stage->onCapture(events::press, this, [this](Event& event) {
        if (!event.target->isInside(this))
            removePlayerTips();
    });
    if (!RookieConst::cardIsGuided())
        CommonUIGet::setTipsPos(Ref<PropTips>(this));
    Global::main->add(Ref<PropTips>(this));
}

void PropTips::removePlayerTips()
{
    presses_.remove();
    leave();
}
