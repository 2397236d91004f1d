/*
 * Carries a purchase of coupons from the tap to the risen balance. A tap starts the payment on the
 * channel's own route, and a balance is noted to compare with. App Store results arrive through
 * heard, and their receipts go to the game server by postReceipt. Each change of money reaches
 * fkCheck, which reports success, drops credited receipts and lets the next one go out. currFK_
 * serves the status line and the buttons, while posted_ follows each kept receipt on its own.
 */
#include "modules/buyTicket/BuyTicketMediator.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "engine/channels/InAppPurchase.h"
#include "modules/buyTicket/Payments.h"
#include "modules/buyTicket/Receipts.h"
#include "platform/Http.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "records/club.h"

namespace buyTicket {

namespace {

constexpr double patienceForCredit = 5000; // then the next receipt has its turn

int coupons()
{
    return Global::myTeamInfo->moneyFK;
}

Value loginForm()
{
    return {{"userId", Global::userId}, {"shardId", Global::shardId}};
}

Value jsonOrNone(const std::string& text)
{
    // Text that cannot be read becomes an empty Value, so callers can ask it for a key or a list
    // without a handler of their own.
    try {
        return json::read(text);
    } catch (const std::runtime_error&) {
        return {};
    }
}

}

BuyTicketMediator::BuyTicketMediator(const Ref<BuyTicketBack>& back)
    : Mediator("buyTicketMediator", back, "BuyTicket")
    , back_(back)
{
    on("moneyChange", &BuyTicketMediator::fkCheck);
}

void BuyTicketMediator::onRegister()
{
    back_->setClose(this, "0", 0, 792, 84);
    back_->onBuy.add(this, [this] { buyFunction(); });
    back_->onBuyOther.add(this, [this] {
        back_->showBuy(false);
        awaitCoupons();
        payments::ofAnyAmount();
    });
    back_->onRestore.add(this, [this] {
        back_->status("verifying");
        checkReceipt(tReceiptStr_);
    });
    InAppPurchase::startPayment(Global::userId + "," + std::to_string(Global::shardId), 1); // tells it who is logged in
    extension_ = InAppPurchase::getInstance().onStatus.add(
        this, [this](const std::string& code, const std::string& text) { heard(code, text); });
    // Receipts kept from earlier visits go out as soon as the screen opens.
    oldCheckForFK();
}

void BuyTicketMediator::onRemove()
{
    extension_.remove();
}

void BuyTicketMediator::post(const std::string& page, const Value& form, Answered answered)
{
    // The reply may come after the screen has closed. The weak reference then yields nothing and
    // the answer is dropped. An empty answered is allowed for posts whose reply nobody needs.
    http::post(Global::web + page, form, [self = Weak<BuyTicketMediator>(this), answered](const http::Reply& reply) {
        // Only the place of the word counts, not its value: in {"status":1} it stands at 2, so the
        // post is accepted. Without the word, or with a failed reply, it is not.
        const std::size_t status = reply.body.find("status");
        if (const Ref<BuyTicketMediator> open = self.lock(); open && answered)
            answered(reply.good && status != std::string::npos && status > 0, reply.good ? reply.body : "");
    });
}

// --- Paying ---------------------------------------------------------------------------------------------------------

void BuyTicketMediator::buyFunction()
{
    if (Global::flg == channel::pp)
        return buyThroughPP();
    if (Global::flg != channel::own) {
        if (payments::throughSdk(back_->packs())) {
            back_->showBuy(false);
            awaitCoupons();
        }
        return;
    }
    if (!InAppPurchase::getInstance().there())
        return back_->status("noStore");
    havePressBuyBtn_ = true;
    awaitCoupons();
    // Takes the lock and learns whether it was taken already. A second tap during an order only
    // notes the balance again and orders nothing. A purchased or failed transaction opens the
    // lock, and so does verified().
    if (std::exchange(buyLock_, true))
        return;
    back_->status("ordering");
    payments::throughAppStore(back_->packs());
}

void BuyTicketMediator::buyThroughPP()
{
    back_->showBuy(false);
    // The count is copied at the tap, because the steppers still work while the bill number is on
    // its way.
    post("/pp/getbillno", loginForm(), [this, packs = back_->packs()](bool accepted, const std::string& answer) {
        if (accepted)
            return verified();
        const Value bill = jsonOrNone(answer)["billno"];
        // No bill number means no order was made, so the buttons come back for another try.
        if (!bill.truth()) {
            back_->status("orderError");
            return back_->showBuy(true);
        }
        awaitCoupons();
        payments::throughPP(packs, bill.text());
    });
}

void BuyTicketMediator::awaitCoupons()
{
    currFK_ = coupons();
}

void BuyTicketMediator::fkCheck()
{
    back_->showBalance();
    // Resetting currFK_ makes one rise report success once. With 120 noted, a balance of 180 ends
    // the wait, while 120 or less leaves it open.
    if (currFK_ && coupons() > *currFK_) {
        currFK_.reset();
        back_->showBuy(true);
        back_->status("success");
    }
    // A kept receipt goes only when its post was accepted and the balance exceeds the one noted
    // before that post. The two may come in either order, since both the money event and the reply
    // call this method.
    const auto credited = std::erase_if(posted_, [](const auto& one) {
        const bool done = one.second.accepted && coupons() > one.second.balance;
        if (done)
            Receipts::forget(one.first);
        return done;
    });
    // A credited receipt lets the next one start now instead of after patienceForCredit.
    if (credited > 0)
        oldCheckForFK();
}

// --- What the purchase extension says -------------------------------------------------------------------------------

void BuyTicketMediator::heard(const std::string& code, const std::string& text)
{
    if (code == InAppPurchase::ANSWER)
        onRestoreFailed(text);
    else if (code == InAppPurchase::RESTORE_COMPLETE && !jsonOrNone(text).list().empty())
        CommonUIGet::alertBox(w("restored"));
    else if (code == InAppPurchase::TRANSACTIONS_UPDATED)
        for (const Value& transaction : jsonOrNone(text).list())
            transactionUpdated(transaction);
}

void BuyTicketMediator::transactionUpdated(const Value& transaction)
{
    const std::string state = transaction["state"].text();
    if (state == "purchased") {
        purchased(transaction);
    } else if (state == "restored") {
        back_->status("duplicate");
        checkReceipt(transaction["receipt"].text());
    } else if (state == "purchasing") {
        // havePressBuyBtn_ stays set from the first buy on the App Store route until the screen
        // closes. Before that, a transaction was not ordered here, so the status speaks of
        // preparing and the buttons stay as they are.
        back_->status(havePressBuyBtn_ ? "purchasing" : "preparing");
        if (havePressBuyBtn_)
            back_->showBuy(false);
        buyLock_ = true;
    } else if (state == "failed") {
        back_->status(havePressBuyBtn_ ? "failed" : "prepared");
        if (havePressBuyBtn_)
            back_->showBuy(true);
        buyLock_ = false;
        // Nothing is to be credited for a failed transaction, so it is finished at once, without a
        // post.
        InAppPurchase::finishTransaction(transaction["id"].text());
    }
}

void BuyTicketMediator::purchased(const Value& transaction)
{
    back_->status("crediting");
    buyLock_ = false;
    if (!currFK_)
        awaitCoupons(); // of an earlier visit, reported only now
    Value form = Receipts::formOf(transaction["receipt"].text());
    form.set("tname", Global::myTeamInfo->teamName);
    // Receipts::keep runs before the post goes out, so a receipt whose post fails is still on the
    // device for a later visit. The transaction is finished only after the server accepted it.
    postReceipt(form, Receipts::keep(form), [this, transaction] {
        for (const char* const id : {"id", "original"})
            if (transaction.has(id))
                InAppPurchase::finishTransaction(transaction[id].text());
        buyLock_ = false;
        if (!currFK_)
            return; // the coupons were quicker
        back_->status("ordered");
        back_->showBuy(false);
    });
}

// "TID:id;", "REP:receipt;" or "<device>"
void BuyTicketMediator::onRestoreFailed(const std::string& text)
{
    // Cuts off the four leading characters and the closing one: "TID:42;" gives "42". Text of five
    // characters or fewer gives nothing.
    const std::string inside = text.size() > 5 ? text.substr(4, text.size() - 5) : "";
    if (text.starts_with("TID")) {
        tIdString_ = inside;
    } else if (text.starts_with("REP")) {
        tReceiptStr_ = inside;
        back_->showRestore(true);
        // Buying stays hidden until the reported receipt has been verified through the restore
        // button.
        back_->showBuy(false);
        back_->status("unverified");
    } else if (text.starts_with("<")) {
        Value form = loginForm();
        form.set("sb", 1);
        form.set("device", text);
        post("/getDevice.php", form, {});
    } else {
        back_->status("restoreError");
    }
}

// --- Receipts -------------------------------------------------------------------------------------------------------

void BuyTicketMediator::checkReceipt(const std::string& receipt, const std::string& key)
{
    if (text::length(receipt) < Receipts::shortest)
        return;
    awaitCoupons();
    postReceipt(Receipts::formOf(receipt), key, [this, receipt] {
        // A receipt that the extension reported is nowhere else: its transaction stays open until it was posted itself.
        if (tReceiptStr_.empty() || receipt == tReceiptStr_)
            verified();
    });
}

void BuyTicketMediator::verified()
{
    InAppPurchase::finishTransaction(tIdString_);
    tReceiptStr_.clear();
    // An empty currFK_ means the coupons came first and "success" is on show already. The PP route
    // can arrive here without having noted a balance, so it is named apart.
    if (currFK_ || Global::flg == channel::pp)
        back_->status("verified");
    back_->showRestore(false);
    back_->showBuy(true);
    buyLock_ = false;
}

// Without a key the device does not keep it.
void BuyTicketMediator::postReceipt(const Value& form, const std::string& key, Task accepted)
{
    // Noted before the post, so that a rise which overtakes the reply still counts for this
    // receipt.
    if (!key.empty())
        posted_[key] = {coupons()};
    ++postsUnderWay_;
    post("/apple/getMoney", form, [this, key, accepted](bool good, const std::string&) {
        // Counted down first, because fkCheck below may start the next receipt, and oldCheckForFK
        // starts none while a post is under way.
        --postsUnderWay_;
        good ? accepted() : back_->status("orderError");
        // The entry is still there, as fkCheck erases only accepted ones. After a refusal it stays
        // with accepted false, which keeps this receipt from being sent again while the screen is
        // open. It must be set before fkCheck reads it.
        if (!key.empty())
            posted_[key].accepted = good;
        fkCheck();
        later(patienceForCredit, this, [this] { oldCheckForFK(); });
    });
}

// One at a time, and each once while the screen is open.
void BuyTicketMediator::oldCheckForFK()
{
    if (postsUnderWay_ > 0)
        return;
    // The first kept receipt that is long enough and has no entry in posted_ goes out; the return
    // leaves the others for a later call.
    for (const auto& [key, receipt] : Receipts::ofThisLogin())
        if (!posted_.contains(key) && text::length(receipt) >= Receipts::shortest)
            return checkReceipt(receipt, key);
}

}
