#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/charts/PlayerPriceCurve.h"
#include "modules/freeBuy/TradeListRow.h"
#include "records/social.h"

namespace freeBuy {

// One listing in full: the player, how his price went, who sells him and for how much longer.
class FreeBuyPlayerInfoMc final : public BaseMC {
public:
    static constexpr const char* NAME = "PlayerDetailInfoMc";
    struct Acts {
        Task buy, look, takeBack;
        std::function<void(const Ref<ChatData>& seller)> chat;
    };
    FreeBuyPlayerInfoMc(const PlayerData& player, const TradeListRow& row, const Acts& acts);

    void showPlayerPriceChange(int playerId, const List<Ref<MoneyData>>& prices); // nothing for another player
    void sold(int tradeId); // to this club; nothing for another listing

private:
    void describe(const PlayerData& player);
    void showStatistics();
    void addControls(bool own, const Acts& acts);
    void showTimeLeft();

    const Ref<TradeData> tdata;
    const double endsAt_;
    Ref<GeneralBtn> buyBtn_;
    const Ref<PlayerPriceCurve> curve_ = make<PlayerPriceCurve>();
};

}
