#pragma once

#include "modules/main/SubMediator.h"
#include "records/generic.h"
#include "records/requests.h"
#include "records/social.h"
#include "records/swap.h"

namespace hub {

// What one club asks of another: it carries out the actions of the club menu, and asks the manager when another club wants
// something of his. The server holds what is pending; here there is only the box that shows it.
class CommonMediator final : public SubMediator {
public:
    static constexpr const char* NAME = "commonMediator";
    explicit CommonMediator(const Ref<MainBack>& view);

private:
    friend class MessageTypes;
    enum Handshake { challenging, challenged, swapAsking, swapAsked, teamAsked, leagueAsked, tableWaits, teamWaits };

    void respondToWantMsg(Ref<ChatData> club);
    void respondToWantViewInfo(Ref<ChatData> club);
    void respondToWantViewScout(Ref<ChatData> club);

    void respondToWantPK(Ref<ChatData> club);
    void respondToSendPkApply(Ref<DefaultData> reply, const Echo& asked);
    void respondToReceivePkApply(Ref<TeamInfoShort> club);
    void respondToReceiveCancelPkApply(Ref<TeamInfoShort> club);
    void respondToReceiveRefusePkApply(Ref<TeamInfoShort> club);
    void respondToReceiveAgreePkApply();
    void respondToReceivePkAgreeError(Ref<DefaultData> push);

    void respondToWantTrade(Ref<ChatData> club);
    void respondToSendSwapApply(Ref<DefaultData> reply, const Echo& asked);
    void respondToAcceptSwapApply(Ref<TeamInfoShort> club);
    void respondToAcceptCancelApply(Ref<TeamInfoShort> club);
    void respondToAcceptRefuseApply(Ref<TeamInfoShort> club);
    void respondToAgreeSwapApply(Ref<DefaultData> table);
    void respondToStartSwap(Ref<SwapTeamList> room);
    void respondToTableLeft(Ref<TeamInfoShort> leaver);
    void respondToTableChanged(Value push);

    void respondToInvitedTeam(Ref<ChatData> club);
    void respondToInviteFriendAddTeam(Ref<DefaultData> reply);
    void respondToReceiveInviteTeam(Ref<PKCombiationCallFor> call);
    void respondToAcceptInviteTeam(Ref<DefaultData> reply);
    void respondToOpenTeamGroupRoom(Bytes room);
    bool readyForTeam(const std::string& purpose) const;

    void respondToWantFriend(Ref<ChatData> club);
    void respondToAddFriend(Ref<FriendResponseData> reply);
    void respondToFriendChange(Ref<FriendUserData> club);
    void respondToAddBlack(Ref<ChatData> club);
    void respondToBlackOp(Ref<FriendResponseData> reply);
    void respondToWantDel(Ref<ChatData> club);
    void respondToReportUser(Ref<ChatData> line);
    void respondToReportRes(Ref<DefaultData> reply);

    void respondToAddLeague(Ref<ChatData> club);
    void respondToInviteToLeague(Ref<DefaultData> reply);
    void respondToReceiveToLeague(Ref<LeagerManagerJoinTeamData> invitation);
    void respondToAgreeJoinLeague(Ref<DefaultData> reply, const Echo& asked);

    void apply(Handshake kind, int service, const char* field, const ChatData& club);
    void showWaiting(Handshake kind, double teamId, const char* question, int withdrawal);
    void showChoice(const std::string& html, const Counted* owner, Task accept, Task refuse) const;
    const Counted* begin(Handshake kind, double teamId);
    void end(Handshake kind, double teamId);
    void endAll(Handshake asking, Handshake asked); // when one has agreed, who may have asked the same at that moment
    void join(const std::string& room, Handshake kind, const std::string& reason, int staysAway, const Task& enter);
    Task answer(int service) const;

    // By club: its question goes with it, also when he asks again.
    std::map<std::pair<Handshake, double>, Ref<Counted>> handshakes_;
    std::map<std::pair<Handshake, double>, std::string> askedNames_; // of the clubs that were challenged or asked to swap
    std::map<int, double> sentAt_; // by message type
    std::vector<Value> tableChanges_; // while he is asked whether he leaves another seat for the table
};

}
