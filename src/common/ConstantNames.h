#pragma once

#include <string_view>

// Ids that several screens share with each other and with the server.
struct ConstantNames {
    // Activities
    static constexpr int Act_PlayerBid = 1;
    static constexpr int ACT_SINGLEDAY = 1;
    static constexpr int Act_Christmas = 2;
    static constexpr int Act_LotteryDraw = 5;
    static constexpr int ACT_Luck = 7;
    static constexpr int ACT_PKAUCT = 8;
    static constexpr int ACT_MatchQuiz = 9;
    static constexpr int ACT_SevenDayBag = 12;
    static constexpr int ACT_CDKey = 14;
    static constexpr int ACT_RewardQA = 15;
    static constexpr int ACT_BIGCHARGE = 16;
    static constexpr int ACT_Strong1 = 18;
    static constexpr int ACT_Strong2 = 19;
    static constexpr int ACT_FirstPay = 20;
    static constexpr int ACT_GAMEEND = 24;
    static constexpr int ACT_SUMMER = 25;
    static constexpr int ACT_WXSHARE = 26;
    static constexpr int ACT_AUTUMNDAY = 27;
    static constexpr int ACT_NATIONALDAY = 28;
    static constexpr int ACT_CONSUME = 30;
    static constexpr int ACT_CHARGE = 32;
    static constexpr int ACT_SHOP = 33;
    static constexpr int ACT_DAYCONSUME2 = 35;
    static constexpr int ACT_HALLOWEEN_TRAIN = 36;
    static constexpr int ACT_DAYCONSUME1 = 42;
    static constexpr int ACT_Auction = 44;
    static constexpr int ACT_HALLOWEEN = 200;
    static constexpr int ACT_THANKDAY = 203;
    static constexpr int ACT_Carnival = 204;

    // Items
    static constexpr int Prop_DraftCard = 101;
    static constexpr int Prop_ChangeTeamLogo = 102;
    static constexpr int Prop_ActivateBench = 103;
    static constexpr int Prop_ScoutRecallCard = 104;
    static constexpr int Prop_ResetTalent = 105;
    static constexpr int Prop_ChangeSecretary = 106;
    static constexpr int Prop_Trumpet = 109;
    static constexpr int Prop_ChangeTeamName = 110;
    static constexpr int Prop_SpyOnTactics = 114;
    static constexpr int Prop_XPlayerChange = 147;
    static constexpr int Prop_Heart = 160; // of the thanksgiving activity
    static constexpr int Prop_ClosedNeedle = 162;
    static constexpr int Prop_Medal = 171;
    static constexpr int Prop_ScoutCallMake = 172;
    static constexpr int Prop_ChangeCoachCard = 174;
    static constexpr int Prop_TacticalTrainCard = 175;
    static constexpr int Prop_TaskFinishCard = 176;
    static constexpr int Prop_HalloweenGrimace = 200;
    static constexpr int Prop_PACTCARD = 240;
    static constexpr int Prop_LaborBook = 308;
    static constexpr int Prop_BidToken = 309;

    // Stamina drinks
    static constexpr int Prop_SmallAppleWater = 134;
    static constexpr int Prop_MiddleAppleWater = 135;
    static constexpr int Prop_BigAppleWater = 136;
    static constexpr int Prop_SmallActionWater = 125;
    static constexpr int Prop_MiddleActionWater = 126;
    static constexpr int Prop_BigActionWater = 127;
    static constexpr int Prop_SmallMineralWater = 131;
    static constexpr int Prop_MiddleMineralWater = 132;
    static constexpr int Prop_BigMineralWater = 133;
    static constexpr int Prop_SmallSportsWater = 128;
    static constexpr int Prop_MiddleSportsWater = 129;
    static constexpr int Prop_BigSportsWater = 130;

    // Kinds of matches, as the records of a match and the match status name them
    static constexpr int League_Pk = 1;
    static constexpr int Timely_Pk = 2;
    static constexpr int Friends_Pk = 3;
    static constexpr int Kxl_Pk = 4;
    static constexpr int Cup_Pk = 5;
    static constexpr int Guide_Pk = 6;
    static constexpr int Enforce_Pk = 7;
    static constexpr int Multi_Pk = 8;
    static constexpr int Vireo_Pk = 9;
    static constexpr int Arena_Pk = 10;
    static constexpr int Group_Pk = 11;
    static constexpr int Ladder_Pk = 12;
    static constexpr int Limit_Pk = 13;
    static constexpr int Famous_Pk = 14;
    static constexpr int Athletics_Pk = 15;
    static constexpr int MAZE_Pk = 16;
    static constexpr int FamousGroup_Pk = 17;
    static constexpr int FamousWarmUp_Pk = 18;
    static constexpr int KxlLadder_Pk = 20; // the campaign's ladder for beginners
    static constexpr int RankFight_Pk = 21;
    static constexpr int StarFans_Pk = 22; // the fans' battle

    // The teams of the league; their players, logos and cards go by these ids
    static constexpr int First_Team = 101;
    static constexpr int Last_Team = 130;

    // The secretaries, and the logos that belong to no team
    static constexpr int First_Secretary = 101;
    static constexpr int Last_Secretary = 108;
    static constexpr int First_PersonalLogo = 151;
    static constexpr int Last_PersonalLogo = 195;

    // Limits, result codes and service keys
    static constexpr int Npc_TeamId = 8000; // the last id of a computer team; behind it come the clubs
    static constexpr std::string_view ErrorCode_101701 = "101701"; // a player's price has changed
    static constexpr std::string_view ErrorCode_PkVoteNum = "100273"; // the free votes of a match are used up
    static constexpr std::string_view Errorcode_102001 = "102001"; // the day list of the novice gift bag is out of date
    static constexpr int Service_13 = 13; // keys of Service::DELSERVICE
    static constexpr int Service_14 = 14;
    static constexpr int Service_15 = 15;

    // Tournaments
    static constexpr int WpGame_Quick1 = 101;
    static constexpr int WpGame_Quick2 = 102;
    static constexpr int WpGame_RapidFree = 115;
    static constexpr int WpGame_Equ1 = 117;
    static constexpr int WpGame_Equ3 = 118;
    static constexpr int WpGame_Player = 119;
    static constexpr int WpGame_Ball3 = 123;
    static constexpr int WpGame_Weekend = 125;
    static constexpr int WpGame_Ball1 = 126;
    static constexpr int WpGame_Stone = 127;
    static constexpr int WpGame_Equ2 = 130;
    static constexpr int WpGame_Ball2 = 131;
    static constexpr int WpGame_Quick3 = 140;
    static constexpr int WpGame_PlayerCard = 141;
};
