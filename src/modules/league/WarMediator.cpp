#include "modules/league/WarMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "modules/league/LeaguePkListPanel.h"
#include "modules/league/LeaguePkPanel.h"
#include "modules/league/LeaguePkRecordPanel.h"

namespace league {

namespace {

const std::map<std::string, const char*> declarationWords = {
    {"-1", "youhadlaunched"},
    {"0", "launchsucc"},
    {"103007", "notstart"},
    {"103008", "startoolow"},
    {"103009", "bloodiszero"},
    {"103010", "cannotlaunchtwice"},
    {"103011", "timesup"},
    {"103012", "cannotpkovermembers"},
    {"103013", "grandisnot25"},
    {"103014", "youhadlaunchedother"},
    {"103015", "Pking"},
    {"103025", "you'renotleagueCreate"},
};

}

WarMediator::WarMediator(const Ref<LeagueBack>& view)
    : Mediator("leagueWarMediator", view, "League")
    , back_(view)
{
    using M = WarMediator;
    on("showLeaguePk", &M::showLeaguePk);
    on("dropTabs", &M::dropTabs);
    on("propChange", &M::showBadges);
    hears(Service::LEAGUEPKMAIN, "leaguePkInfo", &M::respondToLeaguePkInfo);
    hears(Service::LEAGUESIGHLIST, "leaguePkList", &M::respondToLeaguePkList);
    hears(Service::LEAGUEPKSELECTTARGETLEAGUE, "leaguePkSelectTargetLeague", &M::respondToLeaguePkSelectTargetLeague);
    hears(Service::LEAGUEPKSEEDETAIL, "leagerPkseedetail", &M::respondToLeagerPkseedetail);
    hears(Service::LEAGUEPK_TOPICLEAGUE, "leaguePkTopicLeague", &M::respondToLeaguePkTopicLeague);
    hears(Service::LEAGUEPKLAUNCHPK, "launchPk", &M::sayIfRefused);
    hears(Service::LEAGUEPKLAUNCHPK_CANCEL, "launchPkCancle", &M::sayIfRefused);
    hears(Service::LEAGUEPKDEFENDPK, "defendPk", &M::sayIfRefused);
    hears(Service::LEAGUERECOVER, "leagueRecover", &M::respondToLeagueRecover);
    hears(Service::LEAGUEPKRECORD, "leaguePkRecord", &M::respondToLeaguePkRecord);
    hears(Service::LEAGUEPK_GETREWARD, "leaguePkGetReaward", &M::respondToLeaguePkGetReaward);
    hears(Service::LEAGUEPK_RECEIVE_AWARD, "leaguePkReceiveAward", nobody);
}

WarMediator::~WarMediator() = default;

// The club has another league, or none.
void WarMediator::dropTabs()
{
    back_->remove(leagueRecord_.get());
    leaguePkPanel_ = nullptr;
    pkListPanel_ = nullptr;
    leagueRecord_ = nullptr;
}

// --- The two sides --------------------------------------------------------------------------------------------------

void WarMediator::showLeaguePk()
{
    if (!leaguePkPanel_)
        leaguePkPanel_ = make<LeaguePkPanel>(*this);
    leaguePkPanel_->turnTo(WarConst::defence);
    back_->show(leaguePkPanel_);
    sendNotification("closeOther", leaguePkPanel_->name);
}

// He has left the other side, and the lists that were asked for there come too late.
void WarMediator::askSide(int side) const
{
    for (const Ref<LeagueLines>& list : {Ref<LeagueLines>(pkListPanel_), Ref<LeagueLines>(leagueRecord_)})
        if (list)
            list->awaited = false;
    ask(Service::LEAGUEPK_CLEANLISTEN, {}, Overlay::none);
    ask(Service::LEAGUEPKMAIN, {{"stat", side}});
}

// It fills its own side. By now he may have turned to the other.
void WarMediator::respondToLeaguePkInfo(Ref<LeagueKickData> war, const Echo& asked)
{
    if (leaguePkPanel_ && !asked.unasked())
        leaguePkPanel_->setData(war, asked["stat"].integer());
}

// --- Declaring war --------------------------------------------------------------------------------------------------

void WarMediator::openTargets()
{
    if (!pkListPanel_)
        pkListPanel_ = make<LeaguePkListPanel>(*this);
    pkListPanel_->awaited = true;
    askTargets(1);
}

void WarMediator::askTargets(int page, const std::optional<std::string>& name) const
{
    Value params = {{"pageNo", page}, {"pageSize", LeaguePkListPanel::rowsAPage}};
    if (name)
        params.set("leagerName", *name);
    ask(Service::LEAGUESIGHLIST, params);
}

void WarMediator::respondToLeaguePkList(Ref<LeagerSignList> targets, const Echo& asked)
{
    if (asked.unasked() || !pkListPanel_ || !pkListPanel_->opensOver(*leaguePkPanel_))
        return;
    pkListPanel_->initData(*targets, asked["leagerName"]);
    back_->show(pkListPanel_);
}

void WarMediator::declareWar(int leagueId) const
{
    ask(Service::LEAGUEPKSELECTTARGETLEAGUE, {{"targetLeagueId", leagueId}});
}

void WarMediator::respondToLeaguePkSelectTargetLeague(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    const auto word = declarationWords.find(reply->val);
    CommonUIGet::alertBox(word == declarationWords.end() ? whyRefused(*reply) : w(word->second));
    if (reply->val == "0")
        ask(Service::LEAGUEPKMAIN, {{"stat", int(WarConst::attack)}});
}

// --- The rooms of a building ----------------------------------------------------------------------------------------

void WarMediator::askRooms(int building) const
{
    ask(Service::LEAGUEPKSEEDETAIL, {{"serviceId", building}}, Overlay::none);
}

// By now he may have chosen another building, whose name these rooms would bear.
void WarMediator::respondToLeagerPkseedetail(Ref<LeagueKickPKAllData> rooms, const Echo& asked)
{
    if (leaguePkPanel_ && asked["serviceId"] == leaguePkPanel_->selected() && !asked.unasked())
        leaguePkPanel_->showLeaguePkBuildingPanel(*rooms);
}

void WarMediator::respondToLeaguePkTopicLeague(Ref<TopicLeagueKickPKData> change)
{
    if (leaguePkPanel_)
        leaguePkPanel_->updateLeaguePkBuildingPanel(change->pkList, change->serviceId);
}

void WarMediator::openRoom(int building) const
{
    ask(spends(Service::LEAGUEPKLAUNCHPK), {{"buildId", building}}, Overlay::none);
    askRooms(building);
}

void WarMediator::cancelRoom(int building) const
{
    ask(Service::LEAGUEPKLAUNCHPK_CANCEL, {{"serviceId", building}});
    askRooms(building);
}

void WarMediator::defend(const LeagueKickPKData& room, int building) const
{
    ask(spends(Service::LEAGUEPKDEFENDPK), {{"attackTeamId", ObjUtil::toNumber(room.myTeamId)}, {"serviceId", building}},
        Overlay::none);
}

void WarMediator::sayIfRefused(Ref<DefaultData> reply)
{
    refused(*reply);
}

// --- Beside the rooms -----------------------------------------------------------------------------------------------

void WarMediator::repair(int building) const
{
    ask(spends(Service::LEAGUERECOVER), {{"buildId", building}});
}

void WarMediator::respondToLeagueRecover(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    CommonUIGet::alertBox(w("repairsucc"));
    ask(Service::LEAGUEPKMAIN, {{"stat", int(WarConst::defence)}});
}

void WarMediator::askRecords(int side)
{
    logType_ = side;
    if (!leagueRecord_)
        leagueRecord_ = make<LeaguePkRecordPanel>();
    leagueRecord_->awaited = true;
    ask(Service::LEAGUEPKRECORD, {{"logType", side}});
}

void WarMediator::respondToLeaguePkRecord(Ref<PKInfoDataList> records, const Echo& asked)
{
    if (!leagueRecord_ || asked["logType"] != logType_ || !leagueRecord_->opensOver(*leaguePkPanel_))
        return;
    leagueRecord_->updateComPoint(records->infoType == logType_ ? records->list : List<Ref<PKInfoData>>());
    back_->add(leagueRecord_);
}

void WarMediator::exchange() const
{
    ask(spends(Service::LEAGUEPK_GETREWARD), {{"propId", WarConst::badge}}, Overlay::none);
}

void WarMediator::respondToLeaguePkGetReaward(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("ExchangeEquSucc"));
}

void WarMediator::showBadges()
{
    if (leaguePkPanel_)
        leaguePkPanel_->showBadges();
}

}
