#include "modules/main/CapRaise.h"
#include "common/ConstantNames.h"
#include "practice/World.h"

// What the hub asks about the club, and the few things that it changes itself.
namespace practice {

namespace {

Value activity(const PracticeServer& server, int id)
{
    return {{"sysAtvId", id}, {"status", 1}, {"startTime", server.date()},
        {"endTime", server.date(server.now() + 7 * PracticeServer::aDay)}};
}

// Until an order says otherwise, the player auction runs.
Value activitiesOf(const PracticeServer& server)
{
    List<Value> running = server.memory["activities"].list();
    if (!server.memory.has("activities"))
        running.push(activity(server, ConstantNames::Act_PlayerBid));
    return {{"sysAtvDataList", running}};
}

void runActivities(Order& order)
{
    PracticeServer& server = order.server;
    List<Value> running;
    for (std::size_t i = 0; i < order.words.size(); ++i)
        running.push(activity(server, order.number(i)));
    server.memory.set("activities", running);
    server.push(Service::ACTIVITYCHANGE, done());
}

Reply raiseCap(Guest& guest, const Value&)
{
    const int bought = guest.club.team()["priceFk"].integer();
    const auto raise = hub::CapRaise::after(bought);
    if (!raise)
        return refused("105110");
    if (!guest.club.pay(coupons, raise->price, "提高工资帽"))
        return tooLittle(coupons);
    guest.club.team().set("priceFk", bought + hub::CapRaise::amount);
    guest.club.tellSalaryCap();
    return done();
}

Reply shareReward(Guest& guest, const Value&)
{
    Value today = guest.club.today("share");
    if (!today["rewarded"].truth())
        guest.club.earn(funds, 20, "分享奖励");
    today.set("rewarded", true);
    return done();
}

Reply noted(Guest&, const Value&)
{
    return done();
}

const Answers answers = {
    {Service::UPDATEMONEYTOP, raiseCap},
    {Service::WXSHARE_AWARD, shareReward},
    {Service::ACTIVITYLIST,
        [](Guest& guest, const Value&) {
            return Reply {"SysAtvListData", activitiesOf(guest.server)};
        }},
    {Service::REPORT, noted},
    {Service::UNSAY, noted},
};

const OnLoad activities([](const Club& club, Value& load) { load.set("activeData", activitiesOf(club.server())); });

const Orders orders = {
    {"activities", "[ID]…: these run from now on, and no others", runActivities},
};

}
}
