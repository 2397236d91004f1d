#pragma once

#include "common/base/Mediator.h"
#include "modules/main/MainBack.h"

namespace hub {

// Starts the hub: names the server's messages that it hears, registers the mediators that handle them, and asks for what the
// home screen needs beyond the first load.
class MainMediator final : public Mediator {
public:
    static constexpr const char* NAME = "mainMediator";
    explicit MainMediator(const Ref<MainBack>& view);
    void onRegister() override;

    const Ref<MainBack> mainBack;

private:
    friend class MessageTypes;
    void reportDevice() const;
    void warnOfPasswordClearing();

    void respondToSetFreezeTime();
    void respondToSetServiceStatus();
    void respondToAddMoney();
};

}
