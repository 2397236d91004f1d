#include "modules/main/CapRaise.h"
#include "practice/World.h"

// What the hub asks about the club, and the few things that it changes itself.
namespace practice {

namespace {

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

Reply noted(Guest&, const Value&)
{
    return done();
}

const Answers answers = {
    {Service::UPDATEMONEYTOP, raiseCap},
    {Service::REPORT, noted},
    {Service::UNSAY, noted},
};

}
}
