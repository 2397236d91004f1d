#include "display/Container.h"

#include "display/Canvas.h"
#include "display/Clip.h"
#include "display/Stage.h"
#include "display/TextField.h"

Container::~Container()
{
    for (const Ref<DisplayObject>& child : children_)
        child->parent_ = nullptr;
}

void Container::insert(Ref<DisplayObject> child, int index)
{
    if (!child || isInside(child.get()))
        throw std::logic_error("an object cannot hold " + std::string(child ? "what it is in" : "nothing"));
    const bool stays = child->parent_ == this;
    if (stays) {
        std::erase(children_, child);
    } else {
        if (child->parent_) {
            // On the way from one shown place to another it was never off the stage.
            Container& before = *child->parent_;
            std::erase(before.children_, child);
            before.resized();
        }
        child->parent_ = this;
        child->comes();
    }
    index = std::clamp(index, 0, count());
    children_.insert(children_.begin() + index, child);
    resized();
    child->stageChanged(stage());
}

void Container::remove(const DisplayObject* child)
{
    const int at = indexOf(child);
    if (at >= 0)
        removeAt(at);
}

Ref<DisplayObject> Container::removeAt(int index)
{
    const Ref<DisplayObject> child = at(index);
    children_.erase(children_.begin() + index);
    child->parent_ = nullptr;
    resized();
    child->stageChanged(nullptr);
    return child;
}

void Container::clear()
{
    while (!children_.empty())
        removeAt(count() - 1);
}

const Ref<DisplayObject>& Container::at(int index) const
{
    if (index < 0 || index >= count())
        throw std::out_of_range("no child " + std::to_string(index) + " in " + (symbol.empty() ? name : symbol));
    return children_[static_cast<std::size_t>(index)];
}

int Container::indexOf(const DisplayObject* child) const
{
    const auto found = std::find(children_.begin(), children_.end(), child);
    return found == children_.end() ? -1 : static_cast<int>(found - children_.begin());
}

Ref<DisplayObject> Container::find(std::string_view name) const
{
    for (const Ref<DisplayObject>& child : children_)
        if (child->name == name)
            return child;
    return nullptr;
}

Ref<DisplayObject> Container::madeUp(std::string_view name, const std::type_info& type) const
{
    if (const Ref<DisplayObject> known = find(name))
        return known;
    const Ref<DisplayObject> part = type == typeid(TextField) ? Ref<DisplayObject>(make<TextField>()) : make<Clip>();
    if (Container* const inner = part->asContainer())
        inner->standsIn = true;
    part->name = name;
    return const_cast<Container*>(this)->add(part);
}

void Container::missing(std::string_view name, const char* type) const
{
    const Ref<DisplayObject> other = find(name);
    std::string what = "the part \"" + std::string(name) + "\" of " + (symbol.empty() ? "\"" + this->name + "\"" : symbol);
    what += other ? " is no " + plainTypeName(type) : " is missing";
    throw std::logic_error(what);
}

Rect Container::measure() const
{
    Rect all;
    for (const Ref<DisplayObject>& child : children_)
        all = around(all, child->bounds());
    return all;
}

void Container::paint(Canvas& canvas)
{
    for (const Ref<DisplayObject>& child : children_)
        child->draw(canvas);
}

// Asked with a point of its own; children are asked with the point of the stage, since each has its own coordinates.
bool Container::covers(Point own) const
{
    const Point stage = onStage(own);
    return std::any_of(children_.begin(), children_.end(),
        [&](const Ref<DisplayObject>& child) { return child->visible_ && !child->masks_ && child->hit(stage); });
}

DisplayObject* Container::touched(Point stage)
{
    if (!visible_ || deaf || masks_ || (mask_ && !mask_->hit(stage)))
        return nullptr;
    const Matrix there = toStage();
    if (there.flat() || !shown().contains(there.inverse().apply(stage)))
        return nullptr;
    for (std::size_t i = children_.size(); i-- > 0;) {
        DisplayObject* const found = children_[i]->touched(stage);
        if (found)
            return childrenDeaf || !found->takesPointer() ? this : found;
    }
    return nullptr;
}
