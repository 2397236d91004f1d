#pragma once

#include "engine/channels/Sdk.h"
#include "framework/BaseMediator.h"

class LoginBack;

// The store channel that this build was made for. It sets up the channel's SDK, logs the manager in through it, and takes
// what the SDK gives to the account server, which lets him into the game. What other modules ask of the channel it hears as
// notifications to the shell.
//
// Each channel is a file of its own, with its way in; channels with the same way share one.
class StoreChannel : public BaseMediator {
public:
    static Ref<StoreChannel> ofThisBuild();

    const std::string clip; // its buttons on the login screen; none for accounts of the game
    Weak<LoginBack> screen; // the login screen of the moment

    virtual void initANE() { } // sets up the SDK
    virtual void login() { } // the login button was pressed
    virtual void account() { } // the account button was pressed
    virtual void onANEloginMessageReload() { } // logs in as before: the link was lost

protected:
    explicit StoreChannel(std::string clip = "")
        : BaseMediator("storeChannel", nullptr)
        , clip(std::move(clip))
    {
    }

    // What the SDK reports comes to the handler, once, however often this is called. It may do so before it is asked anything.
    template <class C>
    void listen(Sdk& sdk, void (C::*handler)(const std::string& code, const std::string& level))
    {
        sdk.there();
        status_ = sdk.onStatus.add(this, [this, handler](const std::string& code, const std::string& level) {
            (static_cast<C*>(this)->*handler)(code, level);
        });
    }

    // The SDK let the manager in; now the account server has to, on a server that is open. The name is what the device
    // remembers him by, nothing for his id.
    void enter(const std::string& page, const Value& form, const std::string& name = "");
    // The same where the SDK has asked the account server itself and gives its reply.
    void enterWith(const std::string& reply);
    void answered(const Value& reply);
    virtual bool good(const Value& reply) const { return reply["ret"] == 0; }
    virtual void letIn(const Value& reply);
    virtual void refused() { }

    static void quit(); // lets the screen sleep and ends the game

private:
    Listening status_;
};

// The ways in.
Ref<StoreChannel> ownAccounts();
Ref<StoreChannel> nd91OnIos();
Ref<StoreChannel> nd91OnAndroid();
Ref<StoreChannel> bridgeChannel(); // PP, UC, Downjoy and the QB edition on iOS
Ref<StoreChannel> ucOnAndroid();
Ref<StoreChannel> fplomChannel();
Ref<StoreChannel> wandoujia();
Ref<StoreChannel> channel360();
Ref<StoreChannel> xiaomi();
Ref<StoreChannel> identifyChannel(); // those whose SDK asks the account server itself
