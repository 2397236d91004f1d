#pragma once

#include "common/kit/lists/TitledList.h"
#include "records/history.h"

namespace office {

// A past match as the own club sees it.
struct PastMatch {
    explicit PastMatch(const PKInfoData& match);

    struct Side {
        std::string name, logo;
        int score;
    };
    Side own, rival;

    bool wasPlayed() const; // one that was given up ends 20:0, and has no box score
};

// The club's past matches.
class FightHistory final : public TitledList {
public:
    explicit FightHistory(const PKInfoDataList& matches);

private:
    void addMatch(const PKInfoData& entry);
    std::string resultOf(const PastMatch& match) const;
};

}
