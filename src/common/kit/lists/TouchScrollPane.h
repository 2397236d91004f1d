#pragma once

#include "common/kit/lists/ScrollBar.h"
#include "display/Bitmap.h"
#include "display/Tween.h"

// The scrolling container of the client: a window over some content that the finger drags. Past an end the content follows
// at half speed; let go, it glides on and springs back to the end, or snaps to a page.
//
//     pane->setScroll(20, 80, 600, 400);
//     pane->source(rows);
//     pane->update(false);             the rows have become more; the place stays
//
// The content itself never moves, only the clip rectangle around it. A bar that shows takes 4 pixels of the window's
// right (or lower) edge.
class TouchScrollPane final : public Container {
public:
    static constexpr const char* OFF = "off";
    static constexpr const char* NO = "on";
    static constexpr const char* AUTO = "auto";

    TouchScrollPane();
    static Ref<TouchScrollPane> downOver(const DisplayObject& guide); // as large as that, and scrolling up and down only
    static Ref<TouchScrollPane> acrossOver(const DisplayObject& guide); // sideways only

    // --- Settings; change them before or after giving the content ---
    std::string horizontalScrollPolicy, verticalScrollPolicy; // "off" switches the direction off
    bool scrollEnable = true; // false: a press starts nothing
    int minRespond = 5; // a step of the finger that begins a drag; below it the finger counts as still
    double glideRate = 0.1; // of the square of the last step
    double duration = 0.45; // of a glide, in seconds; the spring back takes 0.8 of it
    double minHorizontalScrollPosition = 0, minVerticalScrollPosition = 0;
    bool isDisBar = true; // bars show where there is more
    bool isDisBarBg = true; // with a track under the thumb
    bool isHideBar = true; // they fade while the content rests
    int barGap = 2;
    bool drawBg = true; // a press between the things of the content is caught too
    double moveGap = 0; // the size of a page to snap to; none below minGap
    int minGap = 5;
    int pointGap = 30; // between the dots of the pages
    int mimPoint = 10; // what may be missing of a page
    bool dispatchEvents = false; // a scroll event at every change: data has direction, delta and position
    std::function<void(double delta)> onHorizontalPosOffset;
    std::function<void(double delta)> onVerticalOffset; // takes the place of the vertical scroll event
    Task moveFinish; // a touch that dragged has come to rest

    // --- Content ---
    const Ref<DisplayObject>& source() const { return source_; }
    void source(Ref<DisplayObject> content); // the same content once more is a refresh
    void update(bool reset = true); // the content or the window has another size; with reset it scrolls to the start
    void follow(); // as update(false), and where the rows have become fewer, the end that is left is shown
    void refreshPane(); // at rest, at the start

    // --- The window; not what stands in it ---
    void setScroll(double x, double y, double width = 0, double height = 0);
    void setSize(double width, double height);
    double width() const { return port_.width; }
    double height() const { return port_.height; }
    void width(double width) override;
    void height(double height) override;

    // --- Position ---
    double horizontalScrollPosition() const { return port_.x; }
    double verticalScrollPosition() const { return port_.y; }
    void horizontalScrollPosition(double position) { moveTo(across_, position); }
    void verticalScrollPosition(double position) { moveTo(down_, position); }
    double maxHorizontalScrollPosition = 0, maxVerticalScrollPosition = 0; // update() finds them
    bool lock = false; // a finger is down, or what it began still moves
    // A tap on the arrow, which lies over the pane and lets it be dragged there too, pushes the content sideways so far.
    void pushedBy(const Ref<DisplayObject>& arrow, double way);

    // --- Pages ---
    int pos() const { return pos_; } // the page snapped to, from 0; a strong flick may lead beyond the first and the last
    void pos(int page); // from 1
    int maxPos() const;
    bool pointMove() const { return pointMove_; }
    void pointMove(bool pages); // pages as wide as the window, with dots and without bars

    // --- A picture of the content is dragged in its place ---
    bool cacheAsBitmap2() const { return cacheAsBitmap2_; }
    void cacheAsBitmap2(bool on);
    void updateCacheBitmap(); // the content looks different

protected:
    void leftStage() override;

private:
    // What the two directions have of their own.
    struct Axis {
        const char* name;
        const std::string& policy;
        const double& min;
        double& max;
        const std::function<void(double)>& moved;
        double Rect::*start;
        double Rect::*length;
        double step = 0; // the finger's last one
        Ref<ScrollBar> thumb, track;
        double full = 0; // the thumb's whole length
        Ref<Tween> fade;

        bool on() const { return policy != OFF; }
        Ref<ScrollBar> bar() const;
    };

    void initBar();
    void findRange(Axis& axis, double content);
    void placeThumb(Axis& axis);
    void showBars();
    void fadeBars();
    void moveTo(Axis& axis, double position);
    void show(double x, double y);
    double followed(const Axis& axis, double step) const;

    void push(Axis& axis, double target);
    void wheeled(Event& event);
    void pressed(Event& event);
    void moved(Event& event);
    void beginDrag();
    void followFinger();
    void released();
    double glideTarget(const Axis& axis);
    void glide();
    void springBack();
    void travel(Point target, double seconds, Task end);
    void stopTravel();
    void finish();
    void showContent();
    void updatePoint(double position);

    Ref<DisplayObject> source_;
    Ref<Container> view_; // around the content, with the clip rectangle
    Ref<Bitmap> backdrop_;
    Ref<Container> dots_;
    Rect port_; // the window over the content
    Rect given_; // its size before a bar took its part
    Axis across_ {"horizontal", horizontalScrollPolicy, minHorizontalScrollPosition, maxHorizontalScrollPosition,
        onHorizontalPosOffset, &Rect::x, &Rect::width};
    Axis down_ {"vertical", verticalScrollPolicy, minVerticalScrollPosition, maxVerticalScrollPosition, onVerticalOffset,
        &Rect::y, &Rect::height};

    Point pointer_;
    double movedAt_ = 0;
    bool dragging_ = false, moving_ = false;
    bool ahead_ = false; // the picture shows what the next move will tell
    bool pictured_ = false; // a picture stands for the content
    Listening moves_, release_, pictures_;
    Ref<Tween> travel_;
    std::optional<double> wheelTo_; // where the wheel is taking it
    TimerId fadeTimer_ = 0;

    int pos_ = -1;
    bool pointMove_ = false;
    bool cacheAsBitmap2_ = false;
    static Ref<Bitmap> bit; // one picture serves all panes
    static Weak<TouchScrollPane> bitOf;
};
