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

std::string MatchCheck::obstacle(const Reasons& own, const std::vector<Test>& tests, int leastStamina)
{
    const std::optional<Test> failing = firstFailing(tests, leastStamina);
    if (!failing)
        return "";
    const auto said = [](const std::string& reason, const char* module, const char* usual, int count = 0) {
        return reason.empty() ? Words(module)(usual, count) : reason;
    };
    switch (*failing) {
    case playing:
        return said(own.playing, "Npc", "noStartPk");
    case salaries:
        return said(own.salaries, "Npc", "teamSupCap");
    case stamina:
        return said(own.stamina, "PkHall", "powerLow");
    case squad:
        return said(own.squad, "Npc", "playerNotEnough", fitPlayers);
    }
    return "";
}

bool MatchCheck::passes(const std::vector<Test>& tests, const Reasons& own, int leastStamina)
{
    const std::string why = obstacle(own, tests, leastStamina);
    if (!why.empty())
        CommonUIGet::alertBox(why);
    return why.empty();
}
