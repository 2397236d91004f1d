#include "modules/main/ClubBar.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/util/EffectUtil.h"
#include "common/util/StateUtil.h"
#include "display/Tween.h"
#include "modules/main/MainConst.h"
#include "modules/main/showModule.h"
#include "records/club.h"

namespace hub {

ClubBar::ClubBar()
    : View("TeamInfo", "Main")
    , yuanX_(part("bar/exp")->x())
{
    name = "teamInfo";
    widen();
    keepToStrip(false);
    part("bar/exp")->mask(part("bar/expMask"));
    part("bar/exp")->x(countExp());
    for (const char* const shown : {"bar/exp", "bar/expMask", "bar/lvTxt", "bar/teamNameTxt", "bar/moneyFKTxt", "bar/moneyFPTxt"})
        part(shown)->deaf = true;

    const TeamData& club = *Global::myTeamInfo;
    countCoupons(club.moneyFK, club.moneyFK);
    countFunds(club.moneyFP, club.moneyFP);
    setTeamName();
    setLv();
    setTeamLogo();

    onTap("bar/addMoneyBtn", [] { showModule("BuyTicket"); });
    onTap("bar/addJFBtn", [] { tell("Main", "addMoney"); });
    onTap("bar/ftttxt", [this] { CommonUIGet::getTips(250, 45, w("balltip"))->name = "MsgInfoTips"; });
    onTap("bar/btptxt", [this] { CommonUIGet::getTips(250, 45, w("fundtip"))->name = "MsgInfoTips"; });
    onTap("bar/expBack", [this] {
        const TeamData& now = *Global::myTeamInfo;
        CommonUIGet::getTips(600, 30, w("expSay", int(now.moneyRP), MainConst::expAfter(now.grade)));
    });
}

void ClubBar::widen()
{
    const double more = Global::mainWidth - artWidth;
    part("bar/ground")->width(part("bar/ground")->width() + more);
    for (const char* const money :
        {"bar/ftttxt", "bar/moneyFKTxt", "bar/addMoneyBtn", "bar/btptxt", "bar/moneyFPTxt", "bar/addJFBtn"})
        part(money)->x(part(money)->x() + more);
}

void ClubBar::keepToStrip(bool keep)
{
    constexpr double smallLogo = 0.64, indent = 20;
    part("bar/strip")->visible(keep);
    part("logoBtn")->scale(keep ? smallLogo : 1);
    part("logoBtn")->x(keep ? indent : 0);
}

void ClubBar::setTeamLogo()
{
    const Ref<DisplayObject> room = part("logoBtn/logoTxt");
    const Ref<Clip> logo = CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo, {.w = room->width(), .h = room->height()});
    logo->name = "TeamLogoMc";
    put("logoBtn/logoTxt", logo);
}

void ClubBar::setTeamName()
{
    write("bar/teamNameTxt", Global::myTeamInfo->teamName);
    part("bar/teamNameTxt")->filters({StateUtil::glow_black});
}

void ClubBar::setLv()
{
    const Ref<Clip> badge = CommonUIGet::getLv(Global::myTeamInfo->grade);
    badge->name = "lvPIC";
    badge->deaf = true;
    put("bar/lvTxt", badge);
}

double ClubBar::countExp() const
{
    return std::trunc(
        yuanX_ + part("bar/expMask")->width() * MainConst::expShare(Global::myTeamInfo->grade, Global::myTeamInfo->moneyRP));
}

void ClubBar::initExp()
{
    const Ref<DisplayObject> strip = part("bar/exp");
    // The glide ends where the strip belongs by then.
    if (std::exchange(glides_, false))
        Tween::to(strip, 0.5, {.x = countExp()}, Ease::standard, {this, [this] { initExp(); }});
    else
        strip->x(countExp());
}

void ClubBar::countCoupons(int from, int to)
{
    count("bar/moneyFKTxt", couponCount_, from, to, "");
}

void ClubBar::countFunds(int from, int to)
{
    count("bar/moneyFPTxt", fundCount_, from, to, Global::word("Million"));
}

void ClubBar::count(const char* field, TimerId& running, int from, int to, const std::string& unit)
{
    const auto rest = [this, field, shown = std::to_string(to) + unit] {
        write(field, shown);
        part(field)->filters({StateUtil::glow_black});
    };
    cancel(running);
    const Ref<TextField> text = part<TextField>(field);
    running = EffectUtil::numScroll(text, from, to, unit, "#ffffff", text->width(), text->height(), rest);
    if (!running)
        rest();
}

}
