#include "common/stores/talentTable.h"
#include "practice/World.h"

// Learning talents, and giving up a tree: its points come back, its funds do not.
namespace practice {

namespace {

constexpr int roomUnderTheCap = 313, capALevel = 50;

List<Value> talentsOf(const Club& club)
{
    return club.all["teamInfo"]["talentList"].list();
}

Value learned(const Club& club, int id)
{
    return talentsOf(club).find([id](const Value& one) { return one["id"] == id; });
}

// Tree 0: in all.
int spent(const Club& club, int tree)
{
    int levels = 0;
    for (const Value& one : talentsOf(club))
        if (tree == 0 || one["id"].integer() / 100 == tree)
            levels += one["grade"].integer();
    return levels;
}

void followWithCap(const Club& club)
{
    const int more = capALevel * learned(club, roomUnderTheCap)["grade"].integer();
    if (club.team()["priceTalent"] == more)
        return;
    club.team().set("priceTalent", more);
    club.tellSalaryCap();
}

Reply studyTalent(Guest& guest, const Value& asked)
{
    const Club club = guest.club;
    const TalentRow* const talent = std::ranges::find(talentTable, asked["talentId"].integer(), &TalentRow::id);
    if (talent == std::end(talentTable))
        return refused("115104");
    Value record = learned(club, talent->id);
    if (spent(club, talent->id / 100) < talent->needCount)
        return refused("100202");
    if (spent(club, 0) >= club.team()["giftCount"].integer())
        return refused("100203");
    if (record["grade"].integer() >= talent->grade)
        return refused("100204");
    if (talent->parentId != 0 && learned(club, talent->parentId).none())
        return refused("100205");
    if (!club.pay(funds, talent->moneyFP, "学习天赋"))
        return refused("100201");
    if (record.none())
        talentsOf(club).push({{"id", talent->id}, {"grade", 1}});
    else
        record.set("grade", record["grade"].integer() + 1);
    followWithCap(club);
    club.did("learnTalent");
    return done();
}

Reply clearTalents(Guest& guest, const Value& asked)
{
    for (const Value& one : talentsOf(guest.club).copy())
        if (one["id"].integer() / 100 == asked["talentId"].integer() / 100)
            talentsOf(guest.club).remove(one);
    followWithCap(guest.club);
    return done();
}

const Answers answers = {{Service::STUDYTALENT, studyTalent}, {Service::CLEARTALENT, clearTalents}};

}
}
