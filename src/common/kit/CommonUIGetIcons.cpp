/*
 * Builds the small framed icons for props and pieces of equipment. Both start from the same clip,
 * whose hidden "pos" child marks the space given to the picture loader, and whose "txt" field
 * shows either an amount or a level. The icon is already in its parent, if there is one, when its
 * picture is requested. A click handler is added only when a tip is wanted.
 */
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/stores/Equ.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"

namespace {

Ref<Clip> frame(const char* name, const IconOptions& options)
{
    const Ref<Clip> icon = art::make("Source_PropBg");
    icon->name = name;
    icon->child<DisplayObject>("pos")->visible(false);
    icon->child<TextField>("txt")->text("");
    icon->place(options.x, options.y);
    if (options.parent)
        options.parent->add(icon);
    return icon;
}

// On a dark plate: the colour of a level is often that of the article behind it.
void showLevel(const Ref<Clip>& icon, int grade)
{
    const Ref<TextField> level = icon->child<TextField>("txt");
    level->html(ObjUtil::swapColor("+" + std::to_string(grade), Equ::getColor(grade)));
    const Ref<Clip> plate = art::make("Source_EquLevel");
    // The text has to be set before it is measured: a width of 20.3 gives a plate of 21 + 6 = 27,
    // which ends one pixel past the field's right edge.
    plate->width(std::ceil(level->textWidth()) + 6);
    plate->place(level->bounds().right() + 1 - plate->width(), level->y() + 3);
    // Taking the text's own index puts the plate directly beneath it.
    icon->insert(plate, icon->indexOf(level.get()));
}

}

Ref<Clip> CommonUIGet::getProp(int pid, const IconOptions& options)
{
    const Ref<Clip> icon = frame("PropImgMc", options);
    const Ref<TextField> count = icon->child<TextField>("txt");
    // Below 1 the field keeps the empty text that frame gave it.
    if (options.num >= 1)
        count->html("<b>" + std::to_string(options.num) + "</b>");
    ImageUtil::setTextFilter(count, StateUtil::glow_black);
    const Rect place = icon->find("pos")->bounds();
    ImageUtil::loadProp(pid, {.parent = icon, .at = place, .index = 2, .name = "img"});
    if (options.showTip)
        icon->on(events::click, [pid] { getPropTips(pid); });
    return icon;
}

Ref<Clip> CommonUIGet::getEqu(int eid, const IconOptions& options)
{
    const Ref<Clip> icon = frame("EquImgMc", options);
    const Rect place = icon->find("pos")->bounds();
    ImageUtil::loadEqu(eid, {.parent = icon, .at = place, .index = 2, .name = "img"});
    if (options.grade > 0)
        showLevel(icon, options.grade);
    if (options.showTip)
        icon->on(events::click, [eid, grade = options.grade] {
            const Ref<EquiData> article = make<EquiData>();
            article->equiId = eid;
            article->grade = grade;
            getEquTips(article);
        });
    return icon;
}
