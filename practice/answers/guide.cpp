// The guide for new managers: the server keeps the step, and sees to it that what comes next can be done.
#include "common/stores/RookieConst.h"
#include "practice/Draft.h"
#include "practice/World.h"

#include <algorithm>

namespace practice {

namespace {

constexpr const char* aGift = "新手礼包";
constexpr int giftFunds = 100, answerFunds = 10, giftShoes = 603, headband = 101, stone = 301;
constexpr int questions[] = {RookieConst::question1, RookieConst::question2, RookieConst::question3, RookieConst::question4};

// The workshop's steps take a stone and two articles, from the bag or of any player who wears something.
void stockWorkshop(const Club& club)
{
    const auto heldBy = [&](const Value& wearer) {
        return std::ranges::count_if(club.equipment(), [&](const Value& one) { return one["playerId"] == wearer; });
    };
    const auto wornAlone = [&](const Value& one) { return one["playerId"].integer() > 0 && heldBy(one["playerId"]) < 2; };
    for (Value worn = club.equipment().find(wornAlone); !worn.none(); worn = club.equipment().find(wornAlone))
        club.giveEquipment(worn["equiId"].integer() / 100 == 1 ? giftShoes : headband, aGift, Tell::no)
            .set("playerId", worn["playerId"]);
    while (heldBy(0) < 2)
        club.giveEquipment(headband, aGift, Tell::no);
    club.tellEquipment();
    if (club.owns(stone) == 0)
        club.give(stone, 1, aGift);
}

void firstReport(const Club& club, int step)
{
    if (step == RookieConst::guideGift) {
        for (const int item : {128, 111, 114})
            club.give(item, 1, aGift);
    } else if (step == RookieConst::level5) {
        club.give(113, 1, aGift);
        club.earn(funds, giftFunds, aGift);
        club.giveEquipment(giftShoes, aGift);
    } else if (std::ranges::count(questions, step) > 0) {
        club.earn(funds, answerFunds, "答题奖励");
    } else if (step == RookieConst::draft) {
        draft::guide(club);
    } else if (step == RookieConst::level9) {
        stockWorkshop(club);
    }
}

Reply guide(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int step = asked["step"].integer();
    if (step <= club.team()["helpStep"].integer())
        return done();
    club.team().set("helpStep", step);
    firstReport(club, step);
    return done();
}

// What a lesson has him do ends it: he may be gone before the guide reports that, and would have to do it once more.
struct Lesson {
    const char* deed;
    int before, id;
};
constexpr Lesson lessons[] = {
    {"scoutSign", RookieConst::playerLevel, RookieConst::scouts},
    {"firePlayer", RookieConst::scouts, RookieConst::firePlayer},
    {"studyTactic", RookieConst::firePlayer, RookieConst::learnTactical},
    {"useMatchItem", RookieConst::changePlayer, RookieConst::useProp},
    {"wearEquipment", RookieConst::level5, RookieConst::takeOnEqu},
};

const OnDeed lessonLearned([](const Club& club, const std::string& deed, int) {
    for (const Lesson& lesson : lessons)
        if (deed == lesson.deed && club.team()["helpStep"] == lesson.before)
            return club.team().set("helpStep", lesson.id);
});

// Whoever closed the game in the guide's draft before he had signed is led to another one.
const OnLoad draftOnceMore([](const Club& club, Value& load) {
    if (club.team()["helpStep"] != RookieConst::draft || !club.kept("draft")["guided"].truth())
        return;
    for (Value team : {club.team(), load["teamInfo"]["team"]})
        team.set("helpStep", RookieConst::level6);
});

// Whoever left it by its cross, as his squad was full, goes on with his five as after a signing: he has it behind him.
const OnDeed draftIsOver([](const Club& club, const std::string& deed, int) {
    if (deed == "saveLineup" && club.team()["helpStep"] == RookieConst::draft)
        club.kept("draft").set("guided", "");
});

const Answers answers = {{Service::GUIDE, guide}};

}

}
