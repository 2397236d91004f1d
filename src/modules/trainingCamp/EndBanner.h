#pragma once

#include "common/base/View.h"
#include "records/trainingCamp.h"

namespace trainingCamp {

// How a duel ended and what it brought. A tie is a loss.
class EndBanner final : public View {
public:
    static constexpr double slideSeconds = 0.5;
    explicit EndBanner(const TeamSpetrainPKBossData& duel);
    void slideIn();

private:
    void showCard(const std::string& cardIds);
};

}
