#pragma once

#include "modules/friend/ChatPane.h"
#include "modules/friend/FriendMediator.h"
#include "records/requests.h"

namespace friends {

// Private conversations. Every private line comes here and is kept; one that no window shows goes to the chat as a notice.
class NormalMediator final : public Mediator {
public:
    static constexpr const char* NAME = "normalMediator";
    explicit NormalMediator(FriendMediator& panel);
    void onRemove() override { respondToCloseChatPane(); }

private:
    void respondToCreateClient(Ref<ChatData> club);
    void buildPane();
    void respondToShowTeamInfo(Ref<TeamInfoShort> club);
    void respondToCloseChatPane();

    void respondToNewMsg(Ref<ChatData> said);
    void send(const std::string& text);
    void respondToAddRecent(Value club);

    void respondToFriendList();
    void block();
    void respondToBlackOp(Ref<FriendResponseData> reply, const Echo& asked);
    void remove();

    FriendMediator& m;
    Ref<ChatPane> chatpane;
};

}
