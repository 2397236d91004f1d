#pragma once

#include "practice/match/Match.h"

// Every match of every mode is played here, on the server's clock, whether anybody watches or not:
//
//     if (!matches::start(server, {.home = matches::computerTeam(server, 1101, "老鹰", "101", 12), .away = guest.club, .kind = 4,
//             .ended = [](Match& match) { … match.winner() … }}))
//         return matches::busy();
namespace practice::matches {

// None when one of the clubs plays already or cannot field five. A computer team may play many matches at once.
Ref<Match> start(PracticeServer& server, Fixture fixture);
Reply busy();
void cameBack(const Club& club); // its manager has left the report
int runOf(const Club& club); // so many victories one after the other; below 0, defeats
// Neighbours are as strong as their level says, but hold back against a manager who loses one match after the other.
double strengthOf(const Club& club, const Club& rival);
void callOff(Match& match); // as if it had never begun; nobody is told

Ref<Match> of(PracticeServer& server, int teamId); // the club's running match, or none
Ref<Match> withId(PracticeServer& server, int pkId);
std::vector<Ref<Match>> running(PracticeServer& server);
int kindOf(PracticeServer& server, int teamId); // 0: it does not play

// A side that is no club of the server, with an id up to 8000. Without a squad ("3:9000108,1:5017,…") it gets one of its level.
Club computerTeam(PracticeServer& server, int teamId, const std::string& name, const std::string& logo, int level,
    const std::string& squad = "");

// Whom the rival has too is replaced by somebody like him. It is so in every match.
void fieldOthers(const Club& computerTeam, const Club& rival);

// What any match is worth. Four or five make a level, up to the fortieth, which missions bring sooner.
int experienceOf(const Club& club, bool won);
int drinksAfterwards(); // in funds; they give all players back what a match takes

// What a match brings where its mode says nothing else.
Value usualRewards(Match& match, const Club& club);

// Matches that are over, newest first, each with info (PKInfoData), stepList (PKInfoStepData) and its two boxScores.
List<Value> history(PracticeServer& server);
void recallPast(const Club& club); // those that a ready club has behind it are played when they are looked up

// Laid over the wishes of the next match that any mode starts, for scripts.
Wishes& nextWishes(PracticeServer& server);

}
