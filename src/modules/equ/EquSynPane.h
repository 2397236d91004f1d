#pragma once

#include "modules/equ/Bench.h"

namespace equ {

// The circle: four like articles become one better one, or nothing.
class EquSynPane final : public Bench {
public:
    explicit EquSynPane(EquBack& back);

    void selEqu(const Ref<EquiData>& article) override;
    void count() override;

    Value request() const;
    bool risky() const { return risky_; }
    // The articles that were used up fly together; `made` is none when nothing came of them.
    void showSynthesis(const Ref<EquiData>& made);

private:
    bool take(const Ref<EquiData>& article);
    void takenOff(Slot&) override;
    void showMade(const Ref<EquiData>& made);

    const Ref<Slot> result_;
    const std::array<Ref<Slot>, 4> sources_;
    bool firstClick_ = true; // the next pick brings its likes along
    bool risky_ = false;
};

}
