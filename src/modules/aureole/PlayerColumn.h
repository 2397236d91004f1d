#pragma once

#include "common/base/View.h"
#include "common/stores/ById.h"
#include "display/Art.h"
#include "records/roster.h"

namespace aureole {

// The players to choose from, the best on top, with a light behind the one that is looked at.
class PlayerColumn final : public Container {
public:
    std::function<void(int playerId)> onChoose;

    void setPlayer(const List<Ref<TeamPlayerData>>& players, bool withLocks);
    void light(int playerId); // nobody's: no light
    Point placeOf(int playerId) const; // on the stage
    int best() const { return best_; } // 0 while it is empty

private:
    const Ref<DisplayObject> light_ = art::make("AureolePlayerLight");
    ById<Ref<DisplayObject>> figures_;
    int best_ = 0;
};

}
