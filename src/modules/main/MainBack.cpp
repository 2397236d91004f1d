#include "modules/main/MainBack.h"

#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Stage.h"
#include "modules/main/showModule.h"
#include "records/club.h"

namespace hub {

namespace {

constexpr double foldLeft = 10, foldSeconds = 0.5;
constexpr int firstLevelWithGuide = 6, lastLevelWithGuide = 19;

}

MainBack::MainBack()
    : View("Main_MainBack", "Main")
    , mc_task(part<Clip>("mc_task"))
    , bottomBar(make<BottomBar>())
    , teamInfo(make<ClubBar>())
    , statusBar(make<StatusBar>())
    , topBar(make<TopBar>())
    , fold_(make<Flexible>(art::make("Btn_Flexible")))
{
    foldBottomBar();
    add(teamInfo);
    add(statusBar);
    teamInfo->onTap("logoBtn", [this] { topBar->switchState(); });

    write("mc_task/icon/txt", w("taskReward"));
    onTap("mc_task", [] { showModule("Task"); });
    mc_task->atFrame(1, [this] { restBeneathWindows(); });
    showTask(false);
}

void MainBack::foldBottomBar()
{
    const Ref<Clip> handle = fold_->switchDis.as<Clip>();
    handle->name = "foldBtn";
    ObjUtil::setButton(handle);
    const Ref<DisplayObject> arrow = handle->child<DisplayObject>("bg");
    arrow->rotation(90);

    bottomBar->fit(Global::mainWidth - foldLeft - handle->width() - fold_->gap - 8);
    fold_->duration = foldSeconds;
    fold_->set(Flexible::right, bottomBar);
    fold_->startOpen();
    fold_->onChange = [this, arrow] { Tween::to(arrow, foldSeconds, {.rotation = fold_->isOpen() ? 90 : 0}); };
    fold_->place(foldLeft, Global::mainHeight - handle->height());
    add(fold_);
}

void MainBack::unfoldBottomBar()
{
    if (!fold_->isOpen())
        fold_->open();
}

void MainBack::show(const BarState& state)
{
    noRoomForTask_ = state.task;
    if (state.task || saveTaskState_)
        mc_task->visible(!state.task);
    teamInfo->part("bar")->visible(!state.hideBar);
    teamInfo->visible(state.hd);
    fold_->visible(state.bt);
    if (!state.tp)
        topBar->dismiss();
    statusBar->show(state.sta);
}

void MainBack::keepToStrip(bool keep)
{
    teamInfo->keepToStrip(keep);
    add(keep ? Ref<DisplayObject>(teamInfo) : statusBar);
}

void MainBack::showTask(bool rewardWaits)
{
    saveTaskState_ = rewardWaits;
    mc_task->visible(rewardWaits && !noRoomForTask_);
    if (rewardWaits)
        mc_task->play();
    else
        mc_task->stopAt(1);
}

// Its hops would have the whole screen drawn for nothing, so it stays in the pause between two of them.
void MainBack::restBeneathWindows()
{
    constexpr int framesOfPause = 15;
    const Rect box = mc_task->boundsIn(stage());
    const Point middle {box.x + box.width / 2, box.y + box.height / 2};
    if (stage() && mc_task->playing() && !stage()->touchedAt(middle)->isInside(mc_task.get()))
        mc_task->playFrom(mc_task->frames() - framesOfPause);
}

void MainBack::levelChanged()
{
    const int level = Global::myTeamInfo->grade;
    if (level == RookieConst::upGrade7 || level == RookieConst::jingjia)
        statusBar->removeIcon();
    if (level >= firstLevelWithGuide && level <= lastLevelWithGuide)
        bottomBar->showGuideButton(true);
    bottomBar->updateBtns();
}

}
