#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/inputs/SelectPane.h"
#include "records/roster.h"

// Base of the forms that put a player on the transfer market or take him off it: the player, the price with its fee, the
// days with their tickets, and the buttons. The module's art and words name the parts alike.
class SaleForm : public BaseMC {
public:
    struct Acts {
        std::function<void(const Value& request)> sell; // for SENDTRADE, when the checks have passed
        Task revoke, showLog;
    };

    void showTickets(); // also at "propChange": the shop opens over the form

    Ref<TeamPlayerData> selData; // none while there is nobody to offer

protected:
    SaleForm(std::string_view symbol, Words words, Acts acts, Point keypad);

    // Also when he is there already and his record has come anew; another one starts at the lowest price. From: see Listing.
    void show(const Ref<TeamPlayerData>& player, int from);
    void showListed(bool listed);

    int from_ = 0;

private:
    void startPrice();
    void showPlayer();
    void askForPrice();
    void priceChange();
    void sendSell();
    std::string price() const { return part<TextField>("sellTxt")->text(); }
    int days() const { return daySelect->val().integer(); }

    const Acts acts_;
    const Point keypad_;
    const Ref<SelectPane> daySelect = make<SelectPane>();
};
