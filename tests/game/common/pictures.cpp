#include "common/kit/figures/GradualBar.h"
#include "common/kit/figures/PlayerBlood.h"
#include "common/stores/Prop.h"
#include "common/util/ImageUtil.h"
#include "common/util/MCUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/Shape.h"
#include "folder.h"
#include "pixels.h"
#include "platform/Files.h"
#include "stage.h"

namespace {

std::string square(const char* color)
{
    return "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='50'><g><rect width='100' height='50' fill='"
        + std::string(color) + "'/></g></svg>";
}

unsigned colorAt(DisplayObject& object, int x, int y)
{
    return colorAt(*snapshot(object, 1), x, y);
}

class Pictures : public OnStage {
protected:
    Pictures()
    {
        files::setFolders(APPLICATION_FILES, folder.path);
        art::load("common");
        for (const char* picture : {"player/7", "spirits/7", "ring/7"})
            folder.write("art/" + std::string(picture) + ".svg", square("#f00"));
        folder.write("art/spirits/8.svg", square("#00f"));
        files::setFolders(folder.path, folder.path + "/storage");
    }

    const Folder folder;
    Ref<Container> panel = stage->add(make<Container>());
};

}

TEST_F(Pictures, OfASheetReplaceEachOther)
{
    panel->add(make<Container>());
    ImageUtil::loadPlayer(9, {.parent = panel, .at = {3, 4, 0, 0}});
    EXPECT_EQ(panel->at(0).as<Clip>()->symbol, "DefaultPlayerMC");
    Ref<DisplayObject> told;
    ImageUtil::loadPlayer(
        7, {.parent = panel, .at = {3, 4, 40, 30}, .name = "PlayerImgMc", .callback = [&](Ref<DisplayObject> picture) {
                told = picture;
            }});
    EXPECT_EQ(panel->count(), 2);
    EXPECT_EQ(panel->find("PlayerImgMc"), told);
    EXPECT_EQ(told->bounds(), (Rect {3, 4, 40, 30}));
    ImageUtil::loadPlayer(7, {.parent = panel, .at = {0, 0, 40, 0}, .index = 5, .name = "img"});
    EXPECT_EQ(panel->find("img")->width(), 100) << "half a size is none";
    ImageUtil::loadRing(7, {.parent = panel, .at = {0, 0, 70, 70}, .level = 1});
    EXPECT_EQ(panel->at(0).as<Container>()->count(), 1) << "a ring that the catalogue lacks has no light";
}

TEST_F(Pictures, OfPreciousRingsHaveALight)
{
    Prop::ringConfigListObj.set(7, make<PlayerRingConfigData>());
    const auto parts = [&](int colour, double width) {
        Prop::ringConfigListObj[7]->ringColor = colour;
        ImageUtil::loadRing(7, {.parent = panel, .at = {10, 20, width, width}, .level = 1});
        EXPECT_EQ(panel->at(0)->bounds(), (Rect {10, 20, width, width}));
        return panel->at(0).as<Container>()->count();
    };
    EXPECT_EQ(parts(2, 70), 1);
    EXPECT_EQ(parts(3, 70), 2);
    EXPECT_EQ(parts(3, 45), 2);
    EXPECT_EQ(parts(3, 50), 1);
    Prop::ringConfigListObj.clear();
}

TEST_F(Pictures, OfClubSpiritsAreOneObject)
{
    const Ref<Container> other = stage->add(make<Container>());
    ImageUtil::loadTeamWillPic(7, {.parent = panel, .at = {0, 0, 50, 25}});
    ImageUtil::loadTeamWillPic(9, {.parent = other, .at = {0, 0, 50, 25}});
    EXPECT_EQ(panel->count(), 1);
    ImageUtil::loadTeamWillPic(8, {.parent = other, .at = {0, 0, 20, 10}});
    EXPECT_EQ(panel->count(), 0);
    EXPECT_EQ(other->at(0)->bounds(), (Rect {-2, 0, 20, 10}));
}

TEST_F(Pictures, AreGreyWhileNotAvailable)
{
    const Ref<TextField> label = make<TextField>();
    label->filters({StateUtil::glow_black});
    ImageUtil::loadPlayer(7, {.parent = panel});
    panel->add(label);
    MCUtil::setFilter(panel);
    MCUtil::setFilter(panel, StateUtil::grayFilter);
    MCUtil::setFilter(panel, StateUtil::filter_color);
    EXPECT_EQ(panel->at(0)->filters().size(), 1u);
    EXPECT_EQ(colorAt(*panel, 50, 25), 0xff4d4d4d);
    MCUtil::setFilter(panel, StateUtil::grayFilter, label);
    MCUtil::setFilter(panel, nullptr, label);
    EXPECT_EQ(label->filters(), std::vector {StateUtil::glow_black});
    MCUtil::setFilter(panel);
    EXPECT_EQ(colorAt(*panel, 50, 25), 0xffff0000);

    const Ref<Clip> plate = art::make("Source_Titler");
    MCUtil::setFilter(plate, StateUtil::grayFilter, plate->at(0));
    MCUtil::setFilter(plate);
    EXPECT_TRUE(plate->at(0)->filters().empty());
    EXPECT_NO_THROW(MCUtil::setFilter(make<Container>())) << "a picture that has not arrived yet";
}

TEST_F(Pictures, MadeOfNumbers)
{
    EXPECT_EQ(ImageUtil::getColorPic(0, 5)->width(), 0);
    EXPECT_EQ(colorAt(*ImageUtil::getColorPic(9, 9), 4, 4), 0u);
    EXPECT_EQ(colorAt(*ImageUtil::getColorPic(9, 9, 0x80ff0000), 4, 4) >> 24, 0x80u);
    EXPECT_EQ(colorAt(*ImageUtil::getColorPic(9, 9, 0x123456, false), 4, 4), 0xff123456);

    const Ref<Container> dark = ImageUtil::drawOutRect(100, 80, 20, 30, 40, 10);
    EXPECT_EQ(dark->bounds(), (Rect {0, 0, 100, 80}));
    EXPECT_EQ(colorAt(*dark, 40, 35), 0u);
    for (const Point dim : {Point {10, 35}, Point {70, 35}, Point {40, 20}, Point {40, 60}})
        EXPECT_EQ(colorAt(*dark, int(dim.x), int(dim.y)), 0x80000000) << dim.x;

    const Ref<Pixels> piece = ImageUtil::splitImage(ImageUtil::getColorBack(50, 50, 0x00ff00), {10, 10, 20, 30});
    EXPECT_EQ(piece->width(), 20);
    EXPECT_EQ(piece->height(), 30);
    EXPECT_EQ(colorAt(*ImageUtil::getFilterPic(make<Bitmap>(piece), StateUtil::grayFilter), 5, 5), 0xff969696);
}

TEST_F(Pictures, OfStrengthAndProgress)
{
    const Ref<Clip> blood = ImageUtil::getBloodByPower(50, 112);
    EXPECT_DOUBLE_EQ(blood->width(), 112);
    EXPECT_DOUBLE_EQ(blood->find("redblood")->width(), 56);
    EXPECT_DOUBLE_EQ(ImageUtil::getBloodByPower(130)->find("redblood")->width(), 84);

    const Ref<GradualBar> bar = ImageUtil::getGradualBar(50);
    EXPECT_EQ(bar->find("RebShape")->width(), 0);
    Loop::pass(600);
    EXPECT_DOUBLE_EQ(bar->find("RebShape")->width(), 42);
    bar->init(100);
    bar->init(20, 85, 4, false);
    Loop::pass(600);
    EXPECT_DOUBLE_EQ(bar->find("RebShape")->width(), 17) << "the earlier growing is over";
    bar->init(0);
    EXPECT_EQ(bar->find("RebShape"), nullptr);
    EXPECT_EQ(bar->width(), 85);
}

TEST_F(Pictures, OfTheGameAreAllThere)
{
    files::setFolders(APPLICATION_FILES, folder.path);
    int pictures = 0;
    for (const char* sheet : {"player", "teamlogo", "items", "equipment", "ring", "talents"})
        for (const std::string& file : files::list(files::application(std::string("art/") + sheet))) {
            const Ref<DisplayObject> picture = art::picture(sheet, file.substr(0, file.rfind('.')));
            ASSERT_TRUE(picture) << file;
            EXPECT_EQ(picture->bounds(), (Rect {0, 0, std::string(sheet) == "player" ? 106. : 100., 100}))
                << sheet << " " << file;
            ++pictures;
        }
    EXPECT_GT(pictures, 800);
    for (int id = 101; id <= 195; ++id)
        if (id <= 130 || id > 150)
            EXPECT_TRUE(art::hasPicture("teamlogo", std::to_string(id))) << "a logo that managers may choose: " << id;
    for (int id = 101; id <= 315; ++id)
        if (id % 100 >= 1 && id % 100 <= 15)
            EXPECT_TRUE(art::hasPicture("talents", std::to_string(id))) << id;
}
