#pragma once

#include "modules/main/SubMediator.h"
#include "modules/main/SysMarqueeMC.h"
#include "records/generic.h"
#include "records/hotNumbers.h"
#include "records/social.h"

namespace hub {

// The server's announcements, and the small pushes that keep shared state current or belong to another module.
class NewsMediator final : public SubMediator {
public:
    static constexpr const char* NAME = "newsMediator";
    explicit NewsMediator(const Ref<MainBack>& view);
    void onRemove() override;

private:
    friend class MessageTypes;
    void respondToSysAdviceMsg(Ref<DefaultData> advice);
    void respondToSystemMsg(Ref<DefaultData> message);

    void respondToShowHotNum(Ref<HotNumDataList> tips);
    void respondToUpdateAnswerNum();
    void respondToUpdateScoutsTime(double time);
    void respondToActivityChange();
    void respondToActivityList(Bytes list);

    void respondToUseProp(Ref<DefaultData> reply, const Echo& asked);
    void respondToShowCourt();
    void respondToTeamDrinkChange(Ref<DefaultData> push);

    void respondToWeiXin();
    void respondToWxShare();
    void respondToShareAward();

    void respondToFansSupportMain(const Notification& page);
    void inviteToFans();
    void handToFans(const Notification& page);

    Ref<SysMarqueeMC> marquee_;
    Weak<DisplayObject> systemMsg_;
    bool inviting_ = false; // to the battle of the fans, without an answer yet
};

}
