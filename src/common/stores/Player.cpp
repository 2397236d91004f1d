#include "common/stores/Player.h"

#include "common/Global.h"
#include "common/base/LoginState.h"
#include "common/base/RowIndex.h"
#include "common/stores/Prop.h"
#include "common/stores/RingWorth.h"
#include "common/stores/newClubStars.h"
#include "common/stores/twins.h"
#include "platform/Text.h"
#include "records/social.h"

#include <cmath>

Ref<PlayerList> Player::players;
List<Ref<PlayerData>> Player::xplayers;
List<Ref<KxlGameVs>> Player::vsList;
List<Ref<TeamPlayerData>> Player::myPlayers;
List<Ref<TeamPlayerData>>& Player::roomPlayers = perAccount<List<Ref<TeamPlayerData>>>();
Ref<TeamPlayerList> Player::teamInfo;
ById<int>& Player::pkPlayerPower = perAccount<ById<int>>();
bool& Player::hasMoneyBuff = perAccount(false);
ById<Ref<PlayerCollectData>>& Player::myPlayersCard = perAccount<ById<Ref<PlayerCollectData>>>();
ById<List<Ref<MoneyData>>> Player::playerPriceChange;
ById<List<Ref<KXLScorePlayerData>>> Player::playerFiveDayData;

const std::vector<int> Player::initXPlayers(newClubStars.begin(), newClubStars.end());

namespace {

RowIndex<PlayerData, &PlayerData::playerid> regularById, xById;
RowIndex<PlayerData, &PlayerData::teamid> regularByTeam;
RowIndex<PlayerCapData, &PlayerCapData::playerid> capById;

List<Ref<PlayerData>> regular()
{
    return Player::players ? Player::players->list : List<Ref<PlayerData>>();
}

bool isX(const std::string& grade)
{
    return text::upper(grade) == "X";
}

// The rows that the test accepts, in their order, as a list of its own.
template <class Test>
List<Ref<PlayerData>> chosen(const List<Ref<PlayerData>>& rows, Test&& test)
{
    List<Ref<PlayerData>> result;
    for (const Ref<PlayerData>& row : rows)
        if (test(*row))
            result.push(row);
    return result;
}

auto named(const std::string& piece)
{
    return [piece = text::upper(piece)](const PlayerData& row) {
        return text::upper(row.name).find(piece) != std::string::npos
            || text::upper(row.shortName).find(piece) != std::string::npos;
    };
}

Ref<TeamPlayerData> entryOf(const List<Ref<TeamPlayerData>>& entries, int id)
{
    return entries.find([id](const Ref<TeamPlayerData>& entry) { return entry->playerId == id; });
}

}

// --- The catalogue ---

void Player::initKXLPlayers(const Ref<PlayerList>& catalogue)
{
    players = make<PlayerList>();
    xplayers = {};
    for (const Ref<PlayerData>& row : catalogue->list)
        (isX(row->grade) ? xplayers : players->list).push(row);
    players->injuredPlayers = catalogue->injuredPlayers;
    players->capList = catalogue->capList;
    getMaxKXLData();
}

void Player::initHurtPlayers(const std::string& ids)
{
    for (const int id : text::integers(ids))
        if (const Ref<PlayerData> row = getSingleKXLPlayer(id))
            row->isHurt = true;
}

void Player::initWeekOrMonth(const List<Ref<PlayerTypeData>>& honours)
{
    for (const Ref<PlayerTypeData>& honour : honours)
        if (const Ref<PlayerData> row = getSingleKXLPlayer(honour->playerId))
            row->playerType = honour->playerType;
}

void Player::getMaxKXLData()
{
    const List<Ref<PlayerData>> rows = regular();
    if (rows.empty())
        return;
    rows.sort([](const auto& a, const auto& b) { return a->price > b->price; });
    int rank = 0;
    for (const Ref<PlayerData>& row : rows)
        row->rank = ++rank;

    const auto best = [&](double PlayerData::*statistic) {
        double most = rows.first().get()->*statistic;
        for (const Ref<PlayerData>& row : rows)
            most = std::max(most, row.get()->*statistic);
        return most;
    };
    maxDf = best(&PlayerData::pts);
    maxLb = best(&PlayerData::reb);
    maxGm = best(&PlayerData::blk);
    maxZg = best(&PlayerData::ast);
    maxSw = best(&PlayerData::to);
    maxQd = best(&PlayerData::stl);
    maxFg = best(&PlayerData::pf);
    rows.sort([](const auto& a, const auto& b) { return a->pf > b->pf; });
}

Ref<PlayerData> Player::getSingleKXLPlayer(int id)
{
    const Ref<PlayerData> row = regularById.first(regular(), id);
    return row ? row : xById.first(xplayers, id);
}

Ref<PlayerData> Player::getSingleKXLPlayer(std::string_view name)
{
    const auto isNamed = [wanted = text::upper(name)](const Ref<PlayerData>& row) {
        return text::upper(row->name) == wanted || text::upper(row->shortName) == wanted;
    };
    const Ref<PlayerData> row = regular().find(isNamed);
    return row ? row : xplayers.find(isNamed);
}

Ref<PlayerCapData> Player::getPlayerCapData(int id)
{
    return players ? capById.first(players->capList, id) : nullptr;
}

List<Ref<PlayerData>> Player::getTeamPlayers(int teamId)
{
    return chosen(regular(), [teamId](const PlayerData& row) { return row.teamid == teamId; });
}

int Player::getKXLTeamPlayersNum(int teamId, bool withoutN)
{
    const auto team = regularByTeam.all(regular(), teamId);
    return static_cast<int>(std::count_if(
        team.begin(), team.end(), [withoutN](const Ref<PlayerData>& row) { return !withoutN || row->grade != "N"; }));
}

std::string Player::getKXLTeamName(int teamId)
{
    for (const Value& team : Global::publicWord["kxlTeamName"].list())
        if (team[0].number() == teamId)
            return team[1].text();
    return "";
}

int Player::getKXLTeamByName(const std::string& name)
{
    for (const Value& team : Global::publicWord["kxlTeamName"].list())
        if (team[1].text() == name)
            return team[0].integer();
    for (const Value& piece : Global::publicWord["teamNames"].list())
        if (name.find(piece[1].text()) != std::string::npos)
            return piece[0].integer();
    return 0;
}

std::string Player::getColorByGrade(std::string_view grade)
{
    // X comes last: beside any other letter that one's colour counts.
    constexpr std::pair<char, const char*> colours[] {{'S', "#a335ee"}, {'A', "#0070dd"}, {'B', "#1eff00"}, {'C', "#ffffff"},
        {'D', "#9d9d9d"}, {'N', "#00fff0"}, {'X', "#ff8000"}};
    for (const auto& [letter, colour] : colours)
        if (grade.find(letter) != std::string_view::npos)
            return colour;
    return "#ffffff";
}

int Player::getPlayerGradeNum(std::string_view grade)
{
    if (grade.empty())
        return 0;
    switch (grade[0]) {
    case 'X':
        return 6;
    case 'S':
        return 5;
    case 'A':
    case 'N':
        return 4;
    case 'B':
        return 3;
    case 'C':
        return 2;
    case 'D':
        return 1;
    default:
        return -1;
    }
}

List<Ref<PlayerData>> Player::playerFilterByName(const std::string& text)
{
    const std::u32string characters = text::characters(text);
    if (std::all_of(characters.begin(), characters.end(), text::blank))
        return {};
    return chosen(regular(), named(text));
}

Player::RankPage Player::playerRankTop(
    int page, int pageSize, const std::string& name, int sort, const std::string& position, const std::string& team)
{
    List<Ref<PlayerData>> rows = regular();
    for (const Ref<PlayerData>& row : rows) {
        row->tempPrice = row->price - row->beforePrice;
        row->tempCap = row->cap - row->beforeCap;
    }
    const auto sortBy = [&](auto&& key) {
        rows.sort([&](const auto& a, const auto& b) { return std::pair(key(*a), *a->rank) < std::pair(key(*b), *b->rank); });
    };
    switch (sort) {
    case 0:
        sortBy([](const PlayerData&) { return 0; });
        break;
    case 1:
        sortBy([](const PlayerData& row) { return -*row.tempPrice; });
        break;
    case 2:
        sortBy([](const PlayerData& row) { return *row.tempPrice; });
        break;
    case 3:
        sortBy([](const PlayerData& row) { return -*row.tempCap; });
        break;
    case 4:
        sortBy([](const PlayerData& row) { return *row.tempCap; });
        break;
    }

    if (!name.empty())
        rows = chosen(rows, named(name));
    if (const int teamId = team.empty() ? 0 : getKXLTeamByName(team))
        rows = chosen(rows, [teamId](const PlayerData& row) { return row.teamid == teamId; });
    if (position != "0")
        rows = chosen(rows, [wanted = text::upper(position)](const PlayerData& row) {
            return text::upper(row.position).find(wanted) != std::string::npos;
        });

    RankPage result {{}, page, (rows.count() + pageSize - 1) / pageSize};
    for (int place = std::max(0, pageSize * (page - 1)); place < std::min(rows.count(), pageSize * page); ++place)
        result.list.push(rows[place]);
    return result;
}

bool Player::isSamePlayer(int a, int b)
{
    return b != 0 && twinOf(a) == b;
}

int Player::getXOrStarPlayerId(int id)
{
    return twinOf(id);
}

// --- The club's players ---

void Player::addMyPlayer(Ref<TeamPlayerData> entry, int id)
{
    if (!entry) {
        const Ref<PlayerData> row = getSingleKXLPlayer(id);
        entry = make<TeamPlayerData>();
        entry->playerId = id;
        entry->buyPrice = row ? row->price : 0;
        entry->power = 100;
    }
    myPlayers.push(entry);
    count();
}

void Player::removeMyPlayer(int id)
{
    if (const Ref<TeamPlayerData> entry = getMyPlayerById(id))
        myPlayers.remove(entry);
    count();
}

void Player::changeMyPlayerPos(int id, int slot)
{
    if (const Ref<TeamPlayerData> entry = getMyPlayerById(id))
        entry->position = slot;
}

void Player::swapMyPlayerPos(int a, int b)
{
    const Ref<TeamPlayerData> first = getMyPlayerById(a), second = getMyPlayerById(b);
    if (first && second)
        std::swap(first->position, second->position);
}

void Player::updateMySinglePlayerPower(int id, int power)
{
    if (const Ref<TeamPlayerData> entry = getMyPlayerById(id))
        entry->power = power;
}

void Player::updateMyAllPlayerPower(int more)
{
    for (const Ref<TeamPlayerData>& entry : myPlayers)
        entry->power = std::min(100, entry->power + more);
}

Ref<TeamPlayerData> Player::getMyPlayerById(int id)
{
    return entryOf(myPlayers, id);
}

Ref<TeamPlayerData> Player::getMyRoomPlayerById(int id)
{
    return entryOf(roomPlayers, id);
}

int Player::getMyPlayerCount()
{
    return static_cast<int>(
        std::count_if(myPlayers.begin(), myPlayers.end(), [](const auto& entry) { return entry->fromType != timeLimited; }));
}

Player::Health Player::getMyHealthPlayerNum()
{
    Health health;
    for (const Ref<TeamPlayerData>& entry : myPlayers) {
        const Ref<PlayerData> row = getSingleKXLPlayer(entry->playerId);
        const bool untreated = entry->toolTime.present() && entry->toolTime->empty();
        if (!row || !row->isHurt || !untreated)
            ++health.count;
    }
    health.res = health.count >= health.num;
    return health;
}

bool Player::playerPowerNotEnough(int limit)
{
    return std::any_of(myPlayers.begin(), myPlayers.end(), [limit](const auto& entry) { return entry->power < limit; });
}

bool Player::hasIllPlayer()
{
    return std::any_of(myPlayers.begin(), myPlayers.end(), [](const auto& entry) {
        const Ref<PlayerData> row = getSingleKXLPlayer(entry->playerId);
        return row && row->isHurt;
    });
}

std::string Player::getMyXPlayer()
{
    std::string ids;
    for (const Ref<TeamPlayerData>& entry : myPlayers)
        if (const Ref<PlayerData> row = getSingleKXLPlayer(entry->playerId); row && isX(row->grade))
            ids += std::to_string(entry->playerId) + ",";
    return ids;
}

Ref<PlayerData> Player::getMaxSarary()
{
    Ref<PlayerData> best;
    int salary = 0;
    for (const Ref<TeamPlayerData>& entry : myPlayers) {
        const Ref<PlayerData> row = getSingleKXLPlayer(entry->playerId);
        if (!row || row->grade == "X" || entry->buyPrice <= salary)
            continue;
        best = row;
        salary = entry->buyPrice;
    }
    return best;
}

bool Player::getPlayerIsLock(int id)
{
    if (!teamInfo || !teamInfo->teamPwd)
        return false;
    const std::vector<std::string> locked = text::split(*teamInfo->teamPwd->lockPlayers, ",");
    return std::find(locked.begin(), locked.end(), std::to_string(id)) != locked.end();
}

std::string Player::getLockPlayers(int id, int mode, const std::string& locked)
{
    const std::string own = std::to_string(id);
    if (mode == 1)
        return locked + own + ",";
    std::string others;
    for (const std::string& other : text::split(locked, ","))
        if (!other.empty() && other != own)
            others += other + ",";
    return others;
}

bool Player::hasActivity(int id)
{
    return std::any_of(
        Global::activityArr.begin(), Global::activityArr.end(), [id](const auto& activity) { return activity->sysAtvId == id; });
}

void Player::count()
{
    if (myPlayers.empty())
        return;
    const Totals totals = countTeam(myPlayers);
    Global::totalMarketPrice = totals.price;
    Global::totalAttack = totals.attack;
    Global::totalDefend = totals.defence;
    Global::totalSalary = 0;
    for (const Ref<TeamPlayerData>& entry : myPlayers)
        Global::totalSalary += getRingSale(entry->playerId, entry->buyPrice);
}

Player::Totals Player::countTeam(const List<Ref<TeamPlayerData>>& entries)
{
    Totals totals;
    for (const Ref<TeamPlayerData>& entry : entries) {
        totals.salary += entry->buyPrice;
        const Ref<PlayerData> row = getSingleKXLPlayer(entry->playerId);
        if (!row)
            continue;
        totals.attack += row->attrCap;
        totals.defence += row->guaCap;
        totals.price += row->price;
    }
    return totals;
}

Player::Totals Player::countTeamForPlayerData(const List<Ref<PlayerData>>& rows)
{
    Totals totals;
    for (const Ref<PlayerData>& row : rows) {
        totals.attack += row->attrCap;
        totals.defence += row->guaCap;
    }
    return totals;
}

int Player::getRingSale(int id, int salary)
{
    if (!Prop::myRingListObj.has(id))
        Prop::myRingListObj.set(id, {});
    double saved = 0;
    for (const Ref<PlayerRingData>& ring : Prop::myRingListObj[id])
        saved += RingWorth::saves(ring->ringId, ring->ringGrade);
    return RingWorth::salaryLess(salary, saved);
}
