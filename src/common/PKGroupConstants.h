#pragma once

#include "common/stores/ById.h"
#include "records/matches.h"

#include <string>
#include <vector>

// A tournament as the client shows it. The server's own settings for it come with the first load; without them it cannot be
// shown.
struct GameRule final : Counted {
    GameRule(int open, std::string bg, std::vector<int> rules, std::string times)
        : open(open)
        , bg(std::move(bg))
        , rules(std::move(rules))
        , times(std::move(times))
    {
    }
    const int open; // 1: signing up leads straight into the waiting room
    const std::string bg; // the picture of its row
    const std::vector<int> rules; // numbers of the module's texts "rule1" and so on
    const std::string times; // key of the text that tells how long it takes
    Ref<PKGroupConfigData> config;
};

struct PKGroupConstants {
    static const ById<Ref<GameRule>> gameRuleArr;
};
