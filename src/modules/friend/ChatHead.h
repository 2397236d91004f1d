#pragma once

#include "common/base/View.h"
#include "records/social.h"

namespace friends {

// The tab of one conversation. Logo and level are -1 until the server has told them.
class ChatHead final : public View {
public:
    ChatHead(Ref<FriendUserData> peer, Task chosen, Task closed);

    void draw();
    void select(bool selected);
    double teamId() const;

    const Ref<FriendUserData> data;
};

}
