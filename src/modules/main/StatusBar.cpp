#include "modules/main/StatusBar.h"

#include "common/ConstantNames.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/OwnMatchButton.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "engine/channels/Sdk.h"
#include "modules/act/rewardTiers.h"
#include "modules/main/showModule.h"
#include "records/club.h"

namespace hub {

namespace {

constexpr double stripWidth = 590, stripHeight = 165, stripTop = 62, iconGap = 10;
constexpr Point matchButtonPlace {198, 64}; // in the sky between the missions' reward and the icons
constexpr double matchButtonScale = 0.8;
constexpr int always = 0;

struct StripIcon {
    std::string key;
    int level = 0;
    std::string art {}; // none: somebody else brings the icon
    int activity = always;
    // What a tap opens, and what it tells it; without a module, the hub. An event of tiers has that in its own table.
    std::string module {}, notification {};
    std::string tip {};
};

using Names = ConstantNames;
const StripIcon stripIcons[] = {
    {"activeEntryMc", 7, "ActiveEntryMc", always, "ActiveInfo"},
    {"update"},
    {"mc_91"},
    {"luckmc", 0, "LuckyLotteryMC", Names::ACT_Luck, "Luck", "", "luckytips"},
    {"daySignIconMc", 6},
    {"actCodeIconMc", 6, "ICON_ACTCODE", always, "", "showActivityCodeMC"},
    {"jingjiamc", RookieConst::jingjia, "PlayerJingJiaMC", Names::Act_PlayerBid, "AuctionPlayer", "", "playerjingjia"},
    {"strongIcon", 0, "Act_StrongIcon", Names::ACT_Strong1},
    {"strongIcon2", 0, "Act_StrongIcon2", Names::ACT_Strong2},
    {"charge", 0, "ActChargeBtn", Names::ACT_CHARGE},
    {"shop", 0, "ActShopBtn", Names::ACT_SHOP, "Act", "showShop"},
    {"bigCharge", 0, "ActBigChargeBtn", Names::ACT_BIGCHARGE},
    {"consume", 0, "ActConsumeBtn", Names::ACT_CONSUME},
    {"dayConsume1", 0, "ActDayConsumeBtn", Names::ACT_DAYCONSUME1},
    {"dayConsume2", 0, "ActDayConsumeBtn", Names::ACT_DAYCONSUME2},
    {"matchQuizMc", 10, "MatchQuizIconMC", Names::ACT_MatchQuiz, "MatchQuiz", "", "matchquiztips"},
    {"firstPay", 0, "Act_ChargeIcon", Names::ACT_FirstPay},
    {"sgmc", 0, "SevenDayGiftBag", Names::ACT_SevenDayBag, "NoviceBag"},
    {"actGameIcon", 0, "ActGameIcon", Names::ACT_GAMEEND, "Act", "showGameEnd"},
    {"thank", 0, "thankIcon", Names::ACT_THANKDAY, "Act", "showThankDay"},
    {"carnival", 0, "CarnivalIcon", Names::ACT_Carnival, "Act", "showCarnival"},
};

void openFromStrip(const StripIcon& icon)
{
    const auto event = std::ranges::find(act::tierEvents, icon.activity, &act::TierEvent::activity);
    if (event != std::end(act::tierEvents))
        EngineInter::openPanelAndTell("Act", event->notification);
    else if (icon.module.empty())
        tell("Main", icon.notification);
    else
        EngineInter::openPanelAndTell(icon.module, icon.notification);
}

void openUserCentre()
{
    if (Global::flg == channel::muMaYi)
        MuMaYiPlatform().call("showUserCenter");
    else if (Global::flg == channel::downjoy && Global::deviceType == device::android)
        DownJoyPlatform().call("showUserCenter");
    else
        Global::facade->sendNotification("requestANEPP", List<Value> {Global::ppUserCenter});
}

// These open something at a touch, so only a pointer sees the tip.
void tipOnHover(DisplayObject& object, const std::string& name, double width, const std::string& html)
{
    HoverTip::whileOver(object, name, html, width);
    object.on(events::rollOver, [&object] { object.filters({StateUtil::glow_white}); });
    for (const events::Type type : {events::rollOut, events::removed})
        object.on(type, [&object] { object.filters({}); });
}

}

StatusBar::StatusBar()
    : View("", "Main")
    , strip_(add(make<TouchScrollPane>()))
    , buffs_(add(make<BuffRow>()))
{
    name = "statusBar";
    strip_->name = "strip";
    strip_->verticalScrollPolicy = TouchScrollPane::OFF;
    strip_->isDisBar = false;
    strip_->drawBg = false; // the roofs of the city reach under it
    strip_->setScroll(Global::mainWidth - stripWidth, stripTop, stripWidth, stripHeight);

    for (const StripIcon& entry : stripIcons) {
        if (entry.art.empty() || (entry.activity != always && !Player::hasActivity(entry.activity)))
            continue;
        const Ref<Clip> icon = ObjUtil::partButton(art::make(entry.art), [&entry] { openFromStrip(entry); });
        if (!entry.tip.empty())
            tipOnHover(*icon, "MsgInfoTips", 250, w(entry.tip));
        addIcon(entry.key, icon);
    }
    addChannelIcon();
}

void StatusBar::addChannelIcon()
{
    static const std::map<int, const char*> icons {
        {channel::pp, "ICON_PP"}, {channel::downjoy, "ICON_DJ"}, {channel::iosEdition, "ICON_QB"}, {channel::muMaYi, "ICON_ANT"}};
    if (icons.contains(Global::flg))
        addIcon("mc_91", ObjUtil::partButton(art::make(icons.at(Global::flg)), openUserCentre));
    else if (Global::flg == channel::own)
        addShareIcon();
    else if (Global::flg == channel::nd91 && Global::deviceType == device::android)
        NdCommplatform().call("ndToolBarShow", {1});
    else if (Global::flg == channel::nd91)
        Global::facade->sendNotification("requestANE", List<Value> {Global::showToolBar});
}

// Without a store there is no user centre, and sharing has its place.
void StatusBar::addShareIcon()
{
    const Ref<Clip> icon = ObjUtil::partButton(
        art::make("ICON_WX"), [] { openFromStrip({.key = "mc_91", .module = "Act", .notification = "showWXShare"}); });
    addIcon("mc_91", icon);
    icon->child<TextField>("txt")->fit(w("icon_share"));
}

void StatusBar::addIcon(const std::string& key, const Ref<Clip>& icon)
{
    if (icon->name.empty())
        icon->name = key;
    if (const Ref<TextField> caption = icon->find("txt").as<TextField>())
        caption->fit(w("icon_" + key));
    icons_[key] = icon;
    layOut();
}

void StatusBar::removeIcon(const std::string& key)
{
    icons_.erase(key);
    layOut();
}

// A row that fits stands at the right edge, under the money.
void StatusBar::layOut()
{
    const Ref<Container> row = make<Container>();
    double x = 0;
    for (const StripIcon& entry : stripIcons) {
        const auto icon = icons_.find(entry.key);
        if (icon == icons_.end() || entry.level > Global::myTeamInfo->grade)
            continue;
        row->add(icon->second)->place(x, 0);
        x += icon->second->width() + iconGap;
    }
    const double width = std::clamp(x, iconGap, stripWidth);
    strip_->setScroll(Global::mainWidth - width, stripTop, width, stripHeight);
    strip_->source(row);
    strip_->update();
}

void StatusBar::setPkBtnStatus()
{
    if (const Ref<View> before = std::exchange(pkBtn_, nullptr))
        before->leave();
    if (!Global::isPkNow)
        return;

    pkBtn_ = make<OwnMatchButton>(w);
    pkBtn_->scale(matchButtonScale);
    pkBtn_->place(matchButtonPlace.x, matchButtonPlace.y);
    const int kind = Global::pkType;
    if (kind != ConstantNames::RankFight_Pk)
        tipOnHover(*pkBtn_, "PkStatusTips", 165, w("pkStart", Global::word("pktype" + std::to_string(kind))));
    pkBtn_->visible(visible());
    Global::centerMain->insert(pkBtn_, 1);
}

void StatusBar::show(bool shown)
{
    visible(shown);
    if (!shown) // a pointer that rests on an icon does not leave it
        for (const char* const tip : {"MsgInfoTips", "PkStatusTips"})
            ObjUtil::closeMC(Global::centerMain, tip, false);
    if (pkBtn_)
        pkBtn_->visible(shown);
}

}
