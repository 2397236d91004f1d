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
        {.selected = 1, .x = part("tabTxt")->x(), .y = part("tabTxt")->y()}));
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
    if (leaguePkBuildingPanel_) {
        leaguePkBuildingPanel_->leave();
        leaguePkBuildingPanel_->awaited = false;
    }
    mediator_.askSide(side);
    tabs_->curIndex = -1; // until the answer is there, another tap asks again
}

Ref<WarSide> LeaguePkPanel::viewOf(int side)
{
    Ref<WarSide>& view = side == WarConst::attack ? leagueLaunchPanel_ : leagueDefend_;
    if (view)
        return view;
    if (side == WarConst::attack)
        view = make<leaguePkLaunchPanel>(mediator_);
    else
        view = make<leaguePkDefendPanel>(mediator_);
    view->chosen = [this, side](int building) { select(side, building); };
    return view;
}

void LeaguePkPanel::setData(const Ref<LeagueKickData>& war, int side)
{
    const Ref<WarSide> view = viewOf(side);
    view->initData(war);
    if (side != sta_)
        return;
    data_ = war;
    for (const Ref<WarSide>& any : {leagueLaunchPanel_, leagueDefend_})
        if (any)
            any->leave();
    tabs_->showTabs(sta_ - 1);
    insert(view, 0);
    part("entryBtn")->visible(false);
}

// While the answer of the other side stays out, he may go on with this one, and is on it again.
void LeaguePkPanel::select(int side, int building)
{
    selected_ = building;
    part("entryBtn")->visible(building != 0);
    if (building == 0)
        return;
    sta_ = side;
    tabs_->showTabs(side - 1);
}

// --- Its rooms ------------------------------------------------------------------------------------------------------

void LeaguePkPanel::entryleague()
{
    if (!WarSide::isOn(*data_))
        return CommonUIGet::alertBox(w("notstart2"));
    rooms().awaited = true;
    mediator_.askRooms(selected_);
}

LeaguePkBuildingPanel& LeaguePkPanel::rooms()
{
    if (!leaguePkBuildingPanel_)
        leaguePkBuildingPanel_ = make<LeaguePkBuildingPanel>(mediator_);
    return *leaguePkBuildingPanel_;
}

void LeaguePkPanel::fillRooms(const List<Ref<LeagueKickPKData>>& all)
{
    rooms().setType(selected_, sta_, *data_);
    rooms().updateComPoint(all);
}

void LeaguePkPanel::showLeaguePkBuildingPanel(const LeagueKickPKAllData& all)
{
    if (!rooms().opensOver(*this))
        return;
    fillRooms(sta_ == WarConst::attack ? all.pkAttackList : all.pkDefendList);
    if (!rooms().parent())
        add(leaguePkBuildingPanel_);
}

void LeaguePkPanel::updateLeaguePkBuildingPanel(const List<Ref<LeagueKickPKData>>& changed, int building)
{
    if (selected_ == 0 || building != selected_)
        return;
    const bool first = !leaguePkBuildingPanel_;
    fillRooms(changed);
    if (first)
        add(leaguePkBuildingPanel_);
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
