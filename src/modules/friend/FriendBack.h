#pragma once

#include "display/Tween.h"
#include "modules/friend/FriendPane.h"

namespace friends {

// What the module adds to the chat panel: the friend tab, the switch of the world's lines, and the panel that slides in.
class FriendBack final : public View {
public:
    FriendBack();

    void slideIn();
    void slideOut(Task gone);

    const Ref<FriendPane> friendPane;

private:
    double rightEdge() const;

    Ref<Tween> sliding_;
};

}
