#include "display/QuickTaps.h"

#include "display/Stage.h"
#include "display/TextField.h"

namespace {

constexpr double unreadMilliseconds = 300; // from press to press
constexpr double reach = 40;

// What acts on a finger: a part that hears none leaves it to what it stands in.
const DisplayObject& actorOf(const DisplayObject& touched)
{
    const DisplayObject* object = &touched;
    while (object->parent() && !object->hears(events::press) && !object->hears(events::click))
        object = object->parent();
    return *object;
}

// All that can be read in it, without the figures, as one number. That of a child may be known already.
std::size_t wordsIn(const DisplayObject& object, const DisplayObject* known = nullptr, std::size_t knownWords = 0)
{
    if (const auto* const field = dynamic_cast<const TextField*>(&object)) {
        std::string words = field->text();
        std::erase_if(words, [](char one) { return one >= '0' && one <= '9'; });
        return words.empty() ? 0 : std::hash<std::string>()(words);
    }
    std::size_t words = 0;
    const auto* const container = dynamic_cast<const Container*>(&object);
    for (int i = 0; container && i < container->count(); ++i)
        if (const DisplayObject& child = *container->at(i); child.visible())
            if (const std::size_t said = &child == known ? knownWords : wordsIn(child))
                words = words * 31 + said;
    return words;
}

}

bool QuickTaps::goesOn(Point at) const
{
    return since_ > 0 && Clock::now() - when_ <= unreadMilliseconds && std::hypot(at.x - at_.x, at.y - at_.y) <= reach;
}

bool QuickTaps::passesOver(const DisplayObject& touched, Point at) const
{
    if (!goesOn(at))
        return false;
    const DisplayObject& actor = actorOf(touched);
    const bool named = !actor.name.empty() && actor.name == pressed_.front().name;
    if (named && actor.leadsOn)
        return false;
    if (const DisplayObject* const anew = actor.cameSince(since_))
        return !named || std::ranges::count(pressed_, Thing {anew->name, wordsIn(*anew)}) == 0;
    const bool saysTheSame = wordsIn(actor) == pressed_.front().words;
    if (&actor == actor_.peek())
        return actor.button && !saysTheSame;
    const bool lastIsThere = &actorOf(*touched.stage()->touchedAt(at_)) == actor_.peek();
    return !lastIsThere && !(named && saysTheSame);
}

bool QuickTaps::press(const DisplayObject& touched, Point at)
{
    const bool takes = !passesOver(touched, at);
    if (!goesOn(at))
        since_ = DisplayObject::happened();
    at_ = at;
    when_ = Clock::now();
    if (!takes)
        return false;
    actor_ = &actorOf(touched);
    pressed_.clear();
    const DisplayObject* inner = nullptr;
    for (const DisplayObject* one = &actorOf(touched); one; inner = one, one = one->parent())
        pressed_.push_back({one->name, wordsIn(*one, inner, inner ? pressed_.back().words : 0)});
    return true;
}
