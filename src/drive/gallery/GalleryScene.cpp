#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/ImageUtil.h"
#include "common/util/MCUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "drive/gallery/Gallery.h"

// A little of everything: what a new machine, font or screen has to show first.
void galleryScene(Gallery& page)
{
    const auto panel = make<Container>();
    panel->name = "panel";
    panel->add(CommonUIGet::getTipsBg(904, 300));
    page.show("a panel", panel);

    std::string lines;
    for (int i = 1; i <= 12; ++i)
        lines += "<font color='#ffc845'>第 " + std::to_string(i) + " 节</font> 后卫突破分球，<font color='#37d67a'>+"
            + std::to_string(i) + "</font>，对手 <font color='#ff5a5a'>-" + std::to_string(i) + "</font><br/>";
    const auto story = make<TextField>();
    story->name = "story";
    story->wraps(true);
    story->width(420);
    story->autoSize("left");
    story->html(lines);
    const auto pane = panel->add(make<TouchScrollPane>());
    pane->name = "scroll";
    pane->horizontalScrollPolicy = TouchScrollPane::OFF;
    pane->setScroll(20, 20, 430, 250);
    pane->source(story);

    const auto field = panel->add(make<TextField>());
    field->name = "input";
    field->place(490, 30);
    field->size(220, 36);
    field->input(true);
    field->maxCharacters(12);
    panel->add(CommonUIGet::getHorLine(220, 490, 70));
    const auto echo = panel->add(CommonUIGet::getText("", {.w = 220, .h = 36, .x = 490, .y = 150, .align = "left"}));
    echo->name = "echo";
    const auto button = panel->add(make<GeneralBtn>());
    button->name = "okBtn";
    button->init(
        "好的", [field = field.get(), echo = echo.get()] { echo->text("您好，" + field->text()); }, 490, 84);

    const auto ball = panel->add(art::make("Loading"));
    ball->name = "ball";
    ball->place(780, 30);
    for (int i = 0; i < 2; ++i) {
        const auto portrait = panel->add(make<Container>());
        portrait->name = i == 0 ? "portrait" : "grey";
        portrait->place(500 + 130 * i, 190);
        ImageUtil::loadPlayer(1007, {.parent = portrait, .at = {0, 0, 100, 92}});
        if (i == 1)
            MCUtil::setFilter(portrait, StateUtil::grayFilter);
    }
}
