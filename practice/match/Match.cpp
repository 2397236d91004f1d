#include "practice/match/Match.h"

#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Bonuses.h"
#include "practice/Chat.h"
#include "practice/Clubs.h"
#include "practice/Matches.h"

namespace practice {

namespace {

// In milliseconds.
constexpr double beforeTipOff = 5000; // time for the intro
constexpr double forTheScreen = 1000; // a viewer's screen opens; what comes sooner would be lost
constexpr double aTimeOut = 10'000, aReminder = 3000; // before the next play takes its line
constexpr int beatsABreak = 5;

constexpr std::size_t matchesRemembered = 100;

constexpr talents::Id coolDownTalents[] {talents::fasterSubstitution, talents::fasterTactics, talents::fasterItems}; // by Command

constexpr const char *notNow = "100251", *cooling = "100252", *cannotPlay = "100253", *noTimeOut = "100254",
                     *notLearned = "100255", *noItems = "100256", *cheeredAlready = "100257", *nobodyTired = "100705";

const char* recordOf(int service)
{
    switch (service) {
    case Service::PKROUNDINFO:
        return "PKWordData";
    case Service::PKTECHSTAT:
        return "PKPlayerScoreDataList";
    case Service::PKCOMBINATIONSCOREDETAIL:
        return "PKCombinationScoreList";
    default:
        return "PKTopicMsgData";
    }
}

bool hasManager(const Club& club)
{
    return club.id() > ConstantNames::Npc_TeamId && !club.neighbour();
}

Value with(Value record, const Value& more)
{
    const Ref<Table> fields = more.table();
    for (const auto& [name, value] : *fields)
        record.set(name, value);
    return record;
}

List<Value> lineupOf(const Team& team)
{
    const List<Value> lineup;
    for (const Athlete& one : team.squad) {
        const Value kept = team.club.player(one.id);
        lineup.push({{"playerId", one.id}, {"pos", one.slot}, {"power", std::round(one.stamina)}, {"pf", one.pf},
            {"buyPrice", kept["buyPrice"].integer()}, {"toolTime", kept["toolTime"].truth() ? kept["toolTime"] : Value("")},
            {"faceId", kept["faceId"].integer()}, {"colPlayerCap", kept["colPlayCap"].number()}});
    }
    return lineup;
}

List<Value> wornBy(const Team& team)
{
    const List<Value> worn;
    for (const Value& article : team.club.equipment())
        if (article["playerId"].integer() != 0)
            worn.push(article);
    return worn;
}

// Takes what the match has cost since the last time. What a player was given meanwhile stays.
void noteStamina(Team& team)
{
    for (Athlete& one : team.squad)
        if (Value kept = team.club.player(one.id); !kept.none()) {
            kept.set("power", std::clamp(std::round(kept["power"].number() + one.stamina - one.noted), 0.0, 100.0));
            one.noted = one.stamina;
        }
}

void recover(const Team& team)
{
    const int percent // of what a player lacks
        = (bonuses::runs(team.club, bonuses::cheerleaders) ? 50 : 0) + team.talent(talents::clubDoctor);
    for (Value player : team.club.players()) {
        const int lacking = (100 - player["power"].integer()) * (100 - percent) / 100;
        player.set("power", 100 - std::max(0, lacking - team.talent(talents::coolDown)));
    }
}

int pointsIn(const Team& team, std::size_t period)
{
    return period <= team.periods.size() ? team.periods[period - 1] : 0;
}

// "131:2,301:1"
void forEachReward(const Value& list, const std::function<void(int id, int count)>& give)
{
    for (const std::string& entry : text::split(list.isText() ? list.text() : "", ","))
        if (const auto parts = text::split(entry, ":"); parts.size() == 2)
            give(text::toInt(parts[0]), text::toInt(parts[1]));
}

// kept("figures") holds, by player, the totals of the matches that he played in.
void addToTotals(const Club& club, const Value& boxScore)
{
    Value all = club.kept("figures");
    for (const Value& line : boxScore["playerList"].list()) {
        if (line["time"].integer() == 0)
            continue;
        const Value before = all[line["playerId"].text()];
        Value totals = {{"pkNum", before["pkNum"].integer() + 1}};
        for (const char* const figure :
            {"fgm", "fga", "ftm", "fta", "pts", "threePm", "threePa", "reb", "ast", "stl", "blk", "to", "pf"})
            totals.set(figure, before[figure].integer() + line[figure].integer());
        all.set(line["playerId"].text(), totals);
    }
}

}

Match::Match(PracticeServer& server, int id, Fixture given)
    : server(server)
    , id(id)
    , fixture(std::move(given))
    , game(fixture.home, fixture.away, unsigned(server.random(1 << 30)), fixture.wishes,
          [this](int service, const Value& record) { tell(service, record); })
{
    game.story = fixture.story;
    game.home.strength *= fixture.homeStrength;
    game.away.strength *= fixture.awayStrength;
    game.home.effort = fixture.homeEffort;
    for (Team* const team : {&game.home, &game.away}) {
        team->computer = !hasManager(team->club);
        for (int& tactic : team->tactic)
            if (team->computer && tactic == 0)
                tactic = 1 + server.random(8);
    }
    if (fixture.siblings) {
        row_ = {{"homeTeamId", game.home.id}, {"homeTeamName", fixture.home.name()}, {"homeScore", 0},
            {"awayTeamId", game.away.id}, {"awayTeamName", fixture.away.name()}, {"awayScore", 0}};
        fixture.siblings->push(row_);
    }
}

// --- The clock ------------------------------------------------------------------------------------------------------

void Match::begin()
{
    for (const Club& club : {fixture.home, fixture.away})
        club.push(Service::PKSTATUS, says(std::to_string(fixture.kind)));
    wait(beforeTipOff);
}

void Match::wait(double milliseconds)
{
    const unsigned mine = ++next_;
    due_ = Clock::now() + milliseconds;
    server.later(milliseconds, [self = Weak<Match>(this), mine] {
        if (const Ref<Match> match = self.lock(); match && match->next_ == mine && !match->held)
            match->fixture.waits && match->fixture.waits(*match) ? match->wait(match->fixture.pace) : match->playOn(1);
    });
}

void Match::playOn(int plays)
{
    const Ref<Match> self(this);
    if (game.over())
        return;
    for (; plays > 0 && !game.over(); --plays)
        beat();
    if (game.over())
        return end();
    if (game.paused())
        coolUntil_.clear();
    wait(fixture.pace * (game.paused() ? beatsABreak : 1) + std::exchange(forReading_, 0));
}

void Match::beat()
{
    for (const Viewer& viewer : std::vector(viewers_))
        if (const Ref<Guest> guest = viewer.guest.lock(); !guest || !guest->club.online())
            leave(viewer.club);
    const int before = game.home.score() + game.away.score(), period = game.period();
    game.next();
    if (std::exchange(quarterBegan_, game.period() != period)) {
        remindOfTired();
        remindOfTalents();
    }
    if (fixture.siblings && game.home.score() + game.away.score() != before)
        tellSiblings();
    if (!viewers_.empty() && !game.over() && fixture.kind != ConstantNames::RankFight_Pk)
        crowd();
}

// Early in each half, while it can still be helped.
void Match::remindOfTired()
{
    if (game.period() != 1 && game.period() != 3)
        return;
    for (const Team* const team : {&game.home, &game.away}) {
        const Athlete* spent = nullptr;
        for (const Athlete& one : team->squad)
            if (one.slot > 0 && one.tired() && (!spent || one.stamina < spent->stamina))
                spent = &one;
        if (spent)
            remind(team->club,
                spent->card["shortName"].text() + "的体力只剩" + text::ofNumber(std::round(spent->stamina))
                    + "，换他歇歇，或者递瓶水吧。");
    }
}

// In the last quarter, so that he still knows it when he leaves the hall.
void Match::remindOfTalents()
{
    constexpr int lastQuarter = 4, worthALook = 3;
    for (const Team* const team : {&game.home, &game.away})
        if (const int points = talents::unspent(team->club); game.period() == lastQuarter && points >= worthALook)
            remind(team->club, "有" + std::to_string(points) + "个天赋点还没用，赛后去办公室学吧。");
}

// Neighbours drop in, cheer and go.
void Match::crowd()
{
    const List<Value>& rows = clubs::neighbours();
    if (!server.chance(5))
        return;
    const Club neighbour = clubs::of(server, rows[std::size_t(server.random(6)) * 4 % rows.size()]["teamId"].integer());
    if (game.teamOf(neighbour.id()))
        return;
    if (spectators_.find([&](const Value& one) { return one["teamId"] == neighbour.id(); }).none())
        arrive(neighbour);
    else if (!cheer(neighbour, server.chance(50) ? game.home.id : game.away.id).empty())
        leave(neighbour.id());
}

// --- Viewers --------------------------------------------------------------------------------------------------------

Value Match::join(Guest& guest)
{
    const int club = guest.club.id();
    for (const Ref<Match>& other : matches::running(server))
        other->leave(club);
    if (Team* const team = game.teamOf(club)) {
        team->attended = true;
        team->left = false;
    } else
        arrive(guest.club);
    viewers_.push_back({club, &guest, Clock::now() + forTheScreen});
    server.later(forTheScreen, [self = Weak<Match>(this)] {
        if (const Ref<Match> match = self.lock())
            match->deliver(false);
    });
    if (const double least = game.period() == 0 && game.teamOf(club) ? beforeTipOff : forTheScreen; due_ < Clock::now() + least)
        wait(least);
    if (fixture.siblings)
        tellSiblings();

    const List<Value> periods; // the client adds none, so the first overtime is there from the start
    for (std::size_t period = 1; period <= std::max<std::size_t>(5, game.home.periods.size()); ++period)
        periods.push({{"step", period}, {"homeScore", pointsIn(game.home, period)}, {"awayScore", pointsIn(game.away, period)}});
    const Value home = fixture.home.all["teamInfo"], away = fixture.away.all["teamInfo"];
    return with(
        {{"homeTeamId", game.home.id}, {"awayTeamId", game.away.id}, {"homePlayer", lineupOf(game.home)},
            {"awayPlayer", lineupOf(game.away)}, {"step", periods}, {"speed", fixture.pace},
            {"homeTeamInfo", infoOf(game.home, fixture.homeExtras)}, {"awayTeamInfo", infoOf(game.away, fixture.awayExtras)},
            {"seeTeamList", spectators_}, {"pkid", id}, {"homeEqui", wornBy(game.home)}, {"awayEqui", wornBy(game.away)},
            {"homeTalent", home["talentList"]}, {"awayTalent", away["talentList"]}, {"homeGroup", home["teamGroupList"]},
            {"awayGroup", away["teamGroupList"]}, {"pkType", fixture.kind}, {"isUseProsFlag", fixture.items}},
        fixture.extras);
}

Value Match::infoOf(const Team& team, const Value& extras) const
{
    const Value club = team.club.team();
    const auto cheers = std::ranges::count_if(cheered_, [&](const auto& one) { return one.second == team.id; });
    return with({{"teamId", team.id}, {"tacticsJG", team.tactic[Team::attack]}, {"tacticsFS", team.tactic[Team::defence]},
                    {"teamName", club["teamName"]}, {"teamLogo", club["teamLogo"]}, {"grade", club["grade"]},
                    {"win", club["allWin"]}, {"loss", club["allLoss"]}, {"voteNum", cheers}, {"stopNum", team.timeOuts},
                    {"coachs", team.coaches()}, {"colTeamCap", club["colTeamCap"].integer()}},
        extras);
}

void Match::arrive(const Club& spectator)
{
    const auto cheer = cheered_.find(spectator.id());
    spectators_.push({{"teamId", spectator.id()}, {"teamName", spectator.name()},
        {"voteTeamId", cheer == cheered_.end() ? 0 : cheer->second}});
    game.event("pk_see", spectator.id(), spectator.name(), "1");
}

void Match::leave(int clubId)
{
    std::erase_if(viewers_, [clubId](const Viewer& one) { return one.club == clubId; });
    if (Team* const team = game.teamOf(clubId)) {
        team->left = team->left || team->attended;
        team->attended = false;
    }
    if (const Value row = spectators_.find([clubId](const Value& one) { return one["teamId"] == clubId; });
        spectators_.remove(row))
        game.event("pk_see", clubId, row["teamName"].text(), "-1");
}

std::string Match::cheer(const Club& spectator, int clubId)
{
    Team* const team = game.teamOf(clubId);
    if (!team || clubId <= ConstantNames::Npc_TeamId || game.teamOf(spectator.id()))
        return notNow;
    if (!cheered_.emplace(spectator.id(), clubId).second)
        return cheeredAlready;
    team->morale = std::min(100, team->morale + 3);
    game.event("pk_vote", clubId, "", spectator.name());
    return "";
}

void Match::tell(int service, const Value& record)
{
    for (Viewer& viewer : viewers_)
        viewer.held.emplace_back(service, record);
    deliver(false);
}

void Match::deliver(bool all)
{
    for (Viewer& viewer : viewers_)
        if (const Ref<Guest> guest = viewer.guest.lock(); guest && (all || Clock::now() >= viewer.from - 1))
            for (const auto& [service, record] : std::exchange(viewer.held, {}))
                guest->push(service, {recordOf(service), record});
}

void Match::tellSiblings()
{
    row_.set("homeScore", game.home.score());
    row_.set("awayScore", game.away.score());
    tell(Service::PKCOMBINATIONSCOREDETAIL, {{"scoreList", *fixture.siblings}});
}

// --- Managers -------------------------------------------------------------------------------------------------------

void Match::remind(const Club& club, const std::string& words)
{
    const auto viewer = std::ranges::find(viewers_, club.id(), &Viewer::club);
    if (viewer == viewers_.end() || fixture.kind == ConstantNames::RankFight_Pk) // there he has no controls
        return;
    viewer->held.emplace_back(
        Service::PKSIMPLEINFO, Value {{"type", "pk_info"}, {"teamId", 0}, {"msg", "秘书提醒：" + words}, {"temp", ""}});
    forReading_ = aReminder;
    deliver(false);
}

// It starts the command's cool-down. A pause has none.
bool Match::mayGive(const Team& team, Command command)
{
    constexpr double leeway = 500; // the client counts from the event
    double& until = coolUntil_[{team.id, command}];
    if (Clock::now() < until)
        return false;
    if (!game.paused())
        until = Clock::now() + 1000 * (20 - team.talent(coolDownTalents[command])) - leeway;
    return true;
}

std::string Match::changeTactic(int clubId, int type, int tacticId)
{
    Team& team = *game.teamOf(clubId);
    const Team::Play play = type == 1 ? Team::attack : Team::defence;
    if (team.gradeOf(play, tacticId) == 0)
        return notLearned;
    if (!mayGive(team, tactics))
        return cooling;
    game.changeTactic(team, play, tacticId);
    team.club.kept("switchedTo").set(std::to_string(type) + ":" + std::to_string(tacticId), true);
    team.club.did("changeTactic");
    return "";
}

std::string Match::substitute(int clubId, int playerId, int slot)
{
    Team& team = *game.teamOf(clubId);
    Athlete* const coming = team.find(playerId);
    if (!coming || slot < 1 || slot > 5 || coming->slot == slot)
        return notNow;
    if (coming->slot == 0 && !coming->mayComeOn())
        return cannotPlay;
    if (!mayGive(team, substitution))
        return cooling;
    game.swap(team, team.at(slot), *coming);
    team.club.did("substitute");
    return "";
}

std::string Match::timeOut(int clubId)
{
    Team& team = *game.teamOf(clubId);
    if (team.timeOuts >= Game::timeOutsAllowed)
        return noTimeOut;
    if (game.paused())
        return notNow;
    coolUntil_.clear();
    game.timeOut(&team);
    wait(aTimeOut);
    return "";
}

std::string Match::useItem(int clubId, int item, int playerId)
{
    Team& team = *game.teamOf(clubId);
    if (!fixture.items)
        return noItems;
    if (!Game::isMatchItem(item) || (playerId != 0 && !team.find(playerId)))
        return notNow;
    const auto needsIt
        = [=](const Athlete& one) { return (playerId == 0 || one.id == playerId) && std::round(one.stamina) < 100; };
    // In the guide's match her lesson comes before anybody is tired.
    if (Game::isDrink(item) && !fixture.story && std::ranges::none_of(team.squad, needsIt))
        return nobodyTired;
    if (!mayGive(team, items))
        return cooling;
    game.useItem(team, item, playerId);
    team.club.did("useMatchItem");
    if (Game::isDrink(item)) { // in a pause no play would tell
        noteStamina(team);
        team.club.tellPlayers();
    }
    if (const Team& other = game.otherThan(team); item == ConstantNames::Prop_SpyOnTactics)
        team.club.push(Service::SKILLCHANGE,
            {"DefaultData",
                {{"flag", 0},
                    {"val",
                        "洞悉敌情：对方的进攻战术：" + other.tacticName(Team::attack) + "，防守战术："
                            + other.tacticName(Team::defence)}}});
    return "";
}

// --- The end --------------------------------------------------------------------------------------------------------

void Match::end()
{
    game.event("pk_stop", 0);
    for (const Team* const team : {&game.home, &game.away})
        tell(Service::PKTECHSTAT, game.boxScore(*team));
    deliver(true);
    remember();
    for (Team* const team : {&game.home, &game.away}) {
        increase(team->club.team(), team == &winner() ? "allWin" : "allLoss");
        if (hasManager(team->club))
            settle(*team);
    }
    if (fixture.ended)
        fixture.ended(*this);
}

void Match::raise(Value& rewards, const Club& club)
{
    talents::raiseRewards(rewards, *this, club);
    if (bonuses::runs(club, bonuses::doubleExperience) && rewards[experience].integer() > 0)
        rewards.set(experience, 2 * rewards[experience].integer());
}

// What a manager's club has of it.
void Match::settle(Team& team)
{
    const Club& club = team.club;
    const bool won = &team == &winner();
    Value rewards = with({{"moneyFK", 0}}, fixture.rewards(*this, club));
    raise(rewards, club);
    Value kept = club.kept("match");
    kept.set("run", won ? std::max(kept["run"].integer(), 0) + 1 : std::min(kept["run"].integer(), 0) - 1);
    if (team.attended)
        club.push(Service::PKREPORT, {"PKWinData", rewards});
    club.push(Service::PKSTATUS, says("0"));
    reward(club, rewards);
    noteStamina(team);
    recover(team);
    club.tellPlayers();
    club.did("playMatch");
    if (won)
        club.did("winMatch");
    if (team.attended) {
        kept.set("atReport", true);
        return;
    }
    if (!toldElsewhere(team))
        tellResult(team, rewards);
    club.did("backFromMatch");
}

// A combination has a report, an extreme challenge too for who is there, and the rank fight a log for whoever never saw it.
// Who is away hears how the tournament or the fans' battle ended, not of each match.
bool Match::toldElsewhere(const Team& team) const
{
    return fixture.siblings || (fixture.kind == ConstantNames::Limit_Pk && team.club.online())
        || (fixture.kind == ConstantNames::RankFight_Pk && !team.left)
        || ((fixture.kind == ConstantNames::Multi_Pk || fixture.kind == ConstantNames::StarFans_Pk) && !team.club.online());
}

// Who is not in the hall hears how it went; who is away, when he comes back.
void Match::tellResult(const Team& team, const Value& rewards)
{
    const Team& other = game.otherThan(team);
    std::string brought;
    for (const auto& [kind, name, unit] : {std::tuple {experience, "经验", ""}, {funds, "资金", "万"}, {points, "积分", ""}})
        if (const int amount = rewards[kind].integer(); amount > 0)
            brought += (brought.empty() ? "" : "，") + std::string(name) + "+" + std::to_string(amount) + unit;
    chat::notify(team.club,
        std::string(&team == &winner() ? "比赛打完了，我们赢了！" : "比赛打完了，这场没拿下来。")
            + text::escaped(team.club.name()) + " <font color='#ffc845'>" + text::ofNumber(team.score()) + ":"
            + text::ofNumber(other.score()) + "</font> " + text::escaped(other.club.name()) + "。"
            + (brought.empty() ? "" : "<br/>" + brought + "。") + "<br/>全场数据在办公室的比赛记录里。");
}

void Match::reward(const Club& club, const Value& rewards) const
{
    const std::string why = "比赛奖励";
    for (const char* const money : {coupons, funds, points, experience})
        if (const int amount = rewards[money].integer())
            club.earn(money, amount, why);
    club.tellMoney();
    forEachReward(rewards["propsId"], [&](int item, int count) { club.give(item, count, why); });
    forEachReward(rewards["equId"], [&](int kind, int count) {
        for (int i = 0; i < count; ++i)
            club.giveEquipment(kind, why);
    });
}

Value Match::forHistory(int id, const Fixture& fixture, const Game& game, const std::string& stopTime)
{
    const List<Value> periods, boxScores;
    for (const Team* const team : {&game.home, &game.away}) {
        boxScores.push(game.boxScore(*team));
        periods.push({{"teamId", team->id}, {"step1", pointsIn(*team, 1)}, {"step2", pointsIn(*team, 2)},
            {"step3", pointsIn(*team, 3)}, {"step4", pointsIn(*team, 4)}, {"ot", pointsIn(*team, 5) + pointsIn(*team, 6)}});
    }
    const Value info {{"pkid", id}, {"pkType", fixture.kind}, {"homeTeamId", game.home.id}, {"awayTeamId", game.away.id},
        {"homeScore", game.home.score()}, {"awayScore", game.away.score()}, {"stopTime", stopTime},
        {"homeTeamName", fixture.home.name()}, {"awayTeamName", fixture.away.name()},
        {"homeLogo", fixture.home.team()["teamLogo"]}, {"awayLogo", fixture.away.team()["teamLogo"]}};
    // As tables the box scores would take ten times the room.
    return {{"info", info}, {"stepList", periods}, {"boxScoresJson", json::write(boxScores)}};
}

void Match::remember()
{
    addToTotals(fixture.home, game.boxScore(game.home));
    addToTotals(fixture.away, game.boxScore(game.away));
    const List<Value> history = matches::history(server);
    history.insert(0, forHistory(id, fixture, game, server.date()));
    if (history.size() > matchesRemembered)
        history.removeAt(matchesRemembered);
}
}
