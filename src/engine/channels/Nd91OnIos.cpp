/*
 * Drives the 91 SDK on iOS by command words sent through the purchase extension. requestANE sends
 * them, and the replies return through answer() to loggedIn or loggedOut, which update the
 * identity in Global. Whether a new identity is used at once, kept, or followed by the platform's
 * page depends on accChange and changeAcc.
 */
#include "engine/channels/Nd91.h"
#include "engine/channels/PurchaseBridge.h"

namespace {

constexpr double pauseMilliseconds = 10'000; // from one login to the next

class Nd91OnIos final : public Nd91<PurchaseBridge> {
public:
    Nd91OnIos()
    {
        on("requestANE", &Nd91OnIos::requestANE);
        on("addMoney", &Nd91OnIos::addMoney);
    }

    void login() override
    {
        if (Clock::now() < pausedUntil_)
            return;
        // A kept identity is used up here without starting the pause.
        if (std::exchange(EngineMediator::accChange, false))
            return onANEloginMessage();
        // Holds back account() as well as login(), so a second press within ten seconds sends
        // nothing.
        pausedUntil_ = Clock::now() + pauseMilliseconds;
        Global::sessionID.empty() ? requestANE({Global::login}) : onANEloginMessage();
    }

    void account() override
    {
        if (Clock::now() < pausedUntil_)
            return;
        // With a session the SDK is asked to change the account, and requestANE sets accChange on
        // the way.
        if (!Global::sessionID.empty())
            return requestANE({Global::account_change});
        changeAcc = true;
        // Must be off, because loggedIn looks at it first and would return before it reached
        // changeAcc.
        EngineMediator::accChange = false;
        requestANE({Global::login});
    }

private:
    // A command and its texts. Of a share only the text goes along.
    void requestANE(List<Value> command)
    {
        // The lines below read the first word.
        if (command.empty())
            return;
        if (command[0] == Global::account_change)
            EngineMediator::accChange = true;
        const bool share = command[0] == Global::share && command.size() > 1;
        InAppPurchase::command(share ? List<Value> {command[0], command[1]} : command);
    }

    void answer(const std::string& command, const Value& data) override
    {
        if (command == Global::login || command == Global::guest_login)
            loggedIn(data);
        else if (command == "login2")
            loggedOut();
    }

    void loggedIn(const Value& data)
    {
        Global::uin = data["uin"].number();
        Global::guest = data["guest"] == 1;
        Global::sessionID = data["sessionID"].text();
        // The identity is stored by now; the next login() sends it to the account server.
        if (EngineMediator::accChange)
            return;
        // This login came from the account button, so the platform's page opens instead of the
        // game.
        if (std::exchange(changeAcc, false))
            return requestANE({Global::_91place});
        onANEloginMessage();
    }

    // On the platform's own page.
    void loggedOut()
    {
        Global::sessionID.clear();
        Global::uin = 0;
        EngineMediator::accChange = true;
        sendNotification("reLogin");
    }

    // The product field carries manager and shard, as in "42,7".
    void addMoney() { InAppPurchase::startPayment(Global::userId + "," + std::to_string(Global::shardId), 1); }

    double pausedUntil_ = 0;
};

}

Ref<StoreChannel> nd91OnIos()
{
    return make<Nd91OnIos>();
}
