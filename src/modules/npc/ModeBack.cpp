#include "modules/npc/ModeBack.h"

#include "common/Service.h"
#include "common/stores/NpcConst.h"
#include "modules/npc/NpcMediator.h"

namespace npc {

namespace {

constexpr int allwordtid = 133; // the world team

}

ModeBack::ModeBack(NpcMediator& mediator)
    : TourMap(mediator, "Npc_ModeBack", "worldTour")
{
    name = "modeBack";
    for (const auto& [id, teamName] : NpcConst::kxlTeams)
        addStage(id);
    addStage(allwordtid);
}

void ModeBack::showStages(const PkNpcDataList& list, const std::set<int>& beaten)
{
    using State = NpcItem::State;
    for (const auto& [logo, stage] : stages_) {
        stage->config = NpcConst::listTeam[NpcConst::idOf(std::clamp(list.type, 0, NpcConst::starTour), logo)];
        stage->show(!stage->config ? State::deserted : beaten.contains(logo) ? State::beaten : State::open);
    }
    stages_[allwordtid]->visible(list.list.size() >= NpcConst::kxlTeams.size());
    if (list.list.size() == stages_.size())
        sendCoach(w("wangchaoWin"), "GloryTripBtn", [this] { mediator_.ask(Service::LEAGUEGAMESTARTVIREOTEAM); });
}

}
