#include "display/Bitmap.h"
#include "display/Shape.h"
#include "pixels.h"
#include "stage.h"

namespace {

using Looks = OnStage;

Ref<Shape> square(double size, unsigned color)
{
    const Ref<Shape> square = make<Shape>();
    square->rect({0, 0, size, size}, color);
    return square;
}

}

TEST_F(Looks, AMaskShowsOnlyWhatItCoversAndIsNotDrawn)
{
    const auto picture = stage->add(make<Container>());
    picture->place(100, 100);
    picture->add(square(40, 0xff0000));
    const auto round = picture->add(make<Shape>());
    round->circle({20, 20}, 20, 0x00ff00);
    const auto half = stage->add(square(40, 0x0000ff));
    half->place(120, 100);
    const auto colors = [&] {
        stage->refresh();
        const Ref<Pixels> screen = Screen::picture();
        std::vector<unsigned> colors;
        for (const Point at : {Point {102, 102}, Point {110, 120}, Point {130, 120}, Point {150, 120}})
            colors.push_back(colorAt(*screen, int(at.x), int(at.y)) & 0xffffff);
        return colors;
    };
    using Colors = std::vector<unsigned>;
    picture->mask(round);
    EXPECT_EQ(colors(), (Colors {0, 0xff0000, 0x0000ff, 0x0000ff}));
    picture->mask(half); // a rectangle
    EXPECT_EQ(colors(), (Colors {0, 0, 0x00ff00, 0}));
    half->x(90);
    EXPECT_EQ(colors(), (Colors {0xff0000, 0x00ff00, 0, 0}));
    std::string touched;
    picture->on(events::press, [&] { touched += "x"; });
    stage->pointerPressed(110, 120);
    stage->pointerPressed(136, 120);
    EXPECT_EQ(touched, "x");
    picture->mask(nullptr);
    EXPECT_EQ(colors(), (Colors {0x0000ff, 0x0000ff, 0x00ff00, 0}));
}

TEST_F(Looks, FiltersChangeTheLookAndNotTheSize)
{
    const auto holder = make<Container>();
    const auto dot = holder->add(make<Container>());
    dot->add(square(10, 0xff0000));
    dot->place(10, 10);
    holder->add(make<Container>())->clipRect(Rect {0, 0, 30, 30}); // so that the picture shows what lies around it
    const auto at = [&](int x, int y) { return colorAt(*snapshot(*holder, 1), x, y); };
    EXPECT_EQ(at(22, 15), 0u);
    dot->filters({make<GlowFilter>(0x00ff00, 1, 6, 6, 4, 1)});
    EXPECT_EQ(dot->width(), 10);
    EXPECT_GT(at(21, 15) >> 8 & 255, 100u);
    EXPECT_EQ(at(15, 15), 0xffff0000u);
    dot->filters({make<DropShadowFilter>(4, 0, 0x0000ff, 1, 0, 0)}); // to the right
    EXPECT_EQ(at(22, 15), 0xff0000ffu);
    EXPECT_EQ(at(8, 15), 0u);
    const double third = 1.0 / 3;
    dot->filters({make<ColorMatrixFilter>(std::array<double, 20> {
        third, third, third, 0, 0, third, third, third, 0, 0, third, third, third, 0, 0, 0, 0, 0, 1, 0})});
    EXPECT_EQ(at(15, 15), 0xff555555u);
    dot->at(0)->alpha(0.5); // what is inside changes
    EXPECT_EQ(at(15, 15) >> 24, 0x80u);
}

TEST_F(Looks, ASnapshotShowsWhatIsHidden)
{
    const auto dot = make<Container>();
    dot->add(square(10, 0xff0000))->place(5, 5);
    dot->visible(false);
    dot->alpha(0);
    dot->place(50, 50);
    const Ref<Pixels> picture = snapshot(*dot, 2);
    EXPECT_EQ(picture->width(), 20);
    EXPECT_EQ(colorAt(*picture, 19, 19), 0xffff0000u);
    EXPECT_FALSE(snapshot(*make<Container>(), 2));
}

TEST_F(Looks, WhatIsTooLargeForOnePictureIsLessSharpButWhole)
{
    const auto list = stage->add(make<Container>());
    for (int row = 0; row < 1000; ++row)
        list->add(square(20, 0xff0000))->y(row * 20);
    const std::array<double, 20> redToGreen {0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0};
    list->filters({make<ColorMatrixFilter>(redToGreen)});
    list->clipRect(Rect {0, 19'500, 20, 500});
    stage->refresh();
    EXPECT_EQ(colorAt(*Screen::picture(), 10, 480) & 0xffffff, 0x00ff00u);
}

TEST_F(Looks, AVeilIsEvenToItsEdgesOnTheScreenAndInASnapshot)
{
    const auto both = stage->add(make<Container>());
    both->add(square(400, 0xffffff));
    both->add(make<Shape>())->rect({10, 10, 300, 300}, {0x000000, 0.5});
    stage->refresh();
    for (const Ref<Pixels>& picture : {Screen::picture(), snapshot(*both, 1)})
        for (const auto& [at, blue] : {std::pair {9, 255}, {10, 127}, {150, 127}, {309, 127}, {310, 255}})
            EXPECT_NEAR(colorAt(*picture, at, at) & 255, blue, 2) << at;
}
