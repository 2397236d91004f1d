#pragma once

#include "common/base/Ahead.h"
#include "modules/friend/AddFriendPane.h"
#include "modules/friend/FriendBack.h"
#include "modules/friend/FriendProxy.h"

namespace friends {

// The friends panel and what it asks of the server. What a row's menu offers is the hub's to do.
class FriendMediator final : public Mediator {
public:
    static constexpr const char* NAME = "friendMediator";
    explicit FriendMediator(const Ref<FriendBack>& view);
    void onRegister() override;

    void refreshFriends(); // the list has changed
    const Ref<FriendProxy> proxy = make<FriendProxy>();

private:
    void respondToCreateMain();
    void respondToFriendsChanged();
    void respondToShowRecent();
    void respondToFriendList();
    void askWhoIsOnline(const List<Ref<FriendUserData>>& clubs);
    void respondToOnline(Ref<FriendLineDataList> online, const Echo& asked);
    void hidePane();
    void respondToClosePane();

    void respondToAddFriend(Ref<FriendResponseData> reply);
    void changeMotto(const std::string& motto);
    void showWorld(bool on);
    void switchWorld();

    const Ref<FriendBack> friendBack;
    const Ref<FriendPane> friendPane;
    const Ref<AddFriendPane> addFriendPane;
    List<Ref<FriendUserData>> recent_; // as the panel shows them
    Ahead<std::string> motto_ {[] { return *Global::myTeamInfo->description; },
        [](const std::string& motto) { Global::myTeamInfo->description = motto; }, {this, [this] { friendPane->showMyTeam(); }}};
    bool worldOn_ = true;
    Ahead<bool> world_ {[this] { return worldOn_; }, [this](bool on) { showWorld(on); }};
};

}
