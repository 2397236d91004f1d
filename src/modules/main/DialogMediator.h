#pragma once

#include "common/base/Mediator.h"
#include "modules/main/MainBack.h"
#include "records/generic.h"

namespace hub {

// The dialogs of the home screen: the daily sign-in, the gift code and the club's logo.
class DialogMediator final : public Mediator {
public:
    explicit DialogMediator(const Ref<MainBack>& view);

private:
    friend class MessageTypes;
    void respondToShowDaySignEntry();
    void respondToDaySignEntry(Ref<DefaultData> reply);
    void signedOrClaimed(Ref<DefaultData> reply);
    void respondToOnLineGetAward(Ref<DefaultData> reply);

    void respondToShowActivityCodeMC();

    void respondToChangeTeamLogo();
    void respondToUpdateTeamLogo(Ref<DefaultData> reply, const Echo& asked);

    const Ref<MainBack> back_;
    Weak<Module> calendarFor_; // the room in which he wants it, and has not got it yet
};

}
