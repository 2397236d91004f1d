#pragma once

#include "common/base/Mediator.h"

namespace hub {

class MainBack;

// Opens modules for everybody, and asks the manager what to do when the link is gone.
class MainMediator final : public Mediator {
public:
    static constexpr const char* NAME = "mainMediator";
    explicit MainMediator(const Ref<MainBack>& view);
    void onRegister() override;

    void respondToShowModule(Value argument, const std::string& module);
    void respondToNetError();
};

}
