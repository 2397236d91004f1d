#pragma once

#include "practice/Club.h"

// The campaign's computer teams and the books of its season, as practice/data/campaign.json has the league.
namespace practice::campaign {

inline constexpr int games = 82, finalSeries = 15;

Value league(); // west, east, ladder and stars: lists of ids; teams: name and grade by id
// 1101, 3133, 4142; none for another id. As the rival meets it: a team of the season keeps up with what he pays, the best one
// most.
Club computerTeam(PracticeServer& server, int teamId, const Club& rival = {});
int levelOf(int teamId);
double strengthOf(int teamId); // stands for the equipment, coaches and talents that a computer team lacks

// One club's season and post-season, in its table kept("campaign"). The club stands under its leagueTeamId.
class Season {
public:
    explicit Season(const Club& club);

    void begin();
    int played() const { return books_["scores"].list().count(); }
    int opponentOf(int game) const; // from 0
    void record(int own, int other); // the club's next game, and one of every other team
    void arrange(int gamesPlayed, int place); // as if it had gone so
    int place() const;
    Value recordOf(int team) const; // its victories and defeats
    Value overview() const; // PKLeagueMain
    Value fixturesOf(int month) const; // PKLeagueVsList

    void drawBracket();
    List<Value> series() const { return books_["series"].list(); } // PKLeagueVsInfo
    int seriesOpponent() const; // 0: the club is out, or champion
    bool recordSeriesGame(bool won); // true: that won the club its series
    bool champion() const;

private:
    List<Value> table(const char* conference) const; // PKLeagueRank, best first
    Value ownSeries() const;
    void playOthers();
    void pairWinners();

    const Club club_;
    Value books_;
    const int own_;
};

}
