#include "common/ConstantNames.h"
#include "platform/Text.h"
#include "practice/Accounts.h"
#include "practice/Activities.h"
#include "practice/Chat.h"
#include "practice/World.h"

// Buying, giving, selling and recharging.
namespace practice {

namespace {

constexpr int mostAtOnce = 99;

Reply notOffered()
{
    return refused("100700");
}

bool isCount(const Value& count)
{
    return count.integer() >= 1 && count.integer() <= mostAtOnce;
}

// A shop that is open when the day ends still shows the hearts.
bool isOver(const Club& club, const Value& item)
{
    return item["id"] == ConstantNames::Prop_Heart && !activities::runs(club, ConstantNames::Act_LotteryDraw);
}

// --- The shop ---

Reply buyItems(Guest& guest, const Value& asked)
{
    constexpr std::pair<const char*, const char*> moneys[] = {{coupons, "fk"}, {funds, "fp"}, {points, "jf"}};
    const Value item = league::item(asked["propsId"].integer());
    const int type = asked["moneyType"].integer(), count = asked["num"].integer();
    if (type < 1 || type > 3 || !isCount(count) || item[moneys[type - 1].second].integer() < 1 || isOver(guest.club, item))
        return notOffered();
    const auto [money, price] = moneys[type - 1];
    if (!guest.club.pay(money, item[price].integer() * count, "购买" + item["name"].text()))
        return tooLittle(money);
    guest.club.give(item["id"].integer(), count, "商城购买");
    guest.club.did("buyItem", count);
    return done();
}

Reply buyEquipment(Guest& guest, const Value& asked)
{
    const Value kind = league::article(asked["equiId"].integer());
    const char* const money = asked["moneyType"] == 1 ? funds : points;
    if (kind[money].integer() < 1)
        return notOffered();
    if (!guest.club.pay(money, kind[money].integer(), "购买" + kind["name"].text()))
        return tooLittle(money);
    guest.club.giveEquipment(kind["id"].integer(), "商城购买");
    guest.club.did("buyEquipment");
    return done();
}

Reply exchangeMedals(Guest& guest, const Value& asked)
{
    const Value kind = league::article(asked["equiId"].integer());
    if (kind["xz"].integer() < 1)
        return notOffered();
    if (!guest.club.take(ConstantNames::Prop_Medal, kind["xz"].integer(), "兑换" + kind["name"].text()))
        return lacksItem();
    guest.club.giveEquipment(kind["id"].integer(), "奖牌兑换");
    return done();
}

Reply giveToFriend(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const Value item = league::item(asked["propsId"].integer());
    const Value known = club.friends().find([&](const Value& one) { return one["teamId"] == asked["friendTeamId"]; });
    const Club other = clubs::of(guest.server, known["teamId"].integer());
    if (!isCount(asked["num"]) || item["fk"].integer() < 1 || isOver(club, item))
        return notOffered();
    if (!other || known["type"] == 0)
        return refused("100701");
    if (!club.pay(coupons, item["fk"].integer() * asked["num"].integer(), "送给" + other.name()))
        return tooLittle(coupons);
    other.give(item["id"].integer(), asked["num"].integer(), club.name() + "赠送");
    chat::notify(
        other, text::escaped(club.name()) + "送来了" + item["name"].text() + "×" + asked["num"].text() + "，已经放进背包。");
    club.did("giveGift");
    return done();
}

// --- The bag ---

// An item brings half of its price in funds, or as much as it costs in coupons.
Reply sellItems(Guest& guest, const Value& asked)
{
    const Value item = league::item(asked["propsId"].integer());
    const int count = asked["num"].integer();
    if (count < 1 || !guest.club.take(asked["propsId"].integer(), count, "出售"))
        return lacksItem();
    const int each = std::max(1, item["fp"].truth() ? item["fp"].integer() / 2 : item["fk"].integer());
    guest.club.earn(funds, each * count, "出售" + item["name"].text());
    return done();
}

Reply sellEquipment(Guest& guest, const Value& asked)
{
    const Value article = guest.club.article(asked["id"].integer());
    const Value kind = league::article(article["equiId"].integer());
    if (article.none())
        return refused("100702");
    if (article["playerId"].truth() || kind["color"].integer() > 3 || article["grade"].integer() > 6)
        return refused("100703");
    guest.club.takeEquipment(article["id"].integer(), "出售", Tell::no);
    guest.club.earn(funds, kind["salFP"].integer(), "出售" + kind["name"].text());
    return done();
}

const Answers answers = {
    {Service::BUY, buyItems},
    {Service::BUYEQU, buyEquipment},
    {Service::CONVERTEQU, exchangeMedals},
    {Service::HANDSELPROP, giveToFriend},
    {Service::THROWPROP, sellItems},
    {Service::DELEQU, sellEquipment},
};

// --- Recharging ---

// A receipt of the practice store is "practice:COUPONS:ID:…", and counts once.
Value creditReceipt(PracticeServer& server, const Value& form)
{
    const std::vector<std::string> parts = text::split(form["receipt"].text(), ":");
    const Club club(server, server.memory["clubs"][accounts::placeOf(form["userId"], form["shardId"])]);
    if (!club || parts.size() < 3 || parts[0] != "practice" || text::toInt(parts[1]) < 1)
        return "no such receipt";
    if (Value credited = club.kept("receipts"); !credited.has(parts[2])) {
        credited.set(parts[2], true);
        club.earn(coupons, text::toInt(parts[1]), "充值");
        club.did("recharge", text::toInt(parts[1]));
    }
    return {{"status", 0}};
}

Value newBill(PracticeServer& server, const Value&)
{
    return {{"billno", "pp" + std::to_string(server.random(1000000))}};
}

const Pages pages = {
    {"/apple/getMoney", creditReceipt},
    {"/pp/getbillno", newBill},
};

}
}
