#include "engine/ChatTag.h"

#include "common/GameEvent.h"
#include "common/Global.h"
#include "common/base/Mediator.h"
#include "common/base/Module.h"
#include "common/base/View.h"
#include "common/kit/windows/FullWindow.h"
#include "display/Stage.h"

namespace {

constexpr double slack = 10; // a finger that moved farther is dragging
constexpr double blinkMilliseconds = 500;
constexpr double restMilliseconds = 100; // after a drag, before a tap counts again
constexpr Point headInTag {12, 3}, headInTab {1, 12};
constexpr double smallHead = 0.38; // a logo is 56 wide

}

ChatTag::ChatTag(Task open)
    : u(add(make<Clip>("source_chatTag")))
    , priChatHead(add(make<Container>()))
    , tab_(make<Clip>("source_chatTab"))
    , open_(std::move(open))
    , room_ {0, 0, Global::mainWidth - width(), Global::mainHeight - height()}
{
    name = "chatTag";
    u->childrenDeaf = true; // a tap counts also when the hopping ball has moved on below the finger
    u->stopAt(1);
    u->atFrame(u->frames(), [this] {
        if (--hops_ <= 0)
            u->stopAt(1);
    });
    u->name = "bubble";
    tab_->name = "tab";
    insert(tab_, 0);
    tab_->childrenDeaf = true;
    tab_->visible(false);
    tab_->stopAt(1);
    tab_->atFrame(tab_->frames(), [this] {
        if (!u->playing())
            tab_->stopAt(1);
    });
    priChatHead->name = "priChatHead";
    priChatHead->place(headInTag.x, headInTag.y);
    priChatHead->visible(false);
    priChatHead->on(GameEvent::MOUSE_DOWN, [this] { tapped(); });
    on(GameEvent::CLICK, [this] { tapped(); });
    on(GameEvent::MOUSE_DOWN, [this](Event& event) { pressed(event); });
    on(events::frame, [this] { makeWay(); });
}

// The tall phone has room for the whole tag beside a window.
void ChatTag::makeWay()
{
    const double left = floatsAt_.value_or(x()), margin = (Global::mainWidth - View::artWidth) / 2;
    const bool aside = left + u->width() > margin && FullWindow::shows();
    if (aside == floatsAt_.has_value())
        return;
    floatsAt_ = aside ? std::optional(left) : std::nullopt;
    x(aside ? 0 : left);
    u->visible(!aside);
    tab_->visible(aside);
    const Point head = aside ? headInTab : headInTag;
    priChatHead->place(head.x, head.y);
    priChatHead->scale(aside ? smallHead : 1);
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
        tell("Chat", "flushChat");
}

void ChatTag::moved()
{
    const Point finger = stage()->pointerPlace();
    if (std::abs(finger.x - lastX) > slack || std::abs(finger.y - lastY) > slack)
        enable = false;
    place(floatsAt_ ? 0 : std::clamp(finger.x - grabbed_.x, room_.x, room_.x + room_.width),
        std::clamp(finger.y - grabbed_.y, room_.y, room_.y + room_.height));
}

void ChatTag::released()
{
    move_.remove();
    release_.remove();
    later(
        restMilliseconds, this, [this] { enable = true; }, Through::always);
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
    tab_->playFrom(1);
}
