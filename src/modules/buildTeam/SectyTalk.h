#pragma once

#include "common/base/Mediator.h"
#include "display/Clip.h"
#include "display/TextField.h"

namespace buildTeam {

// A secretary steps forward and speaks. The manager takes her, or listens to another one.
class SectyTalk final : public Clip {
public:
    SectyTalk(const Mediator& words, int id, Task start);

protected:
    void leftStage() override;

private:
    void type(const Ref<TextField>& field, const std::string& text, Task then = {});

    TimerId typing_ = 0;
};

}
