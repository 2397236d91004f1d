#include "display/Art.h"
#include "display/Bitmap.h"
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
    library("frames", R"(<g id="TestFrame" data-edges="10"><rect width="40" height="40" fill="#f00"/><rect x="10" y="10" width="20" height="20" fill="#00f"/></g>)");

    struct Case {
        double width, height;
        int edge; // what is left of it
    };
    for (const Case& one : {Case{40, 40, 10}, Case{200, 90, 10}, Case{90, 200, 10}, Case{30, 200, 10}, Case{10, 200, 5}}) {
        SCOPED_TRACE(std::to_string(int(one.width)) + " by " + std::to_string(int(one.height)));
        const auto holder = make<Container>();
        const auto frame = holder->add(art::make("TestFrame"));
        frame->size(one.width, one.height);
        EXPECT_DOUBLE_EQ(frame->width(), one.width);
        const Ref<Pixels> picture = snapshot(*holder, 1);
        const int width = int(one.width), height = int(one.height);
        ASSERT_EQ(picture->width(), width);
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
    library("guides", R"svg(<g id="TestGuides"><g inkscape:label="list" transform="translate(5 6)"><rect x="20" y="30" width="200" height="100" opacity="0"/></g></g>)svg");
    const auto guide = art::make("TestGuides")->child<Clip>("list");
    EXPECT_EQ(guide->bounds(), (Rect{25, 36, 200, 100}));
    EXPECT_EQ((Point{guide->x(), guide->y()}), (Point{25, 36}));
}

TEST_F(ArtParts, ShadowsAndOpacityShowAndAddNoSize)
{
    library("looks", R"svg(<defs><filter id="drops"><feOffset dy="6" result="shadow"/><feMerge><feMergeNode in="shadow"/><feMergeNode in="SourceGraphic"/></feMerge></filter></defs>
        <g id="TestLooks"><rect data-shade="yes" width="40" height="8" fill="#0f0"/><g filter="url(#drops)"><rect x="10" y="10" width="20" height="20" fill="#f00" style="opacity: .5"/></g></g>)svg");
    const auto piece = make<Container>();
    piece->add(art::make("TestLooks"));
    EXPECT_EQ(piece->bounds(), (Rect{10, 10, 20, 20}));
    const auto ground = make<Container>();
    ground->add(make<Shape>())->rect({0, 0, 40, 40}, 0x0000ff);
    ground->add(piece);
    const Ref<Pixels> picture = snapshot(*ground, 1);
    EXPECT_EQ(colorAt(*picture, 3, 5), 0xff00ff00u);
    EXPECT_EQ(colorAt(*picture, 20, 12) >> 16 & 255, 0x80u);
    EXPECT_EQ(colorAt(*picture, 20, 31) >> 16 & 255, 0x80u) << "no shadow below it";
}

TEST_F(ArtParts, APartInheritsWhatItDoesNotSayItself)
{
    library("inherits", R"(<g id="TestInherits" fill="#f00" data-edges="1">
        <g inkscape:label="blue" fill="#00f" data-edges="2"><rect width="4" height="4"/></g><g inkscape:label="red"><rect width="4" height="4"/></g></g>)");
    const Ref<Clip> symbol = art::make("TestInherits");
    EXPECT_EQ(colorAt(*snapshot(*symbol->child<Clip>("blue"), 1), 2, 2), 0xff0000ffu);
    EXPECT_EQ(colorAt(*snapshot(*symbol->child<Clip>("red"), 1), 2, 2), 0xffff0000u);
}

TEST_F(ArtParts, ABrokenFileIsNamedAndCostsOnlyWhatItHolds)
{
    const Folder folder;
    files::setFolders(folder.path, folder.path + "/storage");
    const auto reported = [this](const std::string& what) {
        const std::vector<std::string> lines = takeReports();
        return lines.size() == 1 && lines[0].find(what) != std::string::npos;
    };
    folder.write("art/torn/a.svg", "<svg><g id='TestTorn'><re");
    folder.write("art/torn/b.svg", svg("<g id='TestWhole'><rect width='40' height='40' fill='#f00'/><use href='#TestTorn' inkscape:label='mark'/></g>"));
    EXPECT_TRUE(art::load("torn"));
    EXPECT_TRUE(reported("torn/a.svg"));
    EXPECT_NO_THROW(stage->add(art::make("TestWhole"))->child<Clip>("mark")->child<Clip>("face")->child<TextField>("txt"));
    EXPECT_TRUE(reported("TestTorn"));
    EXPECT_FALSE(art::load("nowhere"));
    EXPECT_TRUE(reported("nowhere"));

    for (const std::string file : {"1.svg", "2.png"}) {
        folder.write("art/sheet/" + file, "<svg wid");
        EXPECT_FALSE(art::picture("sheet", file.substr(0, 1)));
        EXPECT_TRUE(reported(file));
    }

    // What is wrong with this one shows only when it is drawn.
    folder.write("art/sheet/3.svg", svg("<unknown:thing/>"));
    stage->add(art::picture("sheet", "3"));
    stage->refresh();
    EXPECT_TRUE(reported("a drawing stays empty"));
    EXPECT_EQ(colorAt(*Screen::picture(), 20, 20), 0xffff0000u);
}
