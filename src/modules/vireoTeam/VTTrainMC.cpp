#include "modules/vireoTeam/VTTrainMC.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/say.h"
#include "platform/Text.h"

namespace vireoTeam {

VTTrainMC::VTTrainMC(VireoTeamMediator& mediator, MoveOn moveOn)
    : TrainPanel("VireoTeam_VTTrainMC", mediator, VT::lastCap)
    , moveOn_(std::move(moveOn))
{
    name = "VTTrainMC";
}

void VTTrainMC::showState()
{
    counts_.came();
    write("traintitle", groupName());
    const auto count = [this](int kind) { return say::usedOf(getTrainNumByType(kind), VT::training(kind).limit); };
    writeHtml("trainnum", w("trainNum", count(VT::normal), count(VT::strong)));
    if (data->cap == VT::firstCap && data->step < 20) {
        showMessage(w("step1TrainOk", groupName()));
        const Task confirm = [this] { CommonUIGet::confirmBox(w("confirmContinue"), this, [this] { moveOn_(data); }); };
        state_->addButton("oneBtn", w("continuePk"), confirm)->name = "continueBtn";
    } else if (data->cap < VT::lastCap) {
        showTraining();
    } else {
        showMessage(w("finishAllTrain", groupName()));
    }
}

int VTTrainMC::getTrainNumByType(int kind) const
{
    const std::vector<std::string> counts = text::split(*data->addNum, "|");
    return kind <= std::ssize(counts) ? text::toInt(counts[std::size_t(kind - 1)]) : 0;
}

std::string VTTrainMC::priceOf(int kind) const
{
    return w(kind == VT::normal ? "nr" : "ns") + TrainPanel::priceOf(kind);
}

bool VTTrainMC::mayBegin(int kind)
{
    if (!TrainPanel::mayBegin(kind))
        return false;
    const bool usedUp = getTrainNumByType(kind) >= VT::training(kind).limit;
    if (usedUp && counts_.renew(Service::VIREOTEAMSTART, {{"groupId", *data->groupId}}, [this, kind] { beginTrain(kind); }))
        return false; // another day may have begun
    if (usedUp)
        CommonUIGet::alertBox(Global::error(kind == VT::normal ? "100872" : "100873"));
    return !usedUp;
}

void VTTrainMC::began(int kind)
{
    const auto count = [&](int of) { return std::to_string(getTrainNumByType(of) + (of == kind)); };
    data->addNum = count(VT::normal) + "|" + count(VT::strong);
    TrainPanel::began(kind);
}

void VTTrainMC::lackCoupons() const
{
    CommonUIGet::confirmBox(w("notBall"), this, ToShop::recharge, {.okText = w("recharge")});
}

}
