#pragma once

#include "common/PKGroupConstants.h"
#include "common/base/Words.h"
#include "common/kit/figures/Prize.h"
#include "records/club.h"
#include "records/tournaments.h"

// The rules of the hall: who sees which tournament, and what its places win.
namespace wpGame {

Ref<GameRule> ruleOf(int pkId); // none when the client cannot show that tournament
bool isInstant(int pkId); // signing up leads into its waiting room
bool isOwn(const Ref<PKGroupUserData>& club);

bool isListed(const PKGroupData& tournament, const TeamData& club);
void sortForHall(const List<Ref<PKGroupData>>& tournaments); // the fullest first

std::string feeOf(const PKGroupConfigData& config, const Words& w);

struct Reward {
    std::string places; // "1", "4-8"
    int picture = 0; // 1, 48
    std::string text; // markup
    std::vector<Prize> equipment; // one of these
    std::vector<Prize> items;
};
std::vector<Reward> rewardsOf(const PKGroupConfigData& config, const Words& w);

}
