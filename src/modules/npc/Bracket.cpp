#include "modules/npc/Bracket.h"

#include "common/util/ObjUtil.h"

namespace npc {

Bracket::Bracket(List<Ref<PKLeagueVsInfo>> vsList, int ownTeam)
    : vsList_(std::move(vsList))
    , ownTeam_(ownTeam)
{
}

int Bracket::Series::winner() const
{
    const bool over = home.wins == 4 || away.wins == 4 || std::int64_t(home.wins) + away.wins == 7;
    return !over ? 0 : home.wins > away.wins ? home.team : away.team;
}

std::optional<Bracket::Series> Bracket::getPkListByOrder(int order) const
{
    const Ref<PKLeagueVsInfo> found = vsList_.find([order](const Ref<PKLeagueVsInfo>& one) { return one->orderBy == order; });
    if (!found)
        return {};
    return Series {
        {int(ObjUtil::toNumber(found->homeId)), found->homeScore}, {int(ObjUtil::toNumber(found->awayId)), found->awayScore}};
}

int Bracket::champion() const
{
    const std::optional<Series> last = getPkListByOrder(final);
    return last ? last->winner() : 0;
}

Bracket::Outcome Bracket::outcome() const
{
    return champion() != 0 && champion() == ownTeam_ ? won : placing() != 0 ? out : stillIn;
}

int Bracket::placing() const
{
    for (int order = final; order > 0; --order) {
        const std::optional<Series> series = getPkListByOrder(order);
        const bool own = series && (series->home.team == ownTeam_ || series->away.team == ownTeam_);
        if (own && series->winner() != 0 && series->winner() != ownTeam_)
            return order == final ? 1 : order > 12 ? 2 : order > 8 ? 4 : 8;
    }
    return 0;
}

}
