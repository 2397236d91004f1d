#pragma once

#include "display/Clip.h"
#include "platform/Loop.h"

// The tag that floats over the game and opens the chat when it is tapped. It can be dragged about, hops when there is
// something to read, and shows who wrote a private message. While a window lies under it, it is a slim tab on the left edge of
// the screen, beside the window's content.
class ChatTag final : public Container {
public:
    explicit ChatTag(Task open);

    const Ref<Clip> u;
    const Ref<Container> priChatHead; // the chat puts the club logo of the sender here
    bool enable = true; // a tap opens the chat; not while the tag is being dragged

    void showPriChatHead(); // blinks
    void CloseShowPriChatHead();
    void space(); // hops three times

protected:
    void leftStage() override;

private:
    void tapped();
    void pressed(Event& event);
    void moved();
    void released();
    void makeWay();

    const Ref<Clip> tab_;
    std::optional<double> floatsAt_; // while it is a tab: where it goes back to
    const Task open_;
    const Rect room_; // where it may be dragged
    Point grabbed_; // of the tag's own coordinates
    double lastX = 0, lastY = 0;
    Listening move_, release_;
    TimerId blink_ = 0;
    int hops_ = 0;
};
