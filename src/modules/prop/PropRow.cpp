#include "modules/prop/PropRow.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/stores/Equ.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Stage.h"
#include "modules/prop/PropRules.h"
#include "platform/Text.h"

namespace prop {

namespace {

constexpr events::Type chosen = "zidingshi";
constexpr double pictureSize = 84, roomForButton = 60;
constexpr int forMedals = 9; // the category of the shop

}

PropRow::PropRow(const Ref<PData>& thing, Act use, Act sell)
    : RowMC("Prop_PropRow", "Prop")
    , thing_(thing)
{
    name = "thing";
    const Ref<Clip> card = onTap("card", [this] { showCard(); });
    const Ref<Container> picture = part<Container>("card/face");
    part<Clip>("card/socket")->stopAt(1);
    if (isEquipment()) {
        const int kind = text::toInt(thing->info);
        ImageUtil::loadEqu(kind, {.parent = picture, .at = {0, 0, pictureSize, pictureSize}});
        CommonUIGet::addEquFluxay(kind, picture, 0, 0, pictureSize, pictureSize);
        part<Clip>("card/socket")->stopAt(std::clamp(Equ::list[kind]->quality, 1, 5));
        card->on(events::doubleTap, [this] { dispatch(Event(chosen)); });
    } else {
        ImageUtil::loadProp(thing->id, {.parent = picture, .at = {0, 0, pictureSize, pictureSize}});
        if (!PropRules::checkUse(thing->id))
            picture->filters({StateUtil::grayFilter});
    }
    on(chosen, [this, use = std::move(use)] {
        closeCards();
        use(thing_);
    });
    write("sellBtn/face/txt", w("sell"));
    onTap("sellBtn", [this, sell = std::move(sell)] { sell(thing_); });
    update(thing);
}

bool PropRow::isEquipment() const
{
    return thing_->type == PropRules::equipment;
}

void PropRow::update(const Ref<PData>& thing)
{
    thing_ = thing;
    write("card/nameTxt", thing->name);
    write("card/numTxt", thing->num > 0 ? w("times", thing->num) : "");
    const Ref<EquiData> article = isEquipment() ? Equ::getEquById(thing->id) : nullptr;
    const int level = article ? article->grade : 0;
    part("card/level")->visible(level > 0);
    writeHtml("card/level/lvTxt", ObjUtil::swapColor("+" + std::to_string(level), Equ::getColor(level)));
}

void PropRow::showSell(bool sellMode)
{
    part("sellBtn")->visible(sellMode && (isEquipment() || PropRules::checkSell(thing_->id)));
}

void PropRow::closeCards()
{
    EquTips::getInstance()->leave();
    PropTips::getInstance()->removePlayerTips();
}

void PropRow::toMedalShop()
{
    closeCards();
    ToShop::category(forMedals);
}

void PropRow::showCard()
{
    closeCards();
    Ref<DisplayObject> shown;
    if (isEquipment()) {
        const Ref<EquiData> article = Equ::getEquById(thing_->id);
        if (!article)
            return;
        const Ref<EquTips> card = EquTips::getInstance();
        card->init(article, this);
        card->okBtn->text(w("propuse"));
        shown = card;
    } else {
        const bool usable = PropRules::checkUse(thing_->id), exchanged = thing_->id == ConstantNames::Prop_Medal;
        const Ref<PropTips> card = PropTips::getInstance(thing_->id, usable || exchanged ? roomForButton : 0);
        if (usable || exchanged) {
            const Ref<GeneralBtn> button = make<GeneralBtn>();
            button->name = "OkBtn";
            button->init(w(exchanged ? "exchange" : "propuse"));
            button->place(std::round((card->bg->width() - button->width()) / 2), card->tips->height() + 4);
            card->add(button)->on(
                events::press, this, [this, exchanged] { exchanged ? toMedalShop() : dispatch(Event(chosen)); });
        }
        shown = card;
    }
    // While the guide is in the workshop the cards neither place nor close themselves.
    CommonUIGet::setTipsPos(shown);
    outside_ = Global::stage->onCapture(events::press, this, [this, shown = shown.get()](Event& event) {
        if (!event.target->isInside(shown))
            shown->leave();
        if (!shown->stage() || event.target->name == "OkBtn")
            outside_.remove();
    });
}

}
