#pragma once

#include "common/base/Mediator.h"
#include "records/generic.h"

namespace talent {

class TalentPane;

// A level is learned when the server says so. The reset of a tree is left to the hub, which outlives the module.
class TalentMediator final : public Mediator {
public:
    explicit TalentMediator(const Ref<TalentPane>& view);
    ~TalentMediator() override;
    void onRegister() override;
    void onRemove() override;

private:
    void study(int talentId);
    void respondToStudyTalent(Ref<DefaultData> reply, const Echo& asked);
    void endGuidedStudy();

    void clearTalent();
    void clear(int tree);
    void respondToTalentChange();

    const Ref<TalentPane> talentPane;
};

}
