#include "modules/equ/Bench.h"

#include "common/kit/CommonUIGet.h"
#include "common/stores/Equ.h"
#include "display/Art.h"
#include "display/Tween.h"
#include "modules/equ/EquBack.h"
#include "modules/equ/EquRules.h"

namespace equ {

int preciousOfType(int type)
{
    return int(std::ranges::count_if(Equ::myEquList, [type](const Ref<EquiData>& one) {
        const Ref<EquConfig> kind = Equ::configOf(*one);
        return kind->type == type && kind->quality >= rules::purple;
    }));
}

Bench::Bench(std::string_view symbol, EquBack& back)
    : View(symbol, "Equ")
    , back_(back)
{
    name = "bench";
}

// --- Slots ----------------------------------------------------------------------------------------------------------

Ref<Slot> Bench::slot(const char* guide, Task tapped)
{
    const Ref<DisplayObject> place = part(guide);
    const Ref<Slot> made = add(make<Slot>(place->width()));
    made->name = guide;
    made->place(place->x(), place->y());
    place->leave();
    made->deaf = !tapped;
    if (tapped)
        made->on(events::click, std::move(tapped));
    return made;
}

Ref<Slot> Bench::equipmentSlot(const char* guide)
{
    return equipmentSlots_.emplace_back(slot(guide, [this, guide] { takeOffEqu(*part<Slot>(guide)); }));
}

Ref<Slot> Bench::itemSlot(const char* guide, Task tapped)
{
    const Task takeOut = [this, guide] {
        part<Slot>(guide)->empty();
        back_.flushProp();
    };
    return itemSlots_.emplace_back(slot(guide, tapped ? tapped : takeOut));
}

void Bench::takeOffEqu(Slot& slot)
{
    if (!slot.filled())
        return;
    const Ref<EquiData> article = slot.article();
    slot.empty();
    takenOff(slot);
    back_.flushEqu(article ? article->playerId : Equ::bag);
}

bool Bench::holds(const EquiData& article) const
{
    return std::ranges::any_of(equipmentSlots_, [&](const Ref<Slot>& one) { return one->equId() == article.id; });
}

int Bench::placed(int item) const
{
    return int(std::ranges::count_if(itemSlots_, [item](const Ref<Slot>& one) { return one->item() == item; }));
}

bool Bench::refuses(const char* word) const
{
    if (word)
        CommonUIGet::alertBox(w(word));
    return word != nullptr;
}

// --- Motion ---------------------------------------------------------------------------------------------------------

void Bench::fly(Slot& from, const Slot& to, double seconds, Task arrived)
{
    const Ref<Container> picture = from.picture() ? from.picture() : make<Container>();
    from.empty();
    add(picture)->place(from.middle().x, from.middle().y);
    picture->deaf = true;
    const Task end = [picture = picture.get(), arrived = std::move(arrived)] {
        picture->leave();
        if (arrived)
            arrived();
    };
    Tween::to(picture, seconds, {.x = to.middle().x, .y = to.middle().y, .alpha = 0.5}, Ease::backIn, {this, end});
}

// Nothing follows when the picture has left its slot meanwhile.
void Bench::spin(const Slot& slot, Task turned)
{
    if (const Ref<Container>& picture = slot.picture())
        Tween::to(picture, 1, {.rotation = 360}, Ease::quadInOut, {picture.get(), std::move(turned)});
}

void Bench::flash(const Slot& slot, const char* art)
{
    const Ref<Clip> light = add(art::make(art));
    light->name = art;
    light->deaf = true;
    light->place(slot.middle().x, slot.middle().y);
}

}
