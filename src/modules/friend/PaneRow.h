#pragma once

#include "common/base/RowMC.h"
#include "records/social.h"

namespace friends {

// The heading of a group of friends, or of the black list.
class PaneRow final : public RowMC {
public:
    PaneRow(const std::string& name, const std::string& caption, std::size_t mostCounted);

    void fill(List<Ref<FriendUserData>> clubs);
    void open(bool open);
    bool open() const { return open_; }
    const List<Ref<FriendUserData>>& members() const { return members_; }

private:
    const std::size_t mostCounted_;
    List<Ref<FriendUserData>> members_;
    bool open_ = false;
};

}
