#pragma once

#include "display/Clip.h"
#include "display/Shape.h"
#include "modules/rookie/RookieVO.h"

#include <optional>

namespace rookie {

// Dims the screen but for a step's hole, frames that and points into it. It follows the controls from picture to picture,
// and waits a while for those that are not there yet.
class Spotlight final : public Container {
public:
    explicit Spotlight(RookieVO step = {});

    static std::optional<Rect> placeOf(const std::string& control); // on the screen
    static Ref<Clip> frameAround(const Rect& place);
    static Ref<Clip> arrowAt(const Rect& place); // from a side that has room

    std::function<void(const Rect& taken)> onMove; // the hole with what points at it
    std::function<void(bool aside)> onAside; // the control is on a panel that is not in view: nothing is blocked meanwhile
    Task onMissing;

    void follow();

private:
    std::optional<Rect> findHole() const;
    Rect findAim(const Rect& hole) const;
    void dimAround(const Rect& hole);
    void show(const Rect& hole, const Rect& aim);
    void wait();

    const RookieVO step_;
    const Ref<Shape> dark_;
    const Ref<Container> marks_;
    Ref<Container> touch_;
    Rect hole_, aim_;
    double missedSince_;
};

}
