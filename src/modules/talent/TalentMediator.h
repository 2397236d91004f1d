#pragma once

#include "common/base/Mediator.h"
#include "records/generic.h"
#include "records/roster.h"

namespace talent {

class TalentPane;

// A level is learned when the server says so. A tree is reset at once, and comes back when the server refuses.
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
    void respondToClearTalent(Ref<DefaultData> reply, const Echo& asked);

    const Ref<TalentPane> talentPane;
    std::map<int, List<Ref<TeamTalentData>>> cleared_; // by tree, until the server has answered
};

}
