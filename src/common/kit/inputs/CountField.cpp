/*
 * Wires a text field to hold a count from 1 to a maximum, whether typed or entered on the keypad;
 * both ways report through the same task.
 */
#include "common/kit/inputs/CountField.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "platform/Text.h"

void takeCount(const Ref<TextField>& field, int digits, int most, Point keypad, Task changed)
{
    field->input(true);
    field->allowed("0-9");
    field->maxCharacters(digits);
    field->text("1");
    field->select(0, 1);
    field->on(events::change, [field = field.get(), most, changed] {
        // An emptied field is left alone, so that a new number can be typed; with a maximum of 20,
        // 0 becomes 1 and 35 becomes 20.
        if (field->length() > 0)
            field->text(std::to_string(std::clamp(text::toInt(field->text()), 1, most)));
        field->select(field->length(), field->length());
        if (changed)
            changed();
    });
    field->on(events::removed, [] { Loop::post([] { DigitKeyboard::getInstance()->leave(); }); });
    CommonUIGet::initNumChange(field, {.max = most, .x = keypad.x, .y = keypad.y, .change = changed, .parent = field->parent()});
}
