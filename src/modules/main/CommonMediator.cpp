#include "modules/main/CommonMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/kit/OtherClub.h"
#include "common/stores/Player.h"
#include "common/stores/unfriend.h"
#include "common/util/ObjUtil.h"
#include "modules/friend/FriendConst.h"
#include "modules/main/MessageTypes.h"
#include "modules/swap/SwapRules.h"
#include "platform/Text.h"

namespace hub {

namespace {

constexpr double betweenApplications = 10'000; // of one kind
enum Welcomes { challenges = 1, swaps = 2, teamInvitations = 9 }; // the manager's settings

template <class Club>
double clubId(const Ref<Club>& club)
{
    return ObjUtil::toNumber(club->teamId);
}

template <class Club>
std::string clubName(const Ref<Club>& club)
{
    return text::escaped(std::string(club->teamName));
}

std::string leagueTag(const Ref<TeamInfoShort>& club)
{
    return club->leagueName->empty() ? "" : ObjUtil::swapColor("[" + text::escaped(*club->leagueName) + "]", "#cccccc");
}

}

CommonMediator::CommonMediator(const Ref<MainBack>& view)
    : SubMediator(NAME, view)
{
    MessageTypes::connect(*this);
    on("wantMsg", &CommonMediator::respondToWantMsg);
    on("wantViewInfo", &CommonMediator::respondToWantViewInfo);
    on("wantViewScout", &CommonMediator::respondToWantViewScout);
    on("wantPK", &CommonMediator::respondToWantPK);
    on("wantTrade", &CommonMediator::respondToWantTrade);
    on("invitedTeam", &CommonMediator::respondToInvitedTeam);
    on("wantFriend", &CommonMediator::respondToWantFriend);
    on("addBlack", &CommonMediator::respondToAddBlack);
    on("wantDel", &CommonMediator::respondToWantDel);
    on("reportUser", &CommonMediator::respondToReportUser);
    on("tableLeft", &CommonMediator::respondToTableLeft);
    on("tableChanged", &CommonMediator::respondToTableChanged);
    on("addLeague", &CommonMediator::respondToAddLeague);
}

// --- Writing and looking --------------------------------------------------------------------------------------------

void CommonMediator::respondToWantMsg(Ref<ChatData> club)
{
    tell("*", "createClient", club);
}

void CommonMediator::respondToWantViewInfo(Ref<ChatData> club)
{
    EngineInter::openPanelAndTell("TeamInfo", "showTeamInfo", clubId(club));
}

void CommonMediator::respondToWantViewScout(Ref<ChatData> club)
{
    EngineInter::openPanelAndTell("Scouts", "viewOtherScout", clubId(club));
}

// --- Challenges -----------------------------------------------------------------------------------------------------

void CommonMediator::respondToWantPK(Ref<ChatData> club)
{
    apply(challenging, Service::SENDPKAPPLY, "pkTeamId", *club);
}

void CommonMediator::respondToSendPkApply(Ref<DefaultData> reply, const Echo& asked)
{
    if (!Mediator::refused(*reply))
        showWaiting(challenging, asked["pkTeamId"].number(), "waitPkApply", Service::CANCELPKAPPLY);
}

void CommonMediator::respondToReceivePkApply(Ref<TeamInfoShort> club)
{
    const Task refuse = answer(Service::REFUSEPKAPPLY);
    if (!ObjUtil::getMyGameConfig(Welcomes::challenges))
        return refuse();
    const Task accept = [this, club] {
        end(challenging, clubId(club));
        ask(Service::AGREEPKAPPLY, {}, Overlay::none);
    };
    showChoice(w("receivePkApply", leagueTag(club), clubName(club)), begin(challenged, clubId(club)), accept, refuse);
}

void CommonMediator::respondToReceiveCancelPkApply(Ref<TeamInfoShort> club)
{
    end(challenged, clubId(club));
    CommonUIGet::alertBox(w("cancelPkApply", leagueTag(club), clubName(club)));
}

void CommonMediator::respondToReceiveRefusePkApply(Ref<TeamInfoShort> club)
{
    end(challenging, clubId(club));
    CommonUIGet::alertBox(w("refusePkApply", leagueTag(club), clubName(club)));
}

void CommonMediator::respondToReceiveAgreePkApply()
{
    endAll(challenging, challenged);
}

void CommonMediator::respondToReceivePkAgreeError(Ref<DefaultData> push)
{
    if (push->val == "0")
        return;
    endAll(challenging, challenged);
    notice(Global::word("pkIng"));
}

// --- Swaps ----------------------------------------------------------------------------------------------------------

void CommonMediator::respondToWantTrade(Ref<ChatData> club)
{
    if (Global::myTeamInfo->grade < SwapRules::lowestLevel)
        return CommonUIGet::alertBox(Global::error("100211"));
    if (Global::isPkNow)
        return CommonUIGet::alertBox(w("noSendSwap"));
    apply(swapAsking, Service::SendSwapApply, "swapTeamId", *club);
}

void CommonMediator::respondToSendSwapApply(Ref<DefaultData> reply, const Echo& asked)
{
    if (!Mediator::refused(*reply))
        showWaiting(swapAsking, asked["swapTeamId"].number(), "WaitApply", Service::CancelSwapApply);
}

void CommonMediator::respondToAcceptSwapApply(Ref<TeamInfoShort> club)
{
    const Task refuse = answer(Service::RefuseSwapApply);
    if (!ObjUtil::getMyGameConfig(Welcomes::swaps))
        return refuse();
    const Task accept = [this, club, refuse] {
        if (Global::isPkNow) {
            CommonUIGet::alertBox(w("noReceiveSwap"));
            return refuse();
        }
        end(swapAsking, clubId(club));
        ask(Service::AgreeSwapApply, {}, Overlay::none);
    };
    showChoice(w("AcceptApply", clubName(club)), begin(swapAsked, clubId(club)), accept, refuse);
    tell("Friend", "addRecent",
        {{"teamId", clubId(club)}, {"grade", club->grade}, {"teamLogo", club->logo}, {"teamName", club->teamName}});
}

void CommonMediator::respondToAcceptCancelApply(Ref<TeamInfoShort> club)
{
    end(swapAsked, clubId(club));
    CommonUIGet::alertBox(w("CancelSwap", clubName(club)));
}

void CommonMediator::respondToAcceptRefuseApply(Ref<TeamInfoShort> club)
{
    end(swapAsking, clubId(club));
    CommonUIGet::alertBox(w("RefuseSwap", clubName(club)));
}

void CommonMediator::respondToAgreeSwapApply(Ref<DefaultData> table)
{
    if (table->val == "0")
        return;
    endAll(swapAsking, swapAsked);
    ask(Service::StartSwap, {{"tableId", table->val}}, Overlay::none);
}

// Until the table is open nobody there hears the other club leave it, or put somebody up.
void CommonMediator::respondToStartSwap(Ref<SwapTeamList> room)
{
    if (!EngineInter::checkModule("Swap")) {
        hears(Service::CancelSwap, "tableLeft");
        hears(Service::SwapPlayerChange, "tableChanged");
    }
    tableChanges_.clear();
    join("Swap", tableWaits, w("tableWaits"), Service::SwapExitHall, [this, room] {
        tell("Swap", "showSwapRoom", room);
        for (const Value& change : std::exchange(tableChanges_, {}))
            tell("Swap", "playerChange", change);
    });
}

void CommonMediator::respondToTableLeft(Ref<TeamInfoShort> leaver)
{
    if (handshakes_.erase({tableWaits, 0}) > 0 && !OtherClub::isOwn(leaver->teamId))
        CommonUIGet::alertBox(Words("Swap")("CancelSwapInfo", clubName(leaver)));
}

void CommonMediator::respondToTableChanged(Value push)
{
    if (handshakes_.contains({tableWaits, 0}))
        tableChanges_.push_back(std::move(push));
}

// --- Teams of clubs -------------------------------------------------------------------------------------------------

void CommonMediator::respondToInvitedTeam(Ref<ChatData> club)
{
    if (!readyForTeam(w("inviteGTeam")))
        return;
    const Player::Shown own = Player::getMyAttAndDef();
    ask(Service::SENDINVITETEAM, {{"friendTeamId", clubId(club)}, {"attack", own.att}, {"defend", own.def}});
}

void CommonMediator::respondToInviteFriendAddTeam(Ref<DefaultData> reply)
{
    if (!Mediator::refused(*reply))
        CommonUIGet::alertBox(w("inviteSuc"));
}

void CommonMediator::respondToReceiveInviteTeam(Ref<PKCombiationCallFor> call)
{
    if (!ObjUtil::getMyGameConfig(Welcomes::teamInvitations))
        return;
    const Task accept = [this, call] {
        if (!readyForTeam(w("joinGTeam")))
            return;
        const Player::Shown own = Player::getMyAttAndDef();
        ask(Service::ACCEPTTEAMINVITE,
            {{"attack", own.att}, {"defend", own.def}, {"callTeamId", clubId(call)}, {"callAttack", *call->attack},
                {"callDefend", *call->defend}});
    };
    showChoice(w("inviteTeamApply", clubName(call)), begin(teamAsked, clubId(call)), accept, [] {});
}

void CommonMediator::respondToAcceptInviteTeam(Ref<DefaultData> reply)
{
    Mediator::refused(*reply);
}

// The hall lies beneath the bottom bar, and so beneath every window that is open. A match that he only watches
// makes way too, once the room is there to come back to.
void CommonMediator::respondToOpenTeamGroupRoom(Bytes room)
{
    const Task enter = [this, room] {
        tell("PkHall", "openCombinationRoom", room);
        sendNotification("closeWindowsOverRoom");
        if (!Global::isPkNow)
            tell("Pk", "exitPkRoom");
    };
    join("PkHall", teamWaits, w("teamWaits"), Service::SHUTPKHALL, enter);
}

bool CommonMediator::readyForTeam(const std::string& purpose) const
{
    return MatchCheck::passes(MatchCheck::all,
        {.playing = w("inPk", purpose),
            .salaries = w("supCap", purpose),
            .stamina = w("powerEnough", purpose),
            .squad = w("noGoodPlayer", MatchCheck::fitPlayers, purpose)});
}

// --- Friends and foes -----------------------------------------------------------------------------------------------

void CommonMediator::respondToWantFriend(Ref<ChatData> club)
{
    const std::size_t most = FriendConst::most(Global::myTeamInfo->grade);
    if (Friend::friendArr.size() >= most)
        return CommonUIGet::alertBox(w("tooMany", most));
    ask(Service::ADDFRIEND, {{"friendTeamId", clubId(club)}});
}

void CommonMediator::respondToAddFriend(Ref<FriendResponseData> reply)
{
    if (Mediator::refused(reply->stat) || !reply->friend_)
        return;
    reply->friend_->type = FriendUserData::FRIEND_TYPE_ONE_WAY;
    Friend::updateFriend(reply->friend_);
    CommonUIGet::alertBox(w("addFriendSuccess"));
    tell("Friend", "friendList");
}

void CommonMediator::respondToFriendChange(Ref<FriendUserData> club)
{
    Friend::updateFriend(club);
    tell("Friend", "friendsChanged");
}

void CommonMediator::respondToAddBlack(Ref<ChatData> club)
{
    CommonUIGet::confirmBox(w("blackFriend", clubName(club)), this, [this, club] {
        ask(Service::BLACKOP, {{"type", 0}, {"friendTeamId", clubId(club)}}, Overlay::none);
    });
}

// The list itself changes by a push.
void CommonMediator::respondToBlackOp(Ref<FriendResponseData> reply)
{
    Mediator::refused(reply->stat);
}

void CommonMediator::respondToWantDel(Ref<ChatData> club)
{
    CommonUIGet::confirmBox(w("delFriend", clubName(club)), this, [this, club] {
        unfriend(clubId(club), *this);
        tell("Friend", "friendsChanged");
    });
}

void CommonMediator::respondToReportUser(Ref<ChatData> line)
{
    CommonUIGet::confirmBox(w("confirmRep", clubName(line), text::escaped(line->msg)), this, [this, line] {
        ask(Service::REPORT, {{"byTeamId", clubId(line)}, {"content", line->msg}});
    });
}

void CommonMediator::respondToReportRes(Ref<DefaultData> reply)
{
    if (!Mediator::refused(*reply))
        CommonUIGet::alertBox(w("repsuc"));
}

// --- Leagues --------------------------------------------------------------------------------------------------------

void CommonMediator::respondToAddLeague(Ref<ChatData> club)
{
    ask(Service::INVITETOLEAGUE, {{"joinTeamId", clubId(club)}});
}

void CommonMediator::respondToInviteToLeague(Ref<DefaultData> reply)
{
    if (!Mediator::refused(*reply))
        CommonUIGet::alertBox(w("inviteLeagueSuc"));
}

void CommonMediator::respondToReceiveToLeague(Ref<LeagerManagerJoinTeamData> invitation)
{
    play(alertSound);
    const Task accept = [this, invitation] {
        ask(Service::AGREEJOINLEAGUE,
            {{"adminTeamId", clubId(invitation)}, {"leagerId", *invitation->leagerId}, {"leagueName", *invitation->leagerName}});
    };
    const Task refuse = [this, invitation] {
        ask(Service::REFUSEJOINLEAGUE, {{"adminTeamId", clubId(invitation)}}, Overlay::none);
    };
    showChoice(w("inviteLeagueApply", clubName(invitation), text::escaped(*invitation->leagerName)),
        begin(leagueAsked, clubId(invitation)), accept, refuse);
}

void CommonMediator::respondToAgreeJoinLeague(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !Mediator::refused(*reply))
        CommonUIGet::alertBox(w("joinLeagueSuc", text::escaped(asked["leagueName"].text())));
}

// --- What the handshakes share --------------------------------------------------------------------------------------

void CommonMediator::apply(Handshake kind, int service, const char* field, const ChatData& club)
{
    if (sentAt_.contains(service) && Clock::now() - sentAt_[service] < betweenApplications)
        return CommonUIGet::alertBox(w("noCanOperate"));
    sentAt_[service] = Clock::now();
    const double id = ObjUtil::toNumber(club.teamId);
    askedNames_[{kind, id}] = club.teamName;
    ask(service, {{field, id}});
}

void CommonMediator::showWaiting(Handshake kind, double teamId, const char* question, int withdrawal)
{
    if (!askedNames_.contains({kind, teamId}))
        return; // a second reply to the same request, or one that comes when it is settled
    const Task withdraw = answer(withdrawal);
    CommonUIGet::alertPopBox(w(question, text::escaped(askedNames_[{kind, teamId}])), begin(kind, teamId), {},
        {.cancelText = Global::word("Canel"), .cancel = withdraw, .close = withdraw});
}

void CommonMediator::showChoice(const std::string& html, const Counted* owner, Task accept, Task refuse) const
{
    CommonUIGet::confirmBox(
        html, owner, std::move(accept), {.okText = w("Accept"), .cancelText = w("Refush"), .cancel = refuse, .close = refuse});
}

const Counted* CommonMediator::begin(Handshake kind, double teamId)
{
    return (handshakes_[{kind, teamId}] = make<Counted>()).get();
}

void CommonMediator::end(Handshake kind, double teamId)
{
    handshakes_.erase({kind, teamId});
    askedNames_.erase({kind, teamId});
}

void CommonMediator::endAll(Handshake asking, Handshake asked)
{
    std::erase_if(askedNames_, [asking](const auto& name) { return name.first.first == asking; });
    for (const auto& [handshake, question] : std::map(handshakes_))
        if (const auto [kind, teamId] = handshake; kind == asking) {
            end(asking, teamId);
            end(asked, teamId);
        }
}

// Another club waits there already. It hears when he would rather keep the seat that he has elsewhere.
void CommonMediator::join(const std::string& room, Handshake kind, const std::string& reason, int staysAway, const Task& enter)
{
    const Counted* const host = begin(kind, 0);
    const Task opened = [=, this] {
        end(kind, 0);
        enter();
    };
    const Task declined = [=, this] {
        end(kind, 0);
        ask(staysAway, {}, Overlay::none);
    };
    EngineInter::openBigModule(room, {host, opened}, false, {reason, host, declined});
}

Task CommonMediator::answer(int service) const
{
    return [this, service] { ask(service, {}, Overlay::none); };
}

}
