#pragma once

#include "common/kit/chat/ChatTextField.h"
#include "modules/chat/ChatInput.h"

namespace chat {

// The small chat of one channel, on the screen of the room that it belongs to.
class MiniChatBack final : public Fleeting {
public:
    MiniChatBack();

    void open(Container& parent, Point place, int channel);
    void show(const std::deque<std::string>& lines);

    int channel = 0;
    const Ref<ChatTextField> richText;
    const Ref<ChatInput> input;
};

}
