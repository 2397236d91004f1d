#include "modules/wpGame/Tournaments.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/OtherClub.h"
#include "common/stores/Honor.h"
#include "common/stores/RookieConst.h"
#include "platform/Text.h"

namespace wpGame {

namespace {

const std::map<std::string, int> levelOfPicture {{"WpGameQuickMC", 0}, {"WpGameRapidFreeMC", 0},
    {"WpGamePlayerMC", RookieConst::wpGameBtn2}, {"WpGameWeekendMC", RookieConst::wpGameBtn2},
    {"WpGameEquipMC", RookieConst::wpGameBtn2}, {"WpGameBallMC", RookieConst::wpGameBtn2},
    {"WpGameStoreMC", RookieConst::wpGameBtn3}, {"WpGamePlayerMCcard", RookieConst::wpGameBtn4},
    {"WpGameRapidFreeMC128", RookieConst::wpGameBtn4}};

void addTo(Reward& reward, const std::string& kind, const std::string& value, const Words& w)
{
    if (kind == "moneyFP" || kind == "moneyFK") {
        reward.text += w(kind == "moneyFP" ? "fundAward" : "ballAward", text::escaped(value)) + " ";
    } else if (kind == "p") {
        reward.text += w.raw(value).truth() ? w(value) + " " : "";
    } else if (kind == "equi") {
        std::ranges::copy(Prize::listed(Prize::equipment, value, "|"), std::back_inserter(reward.equipment));
    } else if (kind == "propId") {
        std::ranges::copy_if(Prize::listed(Prize::item, value, "|"), std::back_inserter(reward.items),
            [](const Prize& item) { return item.count != 0; });
    }
}

}

Ref<GameRule> ruleOf(int pkId)
{
    const Ref<GameRule> rule = PKGroupConstants::gameRuleArr[pkId];
    return rule && rule->config ? rule : nullptr;
}

bool isInstant(int pkId)
{
    const Ref<GameRule> rule = PKGroupConstants::gameRuleArr[pkId];
    return rule && rule->open == 1;
}

bool isOwn(const Ref<PKGroupUserData>& club)
{
    return club && OtherClub::isOwn(club->teamId);
}

bool isListed(const PKGroupData& tournament, const TeamData& club)
{
    const Ref<GameRule> rule = ruleOf(tournament.pkId);
    if (!rule || !levelOfPicture.contains(rule->bg) || club.grade < levelOfPicture.at(rule->bg))
        return false;
    return club.honorId == Honor::moderator || (club.grade >= rule->config->minGrade && club.grade <= rule->config->maxGrade)
        || tournament.exitsMe == 1 || tournament.pkId == ConstantNames::WpGame_Stone;
}

void sortForHall(const List<Ref<PKGroupData>>& tournaments)
{
    tournaments.sort([](const Ref<PKGroupData>& a, const Ref<PKGroupData>& b) {
        return std::pair(*b->currSize, a->pkId) < std::pair(*a->currSize, b->pkId);
    });
}

std::string feeOf(const PKGroupConfigData& config, const Words& w)
{
    const std::string fee = (config.moneyFK != 0 ? w("ballAward", *config.moneyFK) + "  " : "")
        + (config.moneyFP != 0 ? w("fund", *config.moneyFP) : "");
    return fee.empty() ? w("free") : fee;
}

// In a long list the fourth place is told together with the places behind it.
std::vector<Reward> rewardsOf(const PKGroupConfigData& config, const Words& w)
{
    std::vector<Reward> rewards;
    for (const Ref<PKGroupGiftData>& line : config.giftList) {
        std::string number = line->key;
        if (const std::size_t dash = number.find('-'); dash != number.npos)
            number.erase(dash, 1);
        Reward reward {line->key, text::toInt(number)};
        if (number.empty() || (reward.picture == 4 && config.giftList.size() > 4))
            continue;
        if (reward.picture == 58)
            reward.picture = 48;
        for (const std::string& item : text::split(*line->val, ";"))
            if (const std::vector<std::string> pair = text::split(item, "="); pair.size() == 2)
                addTo(reward, pair[0], pair[1], w);
        rewards.push_back(std::move(reward));
    }
    return rewards;
}

}
