// A league's buildings and their upgrades.
#include "practice/Leagues.h"
#include "practice/World.h"

namespace practice::leagueBuildings {

namespace {

Reply list(Guest& guest, const Value&)
{
    const ClubLeague league = leagues::of(guest.club);
    if (!league)
        return {"LeagerServiceList", Value::emptyTable()};
    return {"LeagerServiceList",
        {{"leagerServiceList", league.buildings()}, {"leagerId", league.id()},
            {"myMoneyFP", league.seat(guest.club.id())["moneyFP"]}, {"moneyFP", league.all["moneyFP"].integer()},
            {"moneyJS", league.all["moneyJS"].integer()}, {"type", league.postOf(guest.club)}}};
}

// The main building waits for the others, and they stay within one grade of it.
Reply upgrade(Guest& guest, const Value& asked)
{
    const ClubLeague league = leagues::of(guest.club);
    if (!league)
        return leagues::notInOne();
    if (league.postOf(guest.club) < LeagueConst::otherLead)
        return leagues::notAllowed();
    const int type = asked["type"].integer();
    Value building = league.building(type);
    const LeagerServiceConfig* const next = LeagueConst::getConfig(type, building["serviceGrade"].integer() + 1);
    if (!next)
        return refused("103040");
    const auto lags = [&](const Value& other) { return other["serviceGrade"].integer() < league.grade(); };
    if (type == LeagueConst::main && std::ranges::any_of(league.buildings(), lags))
        return refused("103041");
    if (next->grade > league.grade() + 1)
        return refused("103042");
    if (league.all["moneyJS"].integer() < next->js)
        return refused("103043");
    if (league.all["moneyFP"].integer() < next->fp)
        return refused("103044");
    league.add("moneyJS", -next->js);
    league.add("moneyFP", -next->fp);
    building.set("serviceGrade", next->grade);
    league.log(guest.club.name(), "把" + building["serviceName"].text() + "升到了" + std::to_string(next->grade) + "级");
    league.tellMembers();
    return done();
}

const Orders orders = {
    {"league-building", "TYPE GRADE: that building of the club's league has this grade",
        [](Order& order) { leagues::of(order.club).building(order.number(0)).set("serviceGrade", order.number(1)); }},
};

const Answers answers = {{Service::SERVICELIST, list}, {Service::LEAGUEUP, upgrade}};

}
}
