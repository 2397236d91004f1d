#include "common/kit/inputs/DigitKeyboard.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"
#include "platform/Loop.h"
#include "platform/Text.h"

DigitKeyboard::DigitKeyboard()
    : Clip("Common_digitKeyboard")
    , lit_(art::make("Common_digitField"))
{
    lit_->deaf = true;
    for (const Ref<DisplayObject>& key : children())
        if (const auto whole = key.as<Clip>()) {
            whole->childrenDeaf = true;
            whole->button = true;
            ObjUtil::sinkWhenPressed(*whole, whole->at(0));
        }
    on(events::click, [this](Event& event) { clicked(event.target->name); });
    on(events::removed, [this] {
        keys_.remove();
        lit_->leave();
        if (const Task closed = onClose)
            closed();
        later(0, this, [this] { // it went with its form, and is not to come back with it
            if (!stage())
                leave();
        });
    });
}

const Ref<DigitKeyboard>& DigitKeyboard::getInstance()
{
    static const Ref<DigitKeyboard> one = Ref<DigitKeyboard>::adopt(new DigitKeyboard);
    return one;
}

void DigitKeyboard::init(
    const Ref<TextField>& field, Task onChange, int min, int max, double x, double y, const Ref<Container>& parent)
{
    field_ = field;
    onChange_ = std::move(onChange);
    minNum = min;
    maxNum = max;
    place(x, y);
    (parent ? parent : Global::main)->add(Ref<DisplayObject>(this));
    CommonUIGet::autoClose(this);
    keys_ = Global::stage->on(events::key, this, [this](Event& key) { keyed(key.text); });
    light(field);
    setVal(0);
    if (field && field->input())
        field->select(0, field->length()); // what is typed takes the place of the 0
}

void DigitKeyboard::light(const Ref<TextField>& field)
{
    if (!field || !field->parent())
        return;
    lit_->place(field->x(), field->y());
    lit_->size(field->width(), field->height());
    field->parent()->insert(lit_, field->parent()->indexOf(field.get()));
}

// A real keyboard does what the keys on the screen do, but for a field that takes what is typed itself. Its number block
// calls a key "keypad 7".
void DigitKeyboard::keyed(const std::string& key)
{
    const std::string plain = key.starts_with("keypad ") ? key.substr(key.find(' ') + 1) : key;
    if (const Ref<TextField> field = field_.lock(); field && field == Global::stage->focus() && plain != "enter")
        return;
    if (plain.size() == 1 && plain[0] >= '0' && plain[0] <= '9')
        clicked("num_" + plain);
    else if (plain == "backspace")
        clicked("btn_del");
    else if (plain == "enter")
        leave();
}

void DigitKeyboard::clicked(const std::string& key)
{
    if (!field_) {
        leave(); // the panel that it was opened for is gone
        return;
    }
    const Ref<TextField> field = field_.lock();
    if (field->input())
        value_ = text::toInt(field->text()); // something may have been typed
    double value = value_;
    if (key.starts_with("num_"))
        value = value * 10 + text::toInt(key.substr(4));
    else if (key == "btn_del" && value_ == 0)
        return;
    else if (key == "btn_del")
        value = std::trunc(value / 10);
    setVal(value);
}

void DigitKeyboard::setVal(double value)
{
    value_ = static_cast<int>(std::clamp(value, 0.0, std::max(0.0, double(maxNum))));
    if (const auto field = field_.lock())
        field->text(std::to_string(value_));
    if (onChange_)
        onChange_();
}
