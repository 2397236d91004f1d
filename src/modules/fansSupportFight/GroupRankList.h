#pragma once

#include "modules/fansSupportFight/FansPage.h"

class ClubRow;

namespace fans {

// The clubs of one group by their coupons.
class GroupRankList : public FansPage {
protected:
    GroupRankList(std::string_view symbol, std::string ownName, const char* title);
    static Ref<ClubRow> rowOf(std::string_view symbol, const StarfansGroupRankData& club, int index);
};

// By what they gave; those who gave nothing by their place in the rank fight.
class ContributionList final : public GroupRankList {
public:
    explicit ContributionList(const StarFansGroupRankList& ranking);
};

// By what they won.
class FansGetMoneyfkList final : public GroupRankList {
public:
    explicit FansGetMoneyfkList(const StarFansGroupRankList& ranking);
};

}
