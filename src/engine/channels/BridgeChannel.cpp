/*
 * Runs the iOS channels whose commands and replies both travel through the purchase extension.
 * login() and account() send a command word; the text that comes back is split by PurchaseBridge
 * and ends in answer() here. A token reply goes straight to letIn, without a request of our own to
 * the account server.
 */
#include "common/Global.h"
#include "engine/channels/PurchaseBridge.h"
#include "engine/login/LoginBack.h"

namespace {

const char* clipOf(int channel)
{
    switch (channel) {
    case channel::pp:
        return "mc_gamepp";
    case channel::uc:
        return "mc_gameuc";
    case channel::downjoy:
        return "mc_gamedj";
    default:
        return "mc_gameqb";
    }
}

// PP, UC, Downjoy and the QB edition on iOS. The channel asks the account server itself and gives its reply.
class BridgeChannel final : public PurchaseBridge {
public:
    // Global::flg must be settled before this, because the clip is chosen once.
    BridgeChannel()
        : PurchaseBridge(clipOf(Global::flg))
    {
        on("requestANEPP", &BridgeChannel::requestANEPP);
    }

    void login() override { requestANEPP(List<Value> {Global::login}); }
    void account() override { requestANEPP(List<Value> {Global::ppUserCenter}); }

private:
    void requestANEPP(List<Value> command) { InAppPurchase::command(command); }
    void answer(const std::string& command, const Value& data) override
    {
        if (command == Global::tokenId)
            letIn(data);
        else if (command == Global::ppLogOut)
            sendNotification("reLogin");
    }
};

}

Ref<StoreChannel> bridgeChannel()
{
    return make<BridgeChannel>();
}
