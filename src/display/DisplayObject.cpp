#include "display/DisplayObject.h"

#include "display/Canvas.h"
#include "display/PixelsCanvas.h"
#include "display/Stage.h"
#include "display/TextField.h"

struct DisplayObject::Hearer {
    events::Type type;
    bool capture;
    bool owned;
    Weak<const Counted> owner;
    std::shared_ptr<bool> active;
    std::uint64_t since;
    Hear hear;
};

namespace {
std::uint64_t happenings = 0; // events and listeners in the order in which they came
}

struct DisplayObject::Picture {
    Ref<Pixels> pixels;
    double scale = 0;
    Matrix mask;
    bool stale = true;
};

DisplayObject::DisplayObject() = default;
DisplayObject::~DisplayObject() = default;

void DisplayObject::unused()
{
    Loop::bury(this);
}

// --- Place and size -------------------------------------------------------------------------------------------------

namespace {

// A place or size that was worked out from nothing (0 / 0) counts as 0: one part of a screen must not spoil the rest.
void mend(double& number)
{
    if (!std::isfinite(number))
        number = 0;
}

}

void DisplayObject::place(double x, double y)
{
    mend(x);
    mend(y);
    if (x == x_ && y == y_)
        return;
    x_ = x;
    y_ = y;
    looksChanged(!outOfSight());
}

void DisplayObject::scale(double x, double y)
{
    mend(x);
    mend(y);
    if (x == scaleX_ && y == scaleY_)
        return;
    scaleX_ = x;
    scaleY_ = y;
    looksChanged(!outOfSight());
}

void DisplayObject::rotation(double degrees)
{
    mend(degrees);
    if (degrees == rotation_)
        return;
    rotation_ = degrees;
    looksChanged(!outOfSight());
}

double DisplayObject::width() const
{
    return bounds().width;
}

double DisplayObject::height() const
{
    return bounds().height;
}

namespace {

bool turnedByQuarter(double degrees)
{
    return std::fmod(std::abs(degrees), 180) == 90;
}

double scaleFor(double wanted, double own, double before)
{
    return own > 0 ? std::copysign(wanted / own, before < 0 ? -1 : 1) : before;
}

}

void DisplayObject::width(double width)
{
    if (turnedByQuarter(rotation_))
        scaleY(scaleFor(width, shown().height, scaleY_));
    else
        scaleX(scaleFor(width, shown().width, scaleX_));
}

void DisplayObject::height(double height)
{
    if (turnedByQuarter(rotation_))
        scaleX(scaleFor(height, shown().width, scaleX_));
    else
        scaleY(scaleFor(height, shown().height, scaleY_));
}

Rect DisplayObject::extent() const
{
    if (!measured_)
        measured_ = measure();
    return *measured_;
}

Matrix DisplayObject::matrix() const
{
    const Matrix place = Matrix::of(x_, y_, scaleX_, scaleY_, rotation_);
    return clipRect_ ? place * Matrix {1, 0, 0, 1, -clipRect_->x, -clipRect_->y} : place;
}

Rect DisplayObject::bounds() const
{
    return matrix().apply(shown());
}

Rect DisplayObject::boundsIn(const DisplayObject* other) const
{
    if (!other || other == this)
        return shown();
    const Matrix there = other->toStage();
    return there.flat() ? Rect {} : (there.inverse() * toStage()).apply(shown());
}

Matrix DisplayObject::toStage() const
{
    Matrix result = matrix();
    for (const DisplayObject* outer = parent_; outer; outer = outer->parent_)
        result = outer->matrix() * result;
    return result;
}

Point DisplayObject::fromStage(Point stage) const
{
    const Matrix there = toStage();
    return there.flat() ? Point {} : there.inverse().apply(stage);
}

Point DisplayObject::pointer() const
{
    return stage_ ? fromStage(stage_->pointerPlace()) : Point {};
}

// --- Look -----------------------------------------------------------------------------------------------------------

void DisplayObject::alpha(double alpha)
{
    mend(alpha);
    if (alpha == alpha_)
        return;
    alpha_ = alpha;
    looksChanged(visible_ && !covered());
}

void DisplayObject::visible(bool visible)
{
    if (visible == visible_)
        return;
    visible_ = visible;
    if (visible)
        comes();
    looksChanged(alpha_ > 0 && !covered());
}

void DisplayObject::clipRect(std::optional<Rect> rect)
{
    if (rect == clipRect_)
        return;
    // Scrolling changes no size.
    const bool scrolls = rect && clipRect_ && rect->width == clipRect_->width && rect->height == clipRect_->height;
    clipRect_ = rect;
    if (scrolls && parent_ && !masks_)
        parent_->changed();
    else
        looksChanged(!outOfSight());
}

void DisplayObject::mask(Ref<DisplayObject> mask)
{
    if (mask_)
        mask_->masks_ = {};
    mask_ = std::move(mask);
    if (mask_)
        mask_->masks_ = this;
    changed();
}

void DisplayObject::filters(std::vector<Ref<Filter>> filters)
{
    if (filters == filters_)
        return;
    filters_ = std::move(filters);
    changed();
}

void DisplayObject::kept(bool kept)
{
    kept_ = kept;
    changed();
}

void DisplayObject::changed()
{
    forgetLooks(true);
}

void DisplayObject::resized()
{
    forgetSize();
    changed();
}

void DisplayObject::looksChanged(bool seen)
{
    if (DisplayObject* masked = masks_.peek())
        masked->changed();
    if (parent_) {
        parent_->forgetSize();
        parent_->forgetLooks(seen);
    } else if (stage_) {
        stage_->wantPicture();
    }
}

void DisplayObject::forgetSize()
{
    measured_.reset();
    for (DisplayObject* outer = parent_; outer && outer->measured_; outer = outer->parent_)
        outer->measured_.reset();
}

void DisplayObject::forgetLooks(bool seen)
{
    for (DisplayObject* outer = this; outer; outer = outer->parent_) {
        seen = seen && !outer->outOfSight();
        outer->calm_ = false;
        if (outer->picture_)
            outer->picture_->stale = true;
        if (DisplayObject* masked = outer->masks_.peek(); masked && masked != this)
            masked->changed();
    }
    if (stage_ && seen)
        stage_->wantPicture();
}

bool DisplayObject::covered() const
{
    return stage_ && drawnUpTo_ >= stage_->pictureBegan_ && drawnUpTo_ < stage_->lastGround_;
}

// --- The tree -------------------------------------------------------------------------------------------------------

void DisplayObject::leavesWith(DisplayObject& other)
{
    other.on(events::removed, this, [this] { leave(); });
}

void DisplayObject::leave()
{
    if (parent_)
        parent_->remove(this);
}

bool DisplayObject::isInside(const DisplayObject* other) const
{
    for (const DisplayObject* outer = this; outer; outer = outer->parent_)
        if (outer == other)
            return true;
    return false;
}

// Tells the object and all that is in it, the outer ones first. What a listener moved elsewhere meanwhile is left alone.
void DisplayObject::stageChanged(Stage* stage)
{
    if (stage_ == stage)
        return;
    const Ref<DisplayObject> alive(this);
    Stage* const before = std::exchange(stage_, stage);
    if (stage)
        enteredStage();
    else
        leftStage();
    if (before && before->focus_.peek() == this)
        before->focus(nullptr);
    if (stage_ != stage)
        return;
    Event event(stage ? events::added : events::removed);
    event.bubbles = false;
    event.target = this;
    reach(event, false);
    if (const Container* const container = asContainer())
        for (const Ref<DisplayObject>& child : container->children())
            if (child->parent_ == this && stage_ == stage)
                child->stageChanged(stage);
}

// --- The pointer ----------------------------------------------------------------------------------------------------

bool DisplayObject::covers(Point) const
{
    return true;
}

bool DisplayObject::hit(Point stage) const
{
    const Matrix there = toStage();
    if (there.flat())
        return false;
    const Point own = there.inverse().apply(stage);
    return shown().contains(own) && extent().contains(own) && covers(own);
}

DisplayObject* DisplayObject::touched(Point stage)
{
    const bool here = visible_ && !deaf && !masks_ && hit(stage) && (!mask_ || mask_->hit(stage));
    return here ? this : nullptr;
}

bool DisplayObject::takesPointer() const
{
    using namespace events;
    for (const Type type : {click, press, release, move, over, out, rollOver, rollOut})
        if (hears(type))
            return true;
    return false;
}

// --- Events ---------------------------------------------------------------------------------------------------------

std::uint64_t DisplayObject::happened()
{
    return happenings;
}

void DisplayObject::comes()
{
    came_ = ++happenings;
}

const DisplayObject* DisplayObject::cameSince(std::uint64_t happened) const
{
    const DisplayObject* const outer = parent_ ? parent_->cameSince(happened) : nullptr;
    return outer || came_ <= happened ? outer : this;
}

Listener DisplayObject::listen(events::Type type, const Counted* owner, bool capture, Hear hear)
{
    std::erase_if(hearers_, [](const Hearer& one) { return !*one.active || (one.owned && !one.owner); });
    auto active = std::make_shared<bool>(true);
    hearers_.push_back({type, capture, owner != nullptr, Weak<const Counted>(owner), active, ++happenings, std::move(hear)});
    if (type == events::frame)
        stir();
    return Listener(active);
}

void DisplayObject::silence(std::initializer_list<events::Type> types)
{
    for (const Hearer& one : hearers_)
        if (std::find(types.begin(), types.end(), one.type) != types.end())
            *one.active = false;
    std::erase_if(hearers_, [](const Hearer& one) { return !*one.active; });
}

bool DisplayObject::hears(events::Type type) const
{
    return std::any_of(hearers_.begin(), hearers_.end(),
        [&](const Hearer& one) { return one.type == type && *one.active && (!one.owned || one.owner); });
}

void DisplayObject::reach(Event& event, bool capture)
{
    if (hearers_.empty())
        return;
    const auto all = hearers_;
    for (const Hearer& one : all) {
        if (one.type != event.type || one.capture != capture || !*one.active || one.since > event.began)
            continue;
        const Ref<const Counted> owner = one.owner.lock();
        if (one.owned && !owner)
            continue;
        event.current = this;
        Loop::event(event.type, [&] { one.hear(event); });
        if (event.stoppedAtOnce)
            return;
    }
}

void DisplayObject::dispatch(Event& event)
{
    event.target = this;
    event.began = ++happenings;
    std::vector<Ref<DisplayObject>> path;
    for (DisplayObject* outer = this; outer; outer = outer->parent_)
        path.emplace_back(outer);
    for (std::size_t i = path.size(); i-- > 0 && !event.stopped;)
        path[i]->reach(event, true);
    for (std::size_t i = 0; i < path.size() && !event.stopped; ++i) {
        path[i]->reach(event, false);
        if (!event.bubbles)
            break;
    }
}

bool DisplayObject::wantsTicks() const
{
    return hears(events::frame);
}

void DisplayObject::stir()
{
    for (DisplayObject* outer = this; outer; outer = outer->parent_)
        outer->calm_ = false;
}

// --- Drawing --------------------------------------------------------------------------------------------------------

bool DisplayObject::maskIsRect() const
{
    return mask_->fillsItsRect() && mask_->rotation_ == 0;
}

Matrix DisplayObject::maskPlace() const
{
    const Matrix own = toStage();
    return mask_->parent_ && !own.flat() ? own.inverse() * mask_->toStage() : mask_->matrix();
}

void DisplayObject::draw(Canvas& canvas)
{
    if (visible_ && alpha_ > 0 && !masks_) {
        canvas.enter(matrix(), alpha_);
        if (clipRect_)
            canvas.clip(*clipRect_);
        if (!canvas.nothingShows())
            drawInside(canvas);
        canvas.leave();
    }
    drawnUpTo_ = canvas.progress();
}

void DisplayObject::drawInside(Canvas& canvas)
{
    calm_ = false; // what was drawn roughly wants ticks until it is sharp
    if (needsPicture()) {
        drawPicture(canvas);
        return;
    }
    picture_.reset();
    if (mask_)
        canvas.clip(maskPlace().apply(mask_->shown()));
    if (canvas.shows(extent()))
        paint(canvas);
}

// Filters, masks and kept drawings go through a picture of their own, which lasts until something in it changes.
void DisplayObject::drawPicture(Canvas& canvas)
{
    if (!picture_)
        picture_ = std::make_unique<Picture>();
    Picture& picture = *picture_;
    double reach = 0;
    for (const Ref<Filter>& filter : filters_)
        reach += filter->reach();
    const Rect extent = this->extent();
    const Rect area {extent.x - reach, extent.y - reach, extent.width + 2 * reach, extent.height + 2 * reach};
    const double scale = scaleFor(area, canvas.sharpness());
    const Matrix mask = mask_ ? maskPlace() : Matrix {};
    if (picture.stale || picture.mask != mask || std::abs(picture.scale - scale) > scale * 0.01) {
        picture = {nullptr, scale, mask, false};
        if (!extent.empty() && scale > 0) {
            PixelsCanvas inner(area, scale);
            paint(inner);
            for (const Ref<Filter>& filter : filters_)
                filter->apply(*inner.pixels(), scale);
            if (mask_) {
                PixelsCanvas shape(area, scale);
                shape.enter(mask, 1);
                mask_->drawInside(shape);
                shape.leave();
                inner.keepWhere(*shape.pixels());
            }
            picture.pixels = inner.pixels();
        }
    }
    if (picture.pixels)
        canvas.show(*picture.pixels, {area.x, area.y, picture.pixels->width() / scale, picture.pixels->height() / scale});
}
