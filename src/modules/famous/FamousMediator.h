#pragma once

#include "common/base/Mediator.h"
#include "records/fame.h"
#include "records/generic.h"

namespace famous {

class FamousBack;
class FamousLeaguaPanel;
class TopPanel;

// One list at a time, and none while the next is asked for.
class FamousMediator final : public Mediator {
public:
    explicit FamousMediator(const Ref<FamousBack>& view);
    ~FamousMediator() override;
    void onRegister() override;

private:
    void choose(int category);
    void show(const Ref<TopPanel>& panel, int category);
    void respondToRankList(Ref<TeamTopDataList> reply, const Echo& asked);
    void respondToCommonRankList(Ref<HOFRankData> reply, const Echo& asked);

    void respondToShowLeaguaList(Ref<HOFRankLeagueData> reply, const Echo& asked);
    void respondToShowLeaguaInfo(Ref<LeagerData> league);
    void respondToApplyLeague(Ref<DefaultData> reply);

    const Ref<FamousBack> back_;
    Ref<TopPanel> shown_;
    Ref<FamousLeaguaPanel> leagueHall_; // the last one
};

}
