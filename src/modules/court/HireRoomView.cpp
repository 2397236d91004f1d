#include "modules/court/HireRoomView.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Player.h"
#include "common/util/DateFormatUtil.h"
#include "display/Shape.h"
#include "modules/court/CourtConst.h"
#include "modules/court/RoomRules.h"
#include "platform/Text.h"

namespace court {

namespace {

std::string pictureOf(int tier)
{
    return "mcPic_" + std::to_string(tier);
}

}

HireRoomView::HireRoomView(std::function<void(int)> hire)
    : BaseMC("Court_HireRoomView", "Court")
{
    name = "HireRoomView";
    centre();
    const Ref<Container> dim = CommonUIGet::getNewModeBack(0, 0.6);
    dim->x(-x());
    insert(dim, 0);

    const Ref<DisplayObject> place = part("radios");
    tiers_ = add(make<RadioGroup>(place->x(), place->y(), [this](const Value&) { showChoice(); }));
    for (int tier = 0; tier < int(std::size(rents)); ++tier) {
        tiers_->radios.push(make<Radio>(w(rents[tier].word), tier, "#ffffff", 100));
        onTap(pictureOf(tier), [this, tier] { tiers_->val(tier); });
    }
    tiers_->cur = part(pictureOf(1))->x() - part(pictureOf(0))->x() - tiers_->radios.first()->width();
    tiers_->init(0);

    const Task accept = [this, hire] {
        if (reduced_ != Player::hasActivity(ConstantNames::ACT_THANKDAY))
            return showChoice(); // while he read the price, it has changed
        close();
        hire(type());
    };
    addButton("hireBtn", w("hire"), accept);
    addButton("continueBtn", w("renew"), accept);
    addButton(
        "cancelBtn", Global::word("Canel"), [this] { close(); }, GeneralBtn::quiet);
    addRules("ruleBtn", w("roomRulesBtn"), w("roomRules"));
}

void HireRoomView::show()
{
    const bool rented = Global::isOpenRoom();
    write("txt_title",
        rented ? w("timeLeft") + DateFormatUtil::getLessTime(std::max(0.0, RoomRules::getLeftTime())) : w("hireTitle"));
    part("continueBtn")->visible(rented);
    part("hireBtn")->visible(!rented);
    showChoice();
    ObjUtil::addMC(Global::main, this);
}

void HireRoomView::close()
{
    leave();
}

void HireRoomView::showChoice()
{
    for (int tier = 0; tier < int(std::size(rents)); ++tier)
        part(pictureOf(tier) + "/lit")->visible(tier == type());
    reduced_ = Player::hasActivity(ConstantNames::ACT_THANKDAY);
    const Rent& tier = rents[type()];
    const std::string listPrice = std::to_string(tier.price);
    const std::string price = reduced_ ? ObjUtil::swapColor(tier.reduced, "#ff0000") + "(" + listPrice + ")" : listPrice;
    writeHtml("txt_tips", w(Global::isOpenRoom() ? "renewTips" : "hireTips", w(tier.word), price));
    remove(find("strike").get());
    if (reduced_)
        strikeOut(listPrice);
}

void HireRoomView::strikeOut(const std::string& listPrice)
{
    const Ref<TextField> tips = part<TextField>("txt_tips");
    const int at = text::find(tips->text(), "(") + 1;
    const Rect first = tips->place(at), last = tips->place(at + text::length(listPrice) - 1);
    const Ref<Shape> line = add(make<Shape>());
    line->name = "strike";
    line->rect({tips->x() + first.x, tips->y() + first.y + first.height / 2, last.right() - first.x, 2}, 0xff0000);
}

}
