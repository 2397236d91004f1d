#pragma once

#include "common/kit/chat/FaceTextField.h"
#include "common/kit/windows/Fleeting.h"

namespace chat {

// A new line of a room's channel, for a few seconds above its chat button. A long one makes it grow upwards.
class PopChatTips final : public Fleeting {
public:
    explicit PopChatTips(Task tapped);

    void open(Container& parent, Point place, int channel, const std::string& markup);

    int channel = 0;
    Point at; // where the room wanted it

private:
    void flushTxt(const std::string& markup);

    const Rect room_, oneLine_; // of its text and its ground, as the art has them
    const Ref<FaceTextField> line_;
    TimerId popTimeId = 0;
    bool linked_ = false; // this tap is one on a name
};

}
