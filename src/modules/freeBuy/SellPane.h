#pragma once

#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/SaleForm.h"
#include "common/stores/Listing.h"

namespace freeBuy {

// The market's own sale form, with a card for everybody whom the club could offer: the squad, then the resting room.
class SellPane final : public SaleForm {
public:
    explicit SellPane(Acts acts);

    // Builds the cards anew. The chosen player stays chosen, with his price, as long as he is there.
    void showSellPlayer(const Listings& listed);

protected:
    void leftStage() override;

private:
    struct Card {
        Ref<TeamPlayerData> entry;
        int from;
        Ref<View> view;
    };
    void addCard(const Ref<TeamPlayerData>& entry, int from);
    void selectPlayer(const Card& card);
    void updateBtn();
    void showTips(const Card& card) const;

    const Ref<TouchScrollPane> list_;
    std::vector<Card> cards_;
    Listings listed_;
};

}
