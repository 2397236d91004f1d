#pragma once

#include "display/Clip.h"
#include "display/Tween.h"
#include "records/pk.h"

#include <deque>

namespace pk {

class PkBack;
class PlayerImg;

// The ball acts out what the commentary says: the pass, the shot, the miss, the block, the steal. Each five attacks the basket
// that it is drawn up around. A new play takes the ball from the one before.
class BallInPlay final : public Clip {
public:
    explicit BallInPlay(PkBack& back);
    void show(const PKRoundData& play);

private:
    struct Flight {
        Point to;
        double seconds, height;
        Task arrived {};
    };
    void shot(const PKRoundData& play, const Ref<PlayerImg>& shooter);
    void atBasket(const PlayerImg& shooter, bool made);
    void from(Point start);
    void fly();
    Ref<PlayerImg> figure(const Int64& clubId, int playerId) const;

    PkBack& back_;
    std::deque<Flight> way_;
    Ref<Tween> flight_;
    Point lastMiss_;
};

}
