#pragma once

#include "common/base/Mediator.h"
#include "modules/buyTicket/BuyTicketBack.h"

namespace buyTicket {

// Coupons for real money. The channel takes the money and the game server credits it; all that the client sees of that is
// a balance that rises. A receipt of the App Store is kept until its own post was accepted and the balance has risen since.
class BuyTicketMediator final : public Mediator {
public:
    explicit BuyTicketMediator(const Ref<BuyTicketBack>& back);
    void onRegister() override;
    void onRemove() override;

private:
    using Answered = std::function<void(bool accepted, const std::string& answer)>;
    void post(const std::string& page, const Value& form, Answered answered);

    void buyFunction();
    void buyThroughPP();
    void awaitCoupons();
    void fkCheck();

    void heard(const std::string& code, const std::string& text);
    void transactionUpdated(const Value& transaction);
    void purchased(const Value& transaction);
    void onRestoreFailed(const std::string& text);

    void checkReceipt(const std::string& receipt, const std::string& key = "");
    void verified();
    void postReceipt(const Value& form, const std::string& key, Task accepted);
    void oldCheckForFK();

    struct Posted {
        int balance; // before it
        bool accepted = false;
    };

    const Ref<BuyTicketBack> back_;
    Listening extension_;
    std::optional<int> currFK_; // while a rise is awaited
    bool buyLock_ = false, havePressBuyBtn_ = false;
    std::string tIdString_, tReceiptStr_; // as the extension reported them
    std::map<std::string, Posted> posted_; // by key, since the screen opened
    int postsUnderWay_ = 0;
};

}
