#include "common/kit/Gallery.h"

#include "common/ImageUtil.h"
#include "common/ObjUtil.h"
#include "common/kit/BaseButton.h"
#include "common/kit/CheckBoxBig_Btn.h"
#include "common/kit/Close_Btn.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Common_Tip.h"
#include "common/kit/DigitKeyboard.h"
#include "common/kit/GeneralBtn.h"
#include "common/kit/GradualBar.h"
#include "common/kit/LoadingBar.h"
#include "common/kit/PopBox.h"
#include "common/kit/RadioGroup.h"
#include "common/kit/StarPane.h"
#include "display/Art.h"
#include "display/Shape.h"

void galleryInputs(Gallery& page);

namespace {

constexpr double left = 24, right = 936, top = 80, gap = 28;

Ref<GeneralBtn> button(const std::string& text, const char* art = "Source_GeneralBtn")
{
    const auto button = make<GeneralBtn>(true, art);
    button->init(text);
    return button;
}

// --- The pages ------------------------------------------------------------------------------------------------------

void buttons(Gallery& page)
{
    page.show("normal", button("确定"));
    page.show("lit", button("确定"))->select(true);
    page.show("grey", button("确定"))->isGray(true);
    page.show("blinking", button("联盟"))->splashBtn();
    page.show("long caption", button("购买 10 次抽奖机会 (100 球券)"));
    page.newLine();
    page.show("quiet", button("取消", GeneralBtn::quiet));
    page.show("quiet, lit", button("取消", GeneralBtn::quiet))->select(true);
    page.show("quiet, grey", button("取消", GeneralBtn::quiet))->isGray(true);
    const auto small = page.show("size 18", make<GeneralBtn>());
    small->init("小按钮", {}, GeneralBtn::keep, GeneralBtn::keep, "", "#ffe08a", 18);
    page.show("close", make<Close_Btn>());
    page.show("close of a bubble", art::make("Source_closeX"));
}

void choices(Gallery& page)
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

void numbers(Gallery& page)
{
    const auto number = CommonUIGet::getText("0", 80, 36);
    page.show("number", number);
    DigitKeyboard::getInstance()->init(number, {}, 1, 99, 0, 0, Ref<Container>(&page));
    page.show("keypad, up to 99", DigitKeyboard::getInstance());
}

void notices(Gallery& page)
{
    const auto opener = [&](const std::string& state, Task open) {
        const auto opens = page.show(state, make<GeneralBtn>());
        opens->init("打开", [open = std::move(open)] { open(); });
    };
    opener("toast", [] { CommonUIGet::alertBox("签约成功！<font color='#ffc845'>姚明</font> 加入了球队"); });
    opener("long toast", [] {
        CommonUIGet::alertBox("工资帽空间不足，无法签下这名球员。您可以先解雇一名球员，或者使用 <font color='#ffc845'>工资帽提升卡</font> 来增加球队的工资帽上限，然后再试一次。");
    });
    opener("message", [] { CommonUIGet::mgsAlertBox("篮球小子：今晚八点，全明星赛见！", 2000, 400); });
    opener("loading", [] {
        LoadingBar::showLoading();
        LoadingBar::upNum(42);
    });
    page.newLine();
    opener("notice", [] { CommonUIGet::alertPopBox("您的球队在天梯赛中获得了第 <font color='#ffc845'>3</font> 名，奖励已经发放到背包。"); });
    opener("question", [] { CommonUIGet::confirmBox("确定要解雇 <font color='#ffc845'>詹姆斯</font> 吗？", [] {}); });
    opener("long question", [] {
        std::string text;
        for (int i = 1; i <= 10; ++i)
            text += "第 " + std::to_string(i) + " 条：参加比赛的球员体力不得低于六十。<br/>";
        CommonUIGet::confirmBox(text, [] {}, "我同意", "再想想");
    });
    opener("own content", [] {
        const auto stars = make<Container>();
        for (int i = 0; i < 3; ++i) {
            const auto choice = stars->add(art::make("Source_CheckBoxBig_Btn"));
            choice->x(i * 90);
        }
        CommonUIGet::alertPopBox2(stars, 9, {button("领取")});
    });
}

void tips(Gallery& page)
{
    const auto bubble = [](double width, const std::string& html) { return make<Common_Tip>(width, 30, html, "", "#FFFFFF", 0, 0, false); };
    page.show("bubble", bubble(210, "体力 <font color='#37d67a'>86</font>"));
    page.show("long text", bubble(300, "<font color='#ffc845'>工资帽</font><br/>球队所有球员的工资总和不能超过工资帽。提升俱乐部等级可以提高工资帽。"));
    page.show("small", bubble(300, "<font size='18'>今日剩余 3 次</font>"));
    page.newLine();
    page.show("ground of a card", make<Common_Tip>(200, 150));
    page.show("first style, cross", CommonUIGet::getTipsBg(240, 150, true, 0, 0, [] {}));
    page.show("second style, cross", CommonUIGet::getTipsBg(240, 150, false, 0, 0, [] {}));
    page.newLine();
    const auto opens = page.show("opens beside the finger", make<GeneralBtn>());
    opens->init("打开", [] { CommonUIGet::getTips(260, 30, "这个气泡出现在手指旁边，点击别处就会消失。"); });
    const auto hovers = page.show("opens below, while the pointer is on it", make<GeneralBtn>());
    hovers->init("说明");
    CommonUIGet::setTips(hovers, "积分可以在商店兑换奖励");
}

void window(Gallery& page, bool trading)
{
    const auto panel = make<Container>();
    page.add(panel);
    const auto text = [](const char* words, double x) { return CommonUIGet::getText(words, 140, 0, x, 0); };
    const auto row = make<Container>();
    for (int i = 0; i < 6; ++i)
        row->add(text("", i * 152));
    const Ref<CommBg> frame = trading ? CommonUIGet::addCommBgSF(panel, panel, "转会市场") : CommonUIGet::addCommBg(panel, panel, "球员资料");
    CommonUIGet::addCommHeader(row, {"球员", "位置", "进攻", "防守", "工资", "身价"}, panel, frame->pos_center->x(), frame->pos_center->y());
    const auto ok = button("购买");
    ObjUtil::setMiddlePos({ok, button("取消", GeneralBtn::quiet)}, panel, frame->pos_bottom);
    page.shown.push_back(ok);
}

void windows(Gallery& page)
{
    window(page, false);
}

void market(Gallery& page)
{
    window(page, true);
}

void plates(Gallery& page)
{
    page.show("title", CommonUIGet::getTitle("本周赛程"));
    page.show("long title", CommonUIGet::getTitle("季后赛第二轮第七场比赛"));
    for (const int level : {1, 27, 50})
        page.show("level", CommonUIGet::getLv(level));
    page.show("rule", CommonUIGet::getHorLine(300));
    page.newLine();
    page.show("club logo", CommonUIGet::getTeamLogo("1"));
    page.show("framed", CommonUIGet::getTeamLogo("2", 1));
    page.show("small", CommonUIGet::getTeamLogo("3", 0, 48, 48));
    page.show("in the frame of leagues", CommonUIGet::getTeamLogo2("4"));
    page.show("league logo", CommonUIGet::loadLeagueLogo(1, 80, 80));
    page.newLine();
    for (int i = 0; i < 5; ++i) {
        const auto text = make<TextField>();
        text->format(CommonUIGet::setTextFormat());
        text->autoSize("left");
        text->html(CommonUIGet::getColorStr("星光光环", i));
        page.show("colour " + std::to_string(i), text);
    }
}

struct Page {
    const char* name;
    void (*fill)(Gallery& page);
};
constexpr Page table[] = {
    {"buttons", buttons},
    {"choices", choices},
    {"numbers", numbers},
    {"notices", notices},
    {"tips", tips},
    {"inputs", galleryInputs},
    {"window", windows},
    {"market", market},
    {"plates", plates},
};

}

Gallery::Gallery(const std::string& page)
{
    open(page.empty() ? table[0].name : page);
}

std::vector<std::string> Gallery::pages()
{
    std::vector<std::string> names;
    for (const Page& page : table)
        names.emplace_back(page.name);
    return names;
}

void Gallery::open(const std::string& wanted)
{
    clear();
    shown.clear();
    const auto ground = add(make<Shape>());
    ground->gradient({0, 0, 960, 640}, {{0, 0x16263d}, {1, 0x0b1526}});
    x_ = left;
    y_ = bottom_ = top;
    // The names of all pages lead to them.
    double x = left;
    for (const Page& page : table) {
        const auto name = add(CommonUIGet::getText(page.name, 0, 0, x, 20));
        const bool open = page.name == wanted;
        name->html(std::string("<font size='20' color='") + (open ? "#ffc845" : "#9fb4d3") + "'>" + page.name + "</font>");
        name->autoSize("left");
        name->deaf = false;
        name->on(events::click, [this, &page] { this->open(page.name); });
        x += name->width() + 16;
    }
    for (const Page& page : table)
        if (page.name == wanted)
            page.fill(*this);
}

void Gallery::newLine()
{
    x_ = left;
    y_ = bottom_ + gap;
}

void Gallery::put(const std::string& state, const Ref<DisplayObject>& piece)
{
    const auto caption = make<TextField>();
    const auto format = make<TextFormat>();
    format->size = 14;
    format->color = 0x7f95b5;
    caption->format(format);
    caption->autoSize("left");
    caption->text(state);
    const double width = std::max(piece->width(), caption->width());
    if (x_ > left && x_ + width > right)
        newLine();
    const Rect own = piece->bounds();
    piece->place(std::round(x_ + piece->x() - own.x), std::round(y_ + piece->y() - own.y));
    caption->place(x_, y_ + piece->height() + 4);
    add(piece);
    add(caption);
    shown.push_back(piece);
    x_ += width + gap;
    bottom_ = std::max(bottom_, caption->y() + caption->height());
}
