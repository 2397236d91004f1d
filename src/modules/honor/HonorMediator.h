#pragma once

#include "common/base/Needed.h"
#include "records/fame.h"

class BaseMC;
class TabPanel;

namespace honor {

class CountListPane;
class HonorPane;

// It opens on the own club; "showTeam" with an id turns it to another.
class HonorMediator final : public Mediator {
public:
    explicit HonorMediator(const Ref<BaseMC>& view);
    ~HonorMediator() override;
    void onRegister() override;

private:
    void respondToShowTeam(Value teamId);
    void respondToGetData(Ref<HonorDataList> reply, const Echo& asked);
    void respondToGetHonor();
    void respondToGetCount();

    const Ref<BaseMC> back_;
    const Ref<Needed> needed_; // the achievements of the club that is shown
    const Ref<HonorPane> honorPane_;
    Ref<CountListPane> countPane_;
    Ref<TabPanel> tabs_;
    std::map<int, int> countConfig; // the value of each statistic that is defined
    double reqTeamId = 0;
    bool newCd = true; // the statistics have changed since their pane showed them
};

}
