#pragma once

#include "common/base/View.h"
#include "records/rings.h"

namespace aureole {

// A ring on the screen. Its record is the one in the stores, which so learn who wears it.
class RingData final : public Counted {
public:
    explicit RingData(Ref<PlayerRingData> record);

    const Ref<PlayerRingData> record;
    const Ref<PlayerRingConfigData> kind; // one that the catalogue lacks is a white ring without effect
    bool selected = false; // it is in the selection bar, or on its way there

    int id() const { return record->id; }
    int wearer() const { return record->ringPlayerId; } // 0: it lies in the bag
    int color() const { return kind->ringColor; }
    std::string description() const; // markup
};

using Rings = List<Ref<RingData>>;

void dataSort(const Rings& rings); // the best colour first, then the most experience
List<Ref<PlayerRingData>> recordsOf(const Rings& rings);

std::string ringNumber(double value); // at most two decimals
std::string effectOf(int type, double value); // "得分1.2", "工资降低0.15%"

// Plain text in a ring's colour, on its ground, the part FIELD+"Plate".
void writeInColor(View& view, const std::string& field, const std::string& text, int color);

}
