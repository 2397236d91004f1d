#include "modules/friend/FriendBack.h"

#include "common/Global.h"

namespace friends {

namespace {

constexpr double slideSeconds = 0.3;

}

FriendBack::FriendBack()
    : View("FriendBack", "Friend")
    , friendPane(add(make<FriendPane>()))
{
    centre();
    write("fb/face/txt", w("friends"));
    friendPane->x(rightEdge());
    friendPane->visible(false);
    on(events::press, [this] { // over a private chat
        if (Container* const module = parent(); module && module->parent())
            module->parent()->add(Ref(module));
    });
}

double FriendBack::rightEdge() const
{
    return Global::mainWidth - x();
}

void FriendBack::slideIn()
{
    if (sliding_)
        sliding_->stop();
    part("fb")->visible(false);
    friendPane->showMyTeam();
    friendPane->visible(true);
    sliding_ = Tween::to(friendPane, slideSeconds, {.x = rightEdge() - friendPane->width()});
}

void FriendBack::slideOut(Task gone)
{
    if (sliding_)
        sliding_->stop();
    const Task over = [this, gone = std::move(gone)] {
        friendPane->visible(false);
        part("fb")->visible(true);
        gone();
    };
    sliding_ = Tween::to(friendPane, slideSeconds, {.x = rightEdge()}, Ease::standard, {this, over});
}

}
