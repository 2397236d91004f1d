#pragma once

#include "common/base/ListMC.h"
#include "records/npc.h"

namespace npc {

class NpcMediator;

// The table of one conference.
class LeagueGameRankBack final : public ListMC {
public:
    LeagueGameRankBack(NpcMediator& mediator, const Rect& room);
    void showData(const List<Ref<PKLeagueRank>>& lines);

    Ref<PKLeagueRank> meData; // the club's own line

private:
    Ref<RowMC> rowOf(const PKLeagueRank& line) const;

    NpcMediator& mediator_;
};

}
