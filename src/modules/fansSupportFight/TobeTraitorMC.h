#pragma once

#include "modules/fansSupportFight/DonationMoneyMC.h"
#include "modules/fansSupportFight/FansPage.h"
#include "modules/fansSupportFight/FansRules.h"

namespace fans {

// The two groups side by side. Which buttons it has is settled by the first record; all else follows the latest.
class TobeTraitorMC final : public FansPage {
public:
    TobeTraitorMC(const StarFansGroupMain& first, std::function<void(const Ref<BaseMC>&)> showWindow);
    void setInfo(const Ref<StarFansGroupMain>& groups);

private:
    void addSide(Group group, const StarFansGroupMain& first);
    void showSide(Group group);
    Ref<StarFansGroupData> dataOf(Group group) const;
    void supportOrDonate(Group group);

    Ref<StarFansGroupMain> data;
    std::map<Group, Ref<GeneralBtn>> buttons_;
    Ref<DonationMoneyMC> donationMC;
};

}
