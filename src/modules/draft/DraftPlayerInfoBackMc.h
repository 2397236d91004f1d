#pragma once

#include "common/base/View.h"
#include "common/kit/charts/PlayerDataMap.h"
#include "common/kit/charts/PlayerPriceCurve.h"

namespace draft {

// The candidate whom the manager looks at: ratings, statistics and the curve of his price.
class DraftPlayerInfoBackMc final : public View {
public:
    DraftPlayerInfoBackMc();

    void show(const PlayerData& player); // with the prices that are kept
    void showPlayerPriceChange(int playerId, const List<Ref<MoneyData>>& prices); // nothing for another player

private:
    const Ref<PlayerDataMap> bars_;
    const Ref<PlayerPriceCurve> curve_;
    int playerId_ = 0;
};

}
