#include "practice/Talents.h"

#include "common/stores/talentTable.h"
#include "platform/Text.h"
#include "practice/PracticeServer.h"
#include "practice/match/Match.h"

namespace practice::talents {

namespace {

bool isWeekend(int day)
{
    constexpr int firstSaturday = 2;
    return (day - firstSaturday) % 7 < 2;
}

bool areFriends(const Club& club, const Club& other)
{
    constexpr int blackListed = 0;
    return std::ranges::any_of(
        club.friends(), [&](const Value& one) { return one["teamId"] == other.id() && one["type"].integer() != blackListed; });
}

}

List<Value> of(const Club& club)
{
    return club.all["teamInfo"]["talentList"].list();
}

int unspent(const Club& club)
{
    int points = club.team()["giftCount"].integer();
    for (const Value& one : of(club))
        points -= one["grade"].integer();
    return points;
}

int worth(const Club& club, Id talent)
{
    const int level = of(club).find([talent](const Value& one) { return one["id"].integer() == talent; })["grade"].integer();
    if (level < 1)
        return 0;
    const TalentRow& row = *std::ranges::find(talentTable, talent, &TalentRow::id);
    return text::toInt(text::split(row.config + 1, ",").at(std::min(level, row.grade) - 1));
}

void raiseRewards(Value& rewards, Match& match, const Club& club)
{
    const Club& rival = match.game.otherThan(*match.game.teamOf(club.id())).club;
    const bool won = match.winner().id == club.id();
    const auto when = [&club](bool holds, Id talent) { return holds ? worth(club, talent) : 0; };
    const int onAll = worth(club, dynasty) + when(won && !club.today("talents")["won"].truth(), firstWin)
        + when(match.fixture.kind == ConstantNames::League_Pk, pillarOfLeague);
    const std::pair<const char*, int> percents[] {
        {experience,
            worth(club, debriefing) + when(won && rival.level() > club.level(), underdog)
                + when(areFriends(club, rival), amongFriends)},
        {funds, worth(club, fullHouse)},
        {points, worth(club, goodName) + when(isWeekend(club.server().day()), weekend)},
    };
    for (const auto& [money, percent] : percents)
        if (const int amount = rewards[money].integer(); amount > 0) {
            rewards.set(money, raised(amount, onAll + percent));
            if (won)
                club.today("talents").set("won", true);
        }
}

}
