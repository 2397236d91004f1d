#include "modules/npc/VireoBack.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/NpcConst.h"
#include "common/util/RunTime.h"
#include "modules/npc/NpcMediator.h"

namespace npc {

namespace {

constexpr std::array pkOrders {4144, 4131, 4141, 4140, 4139, 4138, 4137, 4136, 4135, 4134, 4142};

}

VireoBack::VireoBack(NpcMediator& mediator)
    : TourMap(mediator, "Npc_VireoBack", "starTour")
{
    name = "vireoBack";
    RunTime::getInstance().setPicBack("npcVireoBack", this);
    for (const int id : pkOrders) {
        addStage(id);
        stages_[id]->config = NpcConst::listTeam[id];
    }
    const Task giveUp = [this] { mediator_.ask(spends(Service::LEAGUERESTARTWCMODE)); };
    addButton(
        "giveUpBtn", w("giveup"), [this, giveUp] { CommonUIGet::confirmBox(w("giveUpVT"), &mediator_, giveUp); },
        GeneralBtn::quiet);
}

void VireoBack::showStages(const PkNpcDataList& list, const std::set<int>& beaten)
{
    using State = NpcItem::State;
    bool reached = true;
    for (const int id : pkOrders) {
        stages_[id]->show(beaten.contains(id) ? State::beaten : reached ? State::open : State::locked);
        reached = beaten.contains(id);
    }
    if (!list.list.empty() && ObjUtil::toNumber(list.list.last()->npcTeamId) == pkOrders.back())
        sendCoach(w("vireoTeamFail"), "ReStartPkBtn", [this] {
            mediator_.ask(spends(Service::LEAGUERESTARTWCMODE));
            dismissCoach();
        });
}

}
