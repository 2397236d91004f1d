#pragma once

#include "modules/duplicate/DuplicateBack.h"
#include "records/generic.h"

namespace duplicate {

// Tests the gates and opens what lies behind them. The end of each match of the extreme challenge comes through here too.
class DuplicateMediator final : public Mediator {
public:
    explicit DuplicateMediator(const Ref<DuplicateBack>& view);
    void onRegister() override;

private:
    void respondToAskifHaveFamousReward(Ref<DefaultData> reply);
    void respondToExtremePK(Bytes result);
    void respondToRemoveRewardBtn();
    void respondToVireoTeamStartPk(Ref<DefaultData> reply);

    void showTip(Entry entry);
    void enter(Entry entry);
    void enterFamous(const char* notification);
    bool hasLevel(int level, const char* otherwise) const;

    const Ref<DuplicateBack> back_;
    bool haveFamousReward = false;
};

}
