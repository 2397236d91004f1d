#pragma once

#include "modules/equ/Bench.h"

namespace equ {

// The crucible: four stones of one kind become one of the next.
class EquStonePane final : public Bench {
public:
    explicit EquStonePane(EquBack& back);

    void selProp(int item) override;
    void count() override;

    Value request() const;
    void showMerge(int newStone);

private:
    void takeOffAllProp();
    void showStone(int stone);

    const Ref<Slot> result_;
    std::vector<Ref<Slot>> inputs_;
    bool firstClick_ = true; // the next pick fills all slots
};

}
