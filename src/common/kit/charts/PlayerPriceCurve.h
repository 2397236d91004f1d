#pragma once

#include "common/util/RunTime.h"
#include "display/Clip.h"
#include "display/Shape.h"
#include "platform/Loop.h"
#include "records/catalogue.h"

struct CurveOptions {
    std::optional<Point> at;
    bool big = false;
    bool zoomable = true; // of the small form
};

// How a player's price went. A tap on the small form opens the big one, which draws itself point by point and reads out the
// day under the finger. Callers give it the size of their rectangle; it is drawn for 448 by 250.
class PlayerPriceCurve final : public Container, public Lasting {
public:
    static Ref<PlayerPriceCurve> getInstance(); // the next of five
    PlayerPriceCurve();

    void init(int playerId, const List<Ref<MoneyData>>& prices, const CurveOptions& options = {}); // leaves them in time order
    void zoom();

    struct Plotted {
        int price;
        std::string date;
        Point at;
    };
    int pid = 0;
    List<Ref<MoneyData>> data;
    std::vector<Plotted> dataArr;
    bool isBig = false;
    unsigned delay = 20; // milliseconds from point to point
    Ref<Clip> u;

protected:
    void leftStage() override;

private:
    void useArt(bool big);
    void plot();
    void drawPoints(std::size_t count);
    void readOut();
    void closeReadOut();
    Rect plotArea() const;

    const Ref<Shape> drawing_;
    Ref<PlayerPriceCurve> zoomed_;
    Weak<DisplayObject> tip_;
    bool zoomable_ = true;
    TimerId nextPoint_ = 0;
};
