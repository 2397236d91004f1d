#include "modules/famous/FamousBack.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/ObjUtil.h"
#include "modules/famous/categories.h"

namespace famous {

namespace {

constexpr int everyCategory[] {1, 2, 3, category::overall, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, category::kings, 19};
constexpr int lastAbove = 3;
constexpr double stripGap = 60;

std::string buttonOf(int id)
{
    return id == category::overall ? "famousBtn" : "btn_" + std::to_string(id == category::kings ? 16 : id);
}

}

FamousBack::FamousBack()
    : View("Famouse_FamousBack", "Famous")
    , strip_(TouchScrollPane::acrossOver(*part("bottomScorlTxt")))
{
    fillScreen("famousBack");
    write("title", w("title"));
    CommonUIGet::getExitBtn(
        {}, {.x = part("pos_close")->x(), .y = part("pos_close")->y(), .moduleName = "Famous", .parent = this})
        ->name
        = "closeBtn";

    const Ref<Container> row = make<Container>();
    double x = 0;
    for (const int id : everyCategory) {
        const Ref<Clip> button = buttons_[id] = onTap(buttonOf(id), [this, id] { choose(id); });
        button->child<TextField>("txt")->fit(w("button" + std::to_string(id)));
        ObjUtil::lightUnderPointer(*button, *button->child<DisplayObject>("glow"));
        if (id <= lastAbove)
            continue;
        row->add(button)->place(x, 0);
        x += button->width() + stripGap;
    }
    add(strip_)->name = "strip";
    strip_->source(row);
}

// The strip follows, when the button is out of view; half of the next one tells that there are more.
void FamousBack::light(int chosen)
{
    for (const auto& [id, button] : buttons_)
        button->child<DisplayObject>("lit")->visible(id == chosen);
    const Rect place = buttons_.at(chosen)->bounds();
    if (chosen > lastAbove && place.right() > strip_->horizontalScrollPosition() + strip_->width())
        strip_->horizontalScrollPosition(
            std::min(place.right() + stripGap + place.width / 2 - strip_->width(), strip_->maxHorizontalScrollPosition));
}

}
