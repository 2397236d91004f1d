#pragma once

#include "modules/equ/Bench.h"

namespace equ {

// The anvil: one article, up to three stones, the luck item and the blessing item.
class EquStrongPane final : public Bench {
public:
    explicit EquStrongPane(EquBack& back);

    void selEqu(const Ref<EquiData>& article) override;
    void selProp(int item) override;
    void count() override;

    Value request() const; // none, with the reason said, when something is missing
    enum class Outcome { success, failure, refused };
    void showResult(Outcome outcome, int equId);
    void offerContinue(std::vector<int> items); // none: the button goes

private:
    void place(int item);
    void onContinue();

    const Ref<Slot> equPos_;
    const std::array<Ref<Slot>, 5> ec_; // three stones, luck, blessing
    std::vector<int> kept_;
};

}
