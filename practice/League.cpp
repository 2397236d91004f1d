#include "practice/League.h"

#include "platform/Json.h"
#include "practice/Answers.h"
#include "practice/Messages.h"

#include <zlib.h>

#include <limits>
#include <random>

namespace practice::league {

namespace {

constexpr int bench = 0;

const std::string& text()
{
    static const std::string text = data("players");
    return text;
}

const Value& file()
{
    static const Value read = json::read(text());
    return read;
}

struct Candidate {
    int id, price;
};

// Clubs are founded while a manager waits for a list, so the catalogue is walked only once for each place.
const std::vector<Candidate>& candidatesFor(int place)
{
    static std::map<int, std::vector<Candidate>> byPlace;
    const auto [known, isNew] = byPlace.try_emplace(place);
    if (isNew)
        for (const Value& one : players())
            if (one["grade"].text() != "X" && plays(one, place))
                known->second.push_back({one["playerid"].integer(), one["price"].integer()});
    return known->second;
}

}

const List<Value>& players()
{
    static const List<Value> players = file()["list"].list();
    return players;
}

Value player(int id)
{
    static const auto* const byId = [] {
        auto* made = new std::unordered_map<int, Value>;
        for (const Value& player : players())
            made->emplace(player["playerid"].integer(), player);
        return made;
    }();
    return byId->at(id);
}

bool injured(int id)
{
    static const std::string ids = "," + file()["injuredPlayers"].text() + ",";
    return ids.find("," + std::to_string(id) + ",") != ids.npos;
}

const List<Value>& items()
{
    static const List<Value> rows = json::read(data("items"))["propsList"].list();
    return rows;
}

const List<Value>& articles()
{
    static const List<Value> rows = json::read(data("equipment"))["equiList"].list();
    return rows;
}

Value item(int id)
{
    return items().find([id](const Value& row) { return row["id"] == id; });
}

Value article(int kind)
{
    return articles().find([kind](const Value& row) { return row["id"] == kind; });
}

bool plays(const Value& player, int place)
{
    static const char* const codes[] = {"", "PG", "SF", "C", "SG", "PF"};
    return player["position"].text().find(codes[place]) != std::string::npos;
}

const Bytes& catalogue()
{
    static const Bytes bytes(encode("PlayerList", text()));
    return bytes;
}

std::string version()
{
    return std::to_string(crc32(0, reinterpret_cast<const Bytef*>(text().data()), static_cast<uInt>(text().size())));
}

int standInFor(int playerId, int place, const std::set<int>& taken)
{
    const int price = player(playerId)["price"].integer();
    int best = playerId, difference = std::numeric_limits<int>::max();
    for (const Candidate& one : candidatesFor(place))
        if (!taken.contains(one.id) && std::abs(one.price - price) < difference) {
            best = one.id;
            difference = std::abs(one.price - price);
        }
    return best;
}

std::string squadAround(int star, unsigned seed, int money, int onBench)
{
    std::mt19937 random(seed);
    const Value first = player(star);
    std::vector<int> open = {1, 2, 3, 4, 5};
    open.insert(open.end(), static_cast<std::size_t>(onBench), bench);
    const auto own = std::find_if(open.begin(), open.end(), [&](int place) { return plays(first, place); });
    std::string squad = std::to_string(*own) + ":" + std::to_string(star);
    open.erase(own);

    std::set<int> taken;
    money -= first["price"].integer();
    for (; !open.empty(); open.pop_back()) {
        const double share = money / static_cast<double>(open.size());
        std::vector<Candidate> fitting;
        for (const Candidate& one : candidatesFor(open.back()))
            if (one.price > share / 2 && one.price <= share && !taken.contains(one.id))
                fitting.push_back(one);
        const Candidate chosen = fitting.at(random() % fitting.size());
        taken.insert(chosen.id);
        money -= chosen.price;
        squad += "," + std::to_string(open.back()) + ":" + std::to_string(chosen.id);
    }
    return squad;
}

}
