#include "modules/pk/OperateBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/refusedInstead.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/OwnMatchButton.h"
#include "common/kit/windows/HoverTip.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/TacticsInfo.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "modules/pk/BtnMaskMC.h"
#include "modules/pk/HeadPanel.h"
#include "modules/pk/LookOnList.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/PkMediator.h"
#include "platform/Text.h"

namespace pk {

namespace {
constexpr int timeOutsAMatch = 2;
}

OperateBack::OperateBack(PkMediator& media, const Ref<Match>& match)
    : View(match->isStandBy ? "" : "Pk_OperateBack", "Pk")
    , lookOnMc(make<LookOnList>(match->pkData->seeTeamList))
    , media_(media)
    , match_(match)
{
    name = "operateMc";
    if (match->isStandBy) {
        offerOwnMatch();
        return;
    }
    isStoping = StateUtil::stopPkTimer->running();
    prepare(substitute_, "mc_players", "ChangePlayer", StateUtil::changePlayerTimer, [this] { showBenchPlayer(); });
    prepare(tactics_, "mc_tactical", "ChangeTactical", StateUtil::tacticalTimer, [this] { changeTactical(); });
    prepare(timeOut_, "mc_pause", "suspension", StateUtil::stopPkTimer, [this] {
        if (timeOutsLeft() > 0 && Clock::now() >= timeOutOverdue_)
            applyStop();
    });
    prepare(items_, "mc_prop", "UseProp", StateUtil::propTimer,
        [this] { *match_->pkData->isUseProsFlag ? useProp() : CommonUIGet::alertBox(w("noUserProp")); });
    if (!*match->pkData->isUseProsFlag)
        items_.button->filters({StateUtil::grayFilter});
    showTimeOuts();
    for (Control* control : {&substitute_, &tactics_, &timeOut_, &items_})
        if (control->timer->running())
            btnFreeze(*control);
}

OperateBack::~OperateBack() = default;

// Its word stands on the button, so a tip is needed only when it does not act.
void OperateBack::prepare(Control& control, const char* button, const char* word, const Ref<Timer>& timer, Task tapped)
{
    write(std::string(button) + "/txt", w(word));
    control.timer = timer;
    control.button = onTap(button, [&control, tapped = std::move(tapped)] {
        if (!control.mask)
            tapped();
    });
    for (const events::Type type : {events::rollOver, events::press, events::release, events::rollOut})
        control.button->on(type, [&control](Event& event) {
            control.button->child<Clip>("normal")->visible(event.type == events::release || event.type == events::rollOut);
        });
    HoverTip::on(
        control.button,
        [this, &control, word] {
            const bool timeOut = &control == &timeOut_;
            return !media_.running               ? ""
                : control.mask                   ? (timeOut ? w("noCanStop") : w("coolingDown", w(word)))
                : timeOut && timeOutsLeft() == 0 ? w("noStopLeft")
                                                 : "";
        },
        240);
}

void OperateBack::offerOwnMatch()
{
    remove(find("PkStatusBar").get());
    if (!Global::isPkNow)
        return;
    const Ref<View> button = add(make<OwnMatchButton>(w));
    HoverTip::whileOver(*button, "PkStatusTips", w("isPk"));
    button->scale(0.84); // beside the cheers
    button->place(PkBack::screen().right() - 7 - button->width(), Global::mainHeight - 52 - button->height());
}

// --- The actions ----------------------------------------------------------------------------------------------------

void OperateBack::showBenchPlayer()
{
    media_.clickChangePlayerBtn();
    tell("Tactical", "closeBack");
}

void OperateBack::changeTactical()
{
    const PKTeamInfoData& own = *match_->me.info;
    const Value tactics {
        {"att", *own.tacticsJG}, {"def", *own.tacticsFS}, {"enAtt", match_->tacEnAtt}, {"enDef", match_->tacEnDef}};
    Global::tactivalPK = true;
    EngineInter::openPanelAndTell("Tactical", "setPkTactical", tactics);
}

void OperateBack::useProp()
{
    tell("Tactical", "closeBack");
    EngineInter::closeModule("Prop");
    const Value::Function showBar = [](const Value&) { tell("Prop", "pKUseProp", {}, "getPKMyProp"); };
    tell("Main", "showModule", showBar, "Prop");
}

int OperateBack::timeOutsLeft() const
{
    return std::max(0, timeOutsAMatch - *match_->me.info->stopNum);
}

// Unless the server refuses, it answers only by the time-out itself. When none comes, the manager may ask again.
void OperateBack::applyStop()
{
    if (!media_.running)
        return;
    tell("Tactical", "closeBack");
    CommonUIGet::confirmBox(w("confirmStop", timeOutsLeft()), media_.running.get(), [this] {
        if (isStoping)
            return CommonUIGet::alertBox(w("noCanStop"));
        timeOutOverdue_ = Clock::now() + LoadingBar::patience;
        media_.ask(Service::PKAPPLYSTOP, {}, Overlay::none, Answer(this, [this](Bytes answer) {
            if (refusedIn(answer))
                timeOutOverdue_ = 0;
        }));
    });
}

// --- Cool-downs -----------------------------------------------------------------------------------------------------

void OperateBack::updateChangePlayerState(double clubId)
{
    if (clubId == Global::myTeamId)
        restart(substitute_);
}

void OperateBack::updateTactical(double clubId, const std::string& kind, const std::string& tacticId)
{
    if (clubId != Global::myTeamId || match_->isStandBy)
        return;
    restart(tactics_);
    const int type = text::toInt(kind), tactic = text::toInt(tacticId);
    if (type != TacticsInfo::attack && type != TacticsInfo::defence)
        return;
    (type == TacticsInfo::attack ? match_->me.info->tacticsJG : match_->me.info->tacticsFS) = tactic;
    media_.back->showMyAttOrDef(type, tactic);
}

void OperateBack::updatePropState(double clubId)
{
    if (clubId == Global::myTeamId)
        restart(items_);
}

void OperateBack::freezeProp()
{
    restart(items_);
}

void OperateBack::updatePkStopState()
{
    isStoping = true;
    for (Control* control : {&substitute_, &tactics_, &items_, &timeOut_})
        restart(*control);
}

void OperateBack::restart(Control& control)
{
    if (match_->isStandBy)
        return;
    control.timer->reset();
    btnFreeze(control);
}

void OperateBack::btnFreeze(Control& control)
{
    thaw(control);
    const bool timeOut = &control == &timeOut_;
    if ((isStoping && !timeOut) || (&control == &items_ && !*match_->pkData->isUseProsFlag))
        return;
    if (control.timer->currentCount() >= control.timer->repeatCount)
        return control.timer->reset();
    if (timeOut)
        control.button->filters({});
    control.mask = control.button->add(make<BtnMaskMC>(*control.button, control.timer, [this, &control, timeOut] {
        thaw(control);
        if (!timeOut)
            return;
        isStoping = false;
        showTimeOuts();
    }));
}

void OperateBack::thaw(Control& control)
{
    if (const Ref<BtnMaskMC> mask = std::exchange(control.mask, nullptr)) {
        mask->uninstallEvent();
        mask->leave();
    }
}

void OperateBack::showTimeOuts()
{
    timeOut_.button->button = timeOutsLeft() > 0;
    if (timeOutsLeft() == 0)
        timeOut_.button->filters({StateUtil::grayFilter});
}

void OperateBack::removeTimerEvent()
{
    for (Control* control : {&substitute_, &tactics_, &timeOut_, &items_})
        thaw(*control);
}

// --- Spectators -----------------------------------------------------------------------------------------------------

void OperateBack::updateViewNum(const std::string& clubName, const Int64& clubId, const std::string& flag)
{
    const List<Ref<PKSeeTeamData>>& spectators = match_->pkData->seeTeamList;
    const Ref<PKSeeTeamData> listed = spectators.find([&](const Ref<PKSeeTeamData>& one) { return one->teamId == clubId; });
    if (flag == "1" && !listed) {
        spectators.push(make<PKSeeTeamData>());
        spectators.last()->teamId = clubId;
        spectators.last()->teamName = clubName;
    } else if (flag == "-1") {
        spectators.remove(listed);
    }
    lookOnMc->init();
    lookOnMc->space();
}

}
