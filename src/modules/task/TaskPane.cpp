#include "modules/task/TaskPane.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/belowClubBar.h"
#include "common/stores/RookieConst.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "display/Art.h"
#include "modules/task/TaskMediator.h"
#include "records/club.h"

namespace task {

namespace {

constexpr double columnWidth = 459, lineHeight = 144;
constexpr const char* tabWords[] = {"", "rookieTask", "mainTask", "normalTask", "leagueTask"};

// At these steps of the guide one tap claims all there is, and the guide goes on.
bool guideWaits()
{
    const int step = RookieConst::step();
    return step == RookieConst::logoAward || step == RookieConst::taskAward2 || step == RookieConst::useProp
        || step == RookieConst::taskAward5;
}

}

TaskPane::TaskPane(TaskMediator& mediator)
    : BaseMC("Task_TaskPane", "Task")
    , mediator_(mediator)
    , list_(add(TouchScrollPane::downOver(*part("taskTxt"))))
    , cards_(make<Container>())
    , highlight_(art::make("Task_TaskSelect"))
{
    name = "TaskPane";
    standBelowClubBar(*this);
    write("taskTitle", w("title"));
    const Rect her = part("secretary")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = this, .at = her, .kind = 2});
    list_->name = "missions";
    list_->isDisBar = false;
    highlight_->name = "chosen";
    highlight_->deaf = true;
    setClose(&mediator, "0", 0, 876, 12);
    addButton("getBtn", w("getJL"), [this] { getMoney(); });
    addButton(
        "finishBtn", w("finishTask"), [this] { mediator_.finishTask(*curTask->data); }, GeneralBtn::quiet);
    addButton("openBtn", w("goto"), [this] { mediator_.addQuickEvent(curTask->config->moduleId); });
}

void TaskPane::initData(const MissionList& missions)
{
    tabs_ = TaskTabs(missions, Global::myTeamInfo->grade, Global::myTeamInfo->leagerID != 0, curType);
    Global::hasTask = tabs_.claimable;
    if (!tabs_.claimable)
        tell("Main", "clearTask");
    addTabs();
    showTab(tabs_.opening);
}

void TaskPane::addTabs()
{
    std::vector<std::string> names;
    std::vector<Hear> shows;
    for (const TaskTabs::Type type : tabs_.tabs) {
        names.push_back(w(tabWords[type]));
        shows.emplace_back([this, type] { flush(type); });
    }
    remove(tab.get());
    tab = add(CommonUIGet::getTabs(names, shows, {.x = part("tabTxt")->x(), .y = part("tabTxt")->y()}));
}

void TaskPane::showTab(TaskTabs::Type type)
{
    if (TaskTabs::indexOf(type) >= std::ssize(tabs_.tabs))
        return;
    tab->showTabs(TaskTabs::indexOf(type));
    flush(type);
}

void TaskPane::flush(TaskTabs::Type type)
{
    curType = type;
    const List<Ref<MissionData>> records = tabs_.lists[type];
    cards_->clear();
    for (const Ref<MissionData>& record : records) {
        const int i = cards_->count();
        if (i == std::ssize(rows_)) {
            TaskItem* const row = rows_.emplace_back(make<TaskItem>()).get();
            row->place(i % 2 * columnWidth, i / 2 * lineHeight);
            row->on(events::click, [this, row] { taskClick(row); });
        }
        cards_->add(rows_[std::size_t(i)])->setData(record);
    }
    list_->source(cards_);
    list_->update();
    sayEmpty("emptyTxt", records.empty(), w("empty"));
    taskClick(!records.empty() && records.first()->isOk ? rows_.front().get() : nullptr);
}

void TaskPane::taskClick(TaskItem* row)
{
    curTask = row;
    highlight_->leave();
    if (row)
        row->insert(highlight_, 1);
    const bool guided = guideWaits();
    const bool open = row && !row->data->isOk;
    part("getBtn")->visible(guided || (row && !open));
    part("finishBtn")->visible(!guided && open && curType >= TaskTabs::normal);
    part("openBtn")->visible(open && leadsThere(*row));
    const bool showsWay = row ? !open || leadsThere(*row) : allLeadThere();
    write("hintTxt", w(showsWay ? "hint" : "hintNoWay"));
    part("hintTxt")->visible(!guided && cards_->count() > 0 && (!row || !showsWay));
}

bool TaskPane::leadsThere(const TaskItem& row) const
{
    constexpr int toPreSeason = 11;
    return curType >= TaskTabs::normal || row.config->moduleId == toPreSeason;
}

bool TaskPane::allLeadThere() const
{
    return std::all_of(
        rows_.begin(), rows_.begin() + cards_->count(), [this](const Ref<TaskItem>& row) { return leadsThere(*row); });
}

void TaskPane::getMoney()
{
    if (!guideWaits())
        return curTask && curTask->data->isOk ? mediator_.getMoney(*curTask->data) : taskClick(curTask);
    for (const Ref<MissionData>& record : tabs_.lists[curType])
        if (record->isOk)
            mediator_.getMoney(*record);
    EngineInter::closeModule("Task");
    tell("Rookie", "go");
}

void TaskPane::beClose()
{
    if (guideWaits())
        return getMoney();
    BaseMC::beClose();
    if (!EngineInter::hasSeat())
        tell("Main", "showModule", {}, "City");
}

}
