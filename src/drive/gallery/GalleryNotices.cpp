#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/CheckBoxBig_Btn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Typewriter.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/kit/windows/ComparePane.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/kit/windows/PopBox.h"
#include "common/kit/windows/SecondPwdBox.h"
#include "display/Art.h"
#include "drive/gallery/Gallery.h"
#include "drive/gallery/GallerySamples.h"

void galleryNotices(Gallery& page)
{
    const auto opener = [&](const std::string& state, Task open) {
        const auto opens = page.show(state, make<GeneralBtn>());
        opens->init("打开", [open = std::move(open)] { open(); });
    };
    opener("toast", [] { CommonUIGet::alertBox("签约成功！<font color='#ffc845'>丁乘海</font> 加入了球队"); });
    opener("long toast", [] {
        CommonUIGet::alertBox("工资帽空间不足，无法签下这名球员。您可以先解雇一名球员，或者使用 "
                              "<font color='#ffc845'>工资帽提升卡</font> 来增加球队的工资帽上限，然后再试一次。");
    });
    opener("message", [] { CommonUIGet::mgsAlertBox("篮球小子：今晚八点，全明星赛见！", 2000, 400); });
    opener("loading", [] {
        LoadingBar::showLoading();
        LoadingBar::upNum(42);
    });
    const auto speech = page.show("spoken", CommonUIGet::getText("", {.w = 240, .h = 36}));
    opener("typewriter", [speech, typing = std::make_shared<Typewriter>()] {
        typing->type(speech, "经理，我们是<font color='#ffc845'>总冠军</font>！", 100);
    });
    page.newLine();
    opener("notice",
        [] { CommonUIGet::alertPopBox("您的球队在天梯赛中获得了第 <font color='#ffc845'>3</font> 名，奖励已经发放到背包。"); });
    opener("question", [] { CommonUIGet::confirmBox("确定要解雇 <font color='#ffc845'>石渡山</font> 吗？", nullptr, [] {}); });
    opener("long question", [] {
        std::string text;
        for (int i = 1; i <= 10; ++i)
            text += "第 " + std::to_string(i) + " 条：参加比赛的球员体力不得低于六十。<br/>";
        CommonUIGet::confirmBox(text, nullptr, [] {}, {.okText = "我同意", .cancelText = "再想想"});
    });
    opener("second password", [] {
        Global::langObject.set("GameManageWord", {{"pwd", "密码"}, {"inputPwd", "请输入二级密码"}});
        make<SecondPwdBox>()->open(nullptr, SecondPwdBox::boxTitle);
    });
    opener("past deals", [] {
        samples::load();
        const Ref<TradeLogDataList> deals = make<TradeLogDataList>();
        for (const samples::Someone& someone : samples::players) {
            const Ref<TradeLogData> deal = make<TradeLogData>();
            deal->tradeTime = "2024-3-1 12:00:00";
            deal->playerId = someone.id;
            deal->playerPrice = deal->marketPrice = deal->payPrice = someone.price;
            deals->tradeList.push(deal);
        }
        make<ComparePane>()->show(deals);
    });
    opener("own content", [] {
        const auto stars = make<Container>();
        for (int i = 0; i < 3; ++i) {
            const auto choice = stars->add(art::make("Source_CheckBoxBig_Btn"));
            choice->x(i * 90);
        }
        CommonUIGet::alertPopBox2(stars, nullptr, 9, {Gallery::button("领取")});
    });
}

void galleryTips(Gallery& page)
{
    const auto bubble
        = [](double width, const std::string& html) { return make<Common_Tip>(width, 30, html, "", "#FFFFFF", 0, 0, false); };
    page.show("bubble", bubble(210, "体力 <font color='#37d67a'>86</font>"));
    page.show("long text",
        bubble(
            300, "<font color='#ffc845'>工资帽</font><br/>球队所有球员的工资总和不能超过工资帽。提升俱乐部等级可以提高工资帽。"));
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
    CommonUIGet::setTips(hovers, "积分可以在商城兑换奖励");
}
