#pragma once

#include "common/kit/chat/FacePane.h"
#include "common/kit/chat/RichTextArea.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/friend/ChatHead.h"
#include "modules/friend/FriendProxy.h"

namespace friends {

// The window of the private conversations: a head for each peer, the latest first, the history with the chosen one, what can
// be done with him, and the input. It can be carried about, and goes with its last head. Its heads outlast a closing.
class ChatPane final : public View, public Lasting {
public:
    explicit ChatPane(Ref<FriendProxy> proxy);

    void addUser(const Ref<FriendUserData>& peer); // he comes first and is chosen
    void updateUser(double teamId, const std::string& logo, int grade);
    Ref<FriendUserData> peer() const { return currentUser ? currentUser->data : nullptr; }
    void showHistory();
    bool historySeen() const; // the window may have been put aside, or lie on a panel that has slid away
    void showRelation(); // a club that is known can be deleted, any other added

    void addAction(const char* button, const char* word, Task act);
    std::function<void(const std::string& text)> onSend; // with its entities

private:
    void select(const Ref<ChatHead>& head);
    void removeUser(const Ref<ChatHead>& head);
    void layHeads();
    void buildInput();
    void written();
    void send();

    const Ref<FriendProxy> proxy_;
    const Ref<TouchScrollPane> scrollUsers, showScroll;
    const Ref<Container> strip_;
    const Ref<RichTextArea> showTxt, inputTxt;
    const Ref<FacePane> facePane;
    List<Ref<ChatHead>> users;
    Ref<ChatHead> currentUser;
    bool hinting_ = true; // the input still shows its first text
};

}
