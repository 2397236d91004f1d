/*
 * Stands in for the purchase extension by answering the same operations with question boxes. A
 * payment reports "purchasing", then "purchased" or "failed" according to the button, in the JSON
 * form that listeners of InAppPurchase expect. Operations it does not know return an empty value
 * and do nothing.
 */
#include "engine/channels/PracticeStore.h"

#include "common/base/Words.h"
#include "common/kit/CommonUIGet.h"
#include "engine/channels/InAppPurchase.h"
#include "platform/Json.h"
#include "platform/Text.h"

namespace {

class PracticeStore final : public Extension {
public:
    Value call(const std::string& operation, const List<Value>& arguments) override
    {
        // The box is opened by later(), so call() has returned before any answer is sent.
        if (operation == "getProducts" && arguments[0].text().starts_with("sharetoWeChat"))
            later(0, this, [this] { askToShare(); });
        if (operation != "startPayment")
            return {};
        // Two of TEN_PACKS make 2 × 600 = 1200 coupons. An unknown product gives 0 and no sale.
        const int each = arguments[0] == InAppPurchase::ONE_PACK ? 60 : arguments[0] == InAppPurchase::TEN_PACKS ? 600 : 0;
        if (each > 0)
            later(0, this, [this, coupons = each * arguments[1].integer()] { ask(coupons); });
        return {};
    }

private:
    void ask(int coupons)
    {
        // The counter keeps two sales with the same time apart.
        const std::string id = text::ofNumber(Clock::date()) + "-" + std::to_string(++sales_);
        std::string receipt = "practice:" + std::to_string(coupons) + ":" + id + ":";
        receipt.resize(512, '0'); // as long as a real one
        // Makes a task for a state instead of sending it, so the box can hold one for each way
        // out. Copies of id and receipt keep all reports of a sale the same.
        const auto tell = [this, id, receipt](const char* state) -> Task {
            return [this, id, receipt, state] {
                onStatus(InAppPurchase::TRANSACTIONS_UPDATED,
                    json::write(List<Value> {{{"state", state}, {"id", id}, {"receipt", receipt}}}));
            };
        };
        tell("purchasing")();
        const Words w("BuyTicket");
        CommonUIGet::confirmBox(w("practiceStore", coupons), this, tell("purchased"),
            {.okText = w("practicePay"), .cancel = tell("failed"), .close = tell("failed")});
    }

    void askToShare()
    {
        const Words w("Act");
        CommonUIGet::confirmBox(w("practiceShare"), this, [this] { onStatus(InAppPurchase::ANSWER, "WET"); });
    }

    int sales_ = 0;
};

}

void providePracticeStore()
{
    // Has to run before the first call to the purchase extension, since Sdk keeps the one that it
    // has opened.
    Extension::provide("InAppPurchase", [] { return make<PracticeStore>(); });
}
