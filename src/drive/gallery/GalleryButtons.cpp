#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/BaseButton.h"
#include "common/kit/buttons/CheckBoxBig_Btn.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/OwnMatchButton.h"
#include "common/kit/buttons/RadioGroup.h"
#include "common/kit/figures/GradualBar.h"
#include "common/kit/figures/StarPane.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/util/ImageUtil.h"
#include "display/Art.h"
#include "drive/gallery/Gallery.h"

void galleryButtons(Gallery& page)
{
    page.show("normal", Gallery::button("确定"));
    page.show("lit", Gallery::button("确定"))->select(true);
    page.show("grey", Gallery::button("确定"))->isGray(true);
    page.show("blinking", Gallery::button("联盟"))->splashBtn();
    page.show("long caption", Gallery::button("购买 10 次抽奖机会 (100 球券)"));
    page.newLine();
    page.show("quiet", Gallery::button("取消", GeneralBtn::quiet));
    page.show("quiet, lit", Gallery::button("取消", GeneralBtn::quiet))->select(true);
    page.show("quiet, grey", Gallery::button("取消", GeneralBtn::quiet))->isGray(true);
    const auto small = page.show("size 18", make<GeneralBtn>());
    small->init("小按钮", {}, GeneralBtn::keep, GeneralBtn::keep, "", "#ffe08a", 18);
    page.show("close", make<Close_Btn>());
    page.show("door", CommonUIGet::getDoor({}));
    page.show("close of a bubble", art::make("Source_closeX"));
    page.show("to the own match", make<OwnMatchButton>(Words("Main")));
}

void galleryChoices(Gallery& page)
{
    const auto box = [&](const std::string& state, const Ref<CheckBox_Btn>& box, bool ticked) {
        box->init(ticked, [box = box.get()] { box->hook->visible(!box->hook->visible()); });
        page.show(state, box);
    };
    box("check box", make<CheckBox_Btn>(), false);
    box("ticked", make<CheckBox_Btn>(), true);
    box("large", make<CheckBoxBig_Btn>(), false);
    box("large, ticked", make<CheckBoxBig_Btn>(), true);
    const auto group = make<RadioGroup>(0, 0);
    group->radios = {make<Radio>("常规赛", 0), make<Radio>("季后赛", 1), make<Radio>("全明星", 2, "#ffc845")};
    group->init(1);
    page.show("radios", group);
    for (const bool selected : {false, true}) {
        const auto skinned = make<BaseButton>();
        skinned->upSkin(CommonUIGet::getTipsBg(140, 56));
        skinned->overSkin(CommonUIGet::getTipsBg(140, 56, false));
        skinned->text("10 个");
        skinned->selected(selected);
        page.show(selected ? "two skins, selected" : "two skins", skinned);
    }
    page.newLine();
    for (const int grade : {0, 3, 5})
        page.show(std::to_string(grade) + " stars", make<StarPane>(grade));
    for (const int percent : {0, 50, 100})
        page.show(std::to_string(percent) + " %", ImageUtil::getGradualBar(percent, 160, 10));
}

void galleryNumbers(Gallery& page)
{
    const auto number = CommonUIGet::getText("0", {.w = 80, .h = 36});
    page.show("number", number);
    DigitKeyboard::getInstance()->init(number, {}, 1, 99, 0, 0, Ref<Container>(&page));
    page.show("keypad, up to 99", DigitKeyboard::getInstance());
}
