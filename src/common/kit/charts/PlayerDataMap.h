#pragma once

#include "common/util/RunTime.h"
#include "display/Clip.h"
#include "display/TextField.h"
#include "display/Tween.h"

// Seven bars: a player's points, rebounds, steals, assists, fouls, blocks and turnovers against the best of the league.
class PlayerDataMap final : public Container, public Lasting {
public:
    static constexpr double effectTime = 0.3;
    static Ref<PlayerDataMap> getInstance(); // the next of five
    PlayerDataMap() { name = "PlayerDataMap"; }

    // A bar is full from `fullScale` percent of the best on. A height of 0 is that of the art.
    void init(int playerId, double fullScale, double barHeight, double gap);
    Ref<Clip> setBar(double percent, double fullScale, double barHeight = -1, Ref<Clip> clip = nullptr);

    bool isEffect = true; // the bars grow

private:
    struct Line {
        Ref<Clip> bar;
        Ref<TextField> value;
    };
    std::vector<Line> lines_;
    std::vector<Ref<Tween>> growing_;
};
