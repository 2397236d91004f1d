#include "practice/Leagues.h"

#include "platform/Json.h"
#include "practice/Chat.h"
#include "practice/World.h"

namespace practice {

namespace {

constexpr int leagueLogLines = 120;

Value newSeat(int clubId, int post, const std::string& date)
{
    return {{"teamid", clubId}, {"type", post}, {"moneyFP", 0}, {"moneyJS", 0}, {"createTime", date}};
}

Value newBuildings(const Value& grades)
{
    List<Value> buildings;
    for (const char* const name : {"行政中心", "酒店", "训练场", "摩天大厦", "装备中心", "战术中心"})
        buildings.push({{"serviceType", buildings.count() + 1},
            {"serviceGrade", std::max(1, grades[buildings.count()].integer())}, {"serviceName", name}});
    return buildings;
}

// Neither of these founds a neighbour: a list of leagues would found them all.
std::string nameOfMember(PracticeServer& server, const Value& id)
{
    const Value row = clubs::neighbours().find([&](const Value& one) { return one["teamId"] == id; });
    return row.none() ? clubs::of(server, id.integer()).name() : row["teamName"].text();
}

Value leaderSeat(const ClubLeague& league)
{
    return league.seats().find([](const Value& seat) { return seat["type"] == int(LeagueConst::lead); });
}

// Its clubs joined one after the other, the leader first, and each gave something.
Value leagueWithPast(PracticeServer& server, Value league, int id)
{
    constexpr int posts[] {
        LeagueConst::lead, LeagueConst::otherLead, LeagueConst::manager, LeagueConst::member, LeagueConst::leagueElite};
    List<Value> seats, log;
    for (const Value& club : league["clubs"].list()) {
        const int place = seats.count(), given = league["moneyFR"].integer() * (3 + club.integer() * 7 % 9) / 100 * 10;
        const double joined = server.now() - (60 - 9 * place - id) * PracticeServer::aDay - club.integer() % 17 * 2'437'000.0;
        Value seat = newSeat(club.integer(), posts[place], server.date(joined));
        seat.set("moneyFP", given);
        seat.set("moneyJS", given / (4 + place % 3));
        seats.push(seat);
        const std::string lines[] {place == 0 ? "创建了联盟" : "加入了联盟", "捐献了" + std::to_string(given / 2) + "万经费",
            "捐献了" + std::to_string(given - given / 2) + "万经费"};
        for (int day = 0; day < 3; ++day)
            log.insert(0,
                {{"type", 0}, {"teamName", nameOfMember(server, club)}, {"msg", lines[day]},
                    {"createTime", server.date(joined + day * 2.3 * PracticeServer::aDay)}});
    }
    league.table()->remove("clubs");
    league.set("leagerId", id);
    league.set("seats", seats);
    league.set("log", log);
    league.set("buildings", newBuildings(league["buildings"]));
    return league;
}

List<Value> keptLeagues(PracticeServer& server)
{
    if (!server.memory.has("leagues")) {
        List<Value> made;
        for (const Value& row : json::read(data("leagues")).list())
            made.push(leagueWithPast(server, row, made.count() + 1));
        server.memory.set("leagues", made);
    }
    return server.memory["leagues"].list();
}

void tellLeague(const Club& club)
{
    const Value team = club.team();
    club.push(
        Service::LEAGUECHANGE, {"TeamLeagueChangeData", {{"leagerID", team["leagerID"]}, {"leagerName", team["leagerName"]}}});
}

// Writes into a club's record what follows from its league, and tells its manager.
void followLeague(const Club& club)
{
    const ClubLeague league = leagues::of(club);
    Value team = club.team();
    const bool moved = team["leagerID"].integer() != league.id();
    team.set("leagerID", league.id());
    team.set("leagerName", league ? league.name() : "");
    team.set("leagerLogo", league ? league.all["leagerLogo"] : "");
    team.set("leagerType", league.postOf(club));
    team.set("priceLeager", league.welfare(club, LeagueConst::building));
    team.set("powerLeager", league.welfare(club, LeagueConst::hotel));
    team.set("equiLeager", league.welfare(club, LeagueConst::draft));
    club.tellSalaryCap();
    if (moved)
        tellLeague(club);
}

const OnReady neighbourInLeague([](const Club& club) {
    if (club.neighbour())
        followLeague(club);
});

const OnLoad leagueAtLoad([](const Club& club, Value& load) {
    if (const ClubLeague league = leagues::of(club)) {
        load.set("leagueTopic", league.all["topic"]);
        load.set("leagueMoneyFP", league.seat(club.id())["moneyFP"]);
    }
});

}

int ClubLeague::grade() const
{
    return building(LeagueConst::main)["serviceGrade"].integer();
}

int ClubLeague::rank() const
{
    const std::vector<ClubLeague> ranked = leagues::all(*server_);
    return int(std::ranges::find(ranked, *this) - ranked.begin()) + 1;
}

bool ClubLeague::full() const
{
    return seats().count() >= record()["maxNum"].integer();
}

Value ClubLeague::record() const
{
    Value record = {{"grade", grade()}, {"rank", rank()}, {"currNum", seats().count()},
        {"maxNum", all.has("maxNum") ? all["maxNum"].integer() : LeagueConst::getConfig(LeagueConst::main, grade())->num},
        {"leagerTeamId", leaderSeat(*this)["teamid"]}, {"leagerAdminName", nameOfMember(*server_, leaderSeat(*this)["teamid"])}};
    for (const char* const field : {"leagerName", "leagerLogo", "info", "topic"})
        record.set(field, all[field]);
    for (const char* const field : {"leagerId", "moneyFP", "moneyJS", "moneyFR", "allWin", "allLoss", "pkScore", "liveCount"})
        record.set(field, all[field].integer());
    return record;
}

Value ClubLeague::summary(int type) const
{
    const Value whole = record();
    Value summary = {{"type", type}};
    for (const char* const field :
        {"leagerId", "grade", "leagerName", "leagerAdminName", "maxNum", "currNum", "leagerLogo", "allWin", "allLoss", "rank"})
        summary.set(field, whole[field]);
    return summary;
}

// --- Members --------------------------------------------------------------------------------------------------------

Value ClubLeague::seat(int clubId) const
{
    return seats().find([clubId](const Value& seat) { return seat["teamid"] == clubId; });
}

int ClubLeague::postOf(const Club& club) const
{
    const Value own = seat(club.id());
    return own.none() ? -1 : own["type"].integer();
}

std::vector<Club> ClubLeague::members() const
{
    std::vector<Club> members;
    for (const Value& seat : seats())
        members.push_back(clubs::of(*server_, seat["teamid"].integer()));
    return members;
}

Club ClubLeague::leader() const
{
    return clubs::of(*server_, leaderSeat(*this)["teamid"].integer());
}

void ClubLeague::admit(const Club& club, int post) const
{
    for (const ClubLeague& any : leagues::all(*server_))
        for (const char* const waiting : {"applications", "invitations"})
            any.kept(waiting).table()->remove(std::to_string(club.id()));
    seats().push(newSeat(club.id(), post, server_->date()));
    members(); // the neighbours among them are there from now on, and answer in the chat
    log(club.name(), seats().count() == 1 ? "创建了联盟" : "加入了联盟");
    followLeague(club);
    club.did("joinLeague");
}

void ClubLeague::dismiss(const Club& club, const std::string& why) const
{
    seats().remove(seat(club.id()));
    log(club.name(), why);
    followLeague(club);
    club.did("leaveLeague");
}

// What he may do now, an open client asks at the push of his league, which follows the answer that is going out.
void ClubLeague::appoint(const Club& club, int post, Tell tell) const
{
    constexpr const char* names[] {"精英", "成员", "管理员", "副盟主", "盟主"};
    seat(club.id()).set("type", post);
    log(club.name(), std::string("成为了联盟的") + names[post]);
    leagues::tellManager(club, std::string("经理，您现在是联盟的") + names[post] + "了");
    followLeague(club);
    if (tell == Tell::yes)
        server_->later(0, [club] { tellLeague(club); });
}

// --- Buildings and books --------------------------------------------------------------------------------------------

Value ClubLeague::building(int type) const
{
    return buildings().find([type](const Value& one) { return one["serviceType"] == type; });
}

int ClubLeague::welfare(const Club& club, int type) const
{
    const LeagerServiceConfig* const row = LeagueConst::getConfig(type, building(type)["serviceGrade"].integer());
    return row ? LeagueConst::welfare(*row, seat(club.id())["moneyFP"].integer()) : 0;
}

void ClubLeague::tellMembers() const
{
    for (const Club& club : members())
        followLeague(club);
}

void ClubLeague::add(const char* figure, int amount) const
{
    Value(all).set(figure, std::max(0, all[figure].integer() + amount));
}

void ClubLeague::credit(const Club& member, int construction, int prosperity) const
{
    increase(seat(member.id()), "moneyJS", construction);
    add("moneyJS", construction);
    add("moneyFR", prosperity);
}

void ClubLeague::log(const std::string& clubName, const std::string& text) const
{
    const List<Value> lines = all["log"].list();
    lines.insert(0, {{"type", 0}, {"teamName", clubName}, {"msg", text}, {"createTime", server_->date()}});
    if (lines.count() > leagueLogLines)
        lines.removeAt(leagueLogLines);
}

void ClubLeague::announce(const std::string& text) const
{
    for (const Club& club : members())
        club.push(
            Service::LEAGUE, {"ChatData", {{"teamId", 0}, {"teamName", ""}, {"msg", text}, {"createTime", server_->date()}}});
}

Value ClubLeague::kept(const std::string& subject) const
{
    if (!all.has(subject))
        Value(all).set(subject, Value::emptyTable());
    return all[subject];
}

// --- All leagues ----------------------------------------------------------------------------------------------------

std::vector<ClubLeague> leagues::all(PracticeServer& server)
{
    std::vector<ClubLeague> ranked;
    for (const Value& one : keptLeagues(server))
        ranked.emplace_back(server, one);
    std::ranges::stable_sort(ranked, std::greater(), [](const ClubLeague& one) { return one.all["moneyFR"].integer(); });
    return ranked;
}

ClubLeague leagues::of(PracticeServer& server, int leagueId)
{
    return {server, keptLeagues(server).find([leagueId](const Value& one) { return one["leagerId"] == leagueId; })};
}

ClubLeague leagues::of(const Club& club)
{
    for (const Value& one : keptLeagues(club.server()))
        if (const ClubLeague league(club.server(), one); league.postOf(club) >= 0)
            return league;
    return {};
}

double leagues::factor(const Club& club, int building)
{
    const ClubLeague league = of(club);
    return league ? 1 + league.welfare(club, building) / 100.0 : 1;
}

ClubLeague leagues::found(const Club& leader, const std::string& name, const std::string& logo, const std::string& declaration)
{
    const List<Value> kept = keptLeagues(leader.server());
    const ClubLeague league(leader.server(),
        {{"leagerId", kept.count() + 1}, {"leagerName", name}, {"leagerLogo", logo}, {"info", declaration}, {"topic", ""},
            {"moneyFP", LeagueConst::createMoney}, {"buildings", newBuildings({})}, {"seats", List<Value>()},
            {"log", List<Value>()}});
    kept.push(league.all);
    league.admit(leader, LeagueConst::lead);
    return league;
}

void leagues::tellManager(const Club& club, const std::string& news)
{
    if (club.online())
        club.push(Service::SYSADVICEMSG, says(news));
    else
        chat::notify(club, news);
}

Reply leagues::listed(PracticeServer& server, const Value& asked)
{
    List<Value> rows;
    for (const ClubLeague& league : all(server))
        if (!asked.has("leagerName") || league.name().find(asked["leagerName"].text()) != std::string::npos)
            rows.push(league.record());
    const PageOfRows page(rows, asked);
    return {"LeagerList", {{"leagerList", page.rows}, {"page", page.page}}};
}

Reply leagues::notInOne()
{
    return refused("105105");
}

Reply leagues::notAllowed()
{
    return refused("116001");
}

}
