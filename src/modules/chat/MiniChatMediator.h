#pragma once

#include "common/base/Mediator.h"
#include "modules/chat/ChatProxy.h"
#include "modules/chat/MiniChatBack.h"
#include "modules/chat/PopChatTips.h"

namespace chat {

// The chat on the screens of the rooms: a small window of one channel, and a bubble for a new line while it is closed. A room
// tells "createMinichat" {parent, x, y} from its chat button, and answers "msg" with "createPopchat" {parent, x, y, word}. Their
// type is the channel.
class MiniChatMediator final : public Mediator {
public:
    using Send = std::function<void(ChatInput& input, int channel)>;
    MiniChatMediator(ChatProxy& proxy, Send send);
    void onRemove() override;

    bool flushMini(int channel); // false when the window does not show it

private:
    void respondToCreateMinichat(Value where, const std::string& channel);
    void respondToCreatePopchat(Value where, const std::string& channel);
    void openMini(const Ref<Container>& parent, Point place, int channel);

    ChatProxy& proxy_;
    const Send send_;
    Ref<MiniChatBack> miniChatPane;
    Ref<PopChatTips> popChatPane;
};

}
