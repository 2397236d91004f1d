#include "modules/vireoTeam/MyVTTrainMC.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

namespace vireoTeam {

std::vector<int> savedTeam(const GroupData& group)
{
    return text::integers(*group.playerId);
}

MyVTTrainMC::MyVTTrainMC(VireoTeamMediator& mediator)
    : TrainPanel("VireoTeam_MyVTTrainMC", mediator, 2 * VT::lastCap)
{
    name = "MyVTTrainMC";
    write("pktrain", w("pkTrain"));
    part("attTile")->on(events::click, [this] { addAttDefVal(VT::attack); });
    part("defTile")->on(events::click, [this] { addAttDefVal(VT::defence); });
}

void MyVTTrainMC::showState()
{
    write("txt_point", std::to_string(data->topmqd > 0 ? 100LL * data->allmqd / data->topmqd : 0) + "%");
    if (data->step >= 20)
        return;
    data->cap < VT::lastCap ? showTraining() : showMessage(w("finishMyVt"));
}

bool MyVTTrainMC::mayBegin(int kind)
{
    if (std::ranges::all_of(savedTeam(*data), [](int id) { return bool(Player::getMyPlayerById(id)); }))
        return TrainPanel::mayBegin(kind);
    CommonUIGet::alertBox(w("noPlayer"));
    return false;
}

void MyVTTrainMC::lackCoupons() const
{
    CommonUIGet::alertBox(w("notBall"));
}

}
