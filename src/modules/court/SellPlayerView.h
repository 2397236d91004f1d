#pragma once

#include "common/kit/windows/SaleForm.h"

namespace court {

// Puts a player of the resting room on the transfer market, or takes him off it. It leaves the room in sight, where another
// player may be chosen meanwhile.
class SellPlayerView final : public SaleForm {
public:
    explicit SellPlayerView(Acts acts);

    void setData(const Ref<TeamPlayerData>& player, bool unSelling);

protected:
    void leftStage() override; // it opens at the lowest price again
};

}
