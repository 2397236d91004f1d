#include "modules/rookie/Patience.h"

#include "common/Global.h"
#include "common/kit/windows/LoadingBar.h"
#include "display/Stage.h"
#include "engine/link/SocketProxy.h"

namespace rookie {

namespace {

constexpr double patience = 3000, oneTry = 700;
constexpr double longestAnswer = 10000, forgotten = 60000;

// The manager waits for an answer, or is asked for one.
bool busy()
{
    return LoadingBar::blocking || Global::stage->find("PopBox");
}

}

Patience::Patience(int tries)
    : missedSince_(Clock::now())
    , countedSince_(missedSince_)
    , triesLeft_(tries)
{
}

void Patience::begin()
{
    missedSince_ = countedSince_ = Clock::now();
}

Patience::State Patience::missing()
{
    if (busy())
        begin();
    const double now = Clock::now(), answer = SocketProxy::getInstance()->unansweredFor().value_or(forgotten);
    if (answer < longestAnswer)
        countedSince_ = now;
    if (answer < longestAnswer || now - missedSince_ <= patience)
        return lasts;
    if (answer < forgotten)
        return unanswered;
    return now - countedSince_ > patience ? over : lasts;
}

double Patience::missed() const
{
    return Clock::now() - missedSince_;
}

void Patience::tapped()
{
    if (busy() || triesLeft_ == 0 || Clock::now() - triedWhen_ <= oneTry)
        return;
    --triesLeft_;
    triedWhen_ = Clock::now();
}

bool Patience::triedInVain() const
{
    return triesLeft_ == 0 && !busy() && Clock::now() - triedWhen_ > patience;
}

}
