#pragma once

#include "common/kit/chat/ChatTextField.h"

namespace chat {

// The lines of the chat panel. It follows the newest one, unless the manager reads far up: then he gets it as a toast.
class ChatShow final : public Container {
public:
    ChatShow(const Rect& room, Ref<DisplayObject> emptyNote);

    void show(int channel, const std::deque<std::string>& lines);
    void setMaxForExitChat() { richText->toEnd(); }

    const Ref<ChatTextField> richText;

private:
    const Ref<DisplayObject> emptyNote_;
    int channel_ = 0;
    std::string lastMsg;
};

}
