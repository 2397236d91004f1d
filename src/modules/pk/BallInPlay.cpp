#include "modules/pk/BallInPlay.h"

#include "common/util/ObjUtil.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/PlayKind.h"
#include "modules/pk/PlayerImg.h"

namespace pk {

namespace {
constexpr Point centreSpot {480, 330};
}

BallInPlay::BallInPlay(PkBack& back)
    : Clip("Pk_Ball")
    , back_(back)
    , lastMiss_(centreSpot)
{
    name = "ball";
    deaf = childrenDeaf = true;
    visible(false);
}

Ref<PlayerImg> BallInPlay::figure(const Int64& clubId, int playerId) const
{
    return back_.figureOf(back_.match->teamOf(ObjUtil::toNumber(clubId)), playerId);
}

void BallInPlay::show(const PKRoundData& play)
{
    if (flight_)
        flight_->stop();
    way_.clear();
    const Ref<PlayerImg> attacker = figure(play.jgTeamId, play.jgPlayerId), defender = figure(play.fsTeamId, play.fsPlayerId);
    const Ref<PlayerImg> shooter = figure(play.fqTeamId, play.fqPlayerId), rebounder = figure(play.lbTeamId, play.lbPlayerId);
    const int kind = play.caseId;
    if (kind <= PlayKind::lastShot && attacker) {
        shot(play, attacker);
    } else if (kind == PlayKind::lostBall && attacker) {
        from(attacker->middle());
        way_ = {{{x() + 30, 470}, 0.3, 40}, {{x() + 50, 530}, 0.3, 24}};
    } else if (kind == PlayKind::steal && attacker && defender) {
        from(attacker->middle());
        way_ = {{defender->middle(), 0.4, 20, [defender] { defender->jump(); }}};
    } else if ((kind == PlayKind::offensiveFoul || kind == PlayKind::defensiveFoul) && attacker && defender) {
        attacker->jump();
        defender->jump();
    } else if (kind == PlayKind::tipOff) {
        from(centreSpot);
        way_ = {{centreSpot, 0.9, 170}};
    } else if (kind == PlayKind::freeThrows && shooter) {
        from(shooter->middle());
        atBasket(*shooter, *play.fqScore > 0);
    } else if (kind == PlayKind::rebound && rebounder) {
        from(lastMiss_);
        way_ = {{rebounder->middle(), 0.4, 70}};
        rebounder->jump();
    }
    fly();
}

void BallInPlay::shot(const PKRoundData& play, const Ref<PlayerImg>& shooter)
{
    if (const Ref<PlayerImg> provider = figure(play.zgTeamId, play.zgPlayerId)) {
        from(provider->middle());
        way_.push_back({shooter->middle(), 0.2, 10, [shooter] { shooter->jump(); }});
    } else {
        from(shooter->middle());
        shooter->jump();
    }
    const int outcome = play.caseId % PlayKind::kindsOfShot;
    if (outcome != PlayKind::blocked)
        return atBasket(*shooter, outcome <= PlayKind::lastMade);
    if (const Ref<PlayerImg> blocker = figure(play.fsTeamId, play.fsPlayerId))
        blocker->jump();
    way_.push_back({{shooter->middle().x, shooter->y() - 30}, 0.2, 0});
    way_.push_back({lastMiss_ = {centreSpot.x, 470}, 0.25, 0});
}

void BallInPlay::atBasket(const PlayerImg& shooter, bool made)
{
    const bool left = shooter.middle().x < centreSpot.x;
    const Ref<Clip> basket = back_.part<Clip>(left ? "basket1" : "basket2"), flashes = back_.part<Clip>("flashes");
    const Point ring {basket->x(), basket->y() - 8};
    if (!made) {
        way_.push_back({ring, 0.5, 120});
        way_.push_back({lastMiss_ = {ring.x + (left ? 110 : -110), ring.y + 30}, 0.35, 50});
        return;
    }
    const auto scored = [basket, flashes] {
        basket->playFrom(1);
        flashes->playFrom(1);
    };
    way_.push_back({ring, 0.5, 120, scored});
    way_.push_back({{ring.x, ring.y + 52}, 0.25, 0});
}

void BallInPlay::from(Point start)
{
    place(start.x, start.y);
}

void BallInPlay::fly()
{
    visible(!way_.empty());
    if (way_.empty())
        return;
    const Flight flight = way_.front();
    way_.pop_front();
    const auto step = [this, start = Point {x(), y()}, to = flight.to, height = flight.height](double part) {
        place(std::lerp(start.x, to.x, part), std::lerp(start.y, to.y, part) - 4 * height * part * (1 - part));
    };
    flight_ = Tween::number(this, 0, 1, flight.seconds, step, Ease::linear, [this, arrived = flight.arrived] {
        if (arrived)
            arrived();
        fly();
    });
}

}
