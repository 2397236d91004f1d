// What the events give by themselves, by the tables that their panels show; and the season's blessings.
#include "common/ConstantNames.h"
#include "common/ShareActType.h"
#include "modules/act/rewardTiers.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Accounts.h"
#include "practice/Activities.h"
#include "practice/Bonuses.h"
#include "practice/World.h"

namespace practice::eventRewards {

namespace {

using N = ConstantNames;

// It adds up a deed, and gives each tier once as the sum passes it.
struct Ladder {
    int activity;
    std::string deed;
    const act::Tiers& tiers;
    std::string why;
};

std::vector<Ladder> allLadders()
{
    const Value words = json::read(data("../../assets/words/ActWord"));
    std::vector<Ladder> all = {
        {N::ACT_GAMEEND, "recharge", act::bigChargeTiers, "收官充值"},
        {N::ACT_Carnival, "playMatch", act::matchAreaTiers, "嘉年华赛场"},
    };
    for (const act::TierEvent& event : act::tierEvents)
        if (event.countsCoupons())
            all.push_back({event.activity, event.counts == act::TierEvent::spent ? "spendCoupons" : "recharge", event.tiers,
                words[event.title].text()});
    return all;
}

// Each day's sum begins anew.
int sumOf(const Club& club, int activity)
{
    return club.today("events")[std::to_string(activity)].integer();
}

void climb(const Club& club, const Ladder& ladder, int more)
{
    const int before = sumOf(club, ladder.activity);
    club.today("events").set(std::to_string(ladder.activity), before + more);
    for (const act::Tier& tier : ladder.tiers)
        if (const int needed = text::toInt(tier.text); before < needed && before + more >= needed)
            activities::grant(club, tier.items, tier.equipment, ladder.why);
}

void rewardFirstPay(const Club& club, int amount)
{
    if (club.kept("firstPay")["given"].truth())
        return;
    club.kept("firstPay").set("given", true);
    for (const act::Tier& tier : act::firstPayTiers)
        if (amount >= text::toInt(tier.text))
            activities::grant(club, tier.items, tier.equipment, "首充大礼");
}

void rewardStrength(const Club& club, const std::string& deed, const act::TierEvent& event)
{
    for (const act::Tier& tier : event.tiers)
        if (deed == "strengthenTo" + std::string(tier.text) && club.today("deeds")[deed] == 1
            && activities::pays(club, event.activity))
            activities::grant(club, tier.items, tier.equipment, "强化礼包");
}

const OnDeed follow([](const Club& club, const std::string& deed, int times) {
    static const std::vector<Ladder> ladders = allLadders();
    for (const Ladder& ladder : ladders)
        if (deed == ladder.deed && activities::pays(club, ladder.activity))
            climb(club, ladder, times);
    if (deed == "recharge" && activities::runs(club, N::ACT_FirstPay))
        rewardFirstPay(club, times);
    for (const act::TierEvent& event : act::tierEvents)
        if (event.counts == act::TierEvent::strengthening)
            rewardStrength(club, deed, event);
});

Reply countMatches(Guest& guest, const Value&)
{
    return {"DefaultData", {{"val", "0"}, {"flag", sumOf(guest.club, N::ACT_Carnival)}}};
}

Reply takeBlessing(Guest& guest, const Value& asked)
{
    constexpr int price = 20;
    const Club& club = guest.club;
    if (!activities::runs(club, N::ACT_GAMEEND))
        return activities::notRunning();
    if (asked["type"].integer() == 0) {
        if (club.today("events")["blessed"].truth())
            return refused("123102");
        club.today("events").set("blessed", true);
    } else if (!club.pay(coupons, price, "收官祝福")) {
        return tooLittle(coupons);
    }
    bonuses::extend(club, bonuses::blessing, PracticeServer::aDay / 24);
    return done();
}

// Each gift comes with the day's first share of its kind.
void rewardShare(const Club& club, const std::string& kind, const std::string& items, const std::string& why)
{
    Value today = club.today("shares");
    if (!today[kind].truth())
        activities::grant(club, items, "", why);
    today.set(kind, true);
}

void rewardDailyShare(const Club& club)
{
    rewardShare(club, ShareActType::Daily, std::to_string(act::shareReward) + ":1", "分享奖励");
}

Reply takeShareReward(Guest& guest, const Value&)
{
    rewardDailyShare(guest.club);
    return done();
}

Value claimShareGift(PracticeServer& server, const Value& form)
{
    const Club club(server, server.memory["clubs"][accounts::placeOf(form["userid"], form["gameZone"])]);
    if (club && form["actId"] == ShareActType::Daily)
        rewardDailyShare(club);
    if (club && form["actId"] == ShareActType::Carnival && activities::runs(club, N::ACT_Carnival))
        rewardShare(club, ShareActType::Carnival, act::shareGifts, "嘉年华分享");
    return "ok";
}

Reply noted(Guest&, const Value&)
{
    return done();
}

const Answers answers = {
    {Service::ACT_AUTUMN_PKAREA, countMatches},
    {Service::ACTGAMEENDDATA, noted},
    {Service::ACTGAMEENDADD, takeBlessing},
    {Service::HALLOWEEN_INFO, noted},
    {Service::WXSHARE_AWARD, takeShareReward},
    {Service::ACT_SMWX_AWARD, takeShareReward},
    {Service::ACT_AUTUMN_WX, takeShareReward},
};

const Pages pages = {{"/share/get", claimShareGift}};

}

}
