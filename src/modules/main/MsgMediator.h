#pragma once

#include "modules/main/SpeakerBar.h"
#include "modules/main/SubMediator.h"
#include "records/generic.h"

namespace hub {

// The loudspeaker, raising the salary cap, the broken link, and three small errands.
class MsgMediator final : public SubMediator {
public:
    static constexpr const char* NAME = "MsgMediator";
    explicit MsgMediator(const Ref<MainBack>& view);
    void onRegister() override;

private:
    friend class MessageTypes;
    void respondToChatSpeaker(Bytes line);
    void respondToAddMoneyTop();
    void respondToChangeMoneyTop(Ref<DefaultData> reply);
    void respondToNetError();
    void respondToWantSay(Ref<ChatData> club, const std::string& type);
    void respondToFaceBook(Value picture, const std::string& texts);

    const Ref<SpeakerBar> speakerBar, speakerBar2;
    int count = 0; // of loudspeaker lines
    Ref<Counted> linkLost_; // the question about it
};

}
