#include "modules/league/LeaguePkPanel.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Prop.h"

namespace league {

namespace {

int badgesOwned()
{
    const Ref<MyPropsData> stack = Prop::getMyProp(WarConst::badge);
    return stack ? int(stack->num) : 0;
}

}

LeaguePkPanel::LeaguePkPanel(WarMediator& mediator)
    : BaseMC("League_LeaguePkPanel", "League")
    , mediator_(mediator)
{
    name = "leaguePkPanel";
    tabs_ = add(CommonUIGet::getTabs({w("leaguePkFight"), w("leaguePkdefend")},
        {[this] { turnTo(WarConst::attack); }, [this] { turnTo(WarConst::defence); }},
        {.selected = 1, .x = part("tabTxt")->x(), .y = part("tabTxt")->y(), .isSelf = true}));
    addRules("ruleBtn", w("leaguePkRules"), w("leaguePkRulesText"));
    addButton(
        "exchangeBtn", w("leaguePkchange"), [this] { showleaguePkexchange(); }, GeneralBtn::quiet);
    addButton("entryBtn", w("entryleaguePk"), [this] { entryleague(); })->visible(false);
    put("badge", CommonUIGet::getProp(WarConst::badge, {.showTip = false}));
    showBadges();
}

// --- A side ---------------------------------------------------------------------------------------------------------

void LeaguePkPanel::turnTo(int side)
{
    sta_ = side;
    tabs_->showTabs(side - 1);
    if (leaguePkBuildingPanel_)
        leaguePkBuildingPanel_->leave();
    mediator_.askSide(side);
    tabs_->curIndex = -1; // until the answer is there, another tap asks again
}

Ref<WarSide> LeaguePkPanel::sideShown()
{
    Ref<WarSide>& side = sta_ == WarConst::attack ? leagueLaunchPanel_ : leagueDefend_;
    if (side)
        return side;
    if (sta_ == WarConst::attack)
        side = make<leaguePkLaunchPanel>(mediator_);
    else
        side = make<leaguePkDefendPanel>(mediator_);
    side->chosen = [this](int building) { select(building); };
    return side;
}

void LeaguePkPanel::setData(const Ref<LeagueKickData>& war)
{
    data_ = war;
    for (const Ref<WarSide>& side : {leagueLaunchPanel_, leagueDefend_})
        if (side)
            side->leave();
    tabs_->showTabs(sta_ - 1);
    const Ref<WarSide> side = sideShown();
    side->initData(war);
    insert(side, 0);
    part("entryBtn")->visible(false);
}

void LeaguePkPanel::select(int building)
{
    selected_ = building;
    part("entryBtn")->visible(building != 0);
}

// --- Its rooms ------------------------------------------------------------------------------------------------------

void LeaguePkPanel::entryleague() const
{
    if (WarSide::isOn(*data_))
        mediator_.askRooms(selected_);
    else
        CommonUIGet::alertBox(w("notstart2"));
}

// A match that began there may have brought badges.
LeaguePkBuildingPanel& LeaguePkPanel::rooms()
{
    if (!leaguePkBuildingPanel_) {
        leaguePkBuildingPanel_ = add(make<LeaguePkBuildingPanel>(mediator_));
        leaguePkBuildingPanel_->on(events::removed, this, [this] { showBadges(); });
    }
    leaguePkBuildingPanel_->setType(selected_, sta_, *data_);
    return *leaguePkBuildingPanel_;
}

void LeaguePkPanel::showLeaguePkBuildingPanel(const LeagueKickPKAllData& all)
{
    rooms().updateComPoint(sta_ == WarConst::attack ? all.pkAttackList : all.pkDefendList);
    if (leaguePkBuildingPanel_->parent() != this)
        add(leaguePkBuildingPanel_);
}

void LeaguePkPanel::updateLeaguePkBuildingPanel(const List<Ref<LeagueKickPKData>>& changed, int building)
{
    if (selected_ != 0 && building == selected_)
        rooms().updateComPoint(changed);
}

// --- Badges ---------------------------------------------------------------------------------------------------------

void LeaguePkPanel::showBadges()
{
    write("exchangTxt", w("ExchangeEqunum", badgesOwned()));
}

void LeaguePkPanel::showleaguePkexchange()
{
    if (badgesOwned() < WarConst::badgesAnArticle)
        CommonUIGet::alertBox(w("ExchangeEquFail", badgesOwned()));
    else
        CommonUIGet::confirmBox(w("confirmExchangeEqu"), this, [this] { mediator_.exchange(); });
}

}
