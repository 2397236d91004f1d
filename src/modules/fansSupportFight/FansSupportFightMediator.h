#pragma once

#include "common/base/Needed.h"
#include "modules/fansSupportFight/FansSupportFightBack.h"
#include "modules/fansSupportFight/FansSupportWarMC.h"
#include "modules/fansSupportFight/FansVSTableList.h"
#include "records/generic.h"

namespace fans {

// The server holds the battle and says which stage it is in, as the answer to 1530 or by itself; this shows the page of
// whatever arrives. The pages that are pushed come by way of the hub, which invites the club.
class FansSupportFightMediator final : public Mediator {
public:
    explicit FansSupportFightMediator(const Ref<FansSupportFightBack>& view);
    void onRegister() override { bind(); }
    void onRemove() override { leaveBattle(); } // also with a match that it lay over
    void beRemove(const std::string& flag = "0", std::function<void(Ref<Module>)> callback = {}) override;

private:
    void bind();
    void respondToInit();
    void leaveBattle();
    void respondToMsg(const std::string& line);

    void respondToShowMain() { stage_->notYet(); }
    void respondToShowSupportMain(Ref<StarFansSupportMain> stars);
    void respondToShowGroupMain(Ref<StarFansGroupMain> groups);
    void respondToShowGroupVSMain(Ref<StarFansVSMain> war);
    void respondToShowGroupFansVSMain(Bytes payload);
    void respondToShowEnd(Bytes payload);
    template <class Shown, class Reply>
    void showList(Ref<Reply> reply);

    void respondToSupportPlayer(Ref<DefaultData> reply, const Echo& asked);
    void respondToSupportGroup(Ref<DefaultData> reply, const Echo& asked);
    void respondToDonateMoney(Ref<DefaultData> reply, const Echo& asked);

    FansSupportWarMC& warScreen();
    void respondToTopicVS(Ref<StarFansVSData> match) { warScreen().updateInfoFromStarFansVSData(match); }
    void respondToTopicVSList(Ref<StarFansVSMain> war) { warScreen().updateInfo(*war); }
    void respondToTopicVSListFinishRound(Ref<StarFansVSData> match) { warScreen().updateInfoFromStarFansVSDataRound(match); }

    const Ref<FansSupportFightBack> back;
    const Ref<Needed> stage_;
    Ref<FansSupportWarMC> warMc;
    Ref<FansVSTableList> fansVSTableListMC;
    Weak<BaseMC> result_;
    bool left_ = false;
};

}
