// What a manager sets up for himself: the settings, the second password and the logo. And his gift codes.
#include "common/ConstantNames.h"
#include "platform/Text.h"
#include "practice/Accounts.h"
#include "practice/SecondPassword.h"
#include "practice/Talents.h"
#include "practice/World.h"

namespace practice {

bool secondPassword::opens(const Club& club, const std::string& password)
{
    return club.all["teamInfo"]["teamPwd"]["flag"] != 1 || accounts::hasPassword(club.kept("secondPassword"), password);
}

Reply secondPassword::wrong()
{
    return refused("105010");
}

namespace {

// --- The second password --------------------------------------------------------------------------------------------

constexpr double clearingTakes = 3 * PracticeServer::aDay;

Value passwordState(const Club& club)
{
    return club.all["teamInfo"]["teamPwd"];
}

Reply setPassword(Guest& guest, const Value& asked)
{
    const std::string password = asked.has("pwd") ? asked["pwd"].text() : "";
    if (password.empty() || password.size() > 6)
        return refused("105011");
    if (!secondPassword::opens(guest.club, asked.has("oldPwd") ? asked["oldPwd"].text() : ""))
        return secondPassword::wrong();
    accounts::setPassword(guest.club.kept("secondPassword"), password);
    passwordState(guest.club).set("flag", 1);
    passwordState(guest.club).set("isApplyReturn", 0);
    return done();
}

Reply testPassword(Guest& guest, const Value& asked)
{
    return secondPassword::opens(guest.club, asked["pwd"].text()) ? done() : secondPassword::wrong();
}

Reply clearPassword(Guest& guest, const Value&)
{
    Value state = passwordState(guest.club);
    if (state["flag"] != 1 || state["isApplyReturn"] == 1)
        return refused("105012");
    state.set("isApplyReturn", 1);
    guest.club.kept("secondPassword").set("clearedAt", guest.server.now() + clearingTakes);
    return done();
}

const OnLoad clearing([](const Club& club, Value& load) {
    Value state = passwordState(club);
    if (state["isApplyReturn"] != 1)
        return;
    const double left = club.server().left(club.kept("secondPassword")["clearedAt"].number(), clearingTakes);
    state.set("surplusTime", std::floor(left));
    if (left <= 0) {
        state.set("flag", 0);
        state.set("isApplyReturn", 0);
        state.set("lockPlayers", "");
        club.kept("secondPassword").table()->clear();
    }
    load["teamInfo"].set("teamPwd", state.copy());
});

// --- Settings and logo ----------------------------------------------------------------------------------------------

constexpr int lastFreeStep = 30;

Reply saveSettings(Guest& guest, const Value& asked)
{
    guest.club.team().set("config", asked["config"].text());
    return done();
}

Reply changeLogo(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int logo = asked["teamLogo"].integer();
    const bool system = logo >= ConstantNames::First_Team && logo <= ConstantNames::Last_Team;
    const bool personal = logo >= ConstantNames::First_PersonalLogo && logo <= ConstantNames::Last_PersonalLogo;
    if (!system && !personal)
        return refused("105020");
    const bool free = club.team()["helpStep"].integer() <= lastFreeStep || club.team()["teamLogo"].integer() == 0
        || (system && talents::worth(club, talents::freeLogo));
    if (!free && !club.take(ConstantNames::Prop_ChangeTeamLogo, 1, "更换队徽"))
        return lacksItem();
    club.team().set("teamLogo", std::to_string(logo));
    club.did("changeLogo");
    return done();
}

const Answers answers = {
    {Service::SYSSETTING, saveSettings},
    {Service::SETTINGSECONDLOCK, setPassword},
    {Service::TESTSECONDLOCK, testPassword},
    {Service::CLEARSECONDPWD, clearPassword},
    {Service::UPDATELOGO, changeLogo},
};

// --- Gift codes: each is good once for a club -------------------------------------------------------------------------

const std::map<std::string, std::vector<std::pair<int, int>>> codes {
    {"LANXING", {{117, 2}, {ConstantNames::Prop_ChangeTeamLogo, 1}}},
    {"MVP", {{118, 1}, {306, 1}}},
};

Value exchange(PracticeServer& server, const Value& form)
{
    const Club club(server, server.memory["clubs"][accounts::placeOf(form["userid"], form["serverid"])]);
    const auto code = codes.find(form["code"].text());
    if (!club || code == codes.end())
        return {{"ret", 1}, {"msg", "经理，没有这个礼包码，请再核对一下。"}};
    Value used = club.kept("giftCodes");
    if (used.has(code->first))
        return {{"ret", 2}, {"msg", "经理，这个礼包码已经兑换过了。"}};
    used.set(code->first, true);
    for (const auto& [item, count] : code->second)
        club.give(item, count, "礼包码");
    return {{"ret", 0}, {"msg", ""}};
}

const Pages pages = {{"/key/exchange", exchange}};

}

}
