#include "practice/Talents.h"
#include "common/stores/talentTable.h"
#include "practice/World.h"

// Learning talents, and giving up a tree: its points come back, its funds do not.
namespace practice {

namespace {

Value learned(const Club& club, int id)
{
    return talents::of(club).find([id](const Value& one) { return one["id"] == id; });
}

int spent(const Club& club, int tree)
{
    int levels = 0;
    for (const Value& one : talents::of(club))
        if (one["id"].integer() / 100 == tree)
            levels += one["grade"].integer();
    return levels;
}

void followWithCap(const Club& club)
{
    const int more = talents::worth(club, talents::roomUnderTheCap);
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
    if (talents::unspent(club) <= 0)
        return refused("100203");
    if (record["grade"].integer() >= talent->grade)
        return refused("100204");
    if (talent->parentId != 0 && learned(club, talent->parentId).none())
        return refused("100205");
    if (!club.pay(funds, talent->moneyFP, "学习天赋"))
        return refused("100201");
    if (record.none())
        talents::of(club).push({{"id", talent->id}, {"grade", 1}});
    else
        increase(record, "grade");
    followWithCap(club);
    club.did("learnTalent");
    return done();
}

Reply clearTalents(Guest& guest, const Value& asked)
{
    for (const Value& one : talents::of(guest.club).copy())
        if (one["id"].integer() / 100 == asked["talentId"].integer() / 100)
            talents::of(guest.club).remove(one);
    followWithCap(guest.club);
    return done();
}

void greet(const Club& club)
{
    constexpr int drink = 128;
    Value today = club.today("talents");
    if (today["greeted"].truth())
        return;
    today.set("greeted", true);
    if (const int bottles = talents::worth(club, talents::drinkSponsor))
        club.give(drink, bottles, "饮料赞助");
    if (const int regained = talents::worth(club, talents::warmUp)) {
        for (Value player : club.players())
            player.set("power", std::min(100, player["power"].integer() + regained));
        club.tellPlayers();
    }
}

const OnLogin morning(greet);
// On a phone the game may stay open for days.
const OnNewDay playsOn([](PracticeServer& server) {
    for (const Ref<Guest>& guest : server.guests())
        if (guest->club)
            greet(guest->club);
});

const Answers answers = {{Service::STUDYTALENT, studyTalent}, {Service::CLEARTALENT, clearTalents}};

}
}
