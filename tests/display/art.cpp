#include "display/Art.h"
#include "display/Bitmap.h"
#include "display/Shape.h"
#include "pixels.h"
#include "platform/Files.h"
#include "stage.h"

#include <filesystem>

using ArtParts = OnStage;

namespace {

void library(const std::string& name, const std::string& symbols)
{
    const std::string folder = testing::TempDir() + "art-parts";
    std::filesystem::create_directories(folder + "/art/" + name);
    files::setFolders(folder, folder + "/storage");
    files::write(folder + "/art/" + name + "/library.svg", "<svg xmlns='http://www.w3.org/2000/svg' xmlns:inkscape='i'>" + symbols + "</svg>");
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
