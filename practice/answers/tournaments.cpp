// The knockout tournaments of practice/data/tournaments.json. They run from the first look into their hall on: each scheduled one
// every half hour, an instant one whenever a manager waits for it. Neighbours fill the field; a match between two of them is
// only played when somebody asks for the round. When the server ends, one that a manager is still in is played out by the next.
// kept("tournaments"): the club's best place in each; kept("cupEntries"): those that it has paid for and is not through with;
// kept("cupResults"): the prizes that its manager was not there to see.
#include "common/ConstantNames.h"
#include "common/stores/RookieConst.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Cards.h"
#include "practice/Chat.h"
#include "practice/Debts.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/Talents.h"
#include "practice/World.h"

#include <list>

namespace practice::tournaments {

namespace {

constexpr double aMinute = 60'000, interval = 30 * aMinute, stagger = 3 * aMinute, longestWait = 2 * interval;
constexpr double beat = 2000; // a neighbour comes to a waiting room
constexpr double unwatchedRound = 2 * aMinute, breather = 20'000;
constexpr double patience = 15 * aMinute; // no other match lasts longer
constexpr int leastLevel = RookieConst::wpGameBtn, fixtureType = 5;
constexpr std::array playingAtFirst {ConstantNames::WpGame_Ball1, ConstantNames::WpGame_Ball2, ConstantNames::WpGame_Ball3};

Value neighbourRow(int teamId)
{
    return clubs::neighbours().find([teamId](const Value& row) { return row["teamId"] == teamId; });
}

bool isManaged(int teamId)
{
    return neighbourRow(teamId).none();
}

// A neighbour is not founded for a line in a list.
Value userOf(PracticeServer& server, int teamId)
{
    const std::vector<Club> founded = clubs::all(server);
    const auto club = std::ranges::find(founded, teamId, &Club::id);
    const Value team = club == founded.end() ? neighbourRow(teamId) : club->team();
    return {{"teamId", teamId}, {"teamName", team["teamName"]}, {"teamLogo", team["teamLogo"].text()}, {"grade", team["grade"]},
        {"leagueName", team["leagerName"].truth() ? team["leagerName"] : Value("")}};
}

List<Value> usersOf(PracticeServer& server, const std::vector<int>& teamIds)
{
    const List<Value> users;
    for (const int teamId : teamIds)
        users.push(userOf(server, teamId));
    return users;
}

void playOut(PracticeServer& server, const Value& cup);
const Debt unfinished("tournament", [](const Club& manager, const Value& cup) { playOut(manager.server(), cup); });

struct Pairing {
    int home, away;
    int winner = 0;
    Weak<Match> match {};
    double notBefore = 0;
    bool managed() const { return isManaged(home) || isManaged(away); }
    int loser() const { return winner == home ? away : home; }
};

class Cup {
public:
    Cup(PracticeServer& server, Value config, double startAt)
        : config(std::move(config))
        , startAt(startAt)
        , server_(server)
    {
        open();
    }

    const Value config;
    double startAt; // of a scheduled one; while any is played, of its round
    std::vector<int> clubs; // signed up, or still in
    std::vector<Pairing> pairings;
    int round = 0; // 0: open for signing up

    int id() const { return config["pkId"].integer(); }
    std::string key() const { return std::to_string(id()); }
    bool instant() const { return config["minSize"] == 0; } // it waits until it is full
    int field() const { return config[instant() ? "maxSize" : "minSize"].integer(); }
    bool has(int teamId) const { return std::ranges::count(clubs, teamId) > 0; }
    bool managed() const { return std::ranges::any_of(clubs, isManaged); }

    Value recordFor(int teamId) const
    {
        const std::string date = PracticeServer::date(round ? begunAt_ : startAt), time = date.substr(date.find(' ') + 1);
        return {{"pkId", id()}, {"pkTime", instant() ? "满员即开" : time.substr(0, time.rfind(':')) + " 开赛"},
            {"currSize", round ? field() : int(clubs.size())}, {"exitsMe", int(has(teamId))}, {"pkStat", int(round > 0)}};
    }

    Reply waitingRoom() const
    {
        return {"PKGroupWaitList",
            {{"pkId", id()}, {"currSize", round ? field() : int(clubs.size())}, {"maxSize", field()}, {"waitTime", 1},
                {"teamList", usersOf(server_, round ? std::vector<int>() : clubs)}}};
    }

    void tellWaiting() const
    {
        for (const int teamId : clubs)
            if (instant() && isManaged(teamId))
                clubs::of(server_, teamId).push(Service::WPGAMEWAITCHANGE, waitingRoom());
    }

    // A full field makes room for a manager.
    void admit(const Club& club)
    {
        for (const char* const money : {coupons, funds})
            club.earn(money, -config[money].integer(), "多人赛报名"); // not spent yet: he may still leave
        if (int(clubs.size()) >= field())
            clubs.erase(std::ranges::find_if_not(clubs, isManaged));
        clubs.push_back(club.id());
        club.kept("cupEntries").set(key(), true);
        noteFixture(club, true);
    }

    void refund(const Club& club)
    {
        for (const char* const money : {coupons, funds})
            if (const int fee = config[money].integer())
                club.earn(money, fee, "退还报名费");
        std::erase(clubs, club.id());
        club.kept("cupEntries").table()->remove(key());
        noteFixture(club, false);
    }

    void noteFixture(const Club& club, bool coming) const
    {
        const List<Value> fixtures = club.kept("fixtures")["list"].list();
        fixtures.remove(fixtures.find([this](const Value& one) { return one["cup"] == id(); }));
        if (coming && !instant())
            fixtures.push({{"at", startAt}, {"type", fixtureType}, {"name", config["pkName"]}, {"cup", id()}});
        club.kept("fixtures").set("list", fixtures);
    }

    void tick()
    {
        startAt = std::min(startAt, server_.now() + (round > 0 ? breather : longestWait)); // the device's clock was put right
        if (round > 0)
            return playOn();
        if (instant() ? int(clubs.size()) == field() : server_.now() >= startAt)
            return start();
        if (instant() && managed()) {
            invite();
            tellWaiting();
        }
    }

    void start()
    {
        while (int(clubs.size()) < field())
            invite();
        for (std::size_t i = clubs.size(); i > 1; --i)
            std::swap(clubs[i - 1], clubs[std::size_t(server_.random(int(i)))]);
        begunAt_ = startAt = server_.now();
        round = 1;
        tellWaiting();
        for (const int teamId : clubs)
            if (isManaged(teamId)) {
                const Club club = clubs::of(server_, teamId);
                noteFixture(club, false);
                if (const int fee = config[coupons].integer())
                    club.did("spendCoupons", fee);
                club.did("enterCup");
            }
        remember();
        changed();
        playOn();
    }

    void playForViewers()
    {
        for (Pairing& pairing : pairings)
            if (!pairing.winner && !pairing.match.lock() && !pairing.managed())
                tipOff(pairing);
    }

    // From the round on in which an earlier server ended. Nobody waits for anybody.
    void playOut(const Value& left)
    {
        round = left["round"].integer();
        clubs = text::integers(left["clubs"].text());
        begunAt_ = server_.now();
        pairUp();
        for (Pairing& pairing : pairings)
            for (const int winner : text::integers(left["winners"].text()))
                if (winner == pairing.home || winner == pairing.away)
                    pairing.winner = winner;
        while (round > 0 && managed()) {
            startAt = server_.now() - patience;
            playOn();
            if (!pairings.empty())
                endRound();
        }
    }

    std::function<void()> changed; // it has begun, or is open again

private:
    // --- Before the start ---

    void open()
    {
        round = 0;
        clubs.clear();
        for (int early = field() / 4 + server_.random(field() / 3); early > 0; --early)
            invite();
    }

    // One of those who fit it best: its levels, and the manager's if one is there.
    void invite()
    {
        const auto manager = std::ranges::find_if(clubs, isManaged);
        const int near = manager == clubs.end() ? 0 : clubs::of(server_, *manager).level();
        std::vector<std::pair<int, int>> offers;
        for (const Value& row : clubs::neighbours()) {
            const int level = row["grade"].integer();
            const int outside = std::abs(level - std::clamp(level, config["minGrade"].integer(), config["maxGrade"].integer()));
            if (!has(row["teamId"].integer()))
                offers.emplace_back(
                    100 * outside + (near ? std::abs(level - near) : server_.random(50)), row["teamId"].integer());
        }
        clubs.push_back(std::ranges::min(offers).second);
    }

    // --- A round ---

    void pairUp()
    {
        pairings.clear();
        for (std::size_t i = 0; i + 1 < clubs.size(); i += 2)
            pairings.push_back({clubs[i], clubs[i + 1]});
    }

    // What the next server would have to play.
    void remember()
    {
        Debt::cancel(server_, std::exchange(owed_, {}));
        const auto manager = std::ranges::find_if(clubs, isManaged);
        if (round == 0 || manager == clubs.end())
            return;
        std::string ids, winners;
        for (const int teamId : clubs)
            ids += std::to_string(teamId) + ",";
        for (const Pairing& pairing : pairings)
            if (pairing.winner)
                winners += std::to_string(pairing.winner) + ",";
        owed_ = unfinished.owe(
            clubs::of(server_, *manager), {{"pkId", id()}, {"round", round}, {"clubs", ids}, {"winners", winners}});
    }

    void playOn()
    {
        if (server_.now() < startAt)
            return;
        if (pairings.empty())
            pairUp();
        const double waited = server_.now() - startAt;
        for (Pairing& pairing : pairings) {
            if (!pairing.managed() || pairing.winner || pairing.match.lock())
                continue;
            if (isInAnother(pairing.home) || isInAnother(pairing.away))
                pairing.notBefore = server_.now() + breather; // or its prize would show over this match, and lead out of it
            if (server_.left(pairing.notBefore, breather) == 0 && !tipOff(pairing) && waited >= patience)
                pairing.winner = blameOf(pairing.home) > blameOf(pairing.away) ? pairing.away : pairing.home;
        }
        // The managers' matches set the pace; without them, those that are watched.
        const auto holdsUp
            = [this](const Pairing& one) { return !one.winner && (managed() ? one.managed() : bool(one.match.lock())); };
        if (std::ranges::none_of(pairings, holdsUp) && (managed() || instant() || waited >= unwatchedRound))
            endRound();
    }

    bool isInAnother(int teamId) const
    {
        return isManaged(teamId) && matches::kindOf(server_, teamId) == ConstantNames::Multi_Pk;
    }

    // For a match that cannot begin: who plays elsewhere has most, then a manager, since neighbours can always field five.
    int blameOf(int teamId) const { return 2 * bool(matches::of(server_, teamId)) + isManaged(teamId); }

    // Against a manager a neighbour leaves out whom he has too, for this match.
    Club fielded(int teamId, int rivalId) const
    {
        const Club club = clubs::of(server_, teamId);
        if (isManaged(teamId) || !isManaged(rivalId))
            return club;
        const Club others(server_, club.all.copy());
        matches::fieldOthers(others, clubs::of(server_, rivalId));
        return others;
    }

    // A neighbour who only plays for show is free for a manager at once.
    bool tipOff(Pairing& pairing)
    {
        for (const int teamId : {pairing.home, pairing.away})
            if (const Ref<Match> other = matches::of(server_, teamId); other && pairing.managed()
                && other->fixture.kind == ConstantNames::Multi_Pk && other->fixture.home.neighbour()
                && other->fixture.away.neighbour())
                other->finish();
        pairing.match = matches::start(server_,
            {.home = fielded(pairing.home, pairing.away),
                .away = fielded(pairing.away, pairing.home),
                .kind = ConstantNames::Multi_Pk,
                .extras = {{"groupPkName", config["pkName"]}, {"groupPkRound", round}, {"groupPkMax", field()}},
                .ended = [this, &pairing](Match& match) {
                    pairing.winner = match.winner().id;
                    remember();
                }}).get();
        return bool(pairing.match.lock());
    }

    int levelOf(int teamId) const { return userOf(server_, teamId)["grade"].integer(); }

    void endRound()
    {
        std::vector<int> in, out;
        for (Pairing& pairing : pairings) {
            if (const Ref<Match> match = pairing.match.lock())
                match->finish();
            if (!pairing.winner)
                pairing.winner = server_.chance(50 + levelOf(pairing.home) - levelOf(pairing.away)) ? pairing.home : pairing.away;
            in.push_back(pairing.winner);
            out.push_back(pairing.loser());
        }
        pairings.clear();
        clubs = in;
        std::ranges::stable_sort(out, std::greater(), [this](int teamId) { return levelOf(teamId); });
        for (std::size_t i = 0; i < out.size(); ++i)
            place(out[i], int(clubs.size() + 1 + i));
        clubs.size() == 1 ? crown() : nextRound();
    }

    void nextRound()
    {
        ++round;
        startAt = server_.now() + (managed() ? breather : 0);
        for (const int teamId : clubs)
            if (isManaged(teamId)) {
                const Club club = clubs::of(server_, teamId);
                club.push(Service::WPGAMERESULT,
                    {"PKGroupStopData", {{"pkId", id()}, {"rank", int(clubs.size())}, {"teamList", usersOf(server_, clubs)}}});
                for (Value player : club.players()) // the neighbours are fresh in each round
                    increase(player, "power", (100 - player["power"].integer()) / 2);
                matches::cameBack(club); // that leads him out of the hall
                club.tellPlayers();
            }
        remember();
        playOn();
    }

    void crown()
    {
        place(clubs.front(), 1);
        startAt = std::ceil(std::max(begunAt_ + interval, server_.now() + stagger) / aMinute) * aMinute;
        open();
        remember();
        changed();
    }

    // --- Places and prizes ---

    void place(int teamId, int rank) const
    {
        if (!isManaged(teamId))
            return;
        const Club club = clubs::of(server_, teamId);
        Value best = club.kept("tournaments");
        if (!best.has(key()) || rank < best[key()].integer())
            best.set(key(), rank);
        club.kept("cupEntries").table()->remove(key());
        if (rank <= 3)
            club.did(std::array {"cupFirst", "cupSecond", "cupThird"}[std::size_t(rank - 1)]);
        const Value line = config["giftList"].list().find([rank](const Value& one) {
            const std::vector<std::string> places = text::split(one["key"].text(), "-");
            return rank >= text::toInt(places.front()) && rank <= text::toInt(places.back());
        });
        Value result {{"pkId", id()}, {"rank", line.none() ? 0 : rank}, {"gift", int(!line.none())}};
        if (!line.none())
            for (const std::string& prize : text::split(line["val"].text(), ";"))
                give(club, text::split(prize, "=").front(), text::split(prize, "=").back(), result);
        if (club.online())
            club.push(Service::WPGAMERESULT, {"PKGroupStopData", result});
        else if (!line.none())
            club.kept("cupResults").set(key(), result);
        else
            chat::notify(club, config["pkName"].text() + "打完了，我们得了第" + std::to_string(rank) + "名。");
    }

    void give(const Club& club, const std::string& kind, const std::string& value, Value& result) const
    {
        const std::string why = config["pkName"].text();
        const std::vector<std::string> choices = text::split(value, "|");
        if (kind == "equi") {
            result.set("equId", text::toInt(choices[std::size_t(server_.random(int(choices.size())))]));
            club.giveEquipment(result["equId"].integer(), why);
        } else if (kind == "p") { // "starCard3": that of one of the league's best, with so many stars
            const Value star = league::players()[std::size_t(server_.random(30))];
            cards::give(club, star["playerid"].integer(), value.back() - '0', why);
            result.set("other", star["name"].text() + "的球星卡");
        } else if (kind == "propId") {
            result.set("propsId", value);
            for (const std::string& item : choices)
                club.give(text::toInt(item), text::toInt(text::split(item, ":").back()), why);
        } else {
            const int amount = talents::raised(text::toInt(value), kind == funds ? talents::worth(club, talents::parade) : 0);
            result.set(kind, amount);
            club.earn(kind, amount, why);
        }
    }

    PracticeServer& server_;
    double begunAt_ = 0;
    Value owed_; // the rest of it, to a manager
};

// --- The hall -------------------------------------------------------------------------------------------------------

struct Hall {
    explicit Hall(PracticeServer& server)
        : server(server)
    {
        double startAt = std::ceil(server.now() / aMinute) * aMinute;
        for (const Value& config : json::read(data("tournaments"))["pkGroupList"].list()) {
            Cup& cup = cups.emplace_back(server, config, startAt + stagger);
            cup.changed = [this, &cup] { tell(cup); };
            if (std::ranges::count(playingAtFirst, cup.id()) > 0)
                cup.start();
            else if (!cup.instant())
                startAt += stagger;
        }
        server.every(beat, [this] { std::ranges::for_each(cups, &Cup::tick); });
    }

    Cup* find(const Value& pkId)
    {
        const auto found = std::ranges::find(cups, pkId.integer(), &Cup::id);
        return found == cups.end() ? nullptr : &*found;
    }

    // Who has caused a change counts it himself.
    void tell(const Cup& cup, int except = 0) const
    {
        for (const int teamId : present)
            if (teamId != except)
                clubs::of(server, teamId).push(Service::WPGAMEHALLCHANGE, {"PKGroupData", cup.recordFor(teamId)});
    }

    PracticeServer& server;
    std::list<Cup> cups;
    std::set<int> present;
};

void playOut(PracticeServer& server, const Value& cup)
{
    server.state<Hall>().find(cup["pkId"])->playOut(cup);
}

const OnLogin toldLater([](const Club& club) {
    const Ref<Table> results = club.kept("cupResults").table();
    for (const auto& [cup, result] : *results)
        club.push(Service::WPGAMERESULT, {"PKGroupStopData", result});
    results->clear();
});

List<Value> resultsOf(const Club& club)
{
    const List<Value> results;
    for (const Cup& cup : club.server().state<Hall>().cups)
        if (const Value rank = club.kept("tournaments")[cup.key()]; rank.truth())
            results.push({{"pkId", cup.id()}, {"rank", rank}});
    return results;
}

Reply enterHall(Guest& guest, const Value&)
{
    Hall& hall = guest.server.state<Hall>();
    std::erase_if(hall.present, [&guest](int teamId) { return !clubs::of(guest.server, teamId).online(); });
    hall.present.insert(guest.club.id());
    std::set<int> there = hall.present;
    const List<Value> list;
    for (const Cup& cup : hall.cups) {
        list.push(cup.recordFor(guest.club.id()));
        if (cup.round == 0)
            there.insert(cup.clubs.begin(), cup.clubs.end());
    }
    return {"PKGroupList",
        {{"list", list}, {"teamList", usersOf(guest.server, {there.begin(), there.end()})},
            {"resultList", resultsOf(guest.club)}}};
}

Reply leaveHall(Guest& guest, const Value&)
{
    guest.server.state<Hall>().present.erase(guest.club.id());
    return nothing;
}

const char* refusalOf(const Cup& cup, const Club& club)
{
    const int level = club.level();
    if (cup.round > 0)
        return "103121";
    if (cup.has(club.id()))
        return "103122";
    if (level < std::max(leastLevel, cup.config["minGrade"].integer()) || level > cup.config["maxGrade"].integer())
        return "103123";
    return std::ranges::count_if(cup.clubs, isManaged) >= cup.field() ? "103126" : nullptr;
}

Reply signUp(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    Hall& hall = guest.server.state<Hall>();
    Cup* const cup = hall.find(asked["pkId"]);
    if (const char* const refusal = cup ? refusalOf(*cup, club) : "103120")
        return refused(refusal);
    if (const std::optional<Reply> unfit = squad::unfitFor(club, 0))
        return *unfit;
    for (const char* const money : {coupons, funds})
        if (club.team()[money].integer() < cup->config[money].integer())
            return tooLittle(money);
    cup->admit(club);
    hall.tell(*cup, club.id());
    return done();
}

Reply signOff(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    Hall& hall = guest.server.state<Hall>();
    Cup* const cup = hall.find(asked["pkId"]);
    if (!cup || cup->round > 0 || !cup->has(club.id()))
        return refused(!cup ? "103120" : cup->round > 0 ? "103121" : "103127");
    cup->refund(club);
    hall.tell(*cup, club.id());
    cup->tellWaiting();
    return done();
}

// A restart of the server calls off what had not begun.
const OnLogin calledOff([](const Club& club) {
    const Value entries = club.kept("cupEntries");
    if (entries.table()->size() == 0)
        return;
    std::string names;
    for (Cup& cup : club.server().state<Hall>().cups)
        if (entries.has(cup.key()) && !cup.has(club.id())) {
            cup.refund(club);
            names += (names.empty() ? "" : "、") + cup.config["pkName"].text();
        }
    if (!names.empty())
        chat::notify(club, names + "的报名没能保留，交过的报名费都退还了。想参加的话，请再报一次名。");
});

Reply waitingRoom(Guest& guest, const Value& asked)
{
    const Cup* const cup = guest.server.state<Hall>().find(asked["pkId"]);
    return cup ? cup->waitingRoom() : Reply {"PKGroupWaitList", Value::emptyTable()};
}

Reply showRound(Guest& guest, const Value& asked)
{
    Cup* const cup = guest.server.state<Hall>().find(asked["pkId"]);
    if (!cup)
        return {"PKGroupViewVsList", Value::emptyTable()};
    cup->playForViewers();
    const List<Value> tables;
    for (const Pairing& pairing : cup->pairings)
        if (!pairing.winner && pairing.match.lock())
            tables.push({{"home", userOf(guest.server, pairing.home)}, {"away", userOf(guest.server, pairing.away)}});
    return {"PKGroupViewVsList",
        {{"pkName", cup->config["pkName"]}, {"vsList", tables}, {"teamList", usersOf(guest.server, cup->clubs)},
            {"resultList", resultsOf(guest.club)}}};
}

Cup& cupOf(Order& order)
{
    Cup* const cup = order.server.state<Hall>().find(order.number(0));
    if (!cup)
        throw std::invalid_argument("there is no tournament " + order.word(0));
    return *cup;
}

const Orders orders = {
    {"cup-now", "TOURNAMENT: it starts at once, or its next round does",
        [](Order& order) {
            Cup& cup = cupOf(order);
            if (cup.round == 0)
                return cup.start();
            cup.startAt = order.server.now();
            cup.tick();
        }},
};

const Answers answers = {
    {Service::WPGAMEHALL, enterHall},
    {Service::WPGAMEEXITHALL, leaveHall},
    {Service::WPGAMESIGN, signUp},
    {Service::WPGAMEEXITGAME, signOff},
    {Service::WPGAMEWAITING, waitingRoom},
    {Service::WPGAMEVIEWPKLIST, showRound},
};

}
}
