/*
 * Turns reward texts into prizes, and prizes into names, pictures, icons and detail cards. listed
 * and coded read the two text forms, and row lines up what icon builds. A tap on an icon leads to
 * showCard, which chooses the tip by kind. A player's card goes its own way: its icon is an album
 * card, and it has no tip.
 */
#include "common/kit/figures/Prize.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/kit/figures/CollectHead.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Stage.h"
#include "platform/Text.h"

namespace {

Ref<Container> albumCardOf(const Prize& prize)
{
    const Ref<CollectHead> head = make<CollectHead>();
    head->name = "card";
    // The count goes in as stars; 0 cards leave the number field empty.
    head->setHead(prize.id, prize.count, 0);
    // Blanks the name that setHead has just filled in.
    head->setPlayerName();
    return head;
}

Ref<Clip> framedEquipment(const Prize& prize)
{
    const Ref<Clip> icon = CommonUIGet::getEqu(prize.id, {.showTip = false});
    const Rect picture = icon->child<DisplayObject>("pos")->bounds();
    // The sheen is laid over the area of "pos" alone, not over the whole icon.
    CommonUIGet::addEquFluxay(prize.id, icon, picture.x, picture.y, picture.width, picture.height);
    if (prize.count > 0) {
        icon->child<TextField>("txt")->html("<b>" + std::to_string(prize.count) + "</b>");
        ImageUtil::setTextFilter(icon->child<TextField>("txt"), StateUtil::glow_black);
    }
    return icon;
}

}

std::vector<Prize> Prize::listed(Kind kind, const std::string& joined, std::string_view between)
{
    std::vector<Prize> prizes;
    // "131:2,301" gives 131 with count 2 and 301 with count 0. Empty entries are passed over, so
    // an empty text gives no prizes.
    for (const std::string& entry : text::split(joined, between))
        if (const std::vector<std::string> parts = text::split(entry, ":"); !entry.empty())
            prizes.push_back({kind, text::toInt(parts[0]), parts.size() > 1 ? text::toInt(parts[1]) : 0});
    return prizes;
}

std::vector<Prize> Prize::coded(const std::string& joined)
{
    std::vector<Prize> prizes;
    // "e_412-p_303" gives equipment 412 and item 303, both with count 0. An entry without "_" is
    // dropped.
    for (const std::string& entry : text::split(joined, "-"))
        if (const std::vector<std::string> parts = text::split(entry, "_"); parts.size() > 1)
            prizes.push_back({parts[0] == "e" ? equipment : item, text::toInt(parts[1])});
    return prizes;
}

Ref<Container> Prize::row(const std::vector<Prize>& prizes, const DisplayObject& guide)
{
    constexpr double gap = 12;
    const Ref<Container> row = make<Container>();
    row->name = "prizes";
    row->place(guide.x(), guide.y());
    double x = 0;
    for (const Prize& prize : prizes) {
        const Ref<Container> icon = row->add(prize.icon());
        icon->name = "prize";
        // Centred on the guide's height: an icon 60 high in a guide 80 high stands at y 10. The
        // guide's width sets no limit to the row.
        icon->place(x, std::round((guide.height() - icon->height()) / 2));
        x += icon->width() + gap;
    }
    return row;
}

std::string Prize::name() const
{
    // Generic, so that one lambda serves the results of all three lookups; a null one gives an
    // empty name.
    const auto of = [](const auto& row) { return row ? text::escaped(row->name) : ""; };
    return kind == item ? of(Prop::getProp(id)) : kind == equipment ? of(Equ::list[id]) : of(Player::getSingleKXLPlayer(id));
}

// The holder is the parent that the loaders fill, in a square from its corner, so a caller can
// place it like any other container.
Ref<Container> Prize::picture(double size) const
{
    const Ref<Container> holder = make<Container>();
    holder->name = "pic";
    if (kind == item) {
        ImageUtil::loadProp(id, {.parent = holder, .at = {0, 0, size, size}});
    } else if (kind == equipment) {
        ImageUtil::loadEqu(id, {.parent = holder, .at = {0, 0, size, size}});
        CommonUIGet::addEquFluxay(id, holder, 0, 0, size, size);
    } else {
        ImageUtil::loadPlayer(id, {.parent = holder, .at = {0, 0, size, size}});
    }
    return holder;
}

Ref<Container> Prize::icon(bool opensCard) const
{
    // Returns before opensCard is looked at, so an album card gets no tap handler here.
    if (kind == card)
        return albumCardOf(*this);
    const Ref<Clip> framed = kind == item ? CommonUIGet::getProp(id, {.showTip = false, .num = count}) : framedEquipment(*this);
    if (!opensCard)
        return framed;
    ObjUtil::setButton(framed);
    // The handler keeps its own copy of the prize, because the icon may outlive the one it was
    // made from, such as an element of a temporary list.
    framed->on(events::click, [prize = *this](Event& tap) {
        tap.stop();
        const Ref<DisplayObject> shown = prize.showCard();
        if (const Ref<Container> box = Global::stage->find("PopBox").as<Container>(); box && shown)
            box->add(shown); // the modal box would cover it
    });
    return framed;
}

Ref<DisplayObject> Prize::showCard() const
{
    if (kind == card)
        return nullptr;
    if (kind == item)
        return CommonUIGet::getPropTips(id);
    // The tip wants an article, so a bare one is made up that carries just the catalogue id.
    const Ref<EquiData> article = make<EquiData>();
    article->id = -1; // nobody owns it yet
    article->equiId = id;
    return CommonUIGet::getEquTips(article);
}

// Adds the tip to the stage itself, not to the dialog, and ties its end to the dialog's removal.
void Prize::showCardOver(DisplayObject& dialog) const
{
    const Ref<DisplayObject> tip = showCard();
    CommonUIGet::setTipsPos(tip, false, true);
    Global::stage->add(tip);
    // Held weakly, so the handler does not keep a tip alive that has closed before the dialog. The
    // closing is posted to run after the removal has been dealt with, and the tip is looked up
    // only then.
    dialog.on(events::removed,
        [tip = Weak<DisplayObject>(tip)] { Loop::post([tip] { ObjUtil::closeMC(nullptr, tip.lock(), false); }); });
}
