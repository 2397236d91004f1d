#include "modules/fansSupportFight/GroupRankList.h"

#include "common/kit/lists/ClubRow.h"
#include "modules/fansSupportFight/FansRules.h"

namespace fans {

GroupRankList::GroupRankList(std::string_view symbol, std::string ownName, const char* title)
    : FansPage(symbol, std::move(ownName))
{
    addWindow(w(title));
    addPages(7);
}

Ref<ClubRow> GroupRankList::rowOf(std::string_view symbol, const StarfansGroupRankData& club, int index)
{
    const Ref<ClubRow> row = make<ClubRow>(symbol);
    row->showPlace("rankTxt", index + 1);
    row->showClub("teamNameTxt", club.teamId, club.teamName, club.groupType == away ? "#ffffff" : "#ff7e00");
    row->write("groupNameTxt", *club.money);
    return row;
}

ContributionList::ContributionList(const StarFansGroupRankList& ranking)
    : GroupRankList("FSF_ContributionList", "contributionMC", "donationRankBank")
{
    writeTitles({{"contributionRank", "donorPlace"}, {"teamName", "clubName"}, {"num", "given"}, {"rfRank", "arenaPlace"}});
    const auto clubs = ranking.groupRankList;
    const auto key = [](const StarfansGroupRankData& club) { return std::pair(-std::max(0, *club.money), *club.areanaRank); };
    clubs.sort([&](const auto& a, const auto& b) { return key(*a) < key(*b); });
    showRows(clubs.count(), w("noClubs"), [clubs](int index) -> Ref<RowMC> {
        const Ref<ClubRow> row = rowOf("FSF_RankOfDonationROW", *clubs[index], index);
        row->write("areanaRankTxt", *clubs[index]->areanaRank);
        return row;
    });
}

FansGetMoneyfkList::FansGetMoneyfkList(const StarFansGroupRankList& ranking)
    : GroupRankList("FSF_FansGetMoneyfkList", "FansGetMoneyfkList", "fansRank")
{
    writeTitles({{"contributionRank", "place"}, {"teamName", "clubName"}, {"num", "won"}});
    const auto clubs = ranking.groupRankList;
    clubs.sort([](const auto& a, const auto& b) { return *a->money > *b->money; });
    showRows(clubs.count(), w("noClubs"),
        [clubs](int index) -> Ref<RowMC> { return rowOf("FSF_RankOfRewardROW", *clubs[index], index); });
}

}
