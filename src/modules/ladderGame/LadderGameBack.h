#pragma once

#include "common/base/BaseMC.h"
#include "modules/ladderGame/LadderGameMediator.h"

namespace ladderGame {

// The five tiers as a stair, the club's figures beside it, and what the tier in focus pays and asks.
class LadderGameBack final : public BaseMC {
public:
    LadderGameBack();
    void initMedia(LadderGameMediator& mediator);
    void show(const DefaultData& state);
    void start() const;

private:
    void showGrowth();
    void announce();
    void pClick(int tier);
    void focus(int tier);
    void standOn(std::string_view mark, int tier);
    bool dayIsUsedUp() const;
    std::string getCurrGrade() const;

    LadderGameMediator* mediator_ = nullptr;
    int growth_ = 0, free_ = 0, paid_ = 0;
    int currLvl = 1, oldLvl = 0; // 0: nothing was shown yet
};

}
