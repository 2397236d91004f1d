#pragma once

#include "common/kit/buttons/Radio.h"

// A row of radios of which one is chosen.
//
//     group->radios = {make<Radio>("全部", 0), make<Radio>("好友", 1)};
//     group->init(0);
class RadioGroup final : public Container {
public:
    using Changed = std::function<void(const Value&)>;
    RadioGroup(double x, double y, Changed callback = {});

    void init(const Value& chosen = {});
    const Value& val() const { return val_; }
    void val(const Value& chosen); // tells the callback, also when it was chosen before

    List<Ref<Radio>> radios;
    double cur = 10; // between two

private:
    Value val_;
    const Changed callback_;
};
