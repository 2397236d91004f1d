#pragma once

#include "common/base/Module.h"
#include "display/Clip.h"
#include "display/Shape.h"
#include "modules/rookie/Patience.h"
#include "modules/rookie/RookieVO.h"

#include <optional>

namespace rookie {

// Dims the screen but for a step's hole, frames that and points into it. It follows the controls from picture to picture,
// and waits a while for those that are not there yet. It gives up on a control that does not come, or that leads nowhere.
class Spotlight final : public Container {
public:
    explicit Spotlight(RookieVO step = {});

    static std::optional<Rect> placeOf(const std::string& control); // on the screen
    static Ref<Clip> frameAround(const Rect& place);
    static Ref<Clip> arrowAt(const Rect& place, bool sideways = false); // from a side that has room
    static bool levelUpPlays(); // a step lets it finish

    std::function<void(const Rect& taken)> onMove; // the hole with what points at it
    Task onAstray; // he was away, and has come back to another room than the step's
    std::function<void(const std::string& why)> onStuck;
    std::function<void(const Counted* offer)> onUnanswered; // the offer ends when the control comes

    void follow();
    bool speaksOnly() const { return step_.hole.empty(); } // it points at no control
    bool isAway() const { return away_ || whereHeIs() == table; } // the manager: nothing is blocked

private:
    enum Place { room, table, match }; // or the chat, until that has slid out of view
    Place whereHeIs() const;
    static std::vector<Rect> placesOf(const std::vector<std::string>& controls);
    std::optional<Rect> findHole() const;
    Rect findAim(const Rect& hole) const;
    void dim();
    void show(const Rect& hole, const Rect& aim, Point spot, const std::vector<Rect>& lit);
    bool locksIn() const { return step_.type != RookieVO::arrowOnly; }
    void wait(Place place);
    void countTry(const Event& press);

    const RookieVO step_;
    const Ref<Shape> dark_;
    const Ref<Container> marks_;
    Ref<Container> touch_;
    Rect hole_, aim_;
    Point spot_;
    std::vector<Rect> lit_; // controls that can be seen, not used
    Patience patience_;
    bool away_ = false;
    Weak<Module> hall_; // in which he has a seat, or had it
    Weak<Module> room_; // in which she speaks: what she says leads on from there
    Ref<Counted> offer_;
};

}
