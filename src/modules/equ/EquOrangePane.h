#pragma once

#include "common/base/ListMC.h"
#include "modules/equ/Bench.h"

namespace equ {

// The engraver's table: an article that is made for one player is made over for another.
class EquOrangePane final : public Bench {
public:
    explicit EquOrangePane(EquBack& back);

    void selEqu(const Ref<EquiData>& article) override;
    void count() override;

    Value request() const;
    void showConversion(int equId);

private:
    void takenOff(Slot&) override;
    void flushPlayer(const Ref<EquConfig>& source); // none empties the list
    void selPlayer(const RowMC& row, int kind);

    const Ref<Slot> equPos_;
    const Ref<ListMC> targets_;
    int target_ = 0; // the chosen kind
};

}
