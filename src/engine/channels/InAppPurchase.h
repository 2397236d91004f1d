#pragma once

#include "engine/channels/Sdk.h"

// The purchase extension of the iOS builds. Most channels there reach their SDK through it too: a command travels as a
// request for products, and its answer comes back as the text of a failed restore.
struct InAppPurchase {
    static constexpr const char* ANSWER = "restoreFailed";
    // These two bring a JSON list of transactions: state ("purchasing", "purchased", "failed", "restored"), id, receipt, and
    // original, the id of the one that it restores.
    static constexpr const char* TRANSACTIONS_UPDATED = "transactionsUpdated";
    static constexpr const char* RESTORE_COMPLETE = "restoreComplete";
    // The App Store's products: 60 and 600 coupons.
    static constexpr const char* ONE_PACK = "zov.ezirozazoderod.60aduz";
    static constexpr const char* TEN_PACKS = "vev.ezaroderudurid.600azoz";

    static Sdk& getInstance() { return Sdk::of("InAppPurchase"); }

    // The command and its texts.
    static void command(const List<Value>& words) { getInstance().call("getProducts", words); }
    static void startPayment(const std::string& product, int quantity)
    {
        getInstance().call("startPayment", {product, quantity});
    }
    static void finishTransaction(const std::string& id) { getInstance().call("finishTransaction", {id}); }
    static void restoreTransactions() { getInstance().call("restoreTransactions"); }
};
