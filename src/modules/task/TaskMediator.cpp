#include "modules/task/TaskMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/waitBehind.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/stores/TaskConfig.h"
#include "common/util/matchIsShown.h"
#include "platform/Text.h"

namespace task {

namespace {

constexpr const char* notListed = "100402";

// Where a mission's "go" leads.
struct Link {
    enum How { panel, big, hubsPanel, hubsRoom };
    How how;
    std::string module;
    std::string notification {};
};

const std::map<int, Link> links = {
    {1, {Link::panel, "Scouts", "viewMyScout"}},
    {2, {Link::panel, "Draft", "openDraftHouse"}},
    {3, {Link::big, "Npc"}},
    {4, {Link::big, "LadderGame"}},
    {5, {Link::big, "Office", "showAnswer"}},
    {6, {Link::big, "PkHall", "showPkTableList"}},
    {7, {Link::big, "PkHall", "openTeamGroupPk"}},
    {8, {Link::hubsPanel, "League"}},
    {9, {Link::hubsRoom, "SwapHall"}},
    {10, {Link::big, "WpGame", "initWpGameHall"}},
    {11, {Link::big, "Npc"}},
};

std::string nameOfItem(int item)
{
    const Ref<PropsData> row = Prop::getProp(item);
    return row ? text::escaped(row->name) : std::to_string(item);
}

}

TaskMediator::TaskMediator(const Ref<View>& view)
    : Mediator("taskMediator", view, "Task")
    , taskBack(view)
    , firstList_(make<Needed>(*this, [] {
        if (!RookieConst::rookieMask) // the guide asks whether he tries again, or learns something else
            EngineInter::closeModule("Task");
    }))
{
    hears(Service::TASKLIST, "taskList", &TaskMediator::respondToTaskList);
    hears(Service::TASKCOMPLETE, "taskComplete", &TaskMediator::respondToTaskComplete);
    on("taskChange", &TaskMediator::respondToTaskChange);
    on("leagueChange", &TaskMediator::respondToLeagueChange);
    on("showTaskForActiveNormal", &TaskMediator::respondToShowTaskForActiveNormal);
    on("showTaskForActiveLeague", &TaskMediator::respondToShowTaskForActiveLeague);
}

void TaskMediator::onRegister()
{
    TaskConfig::myTask = nullptr;
    listtask();
    taskBack->on(events::added, this, [this] {
        if (taskPane)
            listtask();
    });
}

// --- The list -------------------------------------------------------------------------------------------------------

void TaskMediator::listtask()
{
    if (TaskConfig::myTask)
        showTaskPane(false);
    else if (taskPane)
        ask(Service::TASKLIST);
    else
        firstList_->ask(Service::TASKLIST);
}

void TaskMediator::fetchAgain(bool showLoading)
{
    TaskConfig::myTask = nullptr;
    if (taskPane && taskPane->stage())
        ask(Service::TASKLIST, {}, showLoading ? Overlay::shown : Overlay::none);
}

void TaskMediator::respondToTaskList(Ref<MissionList> missions)
{
    firstList_->forget();
    TaskConfig::myTask = missions;
    showTaskPane(true);
}

void TaskMediator::respondToTaskChange()
{
    fetchAgain(false);
}

void TaskMediator::respondToLeagueChange()
{
    fetchAgain(true);
}

void TaskMediator::respondToShowTaskForActiveNormal()
{
    taskShowId = TaskTabs::normal;
    listtask();
}

void TaskMediator::respondToShowTaskForActiveLeague()
{
    taskShowId = TaskTabs::league;
    listtask();
}

void TaskMediator::showTaskPane(bool refill)
{
    if (!taskPane) {
        taskPane = taskBack->add(make<TaskPane>(*this));
        refill = true;
    }
    if (refill)
        taskPane->initData(*TaskConfig::myTask);
    if (taskShowId)
        taskPane->showTab(*taskShowId);
}

// --- Rewards --------------------------------------------------------------------------------------------------------

void TaskMediator::getMoney(const MissionData& record)
{
    complete(record, {});
}

void TaskMediator::finishTask(const MissionData& record)
{
    constexpr int card = ConstantNames::Prop_TaskFinishCard;
    if (!ToShop::lacks(card, w("noFinishCard", nameOfItem(card))))
        complete(record, {{"flag", 1}});
}

void TaskMediator::complete(const MissionData& record, Value asked)
{
    promised_[record.id] = w("success") + rewardsOf(record);
    asked.set("missionId", int(record.id));
    ask(spends(Service::TASKCOMPLETE), asked);
}

std::string TaskMediator::rewardsOf(const MissionData& record) const
{
    const Ref<MissionConfig> mission = TaskConfig::list[record.id];
    const struct {
        const char *kind, *word;
        std::string unit {};
    } kinds[] = {{"moneyRP", "getRp"}, {"moneyFP", "getFp", Global::word("Million")}, {"moneyGX", "getGX"}, {"moneyJS", "getJS"}};
    std::vector<std::string> rewards, items;
    for (const auto& one : kinds)
        if (mission->getValue(one.kind))
            rewards.push_back(w(one.word, std::to_string(mission->amount(one.kind, TaskItem::getRate(record))) + one.unit));
    for (const int item : mission->items())
        items.push_back(nameOfItem(item));
    if (!items.empty())
        rewards.push_back(w("getProp", text::join(items, ",")));
    return text::join(rewards, ",");
}

void TaskMediator::respondToTaskComplete(Ref<DefaultData> reply, const Echo& asked)
{
    if (reply->val == notListed)
        fetchAgain(false);
    const auto promise = promised_.extract(asked["missionId"].integer());
    if (refused(*reply) || !promise)
        return;
    CommonUIGet::alertBox(promise.mapped());
    ask(Service::TASKLIST);
}

// --- Going there ----------------------------------------------------------------------------------------------------

void TaskMediator::addQuickEvent(int moduleId)
{
    if (!links.contains(moduleId))
        return;
    const Link& link = links.at(moduleId);
    const bool toRoom = link.how == Link::big || link.how == Link::hubsRoom || link.module == "Draft"; // by its doors
    if (matchIsShown() && toRoom) // it would open beneath it
        return CommonUIGet::alertBox(Global::error("100251"));
    if (link.how == Link::big)
        EngineInter::openBigModule(link.module, Callback(this, [this, &link] {
            if (!link.notification.empty())
                tell(link.module, link.notification);
            waitBehind(*this);
        }));
    else if (link.how == Link::panel)
        EngineInter::openPanelAndTell(link.module, link.notification);
    else
        tell("Main", "showModule", {}, link.module);
    if (link.how == Link::hubsRoom)
        waitBehind(*this);
}

}
