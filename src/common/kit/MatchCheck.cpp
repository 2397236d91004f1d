#include "common/kit/MatchCheck.h"

#include "common/Global.h"
#include "common/base/Words.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"

std::optional<MatchCheck::Test> MatchCheck::firstFailing(const std::vector<Test>& tests, int leastStamina)
{
    for (const Test test : tests)
        if ((test == playing && Global::isPkNow) || (test == salaries && Global::totalSalary > Global::topMoney)
            || (test == stamina && Player::playerPowerNotEnough(leastStamina))
            || (test == squad && !Player::getMyHealthPlayerNum().res))
            return test;
    return {};
}

bool MatchCheck::passes(const std::vector<Test>& tests)
{
    const std::optional<Test> failing = firstFailing(tests);
    if (failing)
        CommonUIGet::alertBox(reason(*failing));
    return !failing;
}

std::string MatchCheck::reason(Test failing)
{
    const Words campaign("Npc"), hall("PkHall");
    const std::string reasons[] {
        campaign("noStartPk"), campaign("teamSupCap"), hall("powerLow"), campaign("playerNotEnough", fitPlayers)};
    return reasons[failing];
}
