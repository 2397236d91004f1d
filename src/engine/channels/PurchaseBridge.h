#pragma once

#include "engine/channels/InAppPurchase.h"
#include "engine/channels/StoreChannel.h"

// The iOS builds reach their channel's SDK through the purchase extension, see InAppPurchase, and it tells of the device.
class PurchaseBridge : public StoreChannel {
public:
    void initANE() override { listen(InAppPurchase::getInstance(), &PurchaseBridge::status); }

protected:
    using StoreChannel::StoreChannel;

    virtual void answer(const std::string& text);
    virtual void answer(const std::string& command, const Value& data) = 0; // of the channel's SDK
    virtual void device(const std::string& id, const std::string& mac); // one of them is new

private:
    void status(const std::string& code, const std::string& text);
};
