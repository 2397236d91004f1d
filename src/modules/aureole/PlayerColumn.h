#pragma once

#include "common/base/View.h"
#include "records/roster.h"

namespace aureole {

// The players to choose from, the best on top, with a light behind the one that is looked at.
class PlayerColumn final : public Container {
public:
    explicit PlayerColumn(std::function<void(int playerId)> choose);

    void setPlayer(const List<Ref<TeamPlayerData>>& players, bool withLocks);
    void light(int playerId); // nobody's: no light
    int best() const { return best_; } // 0 while it is empty
    Point placeOf(int playerId) const; // on the stage

private:
    const std::function<void(int playerId)> choose_;
    const Ref<DisplayObject> light_;
    std::map<int, Ref<DisplayObject>> figures_;
    int best_ = 0;
};

}
