#include "practice/Leagues.h"
#include "common/ConstantNames.h"
#include "modules/league/LeagueShopRow.h"
#include "platform/Text.h"
#include "practice/Chat.h"
#include "practice/Debts.h"
#include "practice/Matches.h"
#include "practice/World.h"

// Joining, founding and running a league. The neighbours' leaders answer applications, invite, and promote whoever donates;
// neighbours without a league apply to a manager's, and most follow his invitation.
namespace practice::leagues {

namespace {

using Const = LeagueConst;

constexpr double pondering = 6000; // milliseconds until a neighbour answers
constexpr int levelForTheBest = 30; // the first league takes no smaller club
const std::string noSuchLeague = "116002", inOneAlready = "116003", appliedAlready = "116004", leagueFull = "116005",
                  nameTaken = "116006", applicationGone = "116007", noMember = "116008", leaderStays = "116009",
                  invitedAlready = "116010", leagueTooIdle = "116011", tooFewPoints = "116012", wrongAmount = "116013",
                  clubTooSmall = "116014", unfitName = "116015", noSuchClub = "104601", hasOneAlready = "105106",
                  invitationGone = "105107";

std::string keyOf(const Club& club)
{
    return std::to_string(club.id());
}

// Both tables go by the id of the club: when it applied, and who invited it.
Value applications(const ClubLeague& league)
{
    return league.kept("applications");
}

Value invitations(const ClubLeague& league)
{
    return league.kept("invitations");
}

// True at the first call of a day.
bool firstToday(const Club& club, const char* what)
{
    const bool first = !club.today("league").has(what);
    club.today("league").set(what, true);
    return first;
}

// --- Neighbours -----------------------------------------------------------------------------------------------------

void takeDonation(const ClubLeague& league, const Club& club, int money)
{
    Value seat = league.seat(club.id());
    increase(seat, "moneyFP", money);
    league.add("moneyFP", money);
    league.credit(club, money / 10, money / 10);
    league.log(club.name(), "捐献了" + std::to_string(money) + "万经费");
    league.tellMembers();
}

void doDaysShare(const ClubLeague& league, const Club& neighbour)
{
    takeDonation(league, neighbour, 200 + 30 * neighbour.level());
    league.add("liveCount", 200 + 10 * neighbour.level());
}

void join(const ClubLeague& league, const Club& club)
{
    league.admit(club);
    league.announce("欢迎" + club.name() + "加入联盟！");
    if (club.neighbour())
        doDaysShare(league, club);
}

void takeApplicant(const ClubLeague& league, const Club& club)
{
    join(league, club);
    tellManager(club, text::escaped(league.name()) + "收下了我们的申请，我们现在是它的成员了！");
}

void answerApplication(const ClubLeague& league, const Club& club)
{
    const Club leader = league.leader();
    if (!leader.neighbour() || club.kept("league")["unanswered"].truth() || !applications(league).table()->remove(keyOf(club)))
        return;
    if (league.full() || (league.id() == 1 && club.level() < levelForTheBest))
        return chat::whisper(leader, club, league.name() + "这次不能收你们，到了30级再来试试吧。");
    takeApplicant(league, club);
}

void answerInvitation(const ClubLeague& league, const Club& neighbour)
{
    const Value inviter = invitations(league)[keyOf(neighbour)];
    if (!invitations(league).table()->remove(keyOf(neighbour)))
        return;
    if (neighbour.id() % 7 == 0 || league.full())
        return chat::whisper(neighbour, clubs::of(neighbour.server(), inviter.integer()), "谢谢邀请，我们还想自己再闯一闯。");
    join(league, neighbour);
}

void rewardDonor(const ClubLeague& league, const Club& club)
{
    const int given = league.seat(club.id())["moneyFP"].integer(), post = league.postOf(club);
    const int deserved = given >= Const::enough ? Const::otherLead : given >= Const::enough / 2 ? Const::manager : -1;
    if (post < 0 || deserved <= post || !league.leader().neighbour())
        return;
    league.appoint(club, deserved);
    league.announce(club.name() + "捐献有功，升职了！");
}

// Whom the last server has left without an answer still stands in the leagues' tables.
const OnReturn answersMissed([](PracticeServer& server) {
    for (const ClubLeague& league : all(server)) {
        const Ref<Table> applied = applications(league).table(), invited = invitations(league).table();
        for (const auto& [id, date] : *applied)
            if (const Club club = clubs::of(server, text::toInt(id)); !club.neighbour())
                server.later(0, [league, club] { answerApplication(league, club); });
        for (const auto& [id, inviter] : *invited)
            if (const Club club = clubs::of(server, text::toInt(id)); club.neighbour())
                server.later(0, [league, club] { answerInvitation(league, club); });
    }
});

const Debt thanksForDonation(
    "donation", [](const Club& club, const Value& leagueId) { rewardDonor(of(club.server(), leagueId.integer()), club); });

// Each day three neighbours are waiting when an officer first looks.
void letNeighboursApply(const ClubLeague& league, const Club& officer)
{
    if (!firstToday(officer, "applicants"))
        return;
    for (const Value& row : clubs::neighbours())
        if (applications(league).table()->size() < 3 && row["grade"].integer() <= officer.level() + 5)
            if (const Club club = clubs::of(officer.server(), row["teamId"].integer()); !of(club))
                applications(league).set(keyOf(club), officer.server().date());
}

// And two leagues have written to a club that has none.
void letLeaguesInvite(const Club& club)
{
    if (of(club) || !firstToday(club, "invitations"))
        return;
    for (const int id : {4, 6})
        invitations(of(club.server(), id)).set(keyOf(club), of(club.server(), id).leader().id());
}

// Only where a manager sees it.
const OnNewDay upkeep([](PracticeServer& server) {
    for (const Club& club : clubs::all(server))
        if (const ClubLeague league = of(club); league && !club.neighbour() && league.all["paidOn"] != server.day()) {
            Value(league.all).set("paidOn", server.day());
            for (const Club& member : league.members())
                if (member.neighbour())
                    doDaysShare(league, member);
            league.add("moneyFP", -24 * Const::keepMoney.at(std::size_t(league.grade() - 1)));
        }
});

// --- A club without a league ----------------------------------------------------------------------------------------

bool isTaken(PracticeServer& server, const std::string& name)
{
    return std::ranges::any_of(all(server), [&](const ClubLeague& league) { return league.name() == name; });
}

bool isName(const std::string& name)
{
    return !name.empty() && text::length(name) <= Const::maxName;
}

bool isLogo(const Value& logo)
{
    return logo.integer() >= Const::logoId(1) && logo.integer() <= Const::logoId(Const::LOGONUM);
}

Reply create(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const std::string name = asked["leagerName"].text();
    if (of(club))
        return refused(inOneAlready);
    if (club.level() < Const::minGrade)
        return refused(clubTooSmall);
    if (!isName(name) || !isLogo(asked["leagerLogo"]))
        return refused(unfitName);
    if (isTaken(guest.server, name))
        return refused(nameTaken);
    if (club.owns(Const::Prop) == 0)
        return lacksItem();
    if (!club.pay(funds, Const::createMoney, "创建联盟"))
        return tooLittle(funds);
    club.take(Const::Prop, 1, "创建联盟");
    found(club, name, asked["leagerLogo"].text(), asked["info"].text());
    return done();
}

Reply applyTo(const ClubLeague& league, const Club& club)
{
    if (!league)
        return refused(noSuchLeague);
    if (of(club))
        return refused(inOneAlready);
    if (league.full())
        return refused(leagueFull);
    if (applications(league).has(keyOf(club)))
        return refused(appliedAlready);
    applications(league).set(keyOf(club), club.server().date());
    if (!club.neighbour())
        club.server().later(pondering, [league, club] { answerApplication(league, club); });
    return done();
}

Reply requestsOf(Guest& guest, const Value&)
{
    letLeaguesInvite(guest.club);
    List<Value> rows;
    for (const ClubLeague& league : all(guest.server)) {
        if (applications(league).has(keyOf(guest.club)))
            rows.push(league.summary(1));
        if (invitations(league).has(keyOf(guest.club)))
            rows.push(league.summary(2));
    }
    return {"LeagerSignList", {{"leagerList", rows}}};
}

Reply withdrawFrom(const ClubLeague& league, const Club& club)
{
    if (league)
        for (const Value& waiting : {applications(league), invitations(league)})
            waiting.table()->remove(keyOf(club));
    return done();
}

// The league may have taken him at this moment, by his application.
Reply followInvitation(const ClubLeague& league, const Club& club)
{
    if (league && league.postOf(club) >= 0)
        return done();
    if (!league || !invitations(league).has(keyOf(club)))
        return refused(invitationGone);
    if (league.full())
        return refused(leagueFull);
    join(league, club);
    return done();
}

Answers::Answer toLeague(Reply (*act)(const ClubLeague&, const Club&))
{
    return [act](Guest& guest, const Value& asked) { return act(of(guest.server, asked["leagerId"].integer()), guest.club); };
}

// --- Members --------------------------------------------------------------------------------------------------------

using MembersAnswer = Reply (*)(const ClubLeague& league, const Club& club, const Value& asked);

using EmptyAnswer = Reply (*)(const ClubLeague& league, const Club& club);

// Where a request has an answer of its own kind, the client could not read a refusal: who has lost his post or his league gets
// an empty one.
Answers::Answer fromPost(int lowest, MembersAnswer answer, EmptyAnswer empty = nullptr)
{
    return [=](Guest& guest, const Value& asked) {
        const ClubLeague league = of(guest.club);
        if (league && league.postOf(guest.club) >= lowest)
            return answer(league, guest.club, asked);
        return empty ? empty(league, guest.club) : league ? notAllowed() : notInOne();
    };
}

Reply noClubs(const ClubLeague& league, const Club& club)
{
    return {"LeagerTeamList",
        {{"leagerId", league ? league.id() : 0}, {"page", PageOfRows({}, Value::emptyTable()).page},
            {"type", league ? league.postOf(club) : 0}}};
}

Reply noLines(const ClubLeague&, const Club&)
{
    return {"LeagerMsgList", {{"leagerId", 0}, {"page", PageOfRows({}, Value::emptyTable()).page}}};
}

Reply information(const ClubLeague& league, const Club& club, const Value&)
{
    return {"LeagerInfo",
        {{"serviceList", league.buildings()}, {"leagerInfo", league.record()}, {"type", league.postOf(club)},
            {"myMoneyFP", league.seat(club.id())["moneyFP"]}}};
}

bool isSought(const std::string& name, const Value& asked)
{
    return !asked.has("teamName") || name.find(asked["teamName"].text()) != name.npos;
}

Value lineOf(const Club& club, const Value& seat)
{
    PracticeServer& server = club.server();
    Value line = seat.copy();
    const Value more = {{"teamid", club.id()}, {"teamName", club.name()}, {"grade", club.level()},
        {"win", club.team()["allWin"].integer()}, {"loss", club.team()["allLoss"].integer()},
        {"lastLoginTime", server.date(server.now() - (1 + club.id() % 9) * 7'300'000.0)},
        {"online", matches::of(server, club.id()) ? 2 : int(chat::present(club))}, {"teamLogo", club.team()["teamLogo"].text()}};
    const Ref<Table> fields = more.table();
    for (const auto& [field, value] : *fields)
        line.set(field, value);
    return line;
}

Reply clubList(const ClubLeague& league, const Club& viewer, const List<Value>& lines, const Value& asked)
{
    const PageOfRows page(lines, asked);
    return {"LeagerTeamList",
        {{"leagerTeamList", page.rows}, {"leagerId", league.id()}, {"page", page.page}, {"type", league.postOf(viewer)}}};
}

Reply membersOf(const ClubLeague& league, const Club& viewer, const Value& asked)
{
    List<Value> lines;
    for (const Club& club : league.members())
        if (isSought(club.name(), asked) && (asked["online"] != 1 || chat::present(club)))
            lines.push(lineOf(club, league.seat(club.id())));
    return clubList(league, viewer, lines, asked);
}

Reply applicantsOf(const ClubLeague& league, const Club& officer, const Value& asked)
{
    letNeighboursApply(league, officer);
    List<Value> lines;
    const Ref<Table> waiting = applications(league).table();
    for (const auto& [id, date] : *waiting)
        if (const Club club = clubs::of(officer.server(), text::toInt(id)); isSought(club.name(), asked))
            lines.push(lineOf(club, {{"type", 1}, {"moneyJS", 0}, {"moneyFP", club.team()[funds]}, {"createTime", date}}));
    return clubList(league, officer, lines, asked);
}

// He may have come by an invitation, or another officer's word, at this moment.
Reply acceptApplicant(const ClubLeague& league, const Club& officer, const Value& asked)
{
    const Club club = clubs::of(officer.server(), asked["teamId"].integer());
    if (club && league.postOf(club) >= 0)
        return done();
    if (!applications(league).has(asked["teamId"].text()))
        return refused(applicationGone);
    if (league.full())
        return refused(leagueFull);
    takeApplicant(league, club);
    return done();
}

Reply refuseApplicants(const ClubLeague& league, const Club&, const Value& asked)
{
    for (const std::string& id : text::split(asked["teamIds"].text(), ","))
        applications(league).table()->remove(id);
    return done();
}

Reply invite(const ClubLeague& league, const Club& from, const Club& to)
{
    if (!to)
        return refused(noSuchClub);
    if (of(to))
        return refused(hasOneAlready);
    if (league.full())
        return refused(leagueFull);
    if (!from.neighbour() && invitations(league).has(keyOf(to)))
        return refused(invitedAlready);
    invitations(league).set(keyOf(to), from.id());
    to.push(Service::RECEIVETOLEAGUE,
        {"LeagerManagerJoinTeamData",
            {{"teamId", from.id()}, {"teamName", from.name()}, {"leagerId", league.id()}, {"leagerName", league.name()},
                {"joinTeamId", to.id()}}});
    if (to.neighbour())
        to.server().later(pondering, [league, to] { answerInvitation(league, to); });
    return done();
}

Reply inviteByName(const ClubLeague& league, const Club& club, const Value& asked)
{
    return invite(league, club, clubs::named(club.server(), asked["teamName"]));
}

Reply inviteFromMenu(const ClubLeague& league, const Club& club, const Value& asked)
{
    return invite(league, club, clubs::of(club.server(), asked["joinTeamId"].integer()));
}

Reply declineInviter(Guest& guest, const Value& asked)
{
    const Club inviter = clubs::of(guest.server, asked["adminTeamId"].integer());
    return withdrawFrom(inviter ? of(inviter) : ClubLeague(), guest.club);
}

void sendAway(const ClubLeague& league, const Club& club, const std::string& officer)
{
    league.dismiss(club, "被" + officer + "请出了联盟");
    tellManager(club, "经理，" + text::escaped(officer) + "把我们请出了" + text::escaped(league.name()) + "，再找一家联盟吧");
}

Reply kick(const ClubLeague& league, const Club& officer, const Value& asked)
{
    const Club club = clubs::of(officer.server(), asked["teamId"].integer());
    if (!club || league.postOf(club) < 0)
        return refused(noMember);
    if (league.postOf(club) >= league.postOf(officer))
        return notAllowed();
    sendAway(league, club, officer.name());
    return done();
}

Reply givePost(const ClubLeague& league, const Club& leader, const Value& asked)
{
    const Club club = clubs::of(leader.server(), asked["teamId"].integer());
    const int post = asked["type"].integer();
    if (!club || league.postOf(club) < 0)
        return refused(noMember);
    if (club == leader || post < 0 || post > Const::lead)
        return notAllowed();
    league.appoint(club, post);
    if (post == Const::lead)
        league.appoint(leader, Const::otherLead, Tell::no); // he looks at the members' list, which his client renews
    return done();
}

Reply leaveLeague(const ClubLeague& league, const Club& club, const Value&)
{
    if (league.postOf(club) == Const::lead)
        return refused(leaderStays);
    league.dismiss(club, "退出了联盟");
    return done();
}

Reply logOf(const ClubLeague& league, const Club&, const Value& asked)
{
    List<Value> lines;
    for (const Value& line : league.all["log"].list())
        if (isSought(line["teamName"].text(), asked))
            lines.push(line);
    const PageOfRows page(lines, asked);
    return {"LeagerMsgList", {{"leagerMsgList", page.rows}, {"leagerId", league.id()}, {"page", page.page}}};
}

// --- What the league says of itself ---------------------------------------------------------------------------------

Reply rewrite(const ClubLeague& league, const Club& club, const char* field, const Value& text, const std::string& what)
{
    Value(league.all).set(field, text.text());
    league.log(club.name(), what);
    league.tellMembers();
    return done();
}

Reply declare(const ClubLeague& league, const Club& club, const Value& asked)
{
    return rewrite(league, club, "info", asked["info"], "修改了联盟宣言");
}

Reply postNotice(const ClubLeague& league, const Club& club, const Value& asked)
{
    if (asked["type"] == 1 && !club.take(ConstantNames::Prop_Trumpet, 1, "联盟公告"))
        return lacksItem();
    if (asked["type"] == 1)
        league.announce(asked["topic"].text());
    return rewrite(league, club, "topic", asked["topic"], "修改了联盟公告");
}

Reply renameLeague(const ClubLeague& league, const Club& club, const Value& asked)
{
    const std::string name = asked["leagueName"].text();
    if (!isName(name) || isTaken(club.server(), name))
        return refused(isName(name) ? nameTaken : unfitName);
    if (!club.take(Const::renameCard, 1, "联盟改名"))
        return lacksItem();
    return rewrite(league, club, "leagerName", name, "把联盟改名为" + name);
}

Reply changeLogo(const ClubLeague& league, const Club& club, const Value& asked)
{
    if (!isLogo(asked["leagueLogo"]))
        return refused(unfitName);
    if (!club.take(Const::logoCard, 1, "更换盟徽"))
        return lacksItem();
    return rewrite(league, club, "leagerLogo", asked["leagueLogo"], "更换了盟徽");
}

// --- Donations and the shop -----------------------------------------------------------------------------------------

Reply donated(const ClubLeague& league, const Club& club, const Value&)
{
    return says(league.seat(club.id())["moneyFP"].text());
}

Reply donate(const ClubLeague& league, const Club& club, const Value& asked)
{
    const int money = text::toInt(asked["money"].text());
    if (money < 1)
        return refused(wrongAmount);
    if (club.salaries() < Const::minSarary)
        return refused(clubTooSmall);
    if (!club.pay(funds, money, "联盟捐献"))
        return tooLittle(funds);
    takeDonation(league, club, money);
    club.did("donate");
    thanksForDonation.owe(club, league.id(), pondering);
    return done();
}

Reply shopPoints(const ClubLeague& league, const Club& club, const Value&)
{
    return {"ActivityShopData",
        {{"leagueLiveCount", league.all["liveCount"].integer()}, {"teamLiveCount", club.team()["liveCount"].integer()}}};
}

Reply buyWare(const ClubLeague& league, const Club& club, const Value& asked)
{
    using Ware = ::league::LeagueShopRow;
    const Ware* const ware = std::ranges::find_if(
        ::league::shopTable, [&](const Ware& one) { return asked["tp"] == one.type && asked["id"] == one.id; });
    const int count = asked["num"].integer(), own = club.team()["liveCount"].integer();
    if (ware == std::end(::league::shopTable) || asked["price"] != ware->price)
        return refused("100700");
    if (count < 1 || count > ::league::mostWaresAtOnce)
        return refused(wrongAmount);
    if (league.all["liveCount"].integer() < ware->leagueAtc)
        return refused(leagueTooIdle);
    if (own < count * ware->price)
        return refused(tooFewPoints);
    club.team().set("liveCount", own - count * ware->price);
    if (ware->type == Ware::item)
        club.give(ware->id, count, "联盟商店");
    for (int i = 0; i < count && ware->type == Ware::equipment; ++i)
        club.giveEquipment(ware->id, "联盟商店");
    club.did("buyInLeague");
    return done();
}

constexpr int anyPost = 0;

const Answers answers = {
    {Service::LEAGUELIST, [](Guest& guest, const Value& asked) { return listed(guest.server, asked); }},
    {Service::CHECKLEAGUENAME,
        [](Guest& guest, const Value& asked) {
            return says(isTaken(guest.server, asked["leagerName"].text()) ? "true" : "false");
        }},
    {Service::CREATELEAGUE, create},
    {Service::APPLYLEAGUE, toLeague(applyTo)},
    {Service::APPLYLOG, requestsOf},
    {Service::CANCELJOIN, toLeague(withdrawFrom)},
    {Service::ACCEPTJOIN, toLeague(followInvitation)},
    {Service::AGREEJOINLEAGUE, toLeague(followInvitation)},
    {Service::REFUSEJOINLEAGUE, declineInviter},

    {Service::LEAGUEINFO, fromPost(anyPost, information, [](const ClubLeague&, const Club&) { return nothing; })},
    {Service::MEMBERLIST, fromPost(anyPost, membersOf, noClubs)},
    {Service::LOGLIST, fromPost(anyPost, logOf, noLines)},
    {Service::EXITLEAGUE, fromPost(anyPost, leaveLeague)},
    {Service::MONEYLEAGUE, fromPost(anyPost, donated)},
    {Service::GIVEMONEY, fromPost(anyPost, donate)},
    {Service::LEAGUESHOP,
        fromPost(anyPost, shopPoints,
            [](const ClubLeague&, const Club&) {
                return Reply {"ActivityShopData", {{"leagueLiveCount", 0}, {"teamLiveCount", 0}}};
            })},
    {Service::LEAGUEBUY, fromPost(anyPost, buyWare)},
    {Service::APPLYLIST, fromPost(Const::manager, applicantsOf, noClubs)},
    {Service::OKJOIN, fromPost(Const::manager, acceptApplicant)},
    {Service::NOJOIN, fromPost(Const::manager, refuseApplicants)},
    {Service::INVITELEAGUE, fromPost(Const::manager, inviteByName)},
    {Service::INVITETOLEAGUE, fromPost(Const::manager, inviteFromMenu)},
    {Service::KICKLEAGUE, fromPost(Const::otherLead, kick)},
    {Service::UPLEAGUENOTICE, fromPost(Const::otherLead, postNotice)},
    {Service::GIVEPOS, fromPost(Const::lead, givePost)},
    {Service::UPLEAGUEWORD, fromPost(Const::lead, declare)},
    {Service::LEAGUECHANGENAME, fromPost(Const::lead, renameLeague)},
    {Service::LEAGUECHANGELOGO, fromPost(Const::lead, changeLogo)},
};

// --- Orders ---------------------------------------------------------------------------------------------------------

ClubLeague leagueOf(const Club& club)
{
    if (!of(club))
        throw std::invalid_argument(club.name() + " is in no league");
    return of(club);
}

void seatManager(Order& order)
{
    const ClubLeague league = of(order.server, order.number(0));
    const int post = order.number(1, Const::member);
    if (!league || of(order.club) || post < 0 || post > Const::lead)
        throw std::invalid_argument("there is no such league or post, or he has a league already");
    if (post == Const::lead)
        league.appoint(league.leader(), Const::otherLead);
    league.admit(order.club, post);
}

void dismissManager(Order& order)
{
    const ClubLeague league = leagueOf(order.club);
    if (league.leader() == order.club)
        throw std::invalid_argument("he is its leader");
    sendAway(league, order.club, "盟主");
}

const Orders orders = {
    {"league", "LEAGUE [POST]: the manager is a member of that league, 1 to 7; post 4 is the leader's", seatManager},
    {"league-kick", ": the manager's league sends him away", dismissManager},
    {"league-apply", "CLUB: it applies to the manager's league",
        [](Order& order) { mustPass(applyTo(leagueOf(order.club), order.other())); }},
    {"invite-league", "CLUB: it invites the manager into its league",
        [](Order& order) { mustPass(invite(leagueOf(order.other()), order.other(), order.club)); }},
    {"league-answers", "on|off: whether the neighbours' leagues answer the manager's applications",
        [](Order& order) { order.club.kept("league").set("unanswered", order.word(0) == "off"); }},
    {"league-figure", "FIGURE N: of the manager's league: moneyFP, moneyJS, moneyFR, liveCount or maxNum",
        [](Order& order) { Value(leagueOf(order.club).all).set(order.word(0), order.number(1)); }},
    {"league-points", "N: the manager's own activity points",
        [](Order& order) { order.club.team().set("liveCount", order.number(0)); }},
};

}

}
