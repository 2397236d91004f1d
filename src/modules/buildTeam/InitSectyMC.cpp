#include "modules/buildTeam/InitSectyMC.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "modules/buildTeam/SectyTalk.h"

namespace buildTeam {

namespace {

const Ref<Filter>& redGlow()
{
    static const Ref<Filter> glow = make<GlowFilter>(0xff3b20, 0.9, 10, 10, 3);
    return glow;
}

int placeOf(int id)
{
    return id - ConstantNames::First_Secretary + 1;
}

std::string cardOf(int id)
{
    return "Secty" + std::to_string(placeOf(id));
}

}

InitSectyMC::InitSectyMC(int chosen, Task back, Task start)
    : View("BuildTeam_InitSectyMC", "BuildTeam")
    , start_(std::move(start))
{
    name = "initSecty";
    for (int id = ConstantNames::First_Secretary; id <= ConstantNames::Last_Secretary; ++id) {
        const Ref<Clip> card = add(art::make(cardOf(id)));
        const Ref<DisplayObject> anchor = child<DisplayObject>("s" + std::to_string(placeOf(id)) + "txt");
        card->name = cardOf(id);
        card->place(anchor->x(), anchor->y());
        const Ref<Container> seat = card->child<Container>("seat");
        seat->child<TextField>("nm")->text(Global::publicWord["sectyInfoArr"][std::to_string(id)]["name"].text());
        const Ref<Container> picture = seat->child<Container>("pic");
        picture->deaf = true; // it reaches over the neighbours
        ImageUtil::loadSecImg(id, {.parent = picture});
        ObjUtil::setButton(card);
        card->on(events::click, [this, id] {
            choose(id);
            add(make<SectyTalk>(id, start_));
        });
    }
    onTap("goBackBtn", std::move(back));
    child<DisplayObject>("startGameBtn")->visible(false);
    choose(chosen);
}

void InitSectyMC::choose(int id)
{
    const auto picture
        = [this](int one) { return child<Container>(cardOf(one))->child<Container>("seat")->child<DisplayObject>("pic"); };
    if (chosen_ != 0)
        picture(chosen_)->filters({});
    chosen_ = id;
    picture(id)->filters({redGlow()});
    const Ref<DisplayObject> card = child<DisplayObject>(cardOf(id));
    child<DisplayObject>("selLight")->place(card->x(), card->y());
}

}
