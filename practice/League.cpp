#include "practice/League.h"

#include "common/stores/places.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Answers.h"
#include "practice/Messages.h"

#include <zlib.h>

#include <cmath>
#include <limits>
#include <optional>
#include <random>

namespace practice::league {

namespace {

constexpr int bench = 0;

int today = firstDay;

const Value& file()
{
    static const Value read = json::read(data("players"));
    return read;
}

using ById = std::unordered_map<int, Value>;

ById byId(const Value& rows)
{
    ById made;
    for (const Value& row : rows.list())
        made.emplace(row["playerid"].integer(), row);
    return made;
}

// By the prices of the first day, so that a team that is made again for each match has the same men every day. Clubs are
// founded while a manager waits for a list, so the catalogue is walked only once for each place.
const std::vector<Candidate>& candidatesFor(int place)
{
    static std::map<int, std::vector<Candidate>> byPlace;
    const auto [known, isNew] = byPlace.try_emplace(place);
    if (isNew)
        for (const Value& one : file()["list"].list())
            if (one["grade"].text() != "X" && plays(one, place))
                known->second.push_back({one["playerid"].integer(), one["price"].integer()});
    return known->second;
}

// --- What changes from day to day -----------------------------------------------------------------------------------

enum Kind { price = 91, form, injury }; // of luck; the games of the schedule have the lower numbers

// A few percent a day, and after a while back to where it came from. `listed` is the player's row of the file.
int priceOf(const Value& listed, int day)
{
    const bool past = day < firstDay;
    const int id = listed["playerid"].integer(), known = past ? firstDay - 1 : firstDay;
    double change = 0, weight = 0.03;
    for (int at = day; at != known && weight > 0.001; at += past ? 1 : -1, weight *= 0.9)
        change += weight * luck(id, at, price);
    return std::max(1, int(std::lround(listed[past ? "beforePrice" : "price"].number() * (1 + change))));
}

// The least that he was worth in a month, or what the file says.
int lowestPriceOf(const Value& listed, int day)
{
    int lowest = listed["lowPrice"].integer();
    for (int at = std::max(firstDay, day - 30); at <= day; ++at)
        lowest = std::min(lowest, priceOf(listed, at));
    return lowest;
}

// So many points of attack and of defence, for two balls each that he has lost less of late.
int formOf(const Value& listed, int ballsLost, int day)
{
    constexpr int most = 2, leastRating = 20;
    if (day <= firstDay || std::min(listed["attrCap"].integer(), listed["guaCap"].integer()) < leastRating + most)
        return 0;
    return std::min(int(std::lround(most * luck(listed["playerid"].integer(), day, form))), ballsLost / 2);
}

// Who is injured comes back after four days to two weeks, and then it is another one's turn.
std::string injuredOn(int day)
{
    std::vector<std::string> ids = text::split(file()["injuredPlayers"].text(), ",");
    std::vector<std::string> ordinary;
    for (const Value& one : file()["list"].list())
        if (one["teamid"].integer() > 0 && std::string("BCD").find(one["grade"].text()[0]) != std::string::npos)
            ordinary.push_back(one["playerid"].text());
    for (int bed = 0; bed < int(ids.size()); ++bed)
        if (const int turn = (day - firstDay) / (4 + bed); turn > 0)
            ids[std::size_t(bed)] = ordinary[std::size_t((1 + luck(bed, turn, injury)) / 2 * double(ordinary.size() - 1))];
    return text::join(ids, ",");
}

const ById& listed()
{
    static const ById rows = byId(file()["list"]);
    return rows;
}

struct Edition {
    int day = 0;
    Value all; // PlayerList
    List<Value> players;
    ById byId, sums;
    std::vector<int> injured;
    std::vector<Candidate> cheapestFirst; // once somebody asks
    std::optional<Bytes> record;
};

void bringUpToDate(Value row, Value sums, int day)
{
    const Value& before = listed().at(row["playerid"].integer());
    const int ballsLost = sums["to"].integer(), better = formOf(before, ballsLost, day);
    sums.set("to", ballsLost - 2 * better);
    for (const char* const rating : {"attrCap", "guaCap"})
        row.set(rating, before[rating].integer() + better);
    row.set("cap", before["cap"].integer() + 2 * better);
    row.set("beforeCap", before["cap"].integer() + 2 * formOf(before, ballsLost, day - 1));
    row.set("price", priceOf(before, day));
    row.set("beforePrice", priceOf(before, day - 1));
    if (before.has("lowPrice"))
        row.set("lowPrice", lowestPriceOf(before, day));
}

Edition editionOf(int day)
{
    Edition made {.day = day, .all = file().copy()};
    made.all.set("injuredPlayers", injuredOn(day));
    made.injured = text::integers(made.all["injuredPlayers"].text());
    made.players = made.all["list"].list();
    made.byId = byId(made.players);
    made.sums = byId(made.all["capList"]);
    if (day == firstDay)
        return made;
    for (const Value& sums : made.all["capList"].list())
        bringUpToDate(made.byId.at(sums["playerid"].integer()), sums, day);
    return made;
}

Edition& edition()
{
    static Edition current;
    if (current.day != today)
        current = editionOf(today);
    return current;
}

}

void turnTo(int day)
{
    today = day;
}

double luck(int who, int day, int what)
{
    std::uint64_t mixed = (std::uint64_t(who) * 100003 + std::uint64_t(day)) * 101 + std::uint64_t(what);
    for (int round = 0; round < 3; ++round)
        mixed = (mixed ^ mixed >> 29) * 0x9e3779b97f4a7c15;
    return double((mixed >> 32) % 2001) / 1000 - 1;
}

const List<Value>& players()
{
    return edition().players;
}

Value player(int id)
{
    return edition().byId.at(id);
}

int priceOn(int id, int day)
{
    return priceOf(listed().at(id), day);
}

const std::vector<Candidate>& cheapestFirst()
{
    Edition& current = edition();
    std::vector<Candidate>& sorted = current.cheapestFirst;
    if (sorted.empty()) {
        for (std::size_t i = current.players.size(); i-- > 0;)
            if (const Value row = current.players[i]; row["grade"] != "X")
                sorted.push_back({row["playerid"].integer(), row["price"].integer()});
        std::ranges::stable_sort(sorted, {}, &Candidate::price);
    }
    return sorted;
}

bool injured(int id)
{
    return std::ranges::count(edition().injured, id) > 0;
}

Value sums(int id)
{
    return edition().sums.at(id);
}

int honour(int id)
{
    const List<Value> honoured = edition().all["playerTypeList"].list();
    return honoured.find([id](const Value& one) { return one["playerId"] == id; })["playerType"].integer();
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

const List<Value>& rings()
{
    static const List<Value> rows = json::read(data("rings"))["ringConfigList"].list();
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

Value ring(int kind)
{
    return rings().find([kind](const Value& row) { return row["ringId"] == kind; });
}

bool plays(const Value& player, int place)
{
    return player["position"].text().find(placeCodes[place]) != std::string::npos;
}

const Bytes& catalogue()
{
    Edition& current = edition();
    if (!current.record)
        current.record = Bytes(encode("PlayerList", json::write(current.all)));
    return *current.record;
}

std::string version()
{
    return std::to_string(crc32(0, reinterpret_cast<const Bytef*>(catalogue().data()), static_cast<uInt>(catalogue().size())));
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
    money -= priceOn(star, firstDay); // or the same club would have other men on other days
    for (; !open.empty(); open.pop_back()) {
        const std::vector<Candidate>& known = candidatesFor(open.back()); // dearest first
        const auto dearest = std::ranges::find_if(known, [&](const Candidate& one) { return !taken.contains(one.id); });
        const double share = std::min<double>(money / static_cast<double>(open.size()), dearest->price);
        std::vector<Candidate> fitting;
        for (const Candidate& one : known)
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
