#pragma once

#include "common/base/RowMC.h"
#include "records/social.h"

namespace friends {

// A club in the friends panel. A tap opens what can be done with it.
class FriendRow final : public RowMC {
public:
    explicit FriendRow(Ref<FriendUserData> club);

    static Ref<ChatData> asChatData(const FriendUserData& club); // as the hub wants to be told of it

private:
    void openMenu() const;

    const Ref<FriendUserData> data;
};

}
