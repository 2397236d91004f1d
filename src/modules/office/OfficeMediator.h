#pragma once

#include "common/base/Mediator.h"
#include "records/generic.h"
#include "records/history.h"

namespace office {

class ChangeTeamTalentMC;
class OfficeBack;
class TeamTalentMC;

// The room's buttons, the favourite and the past matches. What the secretary does is GirlMediator's.
class OfficeMediator final : public Mediator {
public:
    explicit OfficeMediator(const Ref<OfficeBack>& view);
    ~OfficeMediator() override;
    void onRegister() override;

private:
    void myPlayerManage();
    void showAsk();

    void respondToTeamInfo();
    void respondToTopChange();
    void respondToPlayerPriceUpdate();
    void respondToHonorChange();

    void showTeamTalent();
    void showChangeTeamTalent();
    void respondToChangeTeamTalent(Ref<DefaultData> reply, const Echo& asked);

    void showPKInfo();
    void respondToPkHistory(Ref<PKInfoDataList> matches);
    void respondToPkHistoryDetail(Ref<PKInfoScoreStepData> match);

    const Ref<OfficeBack> officeBack;
    Ref<TeamTalentMC> teamTalentMc;
    Ref<ChangeTeamTalentMC> changeTeamTalentMc;
};

}
