#pragma once

#include "common/base/ListMC.h"
#include "common/stores/FreeBuyConst.h"

namespace court {

// The ten sofas of the resting room, in a row that scrolls, above the court.
class RestingRoomView final : public ListMC {
public:
    struct Acts {
        Task pressed; // a slot, which is selected by then
        Task hire, sell;
    };
    explicit RestingRoomView(const Acts& acts);

    void fill(const List<Ref<TeamPlayerData>>& players); // the first ten; nobody is selected afterwards
    void updateItemBg(); // by whether the room is rented
    void updateSellingIcon(const Listings& listings);

    void clearSelected() { select(-1); }
    int getSelectIndex() const { return index_; }
    Ref<TeamPlayerData> getSelectPlayer() const { return playerAt(index_); }
    bool IsUnSelling() const { return !onSale(index_); } // the selected one

private:
    void select(int index);
    void updateButtons();
    Ref<TeamPlayerData> playerAt(int index) const;
    bool onSale(int index) const;

    std::vector<Ref<View>> itemArr;
    List<Ref<TeamPlayerData>> players_;
    Listings listings_;
    int index_ = -1;
    const Ref<Clip> mcSelected;
};

}
