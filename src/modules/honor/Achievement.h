#pragma once

#include "platform/Value.h"
#include "records/fame.h"

namespace honor {

// An achievement of HonorWord, and how far a club has come with it.
struct Achievement {
    int id;
    Value definition; // name, info, p, type, iscount, title
    int cur = 0, max = 0;

    bool done() const { return cur >= max && cur > 0; }
    int points() const { return definition["p"].integer(); }
};

// All that are defined: the done ones first, then by progress, then by id.
std::vector<Achievement> achievementsOf(const Value& definitions, const List<Ref<HonorData>>& progress);
int pointsOf(const std::vector<Achievement>& achievements); // of the done ones

}
