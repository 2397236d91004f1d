#pragma once

#include "common/kit/lists/TouchScrollPane.h"
#include "modules/friend/PaneRow.h"

namespace friends {

// The friends panel: the own club with its motto, and below it the friends in groups of ten or the recent contacts.
class FriendPane final : public View {
public:
    enum Tab { friendsTab = 1, recentTab = 3 };
    FriendPane();

    void showMyTeam();
    void select(Tab tab);
    void showFriends(bool folded = true); // of the store, which it sorts; folded, every group of friends closes
    void showRecent(const List<Ref<FriendUserData>>& clubs);

    Tab status = friendsTab;
    std::function<void(const std::string&)> onMotto; // a new one

private:
    void tapped(PaneRow& heading);
    void layGroups();
    void append(const Ref<DisplayObject>& row);
    void mottoEntered();
    void mottoLeft();
    void showMotto(const std::string& motto);

    const Ref<TouchScrollPane> scrollPane;
    const Ref<Container> column_;
    const Ref<TextField> motto_;
    std::vector<Ref<PaneRow>> groups_;
    const Ref<PaneRow> blackRow;
    bool mottoJustEntered_ = false;
};

}
