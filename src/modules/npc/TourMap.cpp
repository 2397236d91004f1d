#include "modules/npc/TourMap.h"

#include "common/kit/CommonUIGet.h"
#include "common/stores/NpcConst.h"
#include "common/util/ObjUtil.h"
#include "modules/npc/CoachSpeakMC.h"
#include "modules/npc/NpcMediator.h"
#include "modules/npc/PlainMC.h"

namespace npc {

TourMap::TourMap(NpcMediator& mediator, std::string_view symbol, const char* heading)
    : View(symbol, "Npc")
    , mediator_(mediator)
    , plainMc_(add(make<PlainMC>()))
{
    write("heading", w(heading));
}

TourMap::~TourMap() = default;

void TourMap::addStage(int logo)
{
    const Ref<NpcItem>& stage = stages_[logo] = NpcItem::addTo(*this, logo, w("kxlTeams" + std::to_string(logo % 1000)));
    stage->offer([this, stage = stage.get()] {
        if (!stage->config)
            return CommonUIGet::alertBox(w("nobodyWaits"));
        mediator_.showNpcPane(stage->config->teamId);
    });
}

Ref<NpcItem> TourMap::stageOf(int teamId) const
{
    const Ref<NpcConfig> config = NpcConst::listTeam[teamId];
    return config && stages_.contains(config->logo) ? stages_.at(config->logo) : nullptr;
}

bool TourMap::isOpen(int teamId) const
{
    return stageOf(teamId) && !stageOf(teamId)->isPk;
}

void TourMap::initData(const Ref<PkNpcDataList>& list)
{
    std::set<int> beaten;
    int last = 0;
    for (const Ref<PkNpcData>& entry : list->list)
        if (const int id = int(ObjUtil::toNumber(entry->npcTeamId)); stageOf(id)) {
            beaten.insert(NpcConst::listTeam[id]->logo);
            last = id;
        }
    writeHtml("gamenum", DailyMatches {list->maxDayNum}.label());
    write("beatenCount", w("beatenCount", beaten.size(), stages_.size()));
    dismissCoach();
    showStages(*list, beaten);
    if (last == 0)
        plainMc_->visible(false);
    showPlain(last);
}

void TourMap::showPlain(int teamId)
{
    if (stageOf(teamId))
        plainMc_->flyTo(NpcConst::listTeam[teamId]->logo);
}

void TourMap::sendCoach(const std::string& html, const std::string& button, Task act)
{
    coach_ = add(make<CoachSpeakMC>(html, button, std::move(act)));
}

void TourMap::dismissCoach()
{
    remove(std::exchange(coach_, nullptr).get());
}

}
