#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/stores/Equ.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"

namespace {

Ref<Clip> frame(const char* name, const Ref<Container>& parent, double x, double y)
{
    const Ref<Clip> icon = art::make("Source_PropBg");
    icon->name = name;
    icon->child<DisplayObject>("pos")->visible(false);
    icon->child<TextField>("txt")->text("");
    icon->place(x, y);
    if (parent)
        parent->add(icon);
    return icon;
}

// On a dark plate: the colour of a level is often that of the article behind it.
void showLevel(const Ref<Clip>& icon, int grade)
{
    const Ref<TextField> level = icon->child<TextField>("txt");
    level->html(ObjUtil::swapColor("+" + std::to_string(grade), Equ::getColor(grade)));
    const Ref<Clip> plate = art::make("Source_EquLevel");
    plate->width(std::ceil(level->textWidth()) + 6);
    plate->place(level->bounds().right() + 1 - plate->width(), level->y() + 3);
    icon->insert(plate, icon->indexOf(level.get()));
}

}

Ref<Clip> CommonUIGet::getProp(int pid, const Ref<Container>& parent, Placed callback, double x, double y, bool showTip, int num)
{
    const Ref<Clip> icon = frame("PropImgMc", parent, x, y);
    const Ref<TextField> count = icon->child<TextField>("txt");
    if (num >= 1)
        count->html("<b>" + std::to_string(num) + "</b>");
    ImageUtil::setTextFilter(count, StateUtil::glow_black);
    const Rect place = icon->find("pos")->bounds();
    ImageUtil::loadProp(pid, place.width, place.height, place.x, place.y, icon, 2, "img");
    if (callback)
        callback(icon);
    if (showTip)
        icon->on(events::click, [pid] { getPropTips(pid); });
    return icon;
}

Ref<Clip> CommonUIGet::getEqu(int eid, const Ref<Container>& parent, Placed callback, double x, double y, bool showTip, int grade)
{
    const Ref<Clip> icon = frame("EquImgMc", parent, x, y);
    const Rect place = icon->find("pos")->bounds();
    ImageUtil::loadEqu(eid, place.width, place.height, place.x, place.y, icon, 2, "img");
    if (grade > 0)
        showLevel(icon, grade);
    if (callback)
        callback(icon);
    if (showTip)
        icon->on(events::click, [eid, grade] {
            const Ref<EquiData> article = make<EquiData>();
            article->equiId = eid;
            article->grade = grade;
            getEquTips(article);
        });
    return icon;
}
