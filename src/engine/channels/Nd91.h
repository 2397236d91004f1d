#pragma once

#include "common/Global.h"
#include "engine/EngineMediator.h"
#include "engine/channels/StoreChannel.h"
#include "engine/login/LoginBack.h"
#include "platform/Text.h"

// What the 91 platform has in common on iOS and Android. Its SDK gives an identity, which the client keeps for the run: who
// comes back to the login screen is let in with it. While accChange is set the manager wants another one, and a new identity
// is only kept until he has chosen a server.
template <class Base>
class Nd91 : public Base {
public:
    void onANEloginMessageReload() override
    {
        if (const Ref<LoginBack> login = this->screen.lock())
            login->ask(
                Global::web + "/new91/login", form(),
                [self = Ref<Nd91>(this), login](const Value& reply) {
                    self->answered(reply);
                    if (self->good(reply))
                        return;
                    login->appear();
                    if (reply["ret"] == -3)
                        return;
                    Global::sessionID.clear();
                    self->login();
                },
                [login] { login->appear(); });
    }

protected:
    Nd91()
        : Base("mc_game91")
    {
    }

    bool changeAcc = false; // the account button was pressed on the login screen

    void onANEloginMessage() { this->enter("/new91/login", form(), Value(Global::uin).text()); }
    bool good(const Value& reply) const override { return reply["ret"] == 1; }
    void letIn(const Value& reply) override
    {
        if (const Ref<LoginBack> login = this->screen.lock())
            login->go(reply, !Global::guest);
    }

private:
    static Value form() { return {{"uin", Global::uin}, {"guest", Global::guest ? 1 : 2}, {"sessionID", Global::sessionID}}; }
};
