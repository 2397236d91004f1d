#include "modules/main/MessageTypes.h"

#include "common/Service.h"
#include "modules/main/CommonMediator.h"
#include "modules/main/DialogMediator.h"
#include "modules/main/MainMediator.h"
#include "modules/main/MatchMediator.h"
#include "modules/main/MoneyMediator.h"
#include "modules/main/MsgMediator.h"
#include "modules/main/NewsMediator.h"

namespace hub {

const std::vector<MessageTypes::Row>& MessageTypes::all()
{
    constexpr void (MainMediator::*nobody)() = MainMediator::nobody;
    static const std::vector<Row> rows {
        {Service::SendSwapApply, "sendSwapApply", &CommonMediator::respondToSendSwapApply},
        {Service::AcceptSwapApply, "acceptSwapApply", &CommonMediator::respondToAcceptSwapApply},
        {Service::CancelSwapApply, "cancelSwapApply", nobody},
        {Service::AcceptCancelApply, "acceptCancelApply", &CommonMediator::respondToAcceptCancelApply},
        {Service::AgreeSwapApply, "agreeSwapApply", &CommonMediator::respondToAgreeSwapApply},
        {Service::RefuseSwapApply, "refuseSwapApply", nobody},
        {Service::AcceptRefuseApply, "acceptRefuseApply", &CommonMediator::respondToAcceptRefuseApply},
        {Service::SwapRoomBeginSwap, "startSwap", &CommonMediator::respondToStartSwap},
        {Service::ADDFRIEND, "addFriend", &CommonMediator::respondToAddFriend},
        {Service::DELFRIEND, "delFriend", nobody},
        {Service::BLACKOP, "blackOp", &CommonMediator::respondToBlackOp},
        {Service::FRIENDCHANGE, "friendChange", &CommonMediator::respondToFriendChange},
        {Service::TOPCHANGE, "topChange", &MoneyMediator::pushed<&MoneyMediator::respondToTopChange>},
        {Service::MONEYCHANGE, "moneyChange", &MoneyMediator::pushed<&MoneyMediator::respondToMoneyChange>},
        {Service::PLAYERCHANGE, "playerChange", &MoneyMediator::respondToPlayerChange},
        {Service::LEAGUECHANGE, "leagueChange", &MoneyMediator::pushed<&MoneyMediator::respondToLeagueChange>},
        {Service::TODAYPRICECHANGE, "todayPriceChange", &MoneyMediator::respondToTodayPriceChange},
        {Service::HONORCHANGE, "honorChange", &MoneyMediator::respondToHonorChange},
        {Service::SAVADATA, "savaData", &MoneyMediator::respondToSavaData},
        {Service::PKSTATUS, "pkStatus", &MatchMediator::respondToPkStatus},
        {Service::PKSTART, "pkStart", &MatchMediator::respondToPkStart},
        {Service::PKERROR, "pkError", &MatchMediator::respondToPkError},
        {Service::PROPCHANGE, "propChange", &MoneyMediator::pushed<&MoneyMediator::respondToPropChange>},
        {Service::TASKCHANGE, "taskChange", &MoneyMediator::respondToTaskChange},
        {Service::TACTICALCHANGE, "tacticalChange", &MoneyMediator::respondToTacticalChange},
        {Service::SKILLCHANGE, "skillChange", &MoneyMediator::respondToSkillChange},
        {Service::EQULISTCHANGE, "equListChange", &MoneyMediator::pushed<&MoneyMediator::respondToEquListChange>},
        {Service::EQUADDCHANGE, "equAddChange", &MoneyMediator::pushed<&MoneyMediator::respondToEquAddChange>},
        {Service::EQUSYNSUC, "synSuc", &MoneyMediator::respondToSynSuc},
        {Service::HONORCHANGEALL, "honorChangeAll", &MoneyMediator::respondToHonorChangeAll},
        {Service::EQUUSE, "equUse", &MoneyMediator::respondToEquUse},
        {Service::SENDPKAPPLY, "sendPkApply", &CommonMediator::respondToSendPkApply},
        {Service::RECEIVEPKAPPLY, "receivePkApply", &CommonMediator::respondToReceivePkApply},
        {Service::RECEIVECANELPKAPPLY, "receiveCancelPkApply", &CommonMediator::respondToReceiveCancelPkApply},
        {Service::RECEIVEREFUSEPKAPPLY, "receiveRefusePkApply", &CommonMediator::respondToReceiveRefusePkApply},
        {Service::RECEIVEAGREEPKAPPLY, "receiveAgreePkApply", &CommonMediator::respondToReceiveAgreePkApply},
        {Service::RECEIVEPKAGREEERROR, "receivePkAgreeError", &CommonMediator::respondToReceivePkAgreeError},
        {Service::SENDINVITETEAM, "inviteFriendAddTeam", &CommonMediator::respondToInviteFriendAddTeam},
        {Service::RECEIVETEAMINVITE, "receiveInviteTeam", &CommonMediator::respondToReceiveInviteTeam},
        {Service::ACCEPTTEAMINVITE, "acceptInviteTeam", &CommonMediator::respondToAcceptInviteTeam},
        {Service::RECEIVEOPENTEAMGROUPROOM, "openTeamGroupRoom", &CommonMediator::respondToOpenTeamGroupRoom},
        {Service::SPEAKER, "chatSpeaker", &MsgMediator::respondToChatSpeaker},
        {Service::UPDATEMONEYTOP, "changeMoneyTop", &MsgMediator::respondToChangeMoneyTop},
        {Service::REPORT, "reportRes", &CommonMediator::respondToReportRes},
        {Service::UPDATELOGO, "updateTeamLogo", &DialogMediator::respondToUpdateTeamLogo},
        {Service::PROPSERVICELIST, "propServiceList", &MoneyMediator::respondToPropServiceList},
        {Service::WPGAMERESULT, "wpGameResult", &MatchMediator::respondToWpGameResult},
        {Service::USEPROP, "useProp", &NewsMediator::respondToUseProp},
        {Service::ONLINEGETAWARD, "onLineGetAward", &DialogMediator::respondToOnLineGetAward},
        {Service::SYSADVICEMSG, "sysAdviceMsg", &NewsMediator::respondToSysAdviceMsg},
        {Service::FLUSHPAGE, "flushPage", nobody},
        {Service::SYSTEMMSG, "systemMsg", &NewsMediator::respondToSystemMsg},
        {Service::ARENAREPROT, "receiveReport", &MatchMediator::respondToReceiveReport},
        {Service::ARENASHOWREPORT, "showReport", &MatchMediator::respondToShowReport},
        {Service::ARENASTARTPK, "startArenaPk", &MatchMediator::respondToStartArenaPk},
        {Service::PKCOMBINATIONREPORT, "combinationReport", &MatchMediator::respondToCombinationReport},
        {Service::EXTREMEPKOVER, "extremePKEnd", &MatchMediator::respondToExtremePKEnd},
        {Service::LEFTHOTNUM, "showHotNum", &NewsMediator::respondToShowHotNum},
        {Service::ACTIVITYCHANGE, "activityChange", &NewsMediator::respondToActivityChange},
        {Service::ACTIVITYLIST, "activityList", &NewsMediator::respondToActivityList},
        {Service::FAMOUSPKSTARTGAMEPUSH, "startGamePush", nobody},
        {Service::FAMOUSPKLOSE, "gameLose", &MatchMediator::respondToGameLose},
        {Service::FAMOUSPKWIN, "gameWin", &MatchMediator::respondToGameWin},
        {Service::INVITETOLEAGUE, "inviteToLeague", &CommonMediator::respondToInviteToLeague},
        {Service::RECEIVETOLEAGUE, "receiveToLeague", &CommonMediator::respondToReceiveToLeague},
        {Service::AGREEJOINLEAGUE, "agreeJoinLeague", &CommonMediator::respondToAgreeJoinLeague},
        {Service::DAYSIGN_ENTRY, "daySignEntry", &DialogMediator::respondToDaySignEntry},
        {Service::DAYSIGN_GETREWARD, "daySignGetReward", &DialogMediator::signedOrClaimed},
        {Service::DAYSIGN_SIGN, "daySignSign", &DialogMediator::signedOrClaimed},
        {Service::MYCOLLECTALLPLAYERS, "myCollectPlayers", &MoneyMediator::respondToMyCollectPlayers},
        {Service::PLAYERCARD_CHANGE, "playerCardChange", &MoneyMediator::respondToPlayerCardChange},
        {Service::WXSHARE_AWARD, "wxShare", &NewsMediator::respondToWxShare},
        {Service::ACT_SMWX_AWARD, "smWxShare", &NewsMediator::respondToShareAward},
        {Service::ACT_AUTUMN_WX, "autumnWxShare", &NewsMediator::respondToShareAward},
        {Service::RFIGHT_CHALLENGE, "rFightChallenge", &MatchMediator::respondToRFightChallenge},
        {Service::RFIGHT_MAINDATA, "rFightMain", &MatchMediator::respondToRFightMain},
        {Service::PUSHTEAMDRINKCHANGE, "teamDrinkChange", &NewsMediator::respondToTeamDrinkChange},
        {Service::PKStarFansService_showSupportMain, "pkstarFansServiceShowSupportMain", &NewsMediator::respondToFansSupportMain},
        {Service::PKStarFansService_showGroupMain, "pkstarFansServiceShowGroupMain", &NewsMediator::handToFans},
        {Service::PKStarFansService_showGroupVSMain, "pkstarFansServiceShowGroupVSMain", &NewsMediator::handToFans},
        {Service::PKStarFansService_showGroupFansVSMain, "pkstarFansServiceShowGroupFansVSMain", &NewsMediator::handToFans},
        {Service::PKStarFansService_showEnd, "pkstarFansServiceShowEnd", &NewsMediator::handToFans},
    };
    return rows;
}

void MessageTypes::connect(BaseMediator& mediator)
{
    for (const Row& row : all())
        row.connect(mediator);
}

}
