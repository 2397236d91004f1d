#include "platform/Json.h"
#include "practice/World.h"

// The orders that belong to no subject.
namespace practice {

namespace {

constexpr const char* aGift = "系统赠送";

void obeyAs(Order& order)
{
    order.said = Orders::obey(order.server, order.other(), order.from(1));
}

void pushRecord(Order& order)
{
    order.server.push(order.number(0), {order.word(1), order.words.size() > 2 ? order.from(2) : "{}"});
}

void earnMoney(Order& order)
{
    if (!order.word(0).starts_with("money") || !order.club.team().has(order.word(0)))
        throw std::invalid_argument("no club has money called " + order.word(0));
    order.club.earn(order.word(0), order.number(1), aGift);
}

void reachLevel(Order& order)
{
    order.club.earn(
        experience, std::max(0, Club::experienceFor(order.number(0)) - order.club.team()[experience].integer()), aGift);
}

void setField(Order& order)
{
    Value team = order.club.team();
    team.set(order.word(0), team[order.word(0)].isText() ? Value(order.from(1)) : Value(order.number(1)));
    order.club.tellMoney();
    order.club.tellSalaryCap();
}

void signPlayer(Order& order)
{
    order.club.sign(order.number(0), league::player(order.number(0))["price"].integer(), aGift);
}

const Orders orders = {
    {"help", ": this list", [](Order& order) { order.said = Orders::help(); }},
    {"as", "CLUB ORDER…: the order is about the club with that id", obeyAs},
    {"behave", ": no more mischief", [](Order& order) { order.server.behave(); }},
    {"cut-now", ": hangs up on everybody", [](Order& order) { order.server.hangUp(); }},
    {"push", "TYPE RECORD [JSON]: to every client, as in push 3000 DefaultData {\"val\": \"1\"}", pushRecord},
    {"next-day", ": the server's date goes 24 hours ahead", [](Order& order) { order.server.skip(PracticeServer::aDay); }},
    {"skip", "MINUTES: the server's date goes ahead", [](Order& order) { order.server.skip(order.number(0) * 60000.0); }},
    {"seed", "NUMBER: chance starts anew", [](Order& order) { order.server.generator.seed(unsigned(order.number(0))); }},
    {"earn", "MONEY AMOUNT: moneyFK coupons, moneyFP funds, moneyRP experience, moneyJF points; also less than 0", earnMoney},
    {"level", "LEVEL: the experience that the club lacks for it", reachLevel},
    {"set", "FIELD VALUE: of the club record; the client hears of money and cap, of the rest at its next login", setField},
    {"give", "ITEM [COUNT]: less than 0 takes away",
        [](Order& order) { order.club.give(order.number(0), order.number(1, 1), aGift); }},
    {"give-equipment", "KIND: a new article", [](Order& order) { order.club.giveEquipment(order.number(0), aGift); }},
    {"give-player", "PLAYER: he joins the bench", signPlayer},
    {"take-player", "PLAYER: he leaves", [](Order& order) { order.club.release(order.number(0), "合同到期"); }},
    {"get", "FIELD: of the club record", [](Order& order) { order.said = order.club.team()[order.word(0)].text(); }},
    {"show", ": all that is kept of the club", [](Order& order) { order.said = json::write(order.club.all); }},
};

}
}
