#pragma once

#include "modules/famous/TopPanel.h"

namespace famous {

// All clubs that the server lists, by their score.
class FamousPanel final : public TopPanel {
public:
    explicit FamousPanel(const TeamTopDataList& list);
};

// The first ten by one count. The kings of the rank fight, one a season, have as many pages as they need.
class FamousPanel3 final : public TopPanel {
public:
    FamousPanel3(const Ref<HOFRankData>& list, int category);
    void flushPage(int page) override;

private:
    const Ref<HOFRankData> list_;
};

// The first ten by first, second and third places.
class FamousPanel5 final : public TopPanel {
public:
    FamousPanel5(const HOFRankData& list, int category);
};

}
