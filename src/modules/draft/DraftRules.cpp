#include "modules/draft/DraftRules.h"

#include "common/Global.h"
#include "common/kit/Signing.h"
#include "common/stores/Talent.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace draft {

Allowance Allowance::of(const std::string& draftNum)
{
    const std::vector<std::string> counts = text::split(draftNum + "||", "|");
    return {Talent::getTalentById(DraftConst::secondFreeTalent) ? 2 : 1, text::toInt(counts[0]), text::toInt(counts[1])};
}

Allowance::Entry Allowance::entry(bool early) const
{
    if (finishFreeDraftNum + finishPayDraftNum >= freeDraftNum + DraftConst::payDraftNum)
        return Entry::noneLeft;
    if (early)
        return finishPayDraftNum < DraftConst::payDraftNum ? Entry::paid : Entry::nonePaidLeft;
    return finishFreeDraftNum < freeDraftNum ? Entry::free : Entry::paid;
}

std::vector<Ref<DraftUserData>> clubsOf(const DraftOneData& room)
{
    std::vector<Ref<DraftUserData>> clubs(room.teamList.begin(), room.teamList.end());
    if (*room.state == DraftConst::waiting || *room.state == DraftConst::drawing)
        std::ranges::sort(clubs, {}, [](const Ref<DraftUserData>& club) {
            const double id = ObjUtil::toNumber(club->teamId);
            return std::pair(id != Global::myTeamId, id);
        });
    return clubs;
}

int positionOf(const DraftOneData& room, double teamId)
{
    const std::vector<double> order = Signing::ids(*room.teamOrder);
    const auto found = std::ranges::find(order, teamId);
    return found == order.end() ? 0 : int(found - order.begin()) + 1;
}

int ownPickOf(const DraftOneData& room)
{
    const Ref<DraftSelData> pick
        = room.selList.find([](const Ref<DraftSelData>& one) { return ObjUtil::toNumber(one->teamId) == Global::myTeamId; });
    return pick ? pick->playerId : 0;
}

std::vector<Ref<PlayerData>> shownOf(const std::vector<Ref<PlayerData>>& pool, const std::string& position, bool showHurt)
{
    const std::size_t most = position.empty() && showHurt ? 32 : 16;
    std::vector<Ref<PlayerData>> shown;
    for (const Ref<PlayerData>& player : pool)
        if (shown.size() < most && text::lower(player->position).find(text::lower(position)) != std::string::npos
            && (showHurt || !*player->isHurt))
            shown.push_back(player);
    return shown;
}

}
