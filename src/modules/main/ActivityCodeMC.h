#pragma once

#include "common/base/BaseMC.h"

namespace hub {

// Takes a gift code to the account server, which puts what it is worth into the bag.
class ActivityCodeMC final : public BaseMC {
public:
    ActivityCodeMC();

protected:
    void enteredStage() override;

private:
    void exchange();
    void answered(const Value& reply);

    const Ref<TextField> code_;
    bool waiting_ = false;
};

}
