#include "engine/ChatTag.h"

#include "common/GameEvent.h"
#include "common/Global.h"
#include "common/base/Mediator.h"
#include "display/Stage.h"

namespace {

constexpr double slack = 10; // a finger that moved farther is dragging
constexpr double blinkMilliseconds = 500;
constexpr double restMilliseconds = 100; // after a drag, before a tap counts again

}

ChatTag::ChatTag(Task open)
    : u(add(make<Clip>("source_chatTag"))), priChatHead(add(make<Container>())), open_(std::move(open)),
      room_{0, 0, Global::mainWidth - width(), Global::mainHeight - height()}
{
    name = "chatTag";
    u->childrenDeaf = true; // a tap counts also when the hopping ball has moved on below the finger
    u->stopAt(1);
    u->atFrame(u->frames(), [this] {
        if (--hops_ <= 0)
            u->stopAt(1);
    });
    priChatHead->name = "priChatHead";
    priChatHead->place(12, 3); // a logo is 56 wide
    priChatHead->visible(false);
    priChatHead->on(GameEvent::MOUSE_DOWN, [this] { tapped(); });
    on(GameEvent::CLICK, [this] { tapped(); });
    on(GameEvent::MOUSE_DOWN, [this](Event& event) { pressed(event); });
}

void ChatTag::tapped()
{
    Global::haveShowChatOnce = true;
    if (enable)
        open_();
}

void ChatTag::pressed(Event& event)
{
    lastX = event.at.x;
    lastY = event.at.y;
    grabbed_ = pointer();
    if (Stage* const around = stage()) {
        move_ = around->on(GameEvent::MOUSE_MOVE, this, [this] { moved(); });
        release_ = around->on(GameEvent::MOUSE_UP, this, [this] { released(); });
    }
    if (!priChatHead->visible())
        event.stop();
    CloseShowPriChatHead();
    if (Global::mediator)
        Global::mediator->routeNotification("flushChat", {}, {}, "Chat/*");
}

void ChatTag::moved()
{
    const Point finger = stage()->pointerPlace();
    if (std::abs(finger.x - lastX) > slack || std::abs(finger.y - lastY) > slack)
        enable = false;
    place(std::clamp(finger.x - grabbed_.x, room_.x, room_.x + room_.width),
        std::clamp(finger.y - grabbed_.y, room_.y, room_.y + room_.height));
}

void ChatTag::released()
{
    move_.remove();
    release_.remove();
    later(restMilliseconds, this, [this] { enable = true; }, Through::always);
}

void ChatTag::leftStage()
{
    move_.remove();
    release_.remove();
    enable = true;
}

void ChatTag::showPriChatHead()
{
    CloseShowPriChatHead();
    priChatHead->visible(true);
    blink_ = every(blinkMilliseconds, this, [this] { priChatHead->visible(!priChatHead->visible()); });
}

void ChatTag::CloseShowPriChatHead()
{
    cancel(blink_);
    priChatHead->visible(false);
}

void ChatTag::space()
{
    hops_ = 3;
    u->playFrom(1);
}
