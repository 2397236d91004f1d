#pragma once

#include "common/base/View.h"
#include "common/kit/chat/FacePane.h"

#include <deque>

namespace chat {

// Where a line is written, in the panel and in the mini chat: an input, the faces and a button that sends, as Enter does.
// The keys up and down bring back what was sent.
class ChatInput final : public View {
public:
    explicit ChatInput(std::string_view art = "Chat_ChatInput", const std::string& sendCaption = Words("Chat")("send"));

    std::string take(); // what is written; the input is empty afterwards
    void storeWord(const std::string& text);

    Task onSend;
    std::function<void(FacePane&)> showFaces;
    const Ref<TextField> inputTxt;

private:
    void keyed(Event& key);
    void addFace(const std::string& code);

    const Ref<FacePane> facePane;
    std::deque<std::string> store;
    int curPos = -1; // of the text that the keys brought back
};

}
