#include "practice/Club.h"

#include "common/stores/RingWorth.h"
#include "platform/Text.h"
#include "practice/Hooks.h"
#include "practice/League.h"
#include "practice/PracticeServer.h"

namespace practice {

namespace {

constexpr int topLevel = 50;
constexpr int firstSeats = 9;
constexpr int daysInLedger = 7;
constexpr int lastNeighbour = 10000;

Value owned(int id, int kind)
{
    return {{"id", id}, {"equiId", kind}, {"grade", 0}, {"playerId", 0}};
}

Value tableIn(Value outer, const std::string& name)
{
    if (!outer[name].isTable())
        outer.set(name, Value::emptyTable());
    return outer[name];
}

}

Reply tooLittle(const std::string& money)
{
    return refused(money == coupons ? "100010" : money == funds ? "100011" : "100012");
}

Reply lacksItem()
{
    return refused("100013");
}

int Club::experienceFor(int level)
{
    return level <= 40 ? 25 * level * (level - 1) / 2 : static_cast<int>(std::floor(19500 * std::pow(1.5, level - 40) + 0.5));
}

int Club::salaryCapOf(int level)
{
    return level <= 40 ? 4000 + 100 * (level - 1) : 7900 + 20 * (level - 40);
}

Club Club::found(PracticeServer& server, int teamId, const std::string& name, const std::string& squad, int secretary)
{
    const List<Value> players;
    for (const std::string& pair : text::split(squad, ",")) {
        const auto parts = text::split(pair, ":");
        const Value id = text::toInt(parts.at(1));
        players.push({{"playerId", id}, {"buyPrice", league::player(id.integer())["price"]}, {"position", text::toInt(parts[0])},
            {"power", 100}, {"fromType", 0}, {"createTime", server.now() + players.count()}});
    }
    const Value team
        = {{"teamId", teamId}, {"teamName", name}, {"teamLogo", "0"}, {"grade", 1}, {"rankAll", 0}, {"sectyId", secretary},
            {"talentTeamId", 0}, {"benchCount", 0}, {"allWin", 0}, {"allLoss", 0}, {"helpStep", 0}, {"moneyFK", 500},
            {"moneyFP", 1000}, {"moneyRP", 0}, {"giftCount", 1}, {"leagerID", 0}, {"priceFk", 0}, {"priceGrade", salaryCapOf(1)},
            {"priceLeager", 0}, {"priceTalent", 0}, {"priceSNS", 0}, {"moneyJF", 200}, {"honorId", 0}, {"config", ""}};
    const List<Value> equipment = {owned(1, 101), owned(2, 602)};
    const List<Value> items;
    for (const auto& [item, count] : {std::pair {104, 2}, {109, 2}, {116, 3}, {125, 3}, {131, 5}, {134, 5}, {139, 1}, {301, 8}})
        items.push({{"id", item}, {"num", count}});
    return Club(server,
        {{"teamInfo",
             {{"players", players}, {"equiList", equipment}, {"talentList", List<Value>()}, {"team", team}, {"honorIdGroup", ""},
                 {"teamGroupList", List<Value>()}, {"teamPwd", {{"flag", 0}, {"lockPlayers", ""}}},
                 {"playerRingList", {{"ringList", List<Value>()}}}}},
            {"items", items}, {"friends", List<Value>()}, {"lastId", 3}, {"bottle", 20}});
}

// --- What it is and has ---

PracticeServer& Club::server() const
{
    if (!server_ || all.none())
        throw std::runtime_error("there is no such club");
    return *server_;
}

bool Club::neighbour() const
{
    return id() <= lastNeighbour;
}

bool Club::online() const
{
    return std::ranges::any_of(server().guests(), [this](const Ref<Guest>& guest) { return guest->club == *this; });
}

Value Club::player(int id) const
{
    return players().find([id](const Value& one) { return one["playerId"] == id; });
}

Value Club::article(int id) const
{
    return equipment().find([id](const Value& one) { return one["id"] == id; });
}

int Club::owns(int item) const
{
    return items().find([item](const Value& one) { return one["id"] == item; })["num"].integer();
}

int Club::salaryOf(const Value& player) const
{
    double saved = 0;
    for (const Value& ring : rings())
        if (ring["ringPlayerId"] == player["playerId"])
            saved += RingWorth::saves(ring["ringId"].integer(), ring["ringGrade"].integer());
    return RingWorth::salaryLess(player["buyPrice"].integer(), saved);
}

int Club::salaries() const
{
    int sum = 0;
    for (const Value& player : players())
        sum += salaryOf(player);
    return sum;
}

int Club::salaryCap() const
{
    int sum = 0;
    for (const char* const part : {"priceFk", "priceGrade", "priceLeager", "priceTalent", "priceSNS"})
        sum += team()[part].integer();
    return sum;
}

bool Club::capAllows(int moreSalary) const
{
    return moreSalary <= 0 || salaries() + moreSalary <= salaryCap();
}

bool Club::hasSeat() const
{
    return players().count() < firstSeats + team()["benchCount"].integer();
}

Value Club::kept(const std::string& subject) const
{
    return tableIn(tableIn(all, "kept"), subject);
}

Value Club::today(const std::string& subject) const
{
    if (!(all["today"]["day"] == server().day()))
        all.table()->set("today", {{"day", server().day()}});
    return tableIn(tableIn(all["today"], "kept"), subject);
}

int Club::freshId() const
{
    all.table()->set("lastId", all["lastId"].integer() + 1);
    return all["lastId"].integer();
}

// --- Changes ---

bool Club::pay(const std::string& money, int amount, const std::string& why) const
{
    if (amount < 0 || team()[money].integer() < amount)
        return false;
    earn(money, -amount, why);
    if (money == coupons && amount > 0)
        did("spendCoupons", amount);
    return true;
}

void Club::earn(const std::string& money, int amount, const std::string& why) const
{
    if (amount == 0)
        return;
    Value record = team();
    const int before = record[money].integer();
    const int levelBefore = level();
    record.set(money, std::max(0, before + amount));
    note(money, 0, record[money].integer() - before, record[money].integer(), why);
    while (level() < topLevel && record[experience].integer() >= experienceFor(level() + 1)) {
        record.set("grade", level() + 1);
        record.set("priceGrade", salaryCapOf(level()));
        increase(record, "giftCount");
    }
    tellMoney();
    if (level() > levelBefore) {
        tellSalaryCap();
        did("levelUp", level() - levelBefore);
    }
}

bool Club::take(int item, int count, const std::string& why, Tell tell) const
{
    if (count < 0 || owns(item) < count)
        return false;
    changeStack(item, -count, why, tell);
    return true;
}

void Club::give(int item, int count, const std::string& why, Tell tell) const
{
    changeStack(item, std::max(count, -owns(item)), why, tell);
}

void Club::changeStack(int item, int change, const std::string& why, Tell tell) const
{
    if (change == 0)
        return;
    Value stack = items().find([item](const Value& one) { return one["id"] == item; });
    if (stack.none())
        items().push(stack = {{"id", item}, {"num", 0}});
    increase(stack, "num", change);
    if (stack["num"].integer() < 1)
        items().remove(stack);
    note("items", item, change, owns(item), why);
    if (tell == Tell::yes)
        push(Service::PROPCHANGE, {"MyPropsList", {{"myPropsList", List<Value> {{{"id", item}, {"num", change}}}}}});
}

Value Club::giveEquipment(int kind, const std::string& why, Tell tell) const
{
    const Value made = owned(freshId(), kind);
    equipment().push(made);
    note("equipment", kind, 1, 0, why);
    if (tell == Tell::yes)
        push(Service::EQUADDCHANGE, {"MyPropsData", {{"id", kind}, {"num", made["id"]}}});
    return made;
}

void Club::takeEquipment(int id, const std::string& why, Tell tell) const
{
    const Value gone = article(id);
    if (!equipment().remove(gone))
        return;
    note("equipment", gone["equiId"].integer(), -1, 0, why);
    if (tell == Tell::yes)
        tellEquipment();
}

Value Club::sign(int playerId, int salary, const std::string& why, const Value& more) const
{
    double newest = server().now();
    for (const Value& one : players())
        newest = std::max(newest, one["createTime"].number() + 1);
    Value joined = {
        {"playerId", playerId}, {"buyPrice", salary}, {"position", 0}, {"power", 100}, {"fromType", 1}, {"createTime", newest}};
    const Ref<Table> further = more.table();
    for (const auto& [field, value] : *further)
        joined.set(field, value);
    players().push(joined);
    note("players", playerId, 1, salary, why);
    tellPlayers();
    return joined;
}

Value Club::release(int playerId, const std::string& why) const
{
    const Value gone = player(playerId);
    if (!players().remove(gone))
        return {};
    note("players", playerId, -1, gone["buyPrice"].integer(), why);
    const auto takeOff = [playerId](const List<Value>& things, const char* wearer) {
        bool any = false;
        for (Value thing : things)
            if (thing[wearer] == playerId) {
                thing.set(wearer, 0);
                any = true;
            }
        return any;
    };
    takeOff(rings(), "ringPlayerId");
    if (takeOff(equipment(), "playerId"))
        tellEquipment();
    tellPlayers();
    return gone;
}

// --- The ledger ---

void Club::note(const std::string& book, int id, int change, int value, const std::string& why) const
{
    server().takings += change < 0 && !neighbour();
    const int day = server().day();
    Value books = kept("ledger");
    const List<Value> lines = books[book].list();
    while (!lines.empty() && lines.first()["day"].integer() <= day - daysInLedger)
        lines.removeAt(0);
    lines.push({{"day", day}, {"time", server().date()}, {"why", why}, {"id", id}, {"change", change}, {"value", value}});
    books.set(book, lines);
}

List<Value> Club::ledger(const std::string& book, int daysAgo) const
{
    const List<Value> lines;
    for (const Value& line : kept("ledger")[book].list())
        if (line["day"] == server().day() - daysAgo)
            lines.push(line);
    return lines;
}

void Club::did(const std::string& deed, int times) const
{
    for (Value counts : {kept("deeds"), today("deeds")})
        increase(counts, deed, times);
    OnDeed::run(*this, deed, times);
}

// --- To its manager ---

void Club::push(int service, const Reply& record) const
{
    for (const Ref<Guest>& guest : server().guests())
        if (guest->club == *this)
            guest->push(service, record);
}

void Club::tellMoney() const
{
    const Value record = team();
    Value told = {{"allwin", record["allWin"]}, {"allloss", record["allLoss"]}};
    for (const char* const field : {coupons, funds, experience, points, "grade", "giftCount"})
        told.set(field, record[field]);
    push(Service::MONEYCHANGE, {"MTMoneyData", told});
}

void Club::tellSalaryCap() const
{
    Value parts;
    for (const char* const part :
        {"priceFk", "priceGrade", "priceLeager", "priceTalent", "powerLeager", "equiLeager", "priceSNS"})
        parts.set(part, team()[part].integer());
    push(Service::TOPCHANGE, {"MTPriceData", parts});
}

void Club::tellPlayers() const
{
    push(Service::PLAYERCHANGE, {"TeamPlayerList", {{"players", players()}}});
}

void Club::tellEquipment() const
{
    push(Service::EQULISTCHANGE, {"MyEquiList", {{"myEquiList", equipment()}}});
}

}
