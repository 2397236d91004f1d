#pragma once

#include "modules/equ/Bench.h"

namespace equ {

// The mill: an article goes in, and stones come out.
class EquDisPane final : public Bench {
public:
    explicit EquDisPane(EquBack& back);

    void selEqu(const Ref<EquiData>& article) override;
    void count() override;

    Value request() const;
    std::string equName() const; // markup, in the colour of its quality
    void showDismantling(int equId, int stone, int count);

private:
    void takenOff(Slot&) override;

    const Ref<Slot> source_, preview_;
};

}
