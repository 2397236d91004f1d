#pragma once

#include "common/base/BaseMC.h"
#include "modules/extremePK/ExtremeConst.h"
#include "records/challenges.h"

namespace extremePK {

// The four steps up the mountain, the reward of one of them, and the buttons that the state allows.
class ExtremePKBack final : public BaseMC {
public:
    ExtremePKBack();

    std::function<void(ExtremeConst::Action)> act;

    void show(const MyPKChallengeData& data);

private:
    void markBeaten(int steps); // a mark stays
    void showButtons(const ExtremeConst::State& state);
    void showReward(int step);

    int shown_ = -1;
    Ref<Container> prizes_;
};

}
