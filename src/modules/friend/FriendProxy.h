#pragma once

#include "common/util/Cookie.h"
#include "records/leagueChat.h"
#include "records/social.h"

namespace friends {

// What the device keeps for the club that is logged in: its private lines with each peer, and its recent contacts.
class FriendProxy final : public Counted {
public:
    void addMsgToCache(const ChatData& said, double peer);
    List<Value> getChatData(double peer); // {time, teamId, msg, teamName, isme}, oldest first
    // A kept line as markup. Private text travels with its entities: they show once, and tags never.
    static std::string toChatString(const Value& line);

    void addRecentToCache(const FriendUserData& club);
    List<Ref<FriendUserData>> getRecentData() const; // the latest first

    static std::string getLeagueStr(const LeagerTeamChatList& league); // its members' ids, joined by ","

private:
    const Ref<Cookie> cookies = make<Cookie>(1);
};

}
