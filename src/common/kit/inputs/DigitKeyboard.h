#pragma once

#include "common/util/RunTime.h"
#include "display/Clip.h"
#include "display/TextField.h"
#include "platform/Loop.h"

// The keypad for numbers. There is one; it writes into the field that it was opened for and closes at the next press
// outside it.
class DigitKeyboard final : public Clip, public Lasting {
public:
    static const Ref<DigitKeyboard>& getInstance();

    // Opens it with 0 in the field. The minimum is for the owner to check: while a number is typed it may be below.
    void init(const Ref<TextField>& field, Task onChange, int min = 1, int max = 99, double x = 0, double y = 0,
        const Ref<Container>& parent = nullptr);
    int val() const { return value_; }
    void setVal(double value);

    int minNum = 1, maxNum = 1;
    Task onClose;

private:
    DigitKeyboard();
    void clicked(const std::string& key);
    void keyed(const std::string& key);
    void light(const Ref<TextField>& field);

    Weak<TextField> field_;
    const Ref<Clip> lit_; // behind the field that it writes into
    Task onChange_;
    Listening keys_;
    int value_ = 0;
};
