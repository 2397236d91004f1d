#pragma once

#include "common/base/ListMC.h"
#include "common/stores/Listing.h"
#include "modules/court/MoveInHand.h"

namespace court {

// The ten sofas of the resting room, in a row that scrolls, above the court.
class RestingRoomView final : public ListMC {
public:
    struct Acts {
        Task pressed; // a slot, which is selected by then
        Task hire, sell;
    };
    RestingRoomView(const Acts& acts, Ref<MoveInHand> hand);

    void fill(const List<Ref<TeamPlayerData>>& players); // the first ten; who is selected stays so
    void updateItemBg(); // by whether the room is rented
    void updateSellingIcon(const Listings& listings);

    void clearSelected() { select(MoveInHand::noSlot); } // and with it the move
    Ref<TeamPlayerData> getSelectPlayer() const { return playerAt(hand_->slot); }
    bool IsUnSelling() const { return !onSale(hand_->slot); } // the selected one
    bool sells() const; // anybody

private:
    void select(int index);
    void updateButtons();
    Ref<TeamPlayerData> playerAt(int index) const;
    bool onSale(int index) const;

    std::vector<Ref<View>> itemArr;
    List<Ref<TeamPlayerData>> players_;
    Listings listings_;
    const Ref<MoveInHand> hand_;
    const Ref<Clip> mcSelected;
};

}
