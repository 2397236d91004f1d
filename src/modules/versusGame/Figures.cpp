#include "modules/versusGame/Figures.h"

#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "modules/versusGame/VersusConst.h"
#include "platform/Text.h"

#include <numeric>

namespace versusGame {

namespace {

int membersAmong(const std::vector<int>& playerIds, const std::string& members)
{
    int found = 0;
    for (const int member : text::integers(members))
        found += int(std::ranges::count(playerIds, member));
    return found;
}

void addRatings(Figures& figures, int playerId)
{
    if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId)) {
        figures.attack += player->attrCap;
        figures.defence += player->guaCap;
    }
}

int raised(int figure, int percent)
{
    return int(std::ceil(figure + double(percent) * figure * 0.01));
}

}

Figures figuresOfClub(const std::vector<int>& playerIds, int attackPercent, int defencePercent)
{
    Figures sum;
    const auto add = [&sum](double attack, double defence) { sum = {int(sum.attack + attack), int(sum.defence + defence)}; };
    for (const int id : playerIds) {
        const Player::Ability worn = Player::getAbilityByPlayer(id);
        const Player::Rating cards = Player::getSingleCard(id);
        add(worn.equAttack, worn.equDefence);
        addRatings(sum, id);
        add(cards.attack, cards.defence);
    }
    if (const Player::AbilitySource club = Player::getTeamAbilitySource();
        membersAmong(playerIds, club.groupPlayers) == VersusConst::side)
        add(club.groupAttack, club.groupDefence);
    return {raised(sum.attack, attackPercent), raised(sum.defence, defencePercent)};
}

Figures figuresOfComputer(const std::vector<int>& playerIds, int bonus)
{
    Figures sum;
    for (const int id : playerIds)
        addRatings(sum, id);
    const auto combination = std::ranges::find_if(Player::vireoPlayer,
        [&](const Player::VireoTeam& one) { return membersAmong(playerIds, one.player) >= VersusConst::side; });
    if (combination != Player::vireoPlayer.end())
        sum = {int(sum.attack * combination->ad + sum.attack), int(sum.defence * combination->cd + sum.defence)};
    return {sum.attack + bonus / 2, sum.defence + bonus / 2};
}

std::vector<int> randIndex(int score)
{
    constexpr int seconds = VersusConst::gameSeconds, usual = 2;
    const int more = std::clamp(score, 0, 3 * seconds) - usual * seconds;
    std::vector<int> slots(seconds, usual);
    if (more >= 0) {
        std::fill_n(slots.begin(), more, usual + 1);
    } else {
        std::fill_n(slots.rbegin(), (1 - more) / 2, 0);
        slots.front() += -more % 2;
    }
    for (int& slot : slots)
        std::swap(slot, slots[std::size_t(ObjUtil::getEvenRandomInt(0, seconds - 1))]);
    return slots;
}

std::vector<int> indexAgain(int score, const std::vector<int>& last)
{
    return !last.empty() && std::accumulate(last.begin(), last.end(), 0) == score ? last : randIndex(score);
}

}
