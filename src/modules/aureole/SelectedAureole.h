#pragma once

#include "display/Tween.h"
#include "modules/aureole/AureoleCell.h"

class TouchScrollPane;

namespace aureole {

// The selection bar. Its first ring is the base of a merge, its last the one to wear. A picked ring counts at once, and is in
// the bar after its flight. The bar alone marks rings as selected.
class SelectedAureole final : public View {
public:
    SelectedAureole();
    ~SelectedAureole() override;

    List<Ref<AureoleCell>> aurs;
    std::function<void(const Ref<AureoleCell>&)> onTap;

    int rlen() const { return aurs.count() + int(flights_.size()); }
    Ref<RingData> worn() const; // at most one of its rings is

    void fly(const Ref<RingData>& ring, Point fromOnStage);
    void land(); // all that are on their way
    void append(const Rings& rings);
    Ref<AureoleCell> takeOut(const Ref<RingData>& ring); // its cell, with its place on the stage; none when it is not here
    void empty();

    bool tapAgain(const Ref<AureoleCell>& cell); // lights it; true when it was the one tapped last
    void hideLight();
    void forgetTaps();

private:
    struct Flight {
        Ref<AureoleCell> cell;
        Ref<Tween> tween;
    };
    Ref<AureoleCell> cellFor(const Ref<RingData>& ring);
    void arrive(const AureoleCell* cell);
    void enter(const Ref<AureoleCell>& cell);
    void layOut();

    const Ref<TouchScrollPane> pane_;
    const Ref<Container> cells_ = make<Container>();
    std::vector<Flight> flights_;
    Weak<AureoleCell> tapped_;
    int count_ = 0;
};

}
