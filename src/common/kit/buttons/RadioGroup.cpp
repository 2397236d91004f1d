#include "common/kit/buttons/RadioGroup.h"

RadioGroup::RadioGroup(double x, double y, Changed callback)
    : callback_(std::move(callback))
{
    place(x, y);
}

void RadioGroup::init(const Value& chosen)
{
    val_ = chosen;
    double x = 0;
    for (const Ref<Radio>& radio : radios) {
        if (radio->parent() != this)
            radio->on(events::click, [this, radio = radio.get()] { val(radio->val); });
        radio->check->visible(radio->val == chosen);
        radio->place(x, 0);
        x += radio->width() + cur;
        add(radio);
    }
}

void RadioGroup::val(const Value& chosen)
{
    val_ = {};
    for (const Ref<Radio>& radio : radios) {
        const bool same = radio->val == chosen;
        radio->check->visible(same);
        if (same)
            val_ = radio->val;
    }
    if (!val_.none() && callback_)
        callback_(val_);
}
