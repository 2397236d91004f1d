#pragma once

#include "platform/Value.h"

#include <string>

// Where the guide for new managers stands, from which club level each feature is open, and what screens hand over to each
// other. What tells of open screens ends with the login, the rest with the account.
struct RookieConst {
    // --- Steps of the guide, as the club's helpStep counts them ---
    static constexpr int guideGift = 2;
    static constexpr int money = 3;
    static constexpr int logo = 4;
    static constexpr int logoAward = 7;
    static constexpr int calti = 8;
    static constexpr int openCourt = 9;
    static constexpr int hat = 10;
    static constexpr int playerLevel = 11;
    static constexpr int scouts = 14;
    static constexpr int firePlayer = 18;
    static constexpr int learnTactical = 21;
    static constexpr int taskAward2 = 23;
    static constexpr int question1 = 24;
    static constexpr int question2 = 25;
    // The guided match goes from here …
    static constexpr int pk = 30;
    static constexpr int pkStart = 31;
    static constexpr int tacticlChange = 34;
    static constexpr int changePlayer = 36;
    static constexpr int useProp = 38;
    // … to here.
    static constexpr int taskAward5 = 40;
    static constexpr int talent = 45;
    static constexpr int question3 = 46;
    static constexpr int question4 = 47;
    static constexpr int level4 = 48;
    static constexpr int level5 = 52;
    static constexpr int takeOnEqu = 57;
    static constexpr int changeTalent = 62;
    static constexpr int pk2 = 68;
    static constexpr int level6 = 69;
    static constexpr int draft = 80;
    static constexpr int level7 = 81;
    static constexpr int level9 = 82;
    static constexpr int strong = 100;
    static constexpr int change = 101;
    static constexpr int level11 = 102;
    static constexpr int level13 = 104;

    // --- Club levels below which the guide waits ---
    static constexpr int upGrade6 = 6;
    static constexpr int upGrade7 = 7;
    static constexpr int upGrade9 = 9;
    static constexpr int upGrade11 = 11;
    static constexpr int upGrade13 = 13;

    // --- Club levels from which a feature is open; the texts in assets/words/ name them too, as "25级" ---
    static constexpr int kxlGameBtn = 2; // games of the real league, in the office
    static constexpr int draftMd = 6;
    static constexpr int immediatlyPk = 7;
    static constexpr int askBtn = 7; // the quiz
    static constexpr int equMd = 9; // the equipment workshop
    static constexpr int leagueBtn = 10;
    static constexpr int groupPkBtn = 11;
    static constexpr int trainCampMd = 11;
    static constexpr int swapMd = 12;
    static constexpr int wpGameBtn = 12; // tournaments; their further rooms: wpGameBtn2 to wpGameBtn4
    static constexpr int rFightMd = 13;
    static constexpr int jingjia = 13; // the player auction
    static constexpr int collectBtn = 14;
    static constexpr int npc = 15;
    static constexpr int willBtn = 15;
    static constexpr int kxlGameMd = 15; // the season, after the beginners' ladder
    static constexpr int wpGameBtn2 = 15;
    static constexpr int vireoMd = 16;
    static constexpr int famousMd = 17;
    static constexpr int ladderGameBtn = 20;
    static constexpr int arenaFightBtn = 20;
    static constexpr int ringBtn = 25;
    static constexpr int wpGameBtn3 = 30;
    static constexpr int wpGameBtn4 = 36;

    // --- What is going on ---
    static int step(); // where the manager's club stands in the guide
    static bool cardIsGuided(); // the guide leads through the cards of items and equipment: they stay where it puts them
    static bool& inPkModule; // the match is the open big module
    static bool& rookieMask; // the guide shows a step
    static int& rookieStep; // next step of the guide to the rings; 100: it does not run
    static bool& level25; // the guide to the rings is due
    static bool& trainSLevelTip;

    // --- Handed over ---
    static std::string& playerName; // whom the scouts have just signed
    static int& myteamType; // the roster shows: 0 the own players, 1 one player, 2 another club's
    static int& ringType; // the rings show: 0 the own, 1 another club's
    // For them: {tid, pid}, or the other club's TeamPlayerList.
    static Value& playerObj;
    static inline int okBtnPosx = 1, okBtnPosy = 1; // of the workshop's confirm button
};
