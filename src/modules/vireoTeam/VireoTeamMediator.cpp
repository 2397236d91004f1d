#include "modules/vireoTeam/VireoTeamMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Asker.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/Prize.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "modules/vireoTeam/MyVireoTeamIndex.h"
#include "modules/vireoTeam/StartVireoTeam.h"
#include "modules/vireoTeam/VireoTeamIndex.h"

namespace vireoTeam {

VireoTeamMediator::VireoTeamMediator(const Ref<View>& view)
    : Mediator("vireoTeamMediator", view, "VireoTeam")
    , back_(view)
{
    on("showVireoTeamIndex", &VireoTeamMediator::respondToShowVireoTeamIndex);
    on("showMyVireoTeamIndex", &VireoTeamMediator::respondToShowMyVireoTeamIndex);
    hears(Service::VIREOTEAMSTART, "vireoTeamStart", &VireoTeamMediator::respondToVireoTeamStart);
    hears(Service::VIREOTEAMENDTRAIN, "vireoTeamEndTrain", &VireoTeamMediator::respondToVireoTeamStart);
    hears(Service::VIREOTEAMMYSTART, "vireoTeamMyStart", &VireoTeamMediator::respondToVireoTeamMyStart);
    hears(Service::GETVIREOTEAMAWARD, "getVireoTeamAward", &VireoTeamMediator::respondToGetVireoTeamAward);
    hears(Service::VIREOTEAMSTARTTRAIN, "vireoTeamStartTrain", &VireoTeamMediator::respondToVireoTeamStartTrain);
    hears(Service::VIREOTEAMFINISHTRAIN, "vireoTeamFinishTrain", &VireoTeamMediator::respondToVireoTeamFinishTrain);
    hears(Service::VIREOTEAMADDVAL, "vireoTeamAddVal", &VireoTeamMediator::respondToPoints);
    hears(Service::VIREOTEAMRESET, "vireoTeamReset", &VireoTeamMediator::respondToPoints);
    hears(Service::VIREOTEAMSELECTPLAYER, "vireoTeamSelectPlayer", &VireoTeamMediator::respondToVireoTeamSelectPlayer);
}

// --- Into a group -----------------------------------------------------------------------------------------------------

void VireoTeamMediator::respondToShowVireoTeamIndex()
{
    const std::vector<int> groups = Player::getVireoTeam();
    if (groups.size() == 1)
        startVireoTeam(groups.front());
    else
        show(make<VireoTeamIndex>(*this, groups));
}

void VireoTeamMediator::respondToShowMyVireoTeamIndex()
{
    startVireoTeam(VT::myTeam);
}

void VireoTeamMediator::startVireoTeam(int groupId)
{
    entered_ = groupId;
    if (groupId == VT::myTeam)
        ask(Service::VIREOTEAMMYSTART);
    else
        ask(Service::VIREOTEAMSTART, {{"groupId", groupId}});
}

void VireoTeamMediator::respondToVireoTeamStart(Ref<GroupData> group)
{
    if (!addTeamGroupData(group))
        return;
    if (const Ref<TrainPanel> panel = getTrainMC(group->groupId))
        panel->show(group);
    else if (group->groupId != entered_)
        return; // he has gone on to another one
    else if (group->groupId == VT::myTeam)
        show(make<MyVireoTeamIndex>(*this, group));
    else
        show(make<StartVireoTeam>(*this, group));
}

void VireoTeamMediator::respondToVireoTeamMyStart(Ref<GroupData> group)
{
    if (addTeamGroupData(group) && entered_ == VT::myTeam)
        show(make<MyVireoTeamIndex>(*this, group));
}

Ref<TeamGroupData> VireoTeamMediator::entryOf(int groupId)
{
    return Player::teamInfo->teamGroupList.find([groupId](const Ref<TeamGroupData>& entry) { return entry->groupId == groupId; });
}

bool VireoTeamMediator::addTeamGroupData(const Ref<GroupData>& group) const
{
    if (!VT::teamStudyArr.contains(group->groupId)) {
        CommonUIGet::alertBox(w("noGroup"));
        return false;
    }
    latest[group->groupId] = group;
    const bool own = group->groupId == VT::myTeam;
    Ref<TeamGroupData> entry = entryOf(group->groupId);
    if (entry) {
        entry->jg = *group->jg;
        entry->fs = *group->fs;
    } else {
        entry = make<TeamGroupData>();
        entry->groupId = *group->groupId;
        if (own)
            entry->flag = 1;
        Player::teamInfo->teamGroupList.push(entry);
    }
    if (own)
        entry->playerId = *group->playerId;
    Player::count();
    return true;
}

void VireoTeamMediator::show(const Ref<BaseMC>& screen)
{
    screen->closesModule(this);
    back_->clear();
    back_->add(screen);
}

// --- The campaign -----------------------------------------------------------------------------------------------------

// The hall asks, for it is there to hear a refusal.
void VireoTeamMediator::startMatch(int groupId)
{
    backToHall();
    Asker {"Duplicate"}(Service::VIREOTEAMSTARTPK, {{"groupId", groupId}});
}

// A big module that opens closes this one.
void VireoTeamMediator::backToHall()
{
    const Ref<Mediator> alive(this);
    EngineInter::closeModule("Duplicate");
    EngineInter::openBigModule("Duplicate");
}

void VireoTeamMediator::respondToGetVireoTeamAward(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    const VT::Award award = VT::awd(asked["step"].integer());
    const std::string won = Prize {Prize::equipment, award.equ}.name() + "x1、" + Prize {Prize::item, award.prop}.name() + "x1";
    CommonUIGet::alertBox(w("awardsResult", ObjUtil::swapColor(won, "#ff0000")));
    if (asked["groupId"].integer() == entered_)
        startVireoTeam(entered_);
}

// --- The training -----------------------------------------------------------------------------------------------------

Ref<TrainPanel> VireoTeamMediator::getTrainMC(int groupId) const
{
    const Ref<Container> screen = back_->count() > 0 ? back_->at(0).as<Container>() : nullptr;
    const Ref<TrainPanel> panel
        = screen ? screen->find(groupId == VT::myTeam ? "MyVTTrainMC" : "VTTrainMC").as<TrainPanel>() : nullptr;
    return panel && panel->data->groupId == groupId ? panel : nullptr;
}

// None for a refusal, for a second reply, and when the panel has gone.
Ref<TrainPanel> VireoTeamMediator::panelThatGot(const DefaultData& reply, const Echo& asked) const
{
    return asked.unasked() || refused(reply) ? nullptr : getTrainMC(asked["groupId"].integer());
}

void VireoTeamMediator::respondToVireoTeamStartTrain(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked())
        refused(*reply);
}

// Until the group's new record is there, the panel would go on selling the end of the training.
void VireoTeamMediator::respondToVireoTeamFinishTrain(Ref<DefaultData> reply, const Echo& asked)
{
    if (panelThatGot(*reply, asked))
        startVireoTeam(asked["groupId"].integer());
}

void VireoTeamMediator::respondToPoints(Ref<DefaultData> reply, const Echo& asked)
{
    if (const Ref<TrainPanel> panel = panelThatGot(*reply, asked))
        panel->showAttDefVal();
}

// --- The own team -----------------------------------------------------------------------------------------------------

void VireoTeamMediator::respondToVireoTeamSelectPlayer(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply) && entered_ == VT::myTeam)
        startVireoTeam(VT::myTeam);
}

}
