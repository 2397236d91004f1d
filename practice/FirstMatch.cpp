#include "practice/FirstMatch.h"

#include "common/stores/RookieConst.h"
#include "practice/Hooks.h"
#include "practice/Matches.h"
#include "practice/PracticeServer.h"

namespace practice {

namespace {

constexpr int lastQuarter = 4;
constexpr double forTheEffect = 4000, forALesson = 10'000; // after each step he first sees some plays, then the clock stands
constexpr int leadAfter[] {-6, -1, 4, 9}; // so many lessons
constexpr int aBasket = 2, leadOfACommand = 3, mostLead = 10;

bool isOn(const Club& club)
{
    const int step = club.team()["helpStep"].integer();
    return step >= RookieConst::pk && step < RookieConst::useProp;
}

// Whoever quit in the middle, and comes back when it is over, is led to another one with all its lessons.
const OnLoad onceMore([](const Club& club, Value& load) {
    if (!isOn(club) || matches::of(club.server(), club.id()))
        return;
    for (Value team : {club.team(), load["teamInfo"]["team"]})
        team.set("helpStep", RookieConst::question2);
});

}

FirstMatch::FirstMatch(const Club& club)
    : club_(club)
{
}

bool FirstMatch::isNext(const Club& club)
{
    return club.team()["helpStep"] == RookieConst::question2;
}

int FirstMatch::lessons() const
{
    const int step = club_.team()["helpStep"].integer();
    return (step >= RookieConst::tacticlChange) + (step >= RookieConst::changePlayer) + (step >= RookieConst::useProp);
}

int FirstMatch::commands() const
{
    int sum = 0;
    for (const char* const deed : {"changeTactic", "substitute", "useMatchItem"})
        sum += club_.kept("deeds")[deed].integer();
    return sum;
}

int FirstMatch::lead(int period, int played)
{
    if (period < lastQuarter) {
        commandsBefore_ = commands();
        return leadAfter[lessons()];
    }
    const int shrinking = std::max(aBasket, leadAfter[lessons()] - played / 3);
    return std::min(mostLead, shrinking + leadOfACommand * (commands() - commandsBefore_));
}

bool FirstMatch::waits(Match& match)
{
    const int lead = match.game.home.score() - match.game.away.score();
    if (match.game.period() == lastQuarter && lead <= 4 && !std::exchange(warned_, true))
        match.remind(club_, "对手追上来了！换战术、换人、用道具，现在正是时候。");

    const int step = club_.team()["helpStep"].integer();
    if (step != step_) {
        step_ = step;
        stepBegan_ = Clock::now();
    }
    const double passed = Clock::now() - stepBegan_;
    return step >= RookieConst::question2 && step < RookieConst::useProp && match.game.period() > 0 && match.watchedBy(club_.id())
        && passed >= forTheEffect && passed < forALesson;
}

void FirstMatch::end(Match& match)
{
    if (isOn(club_) && match.watchedBy(club_.id()))
        club_.team().set("helpStep", RookieConst::useProp);
}

}
