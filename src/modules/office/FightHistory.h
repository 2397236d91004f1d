#pragma once

#include "common/kit/lists/TitledList.h"
#include "records/history.h"

class Facade;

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
    FightHistory(const PKInfoDataList& matches, Facade& office);

private:
    void addMatch(const PKInfoData& entry, Facade& office);
    std::string resultOf(const PastMatch& match) const;
};

}
