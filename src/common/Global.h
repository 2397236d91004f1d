#pragma once

#include "platform/Value.h"

#include <string>

class ChatData;
class Container;
class Facade;
class Mediator;
class Module;
class Stage;
class SysAtvData;
class TeamData;

// The stores that a build is made for, and the devices, as servers and SDKs number them.
namespace channel {
inline constexpr int own = 1, nd91 = 2, pp = 4, uc = 5, downjoy = 6, iosEdition = 7, publishing = 8, wandoujia = 10,
                     qihoo360 = 11, xiaomi = 12, muMaYi = 13, baoRuan = 14, youxiduo = 15, zen365 = 16, site2324 = 17, baidu = 18;
}
namespace device {
inline constexpr int ios = 1, android = 2;
}

// What the whole client knows of itself: the channel and the device, the server and the login, the language file, the
// manager's club and whether a match runs. Anybody reads and writes it directly; everything happens on one thread.
// What a new login or another account forgets is a reference to its holder. The state of a module does not belong here.
struct Global {
    // --- The build ---
    static constexpr int versionCode = 12; // sent with every request
    static constexpr int debug = 1;
    static constexpr bool qHead = true; // heads on cards are 87 by 87
    static constexpr bool loadFromSWC = true; // pictures of players and items come from the art, not from single files
    static constexpr int finger = 100; // gap between the touch and a tip beside it
    static constexpr int mainHeight = 640;
    static constexpr int screeHeight = 640;

    // --- Channel and device ---
    static inline int flg = channel::own;
    static inline int deviceType = device::ios;
    static inline std::string versionLogin;
    static inline std::string youxiduoVer;
    static inline bool internet = true; // false: a test build that uses the pages of a local server
    static inline bool appJB = false;
    static Ref<Container> engine; // the application (PadTest): panels, dialogs and the login screen
    static Ref<Stage> stage;
    static inline List<Value> loaderArr; // every art library that was started to load in this run
    static inline Value macInfoReq; // the form of the device report

    // --- The screen ---
    static inline int mainWidth = 960; // of a panel; 1136 on the tall phone, as the two below
    static inline int screeWidth = 960;
    static inline int mobileW = 960;
    static inline int mobileH = 640;
    static inline int mainX = 0, mainY = 0;
    static inline int XengineOffeset = -88, YengineOffeset = 0;

    // --- Server and login ---
    static inline std::string serverIp;
    static inline int serverPort = 8038;
    static inline int shardId = 100;
    static inline std::string userId, time, key;
    static inline std::string web; // base address of the account server
    static inline std::string loginURL, regURL, shardURL;
    static inline std::string getRamdonURL, ramdonRegURL;
    static inline std::string LoginURL91, LoginURLUC, LoginURL5P, LoginURL_WDJ, LoginURL_360;
    static inline std::string LAN_selectURL, LAN_gameURL, LAN_loginURL, LAN_regURL;
    static inline std::string bbsUrl;

    // --- What the channels' logins left ---
    static inline std::string sessionID, ucSid, _5PlomSign, _5PlomToken, _wdjUID, _wdjToken;
    static inline double uin = 0;
    static inline bool guest = false;
    static inline std::string _360AuthCode, _360Token, _360refreshCode, _360qihooId;
    static inline std::string xiaomiUID, xiaomiLoginInfo, antLoginInfo;
    static inline bool aneHaveInit = false, haveUpdateCheck91 = true, _91puase = true;

    // --- Commands of the native bridge ---
    static constexpr const char* login = "login";
    static constexpr const char* guest_login = "guest_login";
    static constexpr const char* account_change = "account_change";
    static constexpr const char* infomation = "infomation";
    static constexpr const char* updata = "updata";
    static constexpr const char* feedback = "feedback";
    static constexpr const char* bbs = "bbs";
    static constexpr const char* friends = "friends";
    static constexpr const char* _91place = "_91place";
    static constexpr const char* showToolBar = "showToolBar";
    static constexpr const char* invite = "invite";
    static constexpr const char* share = "share";
    static constexpr const char* tokenId = "tokenId";
    static constexpr const char* updataSWF = "updataSWF";
    static constexpr const char* ppUserCenter = "center";
    static constexpr const char* ppLogOut = "pplogout";

    // --- Notifications ---
    static constexpr const char* SOCKETEVENT = "socketEvent";
    static constexpr const char* SENDMODULE = "sendModule";
    static constexpr const char* NETERROR = "netError";
    static constexpr const char* BEREMOVE = "beRemove";

    // --- The language file ---
    static inline Value langObject; // one table a module, named after it with "Word" behind
    static inline Value publicWord {{"FontSize", 14}};
    static inline Value ErrorCode; // a server's result code to what the manager reads
    static inline Value versionConfig = Value::emptyTable(), yuanVersion;
    static inline std::string lang = "zh-cn";
    static inline Value actObj = Value::emptyTable();
    static inline bool isCache = false;
    // A shared word, one of a module's table ("TaskWord"), or an error's text; empty when the file lacks it.
    static std::string word(std::string_view key);
    static std::string word(std::string_view table, std::string_view key);
    static std::string error(std::string_view code);

    // --- The club ---
    static Ref<TeamData>& myTeamInfo; // none until the first load
    static inline double myTeamId = -1;
    static std::string& myHonorIds;
    static int& topMoney; // the salary cap
    static int &totalSalary, &totalAttack, &totalDefend;
    static double& totalMarketPrice;
    static int& initMaxPlayer;
    static inline double teamDrinkNum = 0;
    static std::string& wareHouseTime; // until when the resting room is rented; empty: it is not
    static inline std::string gameDate;
    static inline std::string leagueTopic; // the notice of the club's league, as the load told
    static bool& hasTask;
    static List<Ref<SysAtvData>>& activityArr;
    static Value& quickTipObj;
    static List<Ref<ChatData>>& chatArr;
    static int& giftStep;
    static double& giftLessTime;
    static inline bool mainAutoShowDaySign = true;
    static int& cityScrollHpos;
    static bool isOpenRoom() { return !wareHouseTime.empty(); }

    // --- Panels ---
    static Ref<Facade> facade; // the shell's
    static Ref<Mediator> mediator;
    static Ref<Container> main; // the panel shown now
    static Ref<Module> centerMain, chatMain, pkMain;
    static inline unsigned tempTimeId = 0;
    static inline bool socketHaveDisconnet = false;
    static inline bool haveShowChatOnce = false;

    // --- The running match ---
    static bool& isPkNow;
    static int& pkType;
    // These outlive a reconnect, but not the account.
    static bool &isPkSleep, &changePos, &tactivalPK;
    static Value& tacticalObj;
    static bool &RFightPk, &VireoRankFightOpen, &initiate, &firstRFightBuy;
    static Value& rfMainData;
    static double& rfTime; // when a challenge of the rank fight was accepted, by Clock
    static int& npcGameSpeed; // how fast the matches of the campaign play
    static inline int WXshareType = 0;
    static inline int kxlVip = 0;

    // Forgets what belongs to one login; the channel, the device, the server and the language stay.
    static void init();
    // Takes the addresses from the build's settings. Once, at the start.
    static void readSettings();
};
