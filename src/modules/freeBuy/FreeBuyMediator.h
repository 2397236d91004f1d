#pragma once

#include "common/base/Needed.h"
#include "common/kit/windows/ComparePane.h"
#include "modules/freeBuy/FreeBuyPlayerInfoMc.h"
#include "modules/freeBuy/SellPane.h"
#include "modules/freeBuy/TradeListPane.h"
#include "records/generic.h"

namespace freeBuy {

// The transfer market. It keeps nothing between replies: after each change it asks the server again.
class FreeBuyMediator final : public Mediator {
public:
    explicit FreeBuyMediator(const Ref<View>& back);
    void onRegister() override;
    void onRemove() override;

private:
    void showFirstPage();
    void respondToTradeList(Ref<TradeList> page);

    void showCard(const TradeListRow& row);
    void respondToPlayerPriceChange(Ref<MoneyList> reply);
    void buyPlayer(const Ref<TradeData>& listing);
    void respondToBuyPlayer(Ref<DefaultData> reply, const Echo& asked);

    void showSell();
    void respondToPlayersChanged();
    void respondToMyTradePlayer(Ref<DefaultData> reply);
    void respondToSendTrade(Ref<DefaultData> reply, const Echo& asked) { listingChanged(*reply, asked, "sendSuccess"); }
    void respondToCancelTrade(Ref<DefaultData> reply, const Echo& asked) { listingChanged(*reply, asked, "cancelSuccess"); }
    void listingChanged(const DefaultData& reply, const Echo& asked, const char* word);
    void respondToPropChange();

    void askAbout(int playerId, int service);
    void respondToTradeLog(Ref<TradeLogDataList> deals);

    const Ref<TradeListPane> hall_;
    const Ref<Needed> firstPage_;
    Weak<FreeBuyPlayerInfoMc> card_;
    Ref<SellPane> sellPane_;
    bool wantsToSell_ = false; // the answer opens the form
    Listening sellPaneCloses_;
    Ref<ComparePane> comparePane_;
};

}
