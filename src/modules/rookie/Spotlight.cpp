#include "modules/rookie/Spotlight.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "common/util/RunTime.h"
#include "display/Art.h"
#include "display/Sight.h"
#include "display/Stage.h"
#include "engine/PadTest.h"
#include "modules/rookie/TapHint.h"
#include "modules/rookie/TouchBtn.h"

namespace rookie {

namespace {

const Shape::Paint dusk {0x111111, 0.5}, glass {0x111111, 0};
constexpr double aroundControl = 4, frameWidth = 5, arrowLength = 92, handLength = 56, bandTop = 170, bandHeight = 220,
                 bandMargin = 100;
constexpr double inX = 14, inY = 12; // of a button's corner, where the hand holds it
constexpr double patienceAside = 400;
constexpr int mostTries = 4;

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

Ref<Module> currentRoom()
{
    return RunTime::getInstance().getMod(EngineInter::curBigModule);
}

bool isButton(const Rect& aim)
{
    return aim.height <= 130; // with its picture
}

bool handComesFromAbove(const Rect& aim)
{
    return isButton(aim) && aim.bottom() + handLength > Global::screeHeight;
}

// A badge at the right of a player's card takes the tap, and says what it means.
bool hasBadge(const Rect& aim)
{
    const Point corner {aim.right() - inX, aim.bottom() - inY};
    for (const char* const badge : {"hurtMc", "WMBestMc"})
        for (const Ref<DisplayObject>& one : sight::find(Ref<DisplayObject>(Global::stage), badge))
            if (sight::onScreen(*one).contains(corner))
                return true;
    return false;
}

bool handComesFromLeft(const Rect& aim)
{
    return isButton(aim) && (aim.right() + handLength > Global::screeWidth || hasBadge(aim));
}

// The hand keeps off the caption: it holds a corner of a button, and points above the sign of anything larger.
Point spotIn(const Rect& aim)
{
    constexpr double aboveSign = 0.3;
    if (!isButton(aim))
        return {middleOf(aim).x, std::round(aim.y + aim.height * aboveSign)};
    return {handComesFromLeft(aim) ? aim.x + inX : aim.right() - inX, handComesFromAbove(aim) ? aim.y + inY : aim.bottom() - inY};
}

// What is left of an area once a gap is cut into it.
std::vector<Rect> without(const Rect& gap, const std::vector<Rect>& area)
{
    std::vector<Rect> left;
    for (const Rect& all : area) {
        const Rect hole = overlap(all, gap);
        if (hole.empty()) {
            left.push_back(all);
            continue;
        }
        for (const Rect& side :
            {Rect {all.x, all.y, hole.x - all.x, all.height}, {hole.right(), all.y, all.right() - hole.right(), all.height},
                {hole.x, all.y, hole.width, hole.y - all.y}, {hole.x, hole.bottom(), hole.width, all.bottom() - hole.bottom()}})
            if (!side.empty())
                left.push_back(side);
    }
    return left;
}

Rect aroundAll(const std::vector<Rect>& places)
{
    Rect all = places.empty() ? Rect() : places.front();
    for (const Rect& place : places)
        all = around(all, place);
    return all;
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
    , patience_(mostTries * std::max(1, int(step_.aims.size())))
{
    name = "back";
    marks_->deaf = true;
    dim();
    dark_->on(events::press, [](Event& press) { press.stop(); }); // cards that close at a press elsewhere stay
    on(events::frame, [this] { follow(); });
    if (!step_.hole.empty() && locksIn())
        Global::stage->onCapture(events::press, this, [this](Event& press) { countTry(press); }); // before anything acts on it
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

Ref<Clip> Spotlight::arrowAt(const Rect& place, bool sideways)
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
    if (!sideways && at.y >= arrowLength)
        stand(middle.x, at.y, 180);
    else if (!sideways && at.bottom() + arrowLength <= Global::screeHeight)
        stand(middle.x, at.bottom(), 0);
    else if (at.x >= arrowLength)
        stand(at.x, middle.y, 90);
    else
        stand(at.right(), middle.y, -90);
    return arrow;
}

// --- Following ------------------------------------------------------------------------------------------------------

bool Spotlight::levelUpPlays()
{
    return bool(Global::engine->find("UpGradeEffectMc"));
}

void Spotlight::follow()
{
    const bool covered = !locksIn() && Global::stage->find("PopBox");
    const bool inView = !PadTest::changeing && !levelUpPlays() && !covered;
    const std::optional<Rect> hole = inView ? findHole() : std::nullopt;
    if (EngineInter::holdsSeat())
        hall_ = currentRoom();
    // Words alone wait behind a match, but for those that are about it. What they lead to is in the room in which they were said.
    const Place place = whereHeIs();
    const bool heard = place == room ? !away_ || room_.lock() : step_.id == RookieConst::pkStart;
    if (place == table || !(speaksOnly() ? heard : hole.has_value()))
        return wait(place);
    away_ = false;
    room_ = currentRoom();
    patience_.begin();
    offer_ = nullptr;
    const Rect open = hole.value_or(Rect()), aim = findAim(open);
    const std::vector<Rect> lit = inView ? placesOf(step_.lit) : std::vector<Rect>();
    const Point spot = hole && !step_.drag ? spotIn(aim) : Point();
    if (open != hole_ || aim != aim_ || spot != spot_ || lit != lit_)
        show(open, aim, spot, lit);
    if (patience_.triedInVain())
        onStuck(step_.hole.front() + " leads nowhere");
}

// The street may be dragged any number of times, unless something lies over it.
void Spotlight::countTry(const Event& press)
{
    if (!stage() || !aim_.contains(press.at))
        return;
    const auto reached = [&](const Ref<DisplayObject>& control) { return press.target->isInside(control.get()); };
    if (!step_.drag || !std::ranges::any_of(sight::find(Ref<DisplayObject>(Global::stage), step_.hole.front()), reached))
        patience_.tapped();
}

std::vector<Rect> Spotlight::placesOf(const std::vector<std::string>& controls)
{
    std::vector<Rect> places;
    for (const std::string& control : controls)
        if (const std::optional<Rect> place = placeOf(control))
            places.push_back(*place);
    return places;
}

std::optional<Rect> Spotlight::findHole() const
{
    const std::vector<Rect> places = placesOf(step_.hole);
    if (places.empty())
        return {};
    const Rect all = aroundAll(places);
    if (step_.drag)
        return Rect {all.x + bandMargin, bandTop, all.width - 2 * bandMargin, bandHeight};
    return overlap(grown(all, aroundControl), wholeScreen());
}

Rect Spotlight::findAim(const Rect& hole) const
{
    for (const RookieVO::Aim& aim : step_.aims)
        if (const std::optional<Rect> place = placeOf(aim.control); place && (aim.when.empty() || placeOf(aim.when)))
            return *place;
    return hole;
}

// A table is a swap, a team room or a draft, until he leaves the hall. An arrow alone is in nobody's way there.
Spotlight::Place Spotlight::whereHeIs() const
{
    if (Global::main != Global::centerMain)
        return match;
    if (locksIn() && (EngineInter::holdsSeat() || hall_.lock()))
        return table;
    return PadTest::changeing ? match : room;
}

void Spotlight::wait(Place place)
{
    if (!hole_.empty())
        show({}, {}, {}, {});
    if (!locksIn())
        return;
    if (place != room) {
        offer_ = nullptr;
        away_ = away_ || place == table || speaksOnly() || patience_.missed() > patienceAside;
    }
    if ((place != room && away_) || levelUpPlays())
        return patience_.begin();
    const Patience::State state = patience_.missing();
    if (away_ && patience_.missed() > patienceAside) {
        away_ = false;
        return onAstray();
    }
    switch (state) {
    case Patience::lasts:
        return;
    case Patience::unanswered:
        offer_ = make<Counted>();
        return onUnanswered(offer_.get());
    case Patience::over:
        return onStuck("there is no " + step_.hole.front());
    }
}

// --- Drawing --------------------------------------------------------------------------------------------------------

void Spotlight::dim()
{
    dark_->clear();
    if (!locksIn())
        return;
    std::vector<Rect> dark = without(hole_, {wholeScreen()});
    for (const Rect& control : lit_) {
        dark = without(control, dark);
        for (const Rect& area : without(hole_, {control}))
            dark_->rect(area, glass);
    }
    for (const Rect& area : dark)
        dark_->rect(area, dusk);
}

void Spotlight::show(const Rect& hole, const Rect& aim, Point spot, const std::vector<Rect>& lit)
{
    hole_ = hole;
    aim_ = aim;
    spot_ = spot;
    lit_ = lit;
    dim();
    marks_->clear();
    if (touch_)
        touch_->visible(!hole.empty());
    if (hole.empty())
        return onMove && !lit.empty() ? onMove(aroundAll(lit)) : void();
    if (step_.callBack) {
        if (!touch_)
            touch_ = add(make<TouchBtn>(step_.callBack));
        touch_->place(hole.x, hole.y);
        touch_->size(hole.width, hole.height);
    }
    if (locksIn())
        marks_->add(frameAround(hole));
    Rect taken = hole;
    if (!step_.drag) {
        if (step_.arrow)
            taken = around(hole, marks_->add(arrowAt(aim, !lit.empty()))->bounds());
        const Ref<TapHint> hint = marks_->add(make<TapHint>(step_.type != RookieVO::speech));
        hint->place(spot.x, spot.y);
        hint->scale(handComesFromLeft(aim) ? -1 : 1, handComesFromAbove(aim) ? -1 : 1);
    }
    if (onMove)
        onMove(taken);
}

}
