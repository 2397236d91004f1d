#pragma once

#include "display/Geometry.h"
#include "platform/Screen.h"

#include <cstdint>
#include <vector>

class Ink;

// Where a tree is drawn: the screen, or a picture in memory (snapshots, filters, masks). Objects hand it finished pixels
// and never draw on it themselves.
class Canvas {
public:
    virtual ~Canvas() = default;

    // The pixels fill the rectangle, in the coordinates of the object that is being drawn.
    void show(Pixels& pixels, const Rect& rect);
    // A canvas that only looks ahead takes a drawing as it is, and has it drawn in its own time.
    virtual bool takesUndrawn(Ink&, Point /* scale */) { return false; }
    // On the screen, a number that grows with everything shown, also from picture to picture; elsewhere 0.
    virtual std::uint64_t progress() const { return 0; }
    // Device pixels a unit of the object that is being drawn: pixels made at this scale come out sharp.
    double sharpness() const;
    Point sharpnessAlong() const; // along its own x and y, which may be stretched apart

    // Around an object: its place in its parent, its opacity, and the part of it that shows.
    void enter(const Matrix& place, double alpha);
    void clip(const Rect& rect); // in the coordinates of the object entered last; holds until leave()
    void leave();
    bool nothingShows() const; // the clip leaves nothing, or the opacity is 0
    // The part of the object's own coordinates that shows.
    Rect seen() const;
    // Whether something at this rectangle would show.
    bool shows(const Rect& rect) const;

protected:
    explicit Canvas(double density, const Rect& area);
    struct Layer {
        Matrix matrix;
        double alpha;
        Rect clip; // in the canvas' own coordinates
    };
    virtual void put(Pixels& pixels, const Rect& rect, const Layer& layer) = 0;
    double density() const { return density_; }

private:
    double density_;
    std::vector<Layer> layers_;
};
