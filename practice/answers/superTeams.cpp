// The super teams and the own three-player team. today("superTeams") counts the trainings.
#include "common/ConstantNames.h"
#include "modules/vireoTeam/VireoTeamConstants.h"
#include "platform/Text.h"
#include "practice/Campaign.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/World.h"

namespace practice::superTeams {

namespace {

using VT = VireoTeamConstants;
constexpr double asGoodAsOver = 2000; // milliseconds: the client asks within its last whole second

Reply notComplete()
{
    return refused("119101");
}

Reply notThere()
{
    return refused("119102");
}

std::vector<int> membersOf(int groupId)
{
    const auto fixed = std::ranges::find(squad::fixedCombinations(), groupId, &squad::Combination::group);
    return fixed == squad::fixedCombinations().end() ? std::vector<int>() : fixed->members;
}

// One club's way with one group. Its progress is in kept("superTeams ID"), its bonus in the club's record.
class Group {
public:
    Group(const Club& club, int id)
        : club(club)
        , id(id)
        , books(club.kept("superTeams " + std::to_string(id)))
    {
        if (!books.has("step"))
            books.set("step", own() ? 15 : 11);
    }
    Group(const Guest& guest, const Value& asked)
        : Group(guest.club, VT::teamStudyArr.contains(asked["groupId"].integer()) ? asked["groupId"].integer() : 0)
    {
    }

    const Club club;
    const int id;
    Value books;

    bool own() const { return id == VT::myTeam; }
    int of(const char* field) const { return books[field].integer(); }
    VT::Stage stage() const { return id == 0 ? VT::Stage {} : VT::Stage::of(id, of("step")); }
    int stages() const { return int(VT::teamStudyArr.at(id).opponents(stage().bigStep).size()); }
    bool atMatch() const { return stage().number >= 1 && stage().number < VT::trainingStage; }
    int highestCap() const { return own() || stage().bigStep == 2 ? VT::lastCap : VT::firstCap; }
    int fullBar() const { return 600 + 100 * of("cap"); }
    double timeLeft() const
    {
        return std::floor(club.server().left(books["until"].number(), VT::training(of("type")).milliseconds()));
    }
    std::string counter(int kind) const { return std::to_string(id) + " " + std::to_string(kind); }
    int trainings(int kind) const { return club.today("superTeams")[counter(kind)].integer(); }

    bool complete() const
    {
        return std::ranges::count_if(own() ? text::integers(bonus()["playerId"].text()) : membersOf(id), [this](int member) {
            return !club.player(member).none();
        }) >= 3;
    }

    Value bonus() const
    {
        List<Value> rows = club.all["teamInfo"]["teamGroupList"].list();
        if (const Value row = rows.find([this](const Value& one) { return one["groupId"] == id; }); !row.none())
            return row;
        const Value row {{"groupId", id}, {"jg", 0}, {"fs", 0}, {"playerId", ""}, {"flag", own() ? 1 : 0}};
        rows.push(row);
        return row;
    }

    Reply record() const
    {
        return {"GroupData",
            {{"groupId", id}, {"step", of("step")}, {"stat", of("stat")}, {"cap", of("cap")}, {"jg", bonus()["jg"]},
                {"fs", bonus()["fs"]}, {"allmqd", of("cap") >= VT::lastCap ? fullBar() : of("chemistry")}, {"topmqd", fullBar()},
                {"type", of("type")}, {"stopTime", timeLeft()}, {"playerId", bonus()["playerId"]},
                {"addNum", std::to_string(trainings(VT::normal)) + "|" + std::to_string(trainings(VT::strong))}}};
    }

    // A training yields by the time that it ran, and each full bar is a point.
    void endTraining(double left)
    {
        if (of("type") == 0)
            return;
        const VT::Training training = VT::training(of("type"));
        int chemistry
            = of("chemistry") + int(training.chemistry * (left <= asGoodAsOver ? 1 : 1 - left / training.milliseconds()));
        while (chemistry >= fullBar() && of("cap") < highestCap()) {
            chemistry -= fullBar();
            books.set("cap", of("cap") + 1);
        }
        books.set("chemistry", std::min(chemistry, fullBar()));
        books.set("type", 0);
        books.set("until", 0);
    }

    void goTo(int step)
    {
        books.set("step", step);
        books.set("stat", 0);
    }
};

const Reply noGroup {"GroupData", Value::emptyTable()};

// --- The campaign -----------------------------------------------------------------------------------------------------

Reply open(Guest& guest, const Value& asked)
{
    const Group group(guest, asked);
    return group.id != 0 && group.complete() ? group.record() : noGroup;
}

Reply play(Guest& guest, const Value& asked)
{
    Group group(guest, asked);
    if (!group.atMatch() || group.of("stat") != 0)
        return notThere();
    if (!group.complete())
        return notComplete();
    if (const std::optional<Reply> unfit = squad::unfitFor(group.club, 80))
        return *unfit;
    const VT::Stage stage = group.stage();
    const int team = VT::teamStudyArr.at(group.id).opponents(stage.bigStep)[std::size_t(stage.number - 1)];
    const Fixture fixture {.home = group.club,
        .away = campaign::computerTeam(guest.server, 1000 * (stage.bigStep + 1) + team),
        .kind = ConstantNames::Vireo_Pk,
        .pace = 1500,
        .awayStrength = 1 + 0.03 * stage.number,
        .ended = [group](Match& match) mutable { group.books.set("stat", int(match.winner().id == group.club.id())); }};
    return matches::start(guest.server, fixture) ? done() : matches::busy();
}

Reply goOn(Guest& guest, const Value& asked)
{
    Group group(guest, asked);
    const int step = asked["step"].integer();
    const bool nextMatch
        = group.atMatch() && group.of("stat") != 0 && group.stage().number < group.stages() && step == group.of("step") + 1;
    const bool trained = !group.own() && group.of("step") == 15 && group.of("cap") >= VT::firstCap && step == VT::secondBigStep;
    if (nextMatch || trained)
        group.goTo(step);
    return nothing;
}

Reply collect(Guest& guest, const Value& asked)
{
    Group group(guest, asked);
    const VT::Stage stage = group.stage();
    if (!group.atMatch() || group.of("stat") == 0 || stage.number != group.stages() || asked["step"].integer() != stage.bigStep)
        return notThere();
    group.club.giveEquipment(VT::awd(stage.bigStep).equ, "超级战队");
    group.club.give(VT::awd(stage.bigStep).prop, 1, "超级战队");
    group.goTo(10 * stage.bigStep + VT::trainingStage);
    return done();
}

// --- The training -----------------------------------------------------------------------------------------------------

Reply train(Guest& guest, const Value& asked)
{
    Group group(guest, asked);
    const int kind = asked["types"].integer() == VT::normal ? VT::normal : VT::strong;
    const VT::Training training = VT::training(kind);
    const char* const money = kind == VT::normal ? funds : coupons;
    if (group.stage().number != VT::trainingStage || group.of("cap") >= group.highestCap())
        return notThere();
    if (!group.complete())
        return notComplete();
    if (group.of("type") != 0)
        return refused("119103");
    if (!group.own() && group.trainings(kind) >= training.limit)
        return refused(kind == VT::normal ? "100872" : "100873");
    if (!group.club.pay(money, training.price, "战队特训"))
        return tooLittle(money);
    group.club.today("superTeams").set(group.counter(kind), group.trainings(kind) + 1);
    group.books.set("type", kind);
    group.books.set("until", guest.server.now() + training.milliseconds());
    return done();
}

Reply end(Guest& guest, const Value& asked)
{
    Group group(guest, asked);
    group.endTraining(group.timeLeft());
    return group.id == 0 ? noGroup : group.record();
}

Reply finish(Guest& guest, const Value& asked)
{
    Group group(guest, asked);
    if (group.of("type") == 0)
        return refused("119104");
    if (!group.club.pay(coupons, int(group.timeLeft() / 1000) / VT::secondsForCoupon, "立即完成特训"))
        return tooLittle(coupons);
    group.endTraining(0);
    return done();
}

Reply spend(Guest& guest, const Value& asked)
{
    const Group group(guest, asked);
    if (group.id == 0 || group.bonus()["jg"].integer() + group.bonus()["fs"].integer() >= group.of("cap"))
        return refused("119105");
    const char* const side = asked["types"].integer() == VT::attack ? "jg" : "fs";
    increase(group.bonus(), side);
    return done();
}

Reply reset(Guest& guest, const Value& asked)
{
    const Group group(guest, asked);
    if (group.id == 0 || group.bonus()["jg"].integer() + group.bonus()["fs"].integer() == 0)
        return refused("119105");
    if (!group.club.take(VT::resetItem, 1, "重置特训点"))
        return lacksItem();
    group.bonus().set("jg", 0);
    group.bonus().set("fs", 0);
    return done();
}

// --- The own team -----------------------------------------------------------------------------------------------------

Reply openOwn(Guest& guest, const Value&)
{
    return Group(guest.club, VT::myTeam).record();
}

Reply choose(Guest& guest, const Value& asked)
{
    std::vector<std::string> ids;
    for (const char* const field : {"playerId1", "playerId2", "playerId3"}) {
        const std::string id = std::to_string(asked[field].integer());
        if (guest.club.player(asked[field].integer()).none() || std::ranges::count(ids, id) > 0)
            return refused("119106");
        ids.push_back(id);
    }
    Group(guest.club, VT::myTeam).bonus().set("playerId", text::join(ids, ","));
    return done();
}

Reply turn(Guest& guest, const Value& asked)
{
    Group(guest.club, VT::myTeam).bonus().set("flag", int(asked["flag"].integer() == 1));
    return nothing;
}

// --- Orders -----------------------------------------------------------------------------------------------------------

Group groupOf(const Order& order)
{
    if (!VT::teamStudyArr.contains(order.number(0)))
        throw std::invalid_argument("there is no such group");
    return Group(order.club, order.number(0));
}

void signMembers(Order& order)
{
    for (const int member : membersOf(groupOf(order).id))
        if (league::player(member)["grade"].text() != "X" && order.club.player(member).none())
            order.club.sign(member, 1, "超级战队");
}

void place(Order& order)
{
    Group group = groupOf(order);
    group.goTo(order.number(1));
    group.books.set("stat", order.number(2, 0));
    group.books.set("cap", order.number(3, 0));
}

const Orders orders = {
    {"super-team", "GROUP: the three players of that combination (101, 107, …) join the bench, for next to nothing", signMembers},
    {"super-step", "GROUP STEP [WON [POINTS]]: its campaign stands there", place},
};

const Refusals refusals = {
    {Service::VIREOTEAMSTART, [](int) { return noGroup; }},
    {Service::VIREOTEAMENDTRAIN, [](int) { return noGroup; }},
    {Service::VIREOTEAMMYSTART, [](int) { return noGroup; }},
};

const Answers answers = {
    {Service::VIREOTEAMSTART, open},
    {Service::UPDATEVIREOTEAMSTEP, goOn},
    {Service::GETVIREOTEAMAWARD, collect},
    {Service::VIREOTEAMSTARTPK, play},
    {Service::VIREOTEAMSTARTTRAIN, train},
    {Service::VIREOTEAMENDTRAIN, end},
    {Service::VIREOTEAMFINISHTRAIN, finish},
    {Service::VIREOTEAMADDVAL, spend},
    {Service::VIREOTEAMRESET, reset},
    {Service::VIREOTEAMMYSTART, openOwn},
    {Service::VIREOTEAMSELECTPLAYER, choose},
    {Service::VIREOTEAMSETSTATUS, turn},
};

}
}
