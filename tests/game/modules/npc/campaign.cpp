#include "common/kit/MatchCheck.h"
#include "common/stores/Player.h"
#include "game/modules/home.h"
#include "modules/npc/Bracket.h"
#include "modules/npc/DailyMatches.h"
#include "modules/npc/Season.h"

namespace {

using namespace npc;

Int64 id(int team)
{
    return {std::uint32_t(team), 0};
}

// An empty score marks a game that has not been played yet.
Ref<PKLeagueVsDate> fixture(int team, const std::string& date, const std::string& score = "")
{
    const Ref<PKLeagueVsDate> game = make<PKLeagueVsDate>();
    game->teamId = id(team);
    game->pkTime = date + " 19:30:00";
    game->score = score;
    return game;
}

TEST(CampaignRules, EachMatchOfADayHasItsPrice)
{
    // The first number counts matches already begun, so the first match is free in both price
    // lists and the fourth costs 32 or 40. Eight begun still leave one; nine use up the day.
    for (const auto& [started, season, tour] : {std::tuple {0, 0, 0}, {1, 8, 10}, {3, 32, 40}, {8, 232, 290}}) {
        EXPECT_EQ((DailyMatches {started, DailyMatches::payArr1}.price()), season);
        EXPECT_EQ((DailyMatches {started, DailyMatches::payArr2}.price()), tour);
        EXPECT_FALSE(DailyMatches {started}.usedUp());
    }
    EXPECT_TRUE(DailyMatches {9}.usedUp());
    EXPECT_TRUE(DailyMatches {10}.usedUp());
}

TEST(CampaignRules, ATableGoesByWinsThenLossesThenPoints)
{
    const List<Ref<PKLeagueRank>> lines;
    // Points count last: 900 of them do not save the line with 29 wins, and 30 wins with 5 losses
    // stay behind 30 with 4. Every line starts with rank 7 to show that sorting writes the ranks
    // anew.
    for (const auto& [win, loss, score] : {std::tuple {29, 0, 900}, {30, 5, 800}, {30, 4, 90}, {30, 4, 100}}) {
        lines.push(make<PKLeagueRank>());
        lines.last()->win = win;
        lines.last()->loss = loss;
        lines.last()->score = score;
        lines.last()->rank = 7;
    }
    Season::sort(lines);
    std::vector<std::pair<int, int>> places;
    for (const Ref<PKLeagueRank>& line : lines)
        places.emplace_back(line->rank, line->score);
    EXPECT_EQ(places, (decltype(places) {{1, 100}, {2, 90}, {3, 800}, {4, 900}}));
}

TEST(CampaignRules, AMonthBeginsOnItsWeekday)
{
    // The third number is the cell of the first day. October has 5, so cell 5 holds day 1 and cell
    // 35 day 31; cells outside the month hold 0. January starts at 6 and reaches cell 36, which is
    // why five weeks would not do. A neighbour of 0 closes the season before October and after
    // April.
    for (const auto& [month, days, first, before, after] :
        {std::tuple {10, 31, 5, 0, 11}, {1, 31, 6, 12, 2}, {2, 28, 2, 1, 3}, {4, 30, 5, 3, 0}}) {
        const CalendarPage page(month, {}, days, 0, "");
        for (int at = 0; at < 42; ++at)
            EXPECT_EQ(page.cells[std::size_t(at)].day, at < first || at >= first + days ? 0 : at - first + 1) << month;
        EXPECT_EQ(std::pair(page.before, page.after), std::pair(before, after));
    }
}

TEST(CampaignRules, TheNextGameIsTheFirstUnplayedOneAgainstTheNextOpponent)
{
    const auto marked = [](const CalendarPage& page) {
        std::vector<int> days;
        for (const CalendarPage::Cell& cell : page.cells)
            if (cell.next)
                days.push_back(cell.day);
        return days;
    };
    // The game of the 3rd has a score, so the 5th is the next one, and the later games stay
    // unmarked.
    const List<Ref<PKLeagueVsDate>> games {
        fixture(105, "2010-11-03", "99:98"), fixture(105, "2010-11-05"), fixture(105, "2010-11-20"), fixture(105, "2010-12-02")};
    const CalendarPage november(11, games, 30, 105, "");
    EXPECT_EQ(marked(november), std::vector {5});
    // The date found on the November page is handed on. Without it December would have no way to
    // know that an earlier game comes first, and might mark the 2nd.
    EXPECT_EQ(marked(CalendarPage(12, games, 31, 105, november.nextPkDate)), std::vector<int>());
    EXPECT_EQ(marked(CalendarPage(11, games, 30, 105, november.nextPkDate)), std::vector {5});
    EXPECT_EQ(marked(CalendarPage(11, games, 30, 0, "")), std::vector<int>());
}

TEST(CampaignRules, ASeriesDecidesHowFarTheClubCame)
{
    // The club is number 119 and plays away, so its own wins go into awayScore. Four wins end a
    // series: 3:4 in series 11 puts the club out with placing 4, while 4:0 in series 14 keeps it
    // in, as series 15 is still to come. Only series 15 yields a champion.
    const struct {
        int order, own, other;
        Bracket::Outcome outcome;
        int placing, champion;
    } cases[] {{3, 1, 2, Bracket::stillIn, 0, 0}, {8, 0, 4, Bracket::out, 8, 0}, {11, 3, 4, Bracket::out, 4, 0},
        {13, 2, 5, Bracket::out, 2, 0}, {14, 4, 0, Bracket::stillIn, 0, 0}, {15, 3, 3, Bracket::stillIn, 0, 0},
        {15, 1, 4, Bracket::out, 1, 105}, {15, 4, 2, Bracket::won, 0, 119}};
    for (const auto& one : cases) {
        const Ref<PKLeagueVsInfo> series = make<PKLeagueVsInfo>();
        series->orderBy = one.order;
        series->homeId = id(105);
        series->awayId = id(119);
        series->homeScore = one.other;
        series->awayScore = one.own;
        const Bracket bracket({series}, 119);
        EXPECT_EQ(std::tuple(bracket.outcome(), bracket.placing(), bracket.champion()),
            std::tuple(one.outcome, one.placing, one.champion))
            << one.order << " " << one.own << ":" << one.other;
    }
}

class Campaign : public Home {
protected:
    void openAt(int level, int step)
    {
        enter(level);
        Global::myTeamInfo->helpStep = step;
        guide = standIn("Rookie", {"go", "clear", "npc"});
        show("Npc");
    }
    // Returns the names of the messages the guide got, without their arguments and run together
    // with no separator. Taking the list out empties it, so each call reports only what came since
    // the one before.
    std::string heard(std::initializer_list<const char*> lines)
    {
        act(lines);
        act({"pass 0.1"});
        std::string names;
        for (const std::string& line : std::exchange(guide->heard, {}))
            names += line.substr(0, line.find(' '));
        return names;
    }

    Ref<Hearing> guide;
};

TEST_F(Campaign, TheCheckNamesTheFirstThingInTheWay)
{
    enter(15);
    EXPECT_EQ(MatchCheck::firstFailing(), std::nullopt);
    // Six players are one fewer than the message at the end of this test demands.
    while (Player::myPlayers.size() > 6)
        Player::myPlayers.removeAt(0);
    EXPECT_EQ(MatchCheck::firstFailing(), MatchCheck::squad);
    Player::myPlayers[0]->power = 50;
    EXPECT_EQ(MatchCheck::firstFailing(), MatchCheck::squad);
    // With 80 demanded, a power of 50 is too low, and stamina is named although the squad is still
    // short. Each later obstacle likewise joins the earlier ones and must be named before the
    // squad.
    EXPECT_EQ(MatchCheck::firstFailing(MatchCheck::all, 80), MatchCheck::stamina);
    Global::totalSalary = Global::topMoney + 1;
    EXPECT_EQ(MatchCheck::firstFailing(), MatchCheck::salaries);
    Global::isPkNow = true;
    EXPECT_EQ(MatchCheck::firstFailing(), MatchCheck::playing);
    // Asked about the squad alone, the check passes over the salaries and the running match, and
    // its message concerns the squad.
    EXPECT_FALSE(MatchCheck::passes({MatchCheck::squad}));
    act({"see 至少要有7名"});
}

TEST_F(Campaign, EveryStageOfTheLadderHasANameAndATip)
{
    openAt(5, 300);
    act({"wait 108,0,1"});
    for (int team = 101; team <= 130; ++team)
        for (const std::string& key : {"kxlGameName" + std::to_string(team), std::to_string(team) + "Detail"})
            EXPECT_NE(Words("Npc")(key), "") << key;
}

TEST_F(Campaign, TheLadderTellsTheGuide)
{
    openAt(3, RookieConst::pk);
    // The former total is kept, because the second half of the test needs a club below the cap
    // again.
    const auto salaries = std::exchange(Global::totalSalary, Global::topMoney + 1);
    EXPECT_EQ(heard({"tap gameBegin", "see 工资帽", "tap \"确定\""}), "clear");
    Global::totalSalary = salaries;
    Global::myTeamInfo->helpStep = RookieConst::pk2;
    // Request 318 gets no answer, so the guide's second message must come from closing the screen.
    server.order("silent 318");
    EXPECT_EQ(heard({"tap gameBegin"}), "go");
    EXPECT_EQ(heard({"pass 6", "tap kxlBack/btn_close"}), "clear");
}

TEST_F(Campaign, TheChoiceOfAConferenceTellsTheGuide)
{
    openAt(15, 279);
    EXPECT_EQ(heard({"tap enterGame"}), "go");
    // Two messages in a row: "go" and then "npc".
    EXPECT_EQ(heard({"tap east", "tap startBtn", "wait dayBtn"}), "gonpc");
}

}
