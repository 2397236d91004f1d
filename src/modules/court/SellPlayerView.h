#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/inputs/SelectPane.h"
#include "records/roster.h"

namespace court {

// Puts a player of the resting room on the transfer market, or takes him off it. It leaves the room in sight, where another
// player may be chosen meanwhile.
class SellPlayerView final : public BaseMC {
public:
    struct Acts {
        Task sell, revoke, showLog;
    };
    explicit SellPlayerView(const Acts& acts);

    void setData(const Ref<TeamPlayerData>& player, bool unSelling);
    std::string price() const { return part<TextField>("sellTxt")->text(); }
    int days() const { return daySelect->val().integer(); }

    Ref<TeamPlayerData> sellData;

private:
    void describe(const TeamPlayerData& entry);
    void askForPrice();
    void priceChange();
    void showTickets();

    const Ref<SelectPane> daySelect = make<SelectPane>();
};

}
