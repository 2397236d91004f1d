#include "display/Art.h"
#include "display/Bitmap.h"
#include "display/Shape.h"
#include "display/TextField.h"
#include "display/Tween.h"
#include "platform/Files.h"
#include "stage.h"

using Scene = OnStage;

TEST_F(Scene, EverythingTogether)
{
    files::setFolders(APPLICATION_FILES, testing::TempDir() + "storage");
    ASSERT_TRUE(art::load("common"));
    const auto back = stage->add(make<Shape>());
    back->gradient({0, 0, 960, 640}, {{0, 0x16263d}, {1, 0x0b1526}});
    back->rect({40, 40, 880, 560}, 0x16263d, 18);
    back->line({{60, 110}, {900, 110}}, 0x2c4365, 2);
    const auto title = stage->add(make<TextField>());
    title->place(60, 60);
    title->autoSize("left");
    title->html("<font size='32'><b>澜星队</b></font>  <font color='#ffc845'>经理，欢迎回来</font> &lt;Müller&gt;");
    title->filters({make<GlowFilter>(0, 1, 2, 2, 8, 2)});
    const auto text = stage->add(make<TextField>());
    text->place(60, 130);
    text->wraps(true);
    text->size(400, 200);
    text->html("<p>这是一段很长的文字，需要在框的宽度处换行，也就是说它会占据好几行。</p><a href='event:court'>打开球场</a> <font color='#37d67a'>+12</font> <font color='#ff5a5a'>-3</font>");
    auto button = stage->add(art::make("Source_GeneralBtn"));
    button->place(60, 400);
    auto gray = stage->add(art::make("Source_GeneralBtn"));
    gray->place(200, 400);
    gray->filters({make<ColorMatrixFilter>(std::array<double, 20>{0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0, 0.3, 0.59, 0.11, 0, 0, 0, 0, 0, 1, 0})});
    auto turned = stage->add(art::make("Source_GeneralBtn"));
    turned->place(500, 400);
    turned->rotation(30);
    turned->scaleX(-1);
    turned->alpha(0.6);
    auto loading = stage->add(art::make("Loading"));
    loading->place(700, 200);
    auto masked = stage->add(art::make("Source_GeneralBtn"));
    masked->place(340, 400);
    auto fan = masked->add(make<Shape>());
    fan->fan({60, 28}, 60, 0, 240, 0xffffff);
    masked->mask(fan);
    Loop::pass(500);
    files::write("/tmp/scene.png", Screen::picture()->png());
    std::printf("%g ms\n", stage->timings().slowest);
}
