#pragma once

#include "common/kit/inputs/SelectPane.h"
#include "modules/rankTop/RankPanel.h"

namespace rankTop {

// The players of the league, ranked from the catalogue: nothing is asked of the server.
class PlayerTopBack final : public RankPanel {
public:
    PlayerTopBack();

    void showByRank(const std::string& playerName); // the first page, with no other filter
    void showPrompts();

private:
    enum Sort { byRank, priceRises, priceFalls, valueRises, valueFalls };
    struct Sorter {
        const char* button;
        Sort rises, falls;
        bool fallsFirst = true; // as it was last; a tap turns it
    };

    void addPositions();
    void turn(Sorter& sorter);
    void showSorters();
    void showPage(int page, const std::string& playerName);

    const Ref<SearchBox> teamBox_ = make<SearchBox>();
    const Ref<SelectPane> positions_ = make<SelectPane>();
    Sorter sorters_[2] {{"priceBtn", priceRises, priceFalls}, {"valueBtn", valueRises, valueFalls}};
    Sort sortType = byRank;
    std::string teamName;
};

}
