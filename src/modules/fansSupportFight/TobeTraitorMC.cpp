#include "modules/fansSupportFight/TobeTraitorMC.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/Common_Tip.h"
#include "modules/fansSupportFight/AwardPanel.h"

namespace fans {

namespace {

constexpr double bonusTipWidth = 320;

std::string sideOf(Group group)
{
    return group == home ? "1" : "2";
}

bool hasButton(Group group, const StarFansGroupMain& groups)
{
    if (groups.curTeamType == onlooker || groups.curGroup == noGroup)
        return false;
    return *groups.curTeamType < member || groups.curGroup != (group == home ? away : home);
}

}

TobeTraitorMC::TobeTraitorMC(const StarFansGroupMain& first, std::function<void(const Ref<BaseMC>&)> showWindow)
    : FansPage("TobeTraitorBg", "tobeTraitorMC")
{
    fillScreen("TobeTraitorBack");
    write("titleTxt", w("groupsTitle"));
    addSide(home, first);
    addSide(away, first);
    addButton(
        "btn4", w("awardBtn"), [showWindow] { showWindow(make<AwardPanel>()); }, GeneralBtn::quiet);
    addButton(
        "btn5", w("gameBtn"), [] { ask(Service::PKStarFansService_showGroupVSReadyList); }, GeneralBtn::quiet);
    addRuleButton();
    addCross();
    on(events::removed, [this] { // the time to give is over, and the question goes with its form
        if (const Ref<DonationMoneyMC> form = std::exchange(donationMC, nullptr))
            form->close();
    });
}

void TobeTraitorMC::addSide(Group group, const StarFansGroupMain& first)
{
    const std::string side = sideOf(group), button = group == home ? "btn0" : "btn1";
    if (hasButton(group, first)) {
        const std::string caption = w(*first.curTeamType >= member ? "donationBtn" : "supportBtn");
        buttons_[group] = addButton(button, caption, [this, group] { supportOrDonate(group); });
    } else {
        part(button)->leave();
    }
    addButton(
        group == home ? "btn2" : "btn3", w("donationRankBank"),
        [group] {
            ask(Service::PKStarFansService_showGroupDonateRank, {{"tp", int(group)}});
        },
        GeneralBtn::quiet);

    const auto tell = [this](double bonus) { CommonUIGet::getTips(bonusTipWidth, 30, w("bonusTip", cutFigure(bonus, 4))); };
    onTap("contribute" + side, [=, this] { tell(donationBonus(dataOf(group)->moneyFK)); });
    onTap("supportNum" + side, [=, this] { tell(supporterBonus(dataOf(group)->supportCount)); });
    write("contribute" + side + "/title", w("donated"));
    write("supportNum" + side + "/title", w("supporters"));
    write("bonusTitle" + side, w("bonus"));
}

Ref<StarFansGroupData> TobeTraitorMC::dataOf(Group group) const
{
    const Ref<StarFansGroupData> told = group == home ? data->homeGroupData : data->awayGroupData;
    return told ? told : make<StarFansGroupData>();
}

void TobeTraitorMC::setInfo(const Ref<StarFansGroupMain>& groups)
{
    data = groups;
    if (data->curTeamType == supporter && (data->curGroup == home || data->curGroup == away))
        for (const auto& [group, button] : buttons_)
            button->text(w(data->curGroup == group ? "supportedBtn" : "supportBtn"));
    if (data->myMoneyFK.present())
        write("myRank", *data->myMoneyFK > 0 ? w("myRank", *data->myMoneyFK) : "");
    showSide(home);
    showSide(away);
}

void TobeTraitorMC::showSide(Group group)
{
    const std::string side = sideOf(group);
    const Ref<StarFansGroupData> told = dataOf(group);
    const Ref<PlayerFigure> card = CommonUIGet::getFiledPlayer(told->groupPlayerId, {.pos = true, .lock = false});
    remove(find("star" + side).get());
    card->name = "star" + side;
    card->standOn(*this, "pos" + side);
    write("name" + side, starName(told->groupPlayerId));
    write("contribute" + side + "/txt", *told->moneyFK);
    write("supportNum" + side + "/txt", *told->supportCount);
    write("AttDef" + side, cutFigure(groupBonus(told->supportCount, told->moneyFK), 5) + "%");
}

void TobeTraitorMC::supportOrDonate(Group group)
{
    if (data->curGroup != group || *data->curTeamType < member)
        return ask(Service::PKStarFansService_supportGroup, {{"tp", int(group)}});
    if (!donationMC)
        donationMC = make<DonationMoneyMC>();
    donationMC->show(this);
}

}
