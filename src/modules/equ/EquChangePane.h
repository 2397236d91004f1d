#pragma once

#include "modules/equ/Bench.h"

namespace equ {

// The two coils: the level of the left article goes over to the right one.
class EquChangePane final : public Bench {
public:
    explicit EquChangePane(EquBack& back);

    void selEqu(const Ref<EquiData>& article) override;
    void count() override;

    Value request() const;
    void showTransfer();

private:
    const Ref<Slot> source_, target_;
};

}
