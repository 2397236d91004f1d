/*
 * Checks what becomes of SVG files when they are loaded as symbols and pictures: their sizes and
 * places, colours, labels, key frames, reports of what is wrong, and the pixels that are kept for
 * them. The tests write small SVG files into a folder, load them, and then look at the objects
 * made from them, at single pixels of a snapshot or of the screen, or at the byte count of the
 * pixel cache. That count changes only when something is drawn, so those tests put a picture on
 * the stage and refresh it before they measure.
 */
#include "display/Art.h"
#include "display/Bitmap.h"
#include "display/DrawnAhead.h"
#include "display/PassingPictures.h"
#include "display/PixelCache.h"
#include "display/Shape.h"
#include "display/TextField.h"
#include "folder.h"
#include "pixels.h"
#include "platform/Files.h"
#include "stage.h"

using ArtParts = OnStage;

namespace {

std::string svg(const std::string& content)
{
    return "<svg xmlns='http://www.w3.org/2000/svg' xmlns:inkscape='i' width='40' height='40'>" + content + "</svg>";
}

// Writes the symbols as one library and loads it at once, as the folder object lives only until
// the end of this call. A failed ASSERT_TRUE leaves this function only; the test that called it
// goes on.
void library(const std::string& name, const std::string& symbols)
{
    const Folder folder;
    files::setFolders(folder.path, folder.path + "/storage");
    folder.write("art/" + name + "/library.svg", svg(symbols));
    ASSERT_TRUE(art::load(name));
}

}

TEST_F(ArtParts, EdgesKeepTheirSizeWhenStretched)
{
    // A red frame, 10 wide, around a blue middle.
    library("frames",
        R"(<g id="TestFrame" data-edges="10"><rect width="40" height="40" fill="#f00"/><rect x="10" y="10" width="20" height="20" fill="#00f"/></g>)");

    struct Case {
        double width, height;
        int edge; // what is left of it
    };
    // The last case is narrower than two edges of 10, so each side gets half of the width, 5.
    // There no middle is left between the sides, and the check for blue is passed over.
    for (const Case& one : {Case {40, 40, 10}, Case {200, 90, 10}, Case {90, 200, 10}, Case {30, 200, 10}, Case {10, 200, 5}}) {
        SCOPED_TRACE(std::to_string(int(one.width)) + " by " + std::to_string(int(one.height)));
        const auto holder = make<Container>();
        const auto frame = holder->add(art::make("TestFrame"));
        frame->size(one.width, one.height);
        EXPECT_DOUBLE_EQ(frame->width(), one.width);
        const Ref<Pixels> picture = snapshot(*holder, 1);
        const int width = int(one.width), height = int(one.height);
        ASSERT_EQ(picture->width(), width);
        // The last pixel of the left edge, and below it the first pixel of the right one. At width
        // 200 these are 9 and 190, so an edge that was stretched along with the middle would still
        // pass here, but not at the blue pixels 10 and 189.
        EXPECT_EQ(colorAt(*picture, one.edge - 1, height / 2), 0xffff0000u);
        EXPECT_EQ(colorAt(*picture, width - one.edge, height / 2), 0xffff0000u);
        EXPECT_EQ(colorAt(*picture, width / 2, 9), 0xffff0000u);
        EXPECT_EQ(colorAt(*picture, width / 2, height - 10), 0xffff0000u);
        if (width > 2 * one.edge) {
            EXPECT_EQ(colorAt(*picture, one.edge, 10), 0xff0000ffu);
            EXPECT_EQ(colorAt(*picture, width - one.edge - 1, height - 11), 0xff0000ffu);
        }
    }
}

TEST_F(ArtParts, AGuideStandsWhereItsRectangleDoes)
{
    library("guides",
        R"svg(<g id="TestGuides"><g inkscape:label="list" transform="translate(5 6)"><rect x="20" y="30" width="200" height="100" opacity="0"/></g></g>)svg");
    const auto guide = art::make("TestGuides")->child<Clip>("list");
    // The group's shift and the rectangle's own place add up: 5 + 20 and 6 + 30. The clip itself
    // stands there, not at the group's 5, 6.
    EXPECT_EQ(guide->bounds(), (Rect {25, 36, 200, 100}));
    EXPECT_EQ((Point {guide->x(), guide->y()}), (Point {25, 36}));
}

TEST_F(ArtParts, AClearShapeIsRoomForAFinger)
{
    library("rooms", R"(<g id="TestDot"><g transform='translate(10 0)'><rect width="20" height="40" fill-opacity="0"/></g>
        <circle cx="30" cy="20" r="5" fill="#f00"/></g>)");
    const auto dot = stage->add(art::make("TestDot"));
    // The clear rectangle covers 10 to 30 across and the circle 25 to 35. The point 33, 2 lies
    // within the bounds of both together but in neither of them.
    const auto touches = [&](double x, double y) { return stage->touchedAt({x, y}) == dot; };
    dot->on(events::press, [] {});
    EXPECT_TRUE(touches(12, 2) && touches(33, 20));
    EXPECT_FALSE(touches(33, 2)) << "what is only around a drawing is not";
}

TEST_F(ArtParts, ShadowsAndOpacityShowAndAddNoSize)
{
    library("looks", R"svg(<g id="TestLooks"><rect data-shade="yes" width="40" height="8" fill="#0f0"/>
        <rect x="10" y="10" width="20" height="20" fill="#f00" style="opacity: .5"/></g>)svg");
    const auto piece = make<Container>();
    piece->add(art::make("TestLooks"));
    // The shade is 40 wide and starts at 0, 0, yet the bounds are those of the red square alone.
    EXPECT_EQ(piece->bounds(), (Rect {10, 10, 20, 20}));
    const auto ground = make<Container>();
    ground->add(make<Shape>())->rect({0, 0, 40, 40}, 0x0000ff);
    ground->add(piece);
    const Ref<Pixels> picture = snapshot(*ground, 1);
    EXPECT_EQ(colorAt(*picture, 3, 5), 0xff00ff00u);
    // Half of 255 is 127.5, which rounds to 0x80. The blue ground is there so that the square has
    // something to be mixed with.
    EXPECT_EQ(colorAt(*picture, 20, 12) >> 16 & 255, 0x80u);
}

TEST_F(ArtParts, APartInheritsWhatItDoesNotSayItself)
{
    library("inherits", R"(<g id="TestInherits" fill="#f00" data-edges="1">
        <g inkscape:label="blue" fill="#00f" data-edges="2"><rect width="4" height="4"/></g><g inkscape:label="red"><rect width="4" height="4"/></g></g>)");
    const Ref<Clip> symbol = art::make("TestInherits");
    // The first part has a fill of its own, the second takes the red of the symbol around it.
    EXPECT_EQ(colorAt(*snapshot(*symbol->child<Clip>("blue"), 1), 2, 2), 0xff0000ffu);
    EXPECT_EQ(colorAt(*snapshot(*symbol->child<Clip>("red"), 1), 2, 2), 0xffff0000u);
}

TEST_F(ArtParts, ABrokenFileIsNamedAndCostsOnlyWhatItHolds)
{
    const Folder folder;
    files::setFolders(folder.path, folder.path + "/storage");
    // Asks for exactly one report and takes it away, so each step below has to be followed by its
    // own check before the next step reports something.
    const auto reported = [this](const std::string& what) {
        const std::vector<std::string> lines = takeReports();
        return lines.size() == 1 && lines[0].find(what) != std::string::npos;
    };
    folder.write("art/torn/a.svg", "<svg><g id='TestTorn'><re");
    folder.write("art/torn/b.svg",
        svg("<g id='TestWhole'><rect width='40' height='40' fill='#f00'/><use href='#TestTorn' inkscape:label='mark'/></g>"));
    // One file of the two can be read, and that is enough for the load to succeed.
    EXPECT_TRUE(art::load("torn"));
    EXPECT_TRUE(reported("torn/a.svg"));
    // The missing symbol leaves a part in its place on which children can still be asked for,
    // however deep, without an exception.
    EXPECT_NO_THROW(stage->add(art::make("TestWhole"))->child<Clip>("mark")->child<Clip>("face")->child<TextField>("txt"));
    EXPECT_TRUE(reported("TestTorn"));
    EXPECT_FALSE(art::load("nowhere"));
    EXPECT_TRUE(reported("nowhere"));

    for (const std::string file : {"1.svg", "2.png"}) {
        folder.write("art/sheet/" + file, "<svg wid");
        // A picture is asked for by its name without the ending, here the first character of the
        // file's name.
        EXPECT_FALSE(art::picture("sheet", file.substr(0, 1)));
        EXPECT_TRUE(reported(file));
    }

    // What cannot be painted is not left out silently.
    int number = 2;
    // The names go on from 3, so no content meets the files 1 and 2 from above. The last content
    // uses itself and has to be refused instead of being followed without end.
    for (const std::string content :
        {"<image/>", "<style/>", "<circle r='5' filter='url(#blur)'/>", "<circle r='5' fill='url(#none)'/>",
            "<circle r='5' fill='teal'/>", "<path d='M0 0L5'/>", "<path d='M0 0h5z 5'/>", "<g id='a'><use href='#a'/></g>"}) {
        const std::string name = std::to_string(++number);
        folder.write("art/sheet/" + name + ".svg", svg(content));
        EXPECT_FALSE(art::picture("sheet", name)) << content;
        EXPECT_TRUE(reported(name + ".svg")) << content;
    }
}

TEST_F(ArtParts, PassingPicturesLeaveNoPixelsBehind)
{
    const Folder folder;
    files::setFolders(folder.path, folder.path + "/storage");
    // The refresh is what draws the picture and so fills the cache; without it the piece would
    // leave the stage undrawn.
    const auto showOnce = [&](const std::string& name) {
        const Ref<DisplayObject> shown = stage->add(art::picture("faces", name));
        stage->refresh();
        shown->leave();
    };
    for (const std::string name : {"own", "guest"})
        folder.write("art/faces/" + name + ".svg", svg("<circle r='5'/>"));
    // Shown before the guard exists, so its pixels belong to what has to remain afterwards.
    showOnce("own");
    const std::size_t before = pixelCache::bytes();
    {
        const PassingPictures passing;
        showOnce("own");
        showOnce("guest");
        EXPECT_GT(pixelCache::bytes(), before);
    }
    // The guest's pixels went with the guard, while those from before it still count.
    EXPECT_EQ(pixelCache::bytes(), before);
}

TEST_F(ArtParts, ManyFacesCostOnlyTheOldestFacesTheirPixels)
{
    const Folder folder;
    files::setFolders(folder.path, folder.path + "/storage");
    // All these pictures have the same content, so each takes the same number of bytes and a sum
    // can stand for how many are kept.
    const auto pixelsAfter = [&](const std::string& sheet, int name) {
        folder.write("art/" + sheet + "/" + std::to_string(name) + ".svg", svg("<circle r='5'/>"));
        const Ref<DisplayObject> shown = stage->add(art::picture(sheet, std::to_string(name)));
        stage->refresh();
        shown->leave();
        return pixelCache::bytes();
    };
    pixelsAfter("grounds", 0);
    std::size_t full = 0;
    for (int face = 0; face < 150; ++face)
        full = pixelsAfter("crowd", face);
    // From here on every new face has to push out as much as it brings, so the sum stays the same
    // to the byte.
    for (int face = 150; face < 400; ++face)
        ASSERT_EQ(pixelsAfter("crowd", face), full);
    // The ground was drawn before 400 faces and its pixels are still there: drawing it again adds
    // nothing to the sum.
    EXPECT_EQ(pixelsAfter("grounds", 0), full);
}

TEST_F(ArtParts, GroupsHandOnTheirPlaceAndOpacity)
{
    library("groups", R"svg(<defs><rect id="testDot" width="4" height="4" fill="#0f0"/></defs>
        <g id="TestBox"><rect width="10" height="20" fill="#f00"/></g>
        <g id="TestGroups"><g inkscape:label="frame 1" transform="translate(100 0)" opacity=".5"><g transform="translate(0 50)">
            <use href="#testDot" x="-20"/><use href="#TestBox" inkscape:label="wide" x="5" width="40" height="10"/>
            <g inkscape:label="name"><rect x="1" y="2" width="80" height="30"/><text>A</text></g>
        </g></g></g>)svg");
    const Ref<Clip> clip = art::make("TestGroups");
    // Groups without a label make no object of their own; what they say is added to their
    // children. The dot stands at 100 + 0 - 20 across and 0 + 50 down.
    EXPECT_EQ(clip->at(0)->bounds(), (Rect {80, 50, 4, 4}));
    // The symbol is 10 by 20 by itself; the width and height at its use stretch it to 40 by 10.
    EXPECT_EQ(clip->child<Clip>("wide")->bounds(), (Rect {105, 50, 40, 10}));
    EXPECT_EQ(clip->child<TextField>("name")->bounds(), (Rect {101, 52, 80, 30}));
    // The opacity stands once, at the frame, and arrives at each child.
    for (const Ref<DisplayObject>& child : clip->children())
        EXPECT_EQ(child->alpha(), 0.5);
}

TEST_F(ArtParts, ALabelInTwoFramesIsOneObject)
{
    const auto face = [](const std::string& frame, const std::string& color, const std::string& y) {
        return "<g inkscape:label='frame " + frame + "'><g inkscape:label='face' transform='translate(0 " + y
            + ")'><rect width='9' height='9' fill='" + color
            + "'/><g inkscape:label='txt'><rect x='20' width='80' height='30'/><text fill='" + color + "'>" + frame
            + "</text></g></g></g>";
    };
    library("faces", "<g id='TestFaces'>" + face("1", "#ff0000", "0") + face("2", "#0000ff", "3") + "</g>");
    // Both are taken in frame 1 and kept, so the checks after stopAt(2) show that the same objects
    // took on the look of the other frame.
    const Ref<Clip> clip = art::make("TestFaces"), shown = clip->child<Clip>("face");
    const Ref<TextField> field = shown->child<TextField>("txt");
    clip->stopAt(2);
    EXPECT_EQ(field->text(), "2");
    EXPECT_EQ(shown->y(), 3);
    EXPECT_EQ(colorAt(*snapshot(*shown, 1), 4, 4), 0xff0000ffu);
    field->text("written");
    clip->stopAt(1);
    EXPECT_EQ(clip->child<Clip>("face")->child<TextField>("txt"), field);
    // A text that the code has set outlasts the change of frame, while the colour goes on
    // following the frame.
    EXPECT_EQ(field->text(), "written");
    EXPECT_EQ(field->format()->color, 0xff0000u);
}

TEST_F(ArtParts, KeysMoveWhatTheyName)
{
    library("keys", R"svg(<g id="TestKeys" data-once="yes">
        <circle inkscape:label="ball" r="5" transform="translate(10 20) scale(2)" data-keys="1: x=0; 5: alpha=1 scale=1; 11 quadIn: x=100; 15: alpha=0 scale=3"/></g>)svg");
    const Ref<Clip> clip = stage->add(art::make("TestKeys")), ball = clip->child<Clip>("ball");
    // No key names y, so the value that the code sets here has to last to the end.
    ball->y(7);
    clip->playFrom(6);
    // Keys count from the ball's own transform. Frame 6 is halfway from 1 to 11, and quadIn makes
    // 0.5 * 0.5 = 0.25 of it: 10 + 25. Alpha and scale are a tenth of the way from 5 to 15: 1 -
    // 0.1, and 2 * 1.2.
    EXPECT_DOUBLE_EQ(ball->x(), 35);
    EXPECT_DOUBLE_EQ(ball->alpha(), 0.9);
    EXPECT_DOUBLE_EQ(ball->scaleY(), 2.4);
    // Far longer than the nine frames that are left: the clip plays once and rests on its last
    // frame instead of beginning again.
    Loop::pass(2000);
    EXPECT_EQ(clip->frame(), 15);
    EXPECT_EQ((Point {ball->x(), ball->y()}), (Point {110, 7}));
    ball->leave();
    clip->stopAt(3);
    EXPECT_FALSE(ball->parent()) << "what the code took away came back";
}

TEST_F(ArtParts, WhatCannotBeDoneIsSaid)
{
    int count = 0;
    // Each of these loads all the same and gives exactly one report, already at loading, as no
    // symbol is made here. A name of its own for each content shows that the report tells which
    // symbol it is about.
    for (const std::string content : {"<circle r='5' data-keys='1: size=2'/>", "<circle r='5' data-keys='9: x=1; 3: x=2'/>",
             "<circle r='5' data-keys='9 wobbly: x=1'/>", "<g clip-path='url(#c)'><g inkscape:label='a'/></g>",
             "<g inkscape:label='a' transform='skewX(9)'/>", "<g data-keys='9: x=1'><g inkscape:label='a'/></g>"}) {
        const std::string name = "TestWrong" + std::to_string(++count);
        library(name, "<g id='" + name + "'>" + content + "</g>");
        const std::vector<std::string> said = takeReports();
        EXPECT_TRUE(said.size() == 1 && said[0].find(name) != std::string::npos) << content;
    }
}

TEST_F(ArtParts, PicturesGiveTheirMemoryBack)
{
    // At a pixel a unit one screen takes 960 * 640 * 4 = 2,457,600 bytes, so all thirty would come
    // to more than 73 million.
    constexpr int screens = 30;
    std::string symbols;
    for (int i = 0; i < screens; ++i)
        symbols += "<g id='TestScreen" + std::to_string(i) + "'><rect width='960' height='640' fill='#f00'/></g>";
    library("screens", symbols);
    // Held weakly, so that only the cache keeps them alive. The second is used again in each
    // round, the first never, which makes it the one that has to go.
    const Weak<Pixels> early = pixelCache::used(make<Pixels>(10, 10)), wanted = pixelCache::used(make<Pixels>(10, 10));
    for (int i = 0; i < screens; ++i) {
        stage->clear();
        stage->add(art::make("TestScreen" + std::to_string(i)));
        stage->refresh();
        pixelCache::used(wanted.lock());
    }
    EXPECT_LE(pixelCache::bytes(), pixelCache::mostBytes());
    // Staying below the limit by keeping next to nothing would not do either.
    EXPECT_GT(pixelCache::bytes(), pixelCache::mostBytes() / 2);
    EXPECT_FALSE(early);
}

TEST_F(ArtParts, WhatGrowsIsNotDrawnAnewEachPictureAndEndsSharp)
{
    library("grows",
        "<g id='TestGrows'><rect width='50' height='100' fill='#f00'/><rect x='50' width='50' height='100' fill='#00f'/></g>");
    const Ref<Clip> clip = stage->add(art::make("TestGrows"));
    const std::size_t before = pixelCache::bytes();
    // Forty-one sizes from 1 to 1.4 in steps of a hundredth, each shown for 16 milliseconds.
    for (int step = 0; step <= 40; ++step) {
        clip->scale(1 + step / 100.0);
        stage->refresh();
        Loop::pass(16);
    }
    // The scale rests for this long, after which the next refresh has to show the clip drawn at
    // its final size.
    Loop::pass(300);
    stage->refresh();
    // Room for two drawings at four bytes a pixel, one at the first size and one at the last. A
    // drawing for every step would take many times that.
    EXPECT_LE(pixelCache::bytes(), before + (100 * 100 + 140 * 140) * 4);
    // The colours meet at 50 * 1.4 = 70. A smaller drawing that was only stretched would mix them
    // at the border.
    EXPECT_EQ(colorAt(*Screen::picture(), 69, 9), 0xffff0000u);
    EXPECT_EQ(colorAt(*Screen::picture(), 70, 9), 0xff0000ffu);
}

TEST_F(ArtParts, AStraightStrokeDoesNotReachToTheOrigin)
{
    int number = 0;
    // The same line from 100 to 200 each time, once drawn backwards with a second piece that lies
    // within it.
    for (const char* stroke :
        {"path d='M100 50H200'", "path d='M200,50l-100,0M120 50h9'", "line x1='100' y1='50' x2='200' y2='50'"}) {
        const std::string name = "TestStroke" + std::to_string(++number);
        library(name, "<g id='" + name + "'><" + stroke + " stroke='#fff' stroke-width='2'/></g>");
        // A box that took in the origin would begin at 0 and be 200 wide. Half of the stroke's
        // width of 2 puts the top at 49.
        const Rect box = art::make(name)->bounds();
        EXPECT_NEAR(box.x, 100, 1) << stroke;
        EXPECT_NEAR(box.y, 49, 0.1) << stroke;
        EXPECT_NEAR(box.width, 100, 1) << stroke;
    }
}

TEST_F(ArtParts, WhatWasDrawnInTheBackgroundIsShownWithoutDrawing)
{
    library("ahead",
        "<g id='TestAhead'><g inkscape:label='frame 1'><rect width='50' height='50' fill='#f00'/></g>"
        "<g inkscape:label='frame 2'><rect width='60' height='60' fill='#00f'/></g></g>");
    const Ref<DrawnAhead> ahead = make<DrawnAhead>();
    ahead->add("TestAhead");
    Loop::settle();
    // Measured after the loop has settled, so that the drawing ahead is already in the sum.
    const std::size_t before = pixelCache::bytes();
    stage->add(art::make("TestAhead"))->stopAt(2);
    stage->refresh();
    EXPECT_EQ(pixelCache::bytes(), before);
    // Lies outside the 50 by 50 of the first frame, so the second one was drawn ahead as well.
    EXPECT_EQ(colorAt(*Screen::picture(), 55, 55), 0xff0000ffu);
}
