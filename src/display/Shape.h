#pragma once

#include "display/DisplayObject.h"

#include <vector>

// A plain drawing made by code: rectangles, rounded ones, circles, fans, lines, gradients. Art belongs into the libraries;
// this is for what depends on numbers.
class Shape final : public DisplayObject {
public:
    struct Paint {
        Paint(unsigned color, double alpha = 1)
            : color(color)
            , alpha(alpha)
        {
        }
        unsigned color;
        double alpha;
    };
    struct Stop {
        double at; // 0 to 1
        Paint paint;
    };

    void clear();
    void rect(const Rect& rect, Paint fill, double corner = 0);
    void gradient(const Rect& rect, std::vector<Stop> stops, bool downwards = true, double corner = 0);
    void circle(Point centre, double radius, Paint fill);
    void fan(Point centre, double radius, double fromDegrees, double toDegrees, Paint fill); // 0 is up, clockwise
    void polygon(std::vector<Point> points, Paint fill);
    void line(std::vector<Point> points, Paint stroke, double thickness);

protected:
    Rect measure() const override;
    void paint(Canvas& canvas) override;
    bool covers(Point own) const override;
    bool fillsItsRect() const override;

private:
    struct Piece {
        std::vector<Point> points; // curves are flattened when they are added
        std::vector<Stop> stops;
        bool downwards = true;
        double thickness = 0; // 0: filled
        Rect box {};
        Ref<Pixels> dot {}; // its colour, when it is shown stretched
        bool isRect() const;
    };
    void paintPlain(Canvas& canvas);
    void addPiece(Piece piece);

    std::vector<Piece> pieces_;
    Ref<Pixels> drawn_;
    double drawnScale_ = 0;
};
