#include "common/ConstantNames.h"
#include "modules/fansSupportFight/FansRules.h"
#include "practice/Chat.h"
#include "practice/Debts.h"
#include "practice/Matches.h"
#include "practice/Ranks.h"
#include "practice/World.h"

// The battle of the fans. Here it does not wait for Sunday: it opens when a manager comes to look, and runs through its stages
// in about ten minutes. All neighbours take part. When the server ends, the next one plays the battle to its end.
namespace practice::fansBattle {

namespace {

using fans::away, fans::home, fans::lowestLevel;

constexpr const char *notNow = "123001", *choseAlready = "123002", *tooYoung = "123003", *noSuchStar = "123004",
                     *noMember = "123005", *noSupporter = "123006";
constexpr int starCount = 5;
constexpr std::size_t warPairs = 5;
constexpr int crowdOfAGroup = 120; // supporters beyond the clubs of this server
constexpr double afterOwnChoice = 12'000, betweenTipOffs = 15'000, beatMilliseconds = 3000, pace = 900;
constexpr const char* why = "粉丝团荣誉战";

enum Stage { closed, stars, groups, war, pause, table, result, stageCount };
constexpr const char* stageNames[] {"closed", "stars", "groups", "war", "pause", "table", "result"};
constexpr double lasts[] {0, 120'000, 100'000, 0, 15'000, 0, 180'000}; // 0: not by the clock

struct Fan {
    int id;
    std::string name, logo;
    int star;
    bool manager = false;
    int group = fans::undecided;
    bool member = false;
    int donated = 0, won = 0;
};

struct Pairing {
    Fan home, away;
    double startsAt;
    int status = fans::preparing;
    Ref<Match> match;
    Value outcome; // its scores, once it is over
};

int starAt(int index)
{
    return league::players()[static_cast<std::size_t>(index)]["playerid"].integer();
}

class Battle {
public:
    explicit Battle(PracticeServer& server)
        : server(server)
    {
    }

    PracticeServer& server;
    Stage stage = closed;
    std::vector<Fan> all;
    std::map<int, int> asks; // by club, since its login
    std::set<int> visitors;

    void enter(Stage next);
    void nextStage();
    void nextStageIn(double milliseconds);
    void tellPage();
    void remember(); // what managers have chosen and given, and who has won
    void playOut(const Value& left);
    void addManager(const Club& club, int star, int group = fans::undecided, int donated = 0);

    Fan* fanOf(const Club& club);
    std::vector<Fan*> ranked(int group, bool members);
    Reply pageFor(const Club& club);
    Value schedule() const;

private:
    void gather();
    void formGroups();
    void drawPairs(bool members);
    void tipOff(std::size_t index);
    void finish(std::size_t index, int homeScore, int awayScore);
    void beat(int count);
    void reward();

    Value groupData(int group) const;
    Value recordOf(const Pairing& pairing) const;
    Value focusFor(int clubId) const;
    Value matchesFor(int clubId) const;
    int winner() const { return wins_.at(home) > wins_.at(away) ? home : away; }
    template <class Make>
    void tell(int service, const char* message, Make make) const;

    std::map<int, int> starOf_, wins_; // by group
    std::vector<Pairing> pairings_; // of the war, then of the table
    std::size_t firstOfStage_ = 0;
    TimerId next_ = 0;
    std::vector<TimerId> timers_; // of this stage
    Value owed_; // the rest of the battle, to a manager
    Value played_; // by home club, the outcome of matches that an earlier server has seen
};

const Debt unfinished(
    "fansBattle", [](const Club& manager, const Value& left) { manager.server().state<Battle>().playOut(left); });

// --- From stage to stage --------------------------------------------------------------------------------------------

void Battle::enter(Stage next)
{
    cancel(next_);
    for (const TimerId timer : std::exchange(timers_, {}))
        cancel(timer);
    stage = next;
    if (stage == stars)
        gather();
    else if (stage == groups)
        formGroups();
    else if (stage == war || stage == table)
        drawPairs(stage == war);
    else if (stage == result)
        reward();
    remember();
    if (lasts[stage] > 0)
        nextStageIn(lasts[stage]);
}

// Matches that are still to be played are played at once.
void Battle::nextStage()
{
    for (std::size_t index = firstOfStage_; index < pairings_.size(); ++index) {
        tipOff(index);
        if (const Ref<Match> match = pairings_[index].match)
            match->finish();
    }
    enter(Stage((stage + 1) % stageCount));
}

void Battle::nextStageIn(double milliseconds)
{
    cancel(next_);
    next_ = server.later(milliseconds, [this] {
        nextStage();
        tellPage();
    });
}

void Battle::remember()
{
    Debt::cancel(server, std::exchange(owed_, {}));
    const List<Value> managers;
    for (const Fan& fan : all)
        if (fan.manager)
            managers.push({{"id", fan.id}, {"star", fan.star}, {"group", fan.group}, {"donated", fan.donated}});
    if (managers.empty() || stage == closed || stage == result)
        return;
    Value played = Value::emptyTable();
    for (const Pairing& pairing : pairings_)
        if (pairing.status == fans::over)
            played.set(std::to_string(pairing.home.id), pairing.outcome);
    owed_ = unfinished.owe(clubs::of(server, managers.first()["id"].integer()), {{"managers", managers}, {"played", played}});
}

void Battle::playOut(const Value& left)
{
    enter(stars);
    for (const Value& fan : left["managers"].list())
        addManager(
            clubs::of(server, fan["id"].integer()), fan["star"].integer(), fan["group"].integer(), fan["donated"].integer());
    played_ = left["played"];
    while (stage != result)
        nextStage();
    played_ = {};
}

void Battle::addManager(const Club& club, int star, int group, int donated)
{
    all.push_back({.id = club.id(),
        .name = club.name(),
        .logo = club.team()["teamLogo"].text(),
        .star = star,
        .manager = true,
        .group = group,
        .donated = donated});
}

void Battle::gather()
{
    constexpr int liked[] {0, 1, 0, 1, 2, 3, 0, 1, 4};
    all.clear();
    pairings_.clear();
    wins_ = {{home, 0}, {away, 0}};
    firstOfStage_ = 0;
    for (const Value& row : clubs::neighbours())
        all.push_back({.id = row["teamId"].integer(),
            .name = row["teamName"].text(),
            .logo = row["teamLogo"].text(),
            .star = starAt(liked[all.size() % std::size(liked)]),
            .donated = all.size() % 5 == 3 ? 0 : 5 * row["grade"].integer()});
}

void Battle::formGroups()
{
    std::vector<int> order;
    for (int i = 0; i < starCount; ++i)
        order.push_back(starAt(i));
    std::ranges::stable_sort(order, std::greater(), [this](int star) { return std::ranges::count(all, star, &Fan::star); });
    starOf_ = {{home, order[0]}, {away, order[1]}};
    int turn = 0;
    for (Fan& fan : all) {
        fan.member = fan.star == order[0] || fan.star == order[1];
        if (fan.member) {
            fan.group = fan.star == order[0] ? home : away;
            continue;
        }
        fan.donated = 0;
        if (!fan.manager)
            fan.group = turn++ % 2 == 0 ? home : away;
        else if (const Club club = clubs::of(server, fan.id); club.online() && !visitors.contains(fan.id))
            chat::notify(club, "我们支持的球星没有出线。快到挑战馆的粉丝团荣誉战里，选一边助阵吧！");
    }
}

// --- The matches ----------------------------------------------------------------------------------------------------

void Battle::drawPairs(bool members)
{
    std::vector<Fan*> ours = ranked(home, members), theirs = ranked(away, members);
    if (!members) { // the managers came last, and are to play
        std::ranges::reverse(ours);
        std::ranges::reverse(theirs);
    }
    firstOfStage_ = pairings_.size();
    for (std::size_t i = 0; i < std::min({ours.size(), theirs.size(), members ? warPairs : all.size()}); ++i) {
        const double wait = double(i) * betweenTipOffs;
        pairings_.push_back({.home = *ours[i], .away = *theirs[i], .startsAt = server.now() + wait});
        timers_.push_back(server.later(wait, [this, index = pairings_.size() - 1] { tipOff(index); }));
    }
    tipOff(firstOfStage_);
    if (members)
        timers_.push_back(server.later(0, [this] { beat(0); }));
}

void Battle::tipOff(std::size_t index)
{
    Pairing& pairing = pairings_[index];
    if (pairing.status != fans::preparing)
        return;
    if (const Value outcome = played_[std::to_string(pairing.home.id)]; !outcome.none())
        return finish(index, outcome["homeScore"].integer(), outcome["awayScore"].integer());
    const auto bonusOf = [this](int group) {
        const Value data = groupData(group);
        return static_cast<int>(fans::groupBonus(data["supportCount"].integer(), data["moneyFK"].integer()));
    };
    pairing.status = fans::running;
    pairing.match = matches::start(server,
        {.home = clubs::of(server, pairing.home.id),
            .away = clubs::of(server, pairing.away.id),
            .kind = ConstantNames::StarFans_Pk,
            .pace = pace,
            .homeStrength = 1 + bonusOf(home) / 100.0,
            .awayStrength = 1 + bonusOf(away) / 100.0,
            .homeExtras = {{"starFansBuff", bonusOf(home)}},
            .awayExtras = {{"starFansBuff", bonusOf(away)}},
            .ended = [this, index](Match& match) { finish(index, match.game.home.score(), match.game.away.score()); }});
    if (!pairing.match) {
        const bool homeIsBusy = matches::kindOf(server, pairing.home.id) != 0;
        finish(index, !homeIsBusy, homeIsBusy);
    } else if (stage == war) {
        tell(Service::topicVSList, "StarFansVSMain", [this](int club) { return matchesFor(club); });
    }
}

void Battle::finish(std::size_t index, int homeScore, int awayScore)
{
    Pairing& pairing = pairings_[index];
    pairing.status = fans::over;
    pairing.outcome = {{"homeScore", homeScore}, {"awayScore", awayScore}};
    pairing.match = nullptr;
    remember();
    if (stage == war) {
        ++wins_[homeScore > awayScore ? home : away];
        tell(Service::topicVSListFinishRound, "StarFansVSData", [&](int) { return recordOf(pairing); });
        tell(Service::topicVSList, "StarFansVSMain", [this](int club) { return matchesFor(club); });
    }
    if (std::ranges::all_of(pairings_, [](const Pairing& one) { return one.status == fans::over; }))
        nextStageIn(beatMilliseconds);
}

// The match in focus at every beat, all of them at every fourth.
void Battle::beat(int count)
{
    tell(Service::topicVS, "StarFansVSData", [this](int club) { return focusFor(club); });
    if (count % 4 == 3)
        tell(Service::topicVSList, "StarFansVSMain", [this](int club) { return matchesFor(club); });
    timers_.push_back(server.later(beatMilliseconds, [this, count] { beat(count + 1); }));
}

void Battle::reward()
{
    for (const int group : {home, away}) {
        const bool won = group == winner();
        const std::vector<Fan*> members = ranked(group, true);
        for (Fan& fan : all) {
            if (fan.group != group)
                continue;
            const int refund = won ? fan.donated / 2 : 0;
            fan.won = refund + (won ? 20 : 5);
            if (!fan.manager)
                continue;
            const Club club = clubs::of(server, fan.id);
            Value today = club.today("fans");
            const bool paidBefore = today["paid"].truth();
            today.set("paid", true);
            if (paidBefore)
                fan.won = refund;
            club.earn(coupons, fan.won, why);
            if (!visitors.contains(fan.id))
                chat::notify(club,
                    std::string("粉丝团荣誉战打完了，") + (won ? "我们的粉丝团赢了！" : "这次对方的粉丝团更强。")
                        + (fan.won > 0 ? "我们得到" + std::to_string(fan.won) + "球券。" : ""));
            if (paidBefore)
                continue;
            const auto place = std::ranges::find(members, &fan) - members.begin();
            const fans::Tier& tier = fans::tiers[!fan.member ? 4 : !won ? 3 : place == 0 ? 0 : place < 5 ? 1 : 2];
            if (tier.points > 0)
                club.earn(points, tier.points, why);
            for (const auto& [item, count] : tier.items)
                if (item != 0)
                    club.give(item, count, why);
        }
    }
}

// --- What the managers see ------------------------------------------------------------------------------------------

Fan* Battle::fanOf(const Club& club)
{
    const auto found = std::ranges::find(all, club.id(), &Fan::id);
    return found == all.end() ? nullptr : &*found;
}

std::vector<Fan*> Battle::ranked(int group, bool members)
{
    std::vector<Fan*> chosen;
    for (Fan& fan : all)
        if (fan.group == group && fan.member == members)
            chosen.push_back(&fan);
    std::ranges::stable_sort(chosen, std::greater(), &Fan::donated);
    return chosen;
}

Value Battle::groupData(int group) const
{
    int donated = 0, clubs = crowdOfAGroup;
    for (const Fan& fan : all)
        if (fan.group == group) {
            donated += fan.donated;
            ++clubs;
        }
    return {{"groupPlayerId", starOf_.at(group)}, {"moneyFK", donated}, {"supportCount", clubs}};
}

Value Battle::recordOf(const Pairing& pairing) const
{
    Value record {{"homeTeamId", pairing.home.id}, {"homeTeamName", pairing.home.name}, {"homeLogoId", pairing.home.logo},
        {"awayTeamId", pairing.away.id}, {"awayTeamName", pairing.away.name}, {"awayLogoId", pairing.away.logo},
        {"pkType", ConstantNames::StarFans_Pk}, {"pkStatus", pairing.status},
        {"homeScore", pairing.outcome["homeScore"].integer()}, {"awayScore", pairing.outcome["awayScore"].integer()}};
    if (const Ref<Match> match = pairing.match) {
        record.set("pkId", match->id);
        record.set("pkTime", std::to_string(std::max(1, match->game.period())));
        record.set("homeScore", match->game.home.score());
        record.set("awayScore", match->game.away.score());
        record.set("homeCheerCount", match->cheersFor(pairing.home.id));
        record.set("awayCheerCount", match->cheersFor(pairing.away.id));
    }
    return record;
}

// The club's own match, or else the first that runs; none when none does.
Value Battle::focusFor(int clubId) const
{
    const Pairing* focus = nullptr;
    for (const Pairing& one : pairings_)
        if (one.match && (!focus || one.home.id == clubId || one.away.id == clubId))
            focus = &one;
    return focus ? recordOf(*focus) : Value();
}

Value Battle::matchesFor(int clubId) const
{
    const List<Value> rows;
    for (std::size_t index = firstOfStage_; index < pairings_.size(); ++index)
        rows.push(recordOf(pairings_[index]));
    Value page {{"homePlayerId", starOf_.at(home)}, {"awayPlayerId", starOf_.at(away)}, {"homeGroupScore", wins_.at(home)},
        {"awayGroupScore", wins_.at(away)}, {"vsList", rows}};
    if (const Value focus = focusFor(clubId); !focus.none())
        page.set("topicVsData", focus);
    return page;
}

Value Battle::schedule() const
{
    const List<Value> rows;
    for (const Pairing& pairing : pairings_) {
        const std::string date = PracticeServer::date(pairing.startsAt);
        rows.push(recordOf(pairing));
        Value(rows.last()).set("pkTime", date.substr(date.find(' ') + 1));
    }
    return rows;
}

Reply Battle::pageFor(const Club& club)
{
    const Fan* const fan = fanOf(club);
    const auto ending = [](int star, int flag) {
        return Reply {"DefaultData", {{"val", std::to_string(star)}, {"flag", flag}}, Service::PKStarFansService_showEnd};
    };
    if (stage == closed)
        return ending(0, fans::closed);
    if (stage == pause || stage == result)
        return ending(starOf_[winner()], stage == pause ? fans::fansToPlay : fans::allOver);
    if (stage == war || stage == table)
        return {"StarFansVSMain", matchesFor(club.id()),
            stage == war ? Service::PKStarFansService_showGroupVSMain : Service::PKStarFansService_showGroupFansVSMain};
    if (stage == stars) {
        const List<Value> listed;
        for (int i = 0; i < starCount; ++i)
            listed.push({{"playerId", starAt(i)}, {"amount", int(std::ranges::count(all, starAt(i), &Fan::star))}});
        return {"StarFansSupportMain", {{"playerList", listed}, {"curTime", std::to_string(fan ? fan->star : 0)}},
            Service::PKStarFansService_showSupportMain};
    }
    const std::vector<Fan*> donors = fan && fan->donated > 0 ? ranked(fan->group, true) : std::vector<Fan*>();
    return {"StarFansGroupMain",
        {{"myMoneyFK", donors.empty() ? 0 : int(std::ranges::find(donors, fan) - donors.begin()) + 1},
            {"homeGroupData", groupData(home)}, {"awayGroupData", groupData(away)}, {"curGroup", fan ? fan->group : 0},
            {"curTeamType",
                !fan              ? int(fans::onlooker)
                    : fan->member ? fan->group
                                  : int(fans::supporter)}},
        Service::PKStarFansService_showGroupMain};
}

template <class Make>
void Battle::tell(int service, const char* message, Make make) const
{
    for (const int visitor : visitors)
        if (const Value record = make(visitor); !record.none())
            clubs::of(server, visitor).push(service, {message, record});
}

// All are invited to choose a star; the other pages go to those who look.
void Battle::tellPage()
{
    for (const Ref<Guest>& guest : server.guests())
        if (guest->club && (stage == stars || visitors.contains(guest->club.id()))) {
            const Reply page = pageFor(guest->club);
            guest->push(page.type, page);
        }
}

// --- What a manager asks --------------------------------------------------------------------------------------------

// The first to ask after a login is the home screen, which only wants to know whether to invite.
Reply showMain(Guest& guest, const Value&)
{
    Battle& battle = guest.server.state<Battle>();
    if (battle.asks[guest.club.id()]++ == 0)
        return battle.pageFor(guest.club);
    battle.visitors.insert(guest.club.id());
    std::vector<int> room(battle.visitors.begin(), battle.visitors.end());
    room.push_back(clubs::of(guest.server, clubs::neighbours()[11]["teamId"].integer()).id());
    chat::open(guest.server, Service::FansSupportPK, room);
    if (battle.stage == closed)
        battle.enter(stars);
    return battle.pageFor(guest.club);
}

Reply supportPlayer(Guest& guest, const Value& asked)
{
    Battle& battle = guest.server.state<Battle>();
    const int star = asked["playerId"].integer();
    if (battle.stage != stars)
        return refused(notNow);
    if (guest.club.level() < lowestLevel)
        return refused(tooYoung);
    if (battle.fanOf(guest.club))
        return refused(choseAlready);
    if (std::ranges::count(battle.all, star, &Fan::star) == 0)
        return refused(noSuchStar);
    battle.addManager(guest.club, star);
    battle.remember();
    battle.nextStageIn(afterOwnChoice);
    return done();
}

Reply supportGroup(Guest& guest, const Value& asked)
{
    Battle& battle = guest.server.state<Battle>();
    Fan* const fan = battle.fanOf(guest.club);
    if (battle.stage != groups)
        return refused(notNow);
    if (!fan || fan->member)
        return refused(noSupporter);
    if (fan->group != fans::undecided)
        return refused(choseAlready);
    fan->group = asked["tp"] == int(away) ? away : home;
    battle.remember();
    return done();
}

Reply donate(Guest& guest, const Value& asked)
{
    Battle& battle = guest.server.state<Battle>();
    Fan* const fan = battle.fanOf(guest.club);
    const int amount = asked["moneyFK"].integer();
    if (battle.stage != groups)
        return refused(notNow);
    if (!fan || !fan->member)
        return refused(noMember);
    if (amount < 1 || !guest.club.pay(coupons, amount, "捐给粉丝团"))
        return tooLittle(coupons);
    fan->donated += amount;
    battle.remember();
    battle.tellPage();
    return done();
}

// Of the members by what they gave, or of the whole group by what it won.
template <bool won>
Reply ranking(Guest& guest, const Value& asked)
{
    const List<Value> rows;
    for (const Fan& fan : guest.server.state<Battle>().all)
        if (fan.group == asked["tp"].integer() && (won || fan.member))
            rows.push({{"groupType", fan.group}, {"teamId", fan.id}, {"teamName", fan.name},
                {"areanaRank", ranks::inRankFight(guest.server, fan.id)}, {"money", won ? fan.won : fan.donated}});
    return {"StarFansGroupRankList", {{"groupRankList", rows}}};
}

void leave(const Club& club)
{
    club.server().state<Battle>().visitors.erase(club.id());
    chat::leave(club.server(), Service::FansSupportPK, club.id());
}

void goToStage(Order& order)
{
    Battle& battle = order.server.state<Battle>();
    const auto named = std::ranges::find(stageNames, order.word(0));
    if (named == std::end(stageNames))
        throw std::invalid_argument("no such stage");
    do
        battle.nextStage();
    while (battle.stage != named - stageNames);
    battle.tellPage();
}

const Answers answers = {
    {Service::PKStarFansService_showMain, showMain},
    {Service::PKStarFansService_supportPlayer, supportPlayer},
    {Service::PKStarFansService_supportGroup, supportGroup},
    {Service::PKStarFansService_donateMoney, donate},
    {Service::PKStarFansService_showGroupDonateRank, ranking<false>},
    {Service::PKStarFansService_showFansGetMoneyfkRank, ranking<true>},
    {Service::PKStarFansService_showGroupVSReadyList,
        [](Guest& guest, const Value&) {
            return Reply {"StarFansVSList", {{"vsList", guest.server.state<Battle>().schedule()}}};
        }},
};

const OnLogin comes([](const Club& club) { club.server().state<Battle>().asks.erase(club.id()); });
const OnLeave goes(leave);
const OnUnfollow looksAway([](const Club& club, int key) {
    if (key == fans::pushesKey)
        leave(club);
});

const Orders orders = {
    {"fans-stage", "stars|groups|war|pause|table|result|closed: the battle of the fans goes on to this stage", goToStage},
};

}
}
