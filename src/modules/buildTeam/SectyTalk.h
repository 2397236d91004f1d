#pragma once

#include "common/base/View.h"

namespace buildTeam {

// A secretary steps forward and speaks. The manager takes her, or listens to another one.
class SectyTalk final : public View {
public:
    SectyTalk(int id, Task start);

protected:
    void leftStage() override;

private:
    void type(const Ref<TextField>& field, const std::string& text, Task then = {});

    TimerId typing_ = 0;
};

}
