#include "common/base/View.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/EmptyNote.h"
#include "common/kit/windows/CommonRuleBack.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "display/Art.h"

namespace {

constexpr double captionSize = 28, smallCaptionSize = 24;
constexpr double roomForLargeCaption = 56;

void standOver(DisplayObject& guide, const Ref<DisplayObject>& object)
{
    const Rect room = guide.bounds();
    object->place(0, 0);
    const Rect size = object->bounds();
    object->place(std::round(room.x + (room.width - size.width) / 2 - size.x),
        std::round(room.y + (room.height - size.height) / 2 - size.y));
    object->leave();
    if (Container* const parent = guide.parent()) // lost art makes up its guides
        parent->insert(object, parent->indexOf(&guide) + 1);
}

}

View::View(std::string_view symbol, Words words)
    : w(std::move(words))
{
    if (!symbol.empty())
        art::fill(*this, symbol);
}

void View::centre()
{
    x((Global::mainWidth - artWidth) / 2);
}

void View::fillScreen(const std::string& background)
{
    centre();
    RunTime::getInstance().setPicBack(background, this);
}

void View::write(std::string_view field, const Value& text)
{
    part<TextField>(field)->fit(text.text());
}

void View::writeHtml(std::string_view field, const std::string& html)
{
    part<TextField>(field)->fitHtml(html);
}

Ref<GeneralBtn> View::addButton(std::string_view guide, const std::string& caption, Task act, std::string_view art)
{
    const Ref<DisplayObject> place = part(guide);
    const Ref<GeneralBtn> made = make<GeneralBtn>(true, art);
    made->name = place->name;
    const double size = place->height() < roomForLargeCaption ? smallCaptionSize : captionSize;
    made->init(caption, act ? Hear(std::move(act)) : Hear(), GeneralBtn::keep, GeneralBtn::keep, "", "#ffffff", size);
    standOver(*place, made);
    place->leave();
    return made;
}

Ref<GeneralBtn> View::addRules(std::string_view guide, const std::string& caption, const std::string& html)
{
    const Ref<GeneralBtn> button = addButton(guide, caption, {}, GeneralBtn::quiet);
    button->callBack([html, button = button.get()] { CommonRuleBack::getInstance()->show(html, button); });
    return button;
}

Ref<Clip> View::onTap(std::string_view button, Task act)
{
    return ObjUtil::partButton(part<Clip>(button), std::move(act));
}

void View::put(std::string_view guide, const Ref<DisplayObject>& object)
{
    if (const Ref<DisplayObject> before = std::exchange(put_[std::string(guide)], object).lock())
        before->leave();
    if (!object)
        return;
    const Ref<DisplayObject> place = part(guide);
    const double shrink = std::min(place->width() / object->width(), place->height() / object->height());
    if (shrink < 1)
        object->scale(object->scaleX() * shrink, object->scaleY() * shrink);
    standOver(*place, object);
}

void View::sayEmpty(std::string_view guide, bool empty, const std::string& text)
{
    put(guide, nullptr);
    if (!empty)
        return;
    const Ref<EmptyNote> note = make<EmptyNote>(text, part(guide)->width());
    put_[std::string(guide)] = note;
    standOver(*part(guide), note);
}
