#include "modules/rookie/Spotlight.h"

#include "common/Global.h"
#include "common/kit/windows/LoadingBar.h"
#include "display/Art.h"
#include "display/Sight.h"
#include "display/Stage.h"
#include "engine/PadTest.h"
#include "modules/rookie/TapHint.h"
#include "modules/rookie/TouchBtn.h"

namespace rookie {

namespace {

const Shape::Paint dim {0x111111, 0.5};
constexpr double aroundControl = 4, frameWidth = 5, arrowLength = 92, bandTop = 170, bandHeight = 220, bandMargin = 100;
constexpr double patience = 3000, patienceAside = 400;

Rect grown(const Rect& rect, double by)
{
    return {rect.x - by, rect.y - by, rect.width + 2 * by, rect.height + 2 * by};
}

Rect wholeScreen()
{
    return {0, 0, double(Global::screeWidth), double(Global::screeHeight)};
}

Point middleOf(const Rect& rect)
{
    return {std::round(rect.x + rect.width / 2), std::round(rect.y + rect.height / 2)};
}

// On a button the hand keeps off the caption.
Point spotIn(const Rect& aim)
{
    constexpr double buttonHeight = 80;
    if (aim.height > buttonHeight)
        return middleOf(aim);
    return {std::round(aim.x + aim.width * 0.75), std::round(aim.y + aim.height * 0.68)};
}

Rect inWholePixels(const Rect& rect)
{
    return {std::round(rect.x), std::round(rect.y), std::round(rect.width), std::round(rect.height)};
}

}

Spotlight::Spotlight(RookieVO step)
    : step_(std::move(step))
    , dark_(add(make<Shape>()))
    , marks_(add(make<Container>()))
    , missedSince_(Clock::now())
{
    name = "back";
    marks_->deaf = true;
    dimAround({});
    dark_->on(events::press, [](Event& press) { press.stop(); }); // cards that close at a press elsewhere stay
    if (!step_.hole.empty())
        on(events::frame, [this] { follow(); });
}

std::optional<Rect> Spotlight::placeOf(const std::string& control)
{
    const auto found = sight::find(Ref<DisplayObject>(Global::stage), control);
    return found.empty() ? std::optional<Rect>() : inWholePixels(sight::onScreen(*found.front()));
}

Ref<Clip> Spotlight::frameAround(const Rect& place)
{
    const Rect outer = overlap(grown(place, frameWidth), wholeScreen());
    const Ref<Clip> frame = art::make("Rookie_select");
    frame->name = "select";
    frame->size(outer.width, outer.height);
    frame->place(outer.x, outer.y);
    return frame;
}

Ref<Clip> Spotlight::arrowAt(const Rect& place)
{
    const Rect at = grown(place, frameWidth);
    const Point middle = middleOf(at);
    const Ref<Clip> arrow = art::make("NEW_ARROW");
    arrow->name = "arrow";
    arrow->deaf = true;
    const auto stand = [&](double x, double y, double degrees) {
        arrow->place(x, y);
        arrow->rotation(degrees);
    };
    if (at.y >= arrowLength)
        stand(middle.x, at.y, 180);
    else if (at.bottom() + arrowLength <= Global::screeHeight)
        stand(middle.x, at.bottom(), 0);
    else if (at.x >= arrowLength)
        stand(at.x, middle.y, 90);
    else
        stand(at.right(), middle.y, -90);
    return arrow;
}

// --- Following ------------------------------------------------------------------------------------------------------

void Spotlight::follow()
{
    if (step_.hole.empty())
        return;
    const std::optional<Rect> hole = PadTest::changeing ? std::nullopt : findHole();
    if (!hole)
        return wait();
    missedSince_ = Clock::now();
    if (!visible())
        onAside(false);
    if (const Rect aim = findAim(*hole); *hole != hole_ || aim != aim_)
        show(*hole, aim);
}

std::optional<Rect> Spotlight::findHole() const
{
    std::optional<Rect> all;
    for (const std::string& control : step_.hole)
        if (const std::optional<Rect> place = placeOf(control))
            all = around(all.value_or(*place), *place);
    if (!all)
        return {};
    if (step_.drag)
        return Rect {all->x + bandMargin, bandTop, all->width - 2 * bandMargin, bandHeight};
    return overlap(grown(*all, aroundControl), wholeScreen());
}

Rect Spotlight::findAim(const Rect& hole) const
{
    for (const RookieVO::Aim& aim : step_.aims)
        if (const std::optional<Rect> place = placeOf(aim.control); place && (aim.when.empty() || placeOf(aim.when)))
            return *place;
    return hole;
}

// Time counts only while the control could be there.
void Spotlight::wait()
{
    if (!hole_.empty())
        show({}, {});
    const bool away = Global::main != Global::centerMain;
    if (away && visible() && Clock::now() - missedSince_ > patienceAside)
        onAside(true);
    if ((away && !visible()) || LoadingBar::blocking || Global::stage->find("PopBox"))
        missedSince_ = Clock::now();
    if (Clock::now() - missedSince_ > patience)
        onMissing();
}

// --- Drawing --------------------------------------------------------------------------------------------------------

void Spotlight::dimAround(const Rect& hole)
{
    const Rect all = wholeScreen();
    dark_->clear();
    if (step_.type == RookieVO::arrowOnly)
        return;
    for (const Rect& side : {Rect {0, 0, hole.x, all.height}, {hole.right(), 0, all.width - hole.right(), all.height},
             {hole.x, 0, hole.width, hole.y}, {hole.x, hole.bottom(), hole.width, all.height - hole.bottom()}})
        if (!side.empty())
            dark_->rect(side, dim);
}

void Spotlight::show(const Rect& hole, const Rect& aim)
{
    hole_ = hole;
    aim_ = aim;
    dimAround(hole);
    marks_->clear();
    if (touch_)
        touch_->visible(!hole.empty());
    if (hole.empty())
        return;
    if (step_.callBack) {
        if (!touch_)
            touch_ = add(make<TouchBtn>(step_.callBack));
        touch_->place(hole.x, hole.y);
        touch_->size(hole.width, hole.height);
    }
    if (step_.type != RookieVO::arrowOnly)
        marks_->add(frameAround(hole));
    Rect taken = hole;
    if (!step_.drag) {
        if (step_.arrow)
            taken = around(hole, marks_->add(arrowAt(aim))->bounds());
        const Point spot = spotIn(aim);
        marks_->add(make<TapHint>(step_.type != RookieVO::speech))->place(spot.x, spot.y);
    }
    if (onMove)
        onMove(taken);
}

}
