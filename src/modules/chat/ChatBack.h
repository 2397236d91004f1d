#pragma once

#include "modules/chat/ChatInput.h"
#include "modules/chat/ChatShow.h"
#include "modules/chat/ChatTop.h"

namespace chat {

// The chat panel: the lines, below them the channels, below them the input.
class ChatBack final : public View {
public:
    ChatBack();

    const Ref<ChatShow> chatShow;
    const Ref<ChatTop> chatTop;
    const Ref<ChatInput> chatInput;
};

}
