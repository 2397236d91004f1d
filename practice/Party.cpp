#include "practice/Party.h"

#include "practice/Chat.h"
#include "practice/World.h"

namespace practice {

namespace {

struct Regulars {
    bool still = false;
};

bool managed(const Match& match)
{
    return !match.fixture.home.neighbour();
}

const Orders regularsOrders = {
    {"regulars",
        "still|lively: whether neighbours sit down and get ready by themselves, in the match hall and the famous challenge",
        [](Order& order) { order.server.state<Regulars>().still = order.word(0) == "still"; }},
};

}

std::vector<Club> Party::members() const
{
    std::vector<Club> seated = seats;
    std::erase(seated, Club());
    return seated;
}

std::vector<Club> Party::managers() const
{
    std::vector<Club> seated = members();
    std::erase_if(seated, [](const Club& club) { return club.neighbour(); });
    return seated;
}

int Party::level() const
{
    int sum = 0;
    for (const Club& club : members())
        sum += club.level();
    return sum / std::max(1, int(members().size()));
}

bool Party::allReady() const
{
    return full() && std::ranges::all_of(seats, [this](const Club& club) { return isReady(club); });
}

bool Party::mayKickOff() const
{
    return allReady()
        && std::ranges::none_of(managers(), [](const Club& club) { return bool(matches::of(club.server(), club.id())); });
}

int Party::wins() const
{
    return int(std::ranges::count_if(games, [](const Ref<Match>& one) { return one && &one->winner() == &one->game.home; }));
}

void Party::sit(const Club& club)
{
    *std::ranges::find(seats, Club()) = club;
    if (!owner)
        owner = club;
}

void Party::stand(const Club& club)
{
    std::ranges::replace(seats, Club(club), Club());
    ready.erase(club.id());
    if (club == owner)
        owner = !managers().empty() ? managers().front() : members().empty() ? Club() : members().front();
}

void Party::openChat(int channel) const
{
    std::vector<int> ids;
    for (const Club& club : members())
        ids.push_back(club.id());
    chat::open(owner.server(), channel, ids);
}

bool Party::gather(const Club& newcomer)
{
    bool changed = false;
    for (const Club& club : members())
        changed |= club.neighbour() && !isReady(club) && ready.insert(club.id()).second;
    if (full() || !newcomer)
        return changed;
    sit(newcomer);
    return true;
}

void Party::kickOff(const std::function<Fixture(std::size_t seat)>& fixtureOf, const Task& over)
{
    PracticeServer& server = owner.server();
    const auto running = std::make_shared<std::vector<Weak<Match>>>();
    const auto ended = [running, over](Match& match) {
        std::erase_if(*running, [&](const Weak<Match>& one) { return !one.lock() || one.lock().get() == &match; });
        if (running->empty())
            return over();
        if (managed(match) && std::ranges::none_of(*running, [](const Weak<Match>& one) { return managed(*one.lock()); }))
            for (const Weak<Match>& one : std::vector(*running))
                one.lock()->finish();
    };
    games.assign(seats.size(), nullptr);
    bool wins = false;
    for (const bool ofNeighbours : {false, true}) // what a script wishes of the next match goes to a manager's
        for (std::size_t seat = 0; seat < seats.size(); ++seat) {
            if (seats[seat].neighbour() != ofNeighbours)
                continue;
            if (const Ref<Match> elsewhere = ofNeighbours ? matches::of(server, seats[seat].id()) : nullptr)
                if (const Club standIn = regulars::oneIdle(server, level(), [this](const Club& club) { return has(club); }))
                    seats[seat] = standIn;
            Fixture fixture = fixtureOf(seat);
            fixture.home = seats[seat];
            fixture.ended = ended;
            if (ofNeighbours)
                fixture.wishes.winner = (wins = !wins) ? seats[seat].id() : -seats[seat].id();
            if ((games[seat] = matches::start(server, std::move(fixture))))
                running->push_back(games[seat]);
        }
    if (running->empty())
        server.later(0, over);
}

namespace regulars {

std::vector<Club> idle(PracticeServer& server, int level, std::size_t count, const std::function<bool(const Club&)>& taken)
{
    std::vector<Value> rows(clubs::neighbours().begin(), clubs::neighbours().end());
    std::ranges::stable_sort(rows, {}, [level](const Value& row) { return std::abs(row["grade"].integer() - level); });
    std::vector<Club> found;
    for (const Value& row : rows) {
        if (found.size() == count)
            break;
        if (const Club club = clubs::of(server, row["teamId"].integer()); !matches::of(server, club.id()) && !taken(club))
            found.push_back(club);
    }
    return found;
}

Club oneIdle(PracticeServer& server, int level, const std::function<bool(const Club&)>& taken)
{
    const std::vector<Club> near = idle(server, level, 3, taken);
    return near.empty() ? Club() : near[std::size_t(server.random(int(near.size())))];
}

void sendHome(Match& match)
{
    const auto looks = [&](const Ref<Guest>& guest) { return guest->club && match.watchedBy(guest->club.id()); };
    if (std::ranges::none_of(match.server.guests(), looks))
        matches::callOff(match);
}

void keepBusy(PracticeServer& server, bool& running, const std::function<bool()>& step)
{
    if (std::exchange(running, true))
        return;
    server.later(2000, [&server, &running, step] {
        running = false;
        if (server.state<Regulars>().still || step())
            keepBusy(server, running, step);
    });
}

}
}
