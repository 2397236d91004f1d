// Tactics and coaches. club.all["tactics"] holds TacticsData; club.all["coaches"] those who have or had a card: coachId, stat
// (1 in office), office, cards, and until when the contract runs.
#include "practice/Tactics.h"
#include "common/ConstantNames.h"
#include "common/stores/CoachConst.h"
#include "common/stores/TacticRules.h"
#include "practice/Chat.h"
#include "practice/Matches.h"
#include "practice/Talents.h"
#include "practice/World.h"

namespace practice {

namespace {

using Rules = TacticRules;

constexpr int gainOfMatch = 40;

constexpr int coachLevels[] {5, 5, 10, 10, 15, 20, 30, 40}; // from which each listens to an offer
constexpr int contractDays = 30;

// --- Tactics --------------------------------------------------------------------------------------------------------

Value tacticOf(const Club& club, const Value& type, const Value& id)
{
    return club.all["tactics"].list().find([&](const Value& one) { return one["type"] == type && one["tactics"] == id; });
}

int learnedOf(const Club& club, int type)
{
    return int(std::ranges::count_if(club.all["tactics"].list(), [type](const Value& one) { return one["type"] == type; }));
}

int learnedAs(int type, int place)
{
    return (type == 1 ? Rules::attackOrder : Rules::defenceOrder)[std::size_t(place)];
}

// A full grade leads on to the next; the fifth is full only with a coach.
int gradeOf(int value)
{
    const auto full = std::count_if(
        Rules::caps.begin(), Rules::caps.begin() + Rules::coachedGrade - 1, [value](int cap) { return value >= cap; });
    return 1 + int(full) + int(value >= Rules::coachedCap);
}

void learn(const Club& club, int type, int id, int value = 1)
{
    const bool first = learnedOf(club, type) == 0;
    club.all["tactics"].list().push({{"type", type}, {"tactics", id}, {"value", value},
        {"grade", std::min(gradeOf(value), Rules::coachedGrade)}, {"stat", int(first)}});
}

Value coachOf(const Club& club, int coachId)
{
    return club.all["coaches"].list().find([coachId](const Value& one) { return one["coachId"] == coachId; });
}

bool isUnderContract(const Club& club, const Value& coach)
{
    return coach["until"].number() > club.server().now();
}

void appoint(Value coach, int office)
{
    coach.set("office", office);
    coach.set("stat", int(office != CoachConst::available));
}

void endTerms(const Club& club)
{
    bool anyLeaves = false;
    for (const Value& coach : club.all["coaches"].list())
        if (!isUnderContract(club, coach)) {
            anyLeaves |= coach["stat"] == 1;
            appoint(coach, CoachConst::available);
        }
    if (anyLeaves)
        chat::notify(club, "有教练的合同到期，卸任了。想请他回来，就再递上聘书吧。");
}

Reply listTactics(Guest& guest, const Value&)
{
    endTerms(guest.club);
    List<Value> coaches;
    for (const Value& coach : guest.club.all["coaches"].list())
        if (coach["stat"] == 1)
            coaches.push({{"coachId", coach["coachId"]}, {"stat", 1}});
    return {"TacticsList", {{"tacticsList", guest.club.all["tactics"].list()}, {"coachList", coaches}}};
}

Reply study(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int type = asked["type"].integer(), id = asked["tactics"].integer();
    if (type < 1 || type > 2 || id < 1 || id > 8 || !tacticOf(club, type, id).none())
        return refused("107001");
    if (matches::of(guest.server, club.id()))
        return matches::busy();
    const int learned = learnedOf(club, type);
    if (club.level() < Rules::studyLevel[learned])
        return refused("107002");
    if (!club.pay(funds, Rules::studyMoney[learned] * (100 - talents::worth(club, talents::cheaperStudies)) / 100, "学习战术"))
        return tooLittle(funds);
    learn(club, type, id);
    club.did("studyTactic");
    return done();
}

Reply chooseDefault(Guest& guest, const Value& asked)
{
    if (tacticOf(guest.club, asked["type"], asked["tactics"]).none())
        return refused("107003");
    for (Value tactic : guest.club.all["tactics"].list())
        if (tactic["type"] == asked["type"])
            tactic.set("stat", int(tactic["tactics"] == asked["tactics"]));
    return done();
}

// The default pair grows with each match, and what the club switched to in it.
// Only a coach in office leads a tactic to the top grade.
void practise(const Club& club, int points)
{
    const Value switchedTo = club.kept("switchedTo");
    for (Value tactic : club.all["tactics"].list()) {
        if (tactic["stat"] != 1 && !switchedTo.has(tactic["type"].text() + ":" + tactic["tactics"].text()))
            continue;
        const bool coached = std::ranges::any_of(club.all["coaches"].list(), [&](const Value& coach) {
            const int id = coach["coachId"].integer();
            return coach["stat"] == 1
                && tactic["tactics"] == (tactic["type"] == 1 ? CoachConst::attackOf(id) : CoachConst::defenceOf(id));
        });
        const int before = tactic["value"].integer();
        const int value
            = std::max(before, std::min(before + points, coached ? Rules::coachedCap : Rules::caps[Rules::coachedGrade - 1]));
        tactic.set("value", value);
        tactic.set("grade", gradeOf(value));
    }
    switchedTo.table()->clear();
    club.push(Service::TACTICALCHANGE, done());
}

// --- Coaches --------------------------------------------------------------------------------------------------------

bool listens(const Club& club, int coachId)
{
    const auto found = std::ranges::find(CoachConst::COACH_IDS, coachId);
    return found != CoachConst::COACH_IDS.end() && club.level() >= coachLevels[found - CoachConst::COACH_IDS.begin()];
}

void handCards(const Club& club, int coachId, int cards)
{
    if (coachOf(club, coachId).none())
        club.all["coaches"].list().push({{"coachId", coachId}, {"stat", 0}, {"office", int(CoachConst::available)}});
    Value coach = coachOf(club, coachId);
    const int all = coach["cards"].integer() + cards;
    coach.set("cards", all % CoachConst::cardsOfContract);
    if (all >= CoachConst::cardsOfContract)
        coach.set("until", std::max(club.server().now(), coach["until"].number()) + contractDays * PracticeServer::aDay);
}

Reply listCoaches(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    endTerms(club);
    List<Value> rows;
    for (const int coachId : CoachConst::COACH_IDS) {
        const Value coach = coachOf(club, coachId);
        const std::string end = isUnderContract(club, coach) ? PracticeServer::date(coach["until"].number()) : "";
        rows.push({{"coachId", coachId}, {"status", listens(club, coachId) ? std::max(1, coach["office"].integer()) : 0},
            {"endTime", end.substr(0, end.find(' '))}, {"count", coach["cards"].integer()}});
    }
    return {"CoachDataList", {{"coachDataList", rows}}};
}

Reply commission(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    endTerms(club);
    const Value coach = coachOf(club, asked["coachId"].integer());
    const int office = asked["type"] == int(CoachConst::headCoach) ? CoachConst::headCoach : CoachConst::assistant;
    if (!isUnderContract(club, coach))
        return refused("107004");
    const auto holds = [office](const Value& other) { return other["office"] == office; };
    if (office == CoachConst::assistant && std::ranges::count_if(club.all["coaches"].list(), holds) >= CoachConst::mostAssistants)
        return refused("107005");
    if (const Value before = club.all["coaches"].list().find(holds); office == CoachConst::headCoach && !before.none())
        appoint(before, CoachConst::available);
    appoint(coach, office);
    club.did("appointCoach");
    club.push(Service::TACTICALCHANGE, done());
    return done();
}

Reply dismiss(Guest& guest, const Value& asked)
{
    const Value coach = coachOf(guest.club, asked["coachId"].integer());
    if (coach["stat"] != 1)
        return refused("107006");
    appoint(coach, CoachConst::available);
    guest.club.push(Service::TACTICALCHANGE, done());
    return done();
}

Reply useCard(Guest& guest, const Value& asked)
{
    if (!listens(guest.club, asked["coachId"].integer()))
        return refused("107007");
    if (!guest.club.take(ConstantNames::Prop_PACTCARD, 1, "聘请教练"))
        return lacksItem();
    handCards(guest.club, asked["coachId"].integer(), 1);
    return done();
}

// --- What a club starts with ----------------------------------------------------------------------------------------

const OnFound twoOfEach([](const Club& club) {
    Value all = club.all;
    all.set("tactics", List<Value>());
    all.set("coaches", List<Value>());
    for (const int type : {1, 2})
        for (const int place : {0, 1})
            learn(club, type, learnedAs(type, place));
});

// Two tactics of each type are left to study, and of the coaches who listen, the last lacks one card.
const OnReady pastOfLevel([](const Club& club) {
    Value(club.all).set("tactics", List<Value>());
    const int allowed = int(std::ranges::count_if(Rules::studyLevel, [&](int level) { return level <= club.level(); }));
    for (const int type : {1, 2})
        for (int place = 0; place < std::max(2, allowed - 2); ++place)
            learn(club, type, learnedAs(type, place), 1 + (club.level() * club.level() * (7 - type) >> (3 * place / 2)));
    std::vector<int> coaches;
    std::ranges::copy_if(CoachConst::COACH_IDS, std::back_inserter(coaches), [&](int id) { return listens(club, id); });
    for (const int id : coaches)
        handCards(club, id, CoachConst::cardsOfContract - (id == coaches.back()));
    if (!coaches.empty())
        club.give(ConstantNames::Prop_PACTCARD, 1, "");
});

const OnDeed afterMatch([](const Club& club, const std::string& deed, int times) {
    if (deed == "playMatch")
        practise(club, gainOfMatch * times);
});

const OnNewDay termsRunOut([](PracticeServer& server) {
    for (const Club& club : clubs::all(server))
        endTerms(club);
});

const Orders orders = {
    {"practise", "POINTS: the default tactics gain proficiency", [](Order& order) { practise(order.club, order.number(0)); }},
};

const Answers answers = {
    {Service::TACTICALLIST, listTactics},
    {Service::STUDYTACTICAL, study},
    {Service::DEFAULTTACTICAL, chooseDefault},
    {Service::COACH_MAINDATA, listCoaches},
    {Service::COACH_COMMISSION, commission},
    {Service::COACH_CANCEL, dismiss},
    {Service::COACH_USECARD, useCard},
};

}

void tactics::train(const Club& club, int points)
{
    practise(club, points);
}

void tactics::giveCoachCard(const Club& club, int coachId)
{
    handCards(club, coachId, 1);
}

}
