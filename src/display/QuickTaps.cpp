#include "display/QuickTaps.h"

#include "display/Stage.h"
#include "display/TextField.h"

namespace {

constexpr double aGlance = 300, aGlanceBetweenTaps = 700; // milliseconds until he can have read what is new
constexpr double atOnce = 200; // what takes longer makes him wonder
constexpr double reach = 40;

// The crosses of windows go by two names.
std::string nameOf(const DisplayObject& object)
{
    return object.name == "btn_close" ? "closeBtn" : object.name;
}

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

void QuickTaps::look(Stage& stage)
{
    const DisplayObject& actor = actorOf(stage.liesAt(at_));
    const std::size_t says = actor.button ? wordsIn(actor) : 0;
    if (&actor == lies_.peek() && says == says_)
        return;
    lies_ = &actor;
    says_ = says;
    came_ = Clock::now();
}

bool QuickTaps::goesOn(Point at) const
{
    return !pressed_.empty() && std::hypot(at.x - at_.x, at.y - at_.y) <= reach;
}

bool QuickTaps::isUnread() const
{
    const double age = Clock::now() - came_;
    return age <= aGlance || (age <= aGlanceBetweenTaps && Clock::now() - tapped_ <= aGlance);
}

bool QuickTaps::answered(double asked)
{
    if (asked < began_ || Clock::now() - asked < atOnce)
        return false;
    answered_ = Clock::now();
    return true;
}

bool QuickTaps::passesOver(Stage& stage, Point at)
{
    look(stage);
    const bool isNew = isUnread(), answerIsNew = Clock::now() - answered_ <= aGlance;
    if (!goesOn(at) || !(isNew || answerIsNew))
        return false;
    const DisplayObject& actor = actorOf(stage.liesAt(at));
    const DisplayObject* const anew = actor.cameSince(since_);
    const DisplayObject& other = anew ? *anew : actor;
    const bool same = !anew && &actor == actor_.peek();
    const bool alike = same || (!actor.name.empty() && nameOf(actor) == pressed_.front().name);
    if (alike && answerIsNew && !actor.leadsOn)
        return true;
    if (!isNew || (alike && (actor.leadsOn || std::ranges::count(pressed_, Thing {nameOf(other), wordsIn(other)}) > 0)))
        return false;
    return anew || (same ? actor.button : lies_.peek() != actor_.peek());
}

bool QuickTaps::press(Stage& stage, Point at)
{
    const bool takes = !passesOver(stage, at);
    if (!goesOn(at)) {
        began_ = Clock::now();
        answered_ = -1e9; // that was about something else
    }
    at_ = at;
    look(stage);
    tapped_ = Clock::now();
    if (!takes)
        return false;
    came_ = tapped_;
    since_ = DisplayObject::happened();
    actor_ = lies_;
    pressed_.clear();
    const DisplayObject* inner = nullptr;
    for (const DisplayObject* one = actor_.peek(); one; inner = one, one = one->parent())
        pressed_.push_back({nameOf(*one), wordsIn(*one, inner, inner ? pressed_.back().words : 0)});
    return true;
}
