#pragma once

#include "display/Event.h"
#include "display/Filter.h"
#include "display/Geometry.h"

#include <initializer_list>
#include <memory>
#include <optional>
#include <string>
#include <vector>

class Canvas;
class Container;
class Stage;

// Anything that can be seen. A property has one name: box->x() reads it, box->x(12) sets it. Every size is right in the
// same call that changed it, on the stage or off it.
class DisplayObject : public Counted {
public:
    ~DisplayObject() override;

    std::string name; // may repeat

    // --- Place, in the parent's coordinates ---
    double x() const { return x_; }
    double y() const { return y_; }
    double scaleX() const { return scaleX_; }
    double scaleY() const { return scaleY_; }
    double rotation() const { return rotation_; } // degrees, clockwise
    void x(double x) { place(x, y_); }
    void y(double y) { place(x_, y); }
    void place(double x, double y);
    void scaleX(double scale) { this->scale(scale, scaleY_); }
    void scaleY(double scale) { this->scale(scaleX_, scale); }
    void scale(double x, double y);
    void scale(double both) { scale(both, both); }
    void rotation(double degrees);

    // --- Size, in the parent's coordinates ---
    double width() const;
    double height() const;
    void size(double width, double height)
    {
        this->width(width);
        this->height(height);
    }
    // Scales the object, also up from 0 again; a text field gets a box of that size instead. What has no size keeps none.
    virtual void width(double width);
    virtual void height(double height);

    // --- Look ---
    double alpha() const { return alpha_; }
    void alpha(double alpha);
    bool visible() const { return visible_; } // a hidden object keeps its size
    void visible(bool visible);
    // Only this part of the object (in its own coordinates) shows and can be touched, and it moves to where the object's
    // origin is: so it scrolls. The object is then as large as the rectangle.
    const std::optional<Rect>& clipRect() const { return clipRect_; }
    void clipRect(std::optional<Rect> rect);
    // Only what the mask covers shows. A mask is an object of the tree that is not drawn itself.
    const Ref<DisplayObject>& mask() const { return mask_; }
    void mask(Ref<DisplayObject> mask);
    const std::vector<Ref<Filter>>& filters() const { return filters_; }
    void filters(std::vector<Ref<Filter>> filters);
    // Keeps the drawing as one picture that is reused while it is moved: for what is complicated and changes seldom.
    void kept(bool kept);

    // --- Place in the tree ---
    Container* parent() const { return parent_; }
    Stage* stage() const { return stage_; } // none while it is not shown
    void leavesWith(DisplayObject& other); // for a window that lies elsewhere than the screen that opened it
    void leave(); // its parent; keeps its place and size
    bool isInside(const DisplayObject* other) const; // itself or any depth below

    // --- Other coordinates ---
    Rect bounds() const; // in the parent's
    Rect boundsIn(const DisplayObject* other) const; // of another object of the same tree; none: its own
    Rect extent() const; // in its own, without its clip rectangle: the full content
    Matrix matrix() const; // its own to the parent's
    Matrix toStage() const; // to the root of its tree
    Point onStage(Point own) const { return toStage().apply(own); }
    Point fromStage(Point stage) const;
    Point pointer() const; // where the pointer is, in its own coordinates
    // Whether something drawn (not just its rectangle) lies under a point of the stage.
    bool hit(Point stage) const;

    // --- Events ---
    bool deaf = false; // the pointer goes through it, to what lies beneath
    bool button = false; // a hand pointer shows over it where the device has one
    bool leadsOn = false; // a tap only goes on to the next of its kind, which also one who has not read it may pass

    // Listens. With an owner, the listener ends with the owner; a listener of a child that the owner holds needs none.
    Listener on(events::Type type, Hear hear) { return listen(type, nullptr, false, std::move(hear)); }
    Listener on(events::Type type, const Counted* owner, Hear hear) { return listen(type, owner, false, std::move(hear)); }
    // On the way down to the target, before the other listeners, also those of the target itself.
    Listener onCapture(events::Type type, const Counted* owner, Hear hear) { return listen(type, owner, true, std::move(hear)); }
    // Stops every listener of these types, on both ways.
    void silence(std::initializer_list<events::Type> types);
    bool hears(events::Type type) const;
    // Down from the root, at the target, and up again when it bubbles. The path is fixed before the first listener runs.
    void dispatch(Event& event);
    void dispatch(Event&& event) { dispatch(event); }

    // Draws it and what is in it, with all its looks, at its place.
    void draw(Canvas& canvas);
    // The same without its place, opacity and hiding: as it looks by itself.
    void drawInside(Canvas& canvas);

protected:
    DisplayObject();
    void unused() override; // it may have been taken away by its own listener

    // What it covers in its own coordinates.
    virtual Rect measure() const = 0;
    virtual void paint(Canvas& canvas) = 0;
    // Whether the drawing itself is at a point of its own coordinates; asked only inside measure().
    virtual bool covers(Point own) const;
    // What the pointer touches at a point of the stage: itself, something in it, or none.
    virtual DisplayObject* touched(Point stage);
    // A drawing leaves the pointer to the container that it stands in, unless somebody listens to the drawing itself.
    virtual bool takesPointer() const;
    // It is one opaque rectangle: as a mask it needs no picture.
    virtual bool fillsItsRect() const { return false; }

    void changed(); // it looks different
    void resized(); // it covers another area

    virtual void enteredStage() { }
    virtual void leftStage() { }
    // 30 times a second while on the stage, before the frame event; only those that want it are asked.
    virtual bool wantsTicks() const;
    void stir(); // it may want them now, although it has neither changed nor been drawn
    virtual Container* asContainer() { return nullptr; } // many objects are asked each tick
    virtual void ticked() { }

private:
    friend class Container;
    friend class QuickTaps;
    friend class Stage;

    struct Hearer;
    struct Picture; // what masks, filters and kept() draw into
    bool needsPicture() const { return kept_ || !filters_.empty() || (mask_ && !maskIsRect()); }
    bool maskIsRect() const;
    Matrix maskPlace() const; // the mask's coordinates to its own
    Rect shown() const { return clipRect_ ? *clipRect_ : extent(); }
    void drawPicture(Canvas& canvas);
    void looksChanged(bool seen); // of what it stands in: its place, opacity or presence changed
    void forgetSize();
    void forgetLooks(bool seen); // what is not seen asks for no new picture
    bool covered() const; // by the ground of a screen that lay over it in the last picture
    bool outOfSight() const { return !visible_ || alpha_ <= 0 || covered(); }
    static std::uint64_t happened(); // so much, until now
    void comes();
    // The outermost of itself and what it stands in that has come since then; none when all were there.
    const DisplayObject* cameSince(std::uint64_t happened) const;
    Listener listen(events::Type type, const Counted* owner, bool capture, Hear hear);
    void reach(Event& event, bool capture);
    void stageChanged(Stage* stage);

    Container* parent_ = nullptr;
    Stage* stage_ = nullptr;
    double x_ = 0, y_ = 0, scaleX_ = 1, scaleY_ = 1, rotation_ = 0, alpha_ = 1;
    bool visible_ = true;
    bool kept_ = false;
    bool calm_ = false; // nothing in it wanted the last tick, and nothing has happened to it since
    std::uint64_t came_ = 0; // to where it stands, or out of hiding, as happened() counts
    std::uint64_t drawnUpTo_ = 0; // the canvas' progress when all of it had been drawn
    Weak<DisplayObject> masks_; // whose mask it is
    std::optional<Rect> clipRect_;
    Ref<DisplayObject> mask_;
    std::vector<Ref<Filter>> filters_;
    std::vector<Hearer> hearers_;
    std::unique_ptr<Picture> picture_;
    mutable std::optional<Rect> measured_;
};
