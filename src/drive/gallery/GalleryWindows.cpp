#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/BoxView.h"
#include "common/kit/windows/SpeakPane.h"
#include "common/util/ClubName.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "drive/gallery/Gallery.h"
#include "platform/Text.h"

namespace {

Ref<CommBg> window(Gallery& page, bool trading)
{
    const auto panel = make<Container>();
    page.add(panel);
    const auto text = [](const char* words, double x) { return CommonUIGet::getText(words, {.w = 140, .x = x}); };
    const auto row = make<Container>();
    for (int i = 0; i < 6; ++i)
        row->add(text("", i * 152));
    const Ref<CommBg> frame
        = trading ? CommonUIGet::addCommBgSF(panel, panel, "转会市场") : CommonUIGet::addCommBg(panel, panel, "球员资料");
    CommonUIGet::addCommHeader(
        row, {"球员", "位置", "进攻", "防守", "工资", "身价"}, panel, frame->pos_center->x(), frame->pos_center->y());
    const auto ok = Gallery::button("购买");
    ObjUtil::setMiddlePos({ok, Gallery::button("取消", GeneralBtn::quiet)}, panel, frame->pos_bottom);
    page.shown.push_back(ok);
    return frame;
}

// A dialog in the modal box, which stays until it gets a name that a club may have.
struct NameBox final : BoxView {
    NameBox()
        : BoxView("ChangeNameMC", "Prop")
    {
        write("infoTxt", w("newName"));
        part<TextField>("inputTxt")->input(true);
        addBoxButton("okBtn", w("ok"), [this] {
            const std::string problem = ClubName::problem(part<TextField>("inputTxt")->text(), w);
            problem.empty() ? close() : void(write("errorTxt", problem));
        });
        addBoxButton(
            "cancelBtn", w("cancel"), [this] { close(); }, GeneralBtn::quiet);
    }
};

}

void galleryWindows(Gallery& page)
{
    window(page, false);
}

void galleryTitles(Gallery& page)
{
    const Ref<CommBg> frame = window(page, false);
    CommonUIGet::setCommTitle(frame, List<Value> {"联盟成员", "联盟建筑", "联盟商店"}, {}, 1);
    page.shown.push_back(frame->find("Source_TitlerSel"));
}

void galleryMarket(Gallery& page)
{
    window(page, true);
}

void galleryPlates(Gallery& page)
{
    page.show("title", CommonUIGet::getTitle("本周赛程"));
    page.show("long title", CommonUIGet::getTitle("季后赛第二轮第七场比赛"));
    for (const int level : {1, 27, 50})
        page.show("level", CommonUIGet::getLv(level));
    page.show("rule", CommonUIGet::getHorLine(300));
    page.newLine();
    page.show("club logo", CommonUIGet::getTeamLogo("101"));
    page.show("framed", CommonUIGet::getTeamLogo("102", {.framed = true}));
    page.show("small", CommonUIGet::getTeamLogo("103", {.w = 48, .h = 48}));
    page.show("in the frame of leagues", CommonUIGet::getTeamLogo2("104"));
    page.show("league logo", CommonUIGet::loadLeagueLogo(101, {.w = 80, .h = 80}));
    page.show("unknown", CommonUIGet::getTeamLogo("0"));
    page.newLine();
    for (int i = 0; i < 5; ++i) {
        const auto text = make<TextField>();
        text->format(CommonUIGet::setTextFormat());
        text->autoSize("left");
        text->html(CommonUIGet::getColorStr("星光光环", i));
        page.show("colour " + std::to_string(i), text);
    }
}

void galleryLoudspeaker(Gallery& page)
{
    page.show("loudspeaker", make<SpeakPane>("Prop", [](const std::string& msg) { CommonUIGet::alertBox(text::escaped(msg)); }));
    for (int frame = 1; frame <= 4; ++frame)
        page.show("coin", art::make("Source_Coin"))->stopAt(frame);
    art::load("prop");
    page.show("box with a club's name", Gallery::button("改名"))->on(events::click, [] { make<NameBox>()->open(nullptr); });
}
