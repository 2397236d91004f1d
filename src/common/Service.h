#pragma once

// The message types that the client and the game server share. A request's answer comes back under the request's type;
// a push comes without one.
struct Service {
    // Login, club creation and the first load
    static constexpr int SAVADATA = 10; // the player catalogue
    static constexpr int EXISTSNAME = 11;
    static constexpr int RANDOMPLAYERS = 12;
    static constexpr int SAVETEAM = 13;
    static constexpr int LOGIN = 16;
    static constexpr int LOADERDATA = 1013;
    static constexpr int TESTSECONDLOCK = 1027;

    // Login, club creation and the first load: pushes
    static constexpr int OVERMAX = -3; // the server is full
    static constexpr int MYTEAM = 14; // the same number as VIEWTEAM
    static constexpr int FRIENDLIST = 45;
    static constexpr int MYTALENT = 151;
    static constexpr int PROP = 291;
    static constexpr int GAMEDATA = 1000;

    // Used by several screens
    static constexpr int KXLPLAYERFIVEDAYDATA = 7; // a player's last real games
    static constexpr int PLAYERPRICECHANGE = 9;
    static constexpr int VIEWTEAM = 14;
    static constexpr int DELSERVICE = 1015; // stops one kind of push; its keys are ConstantNames::Service_13 and the like

    // Main hub
    static constexpr int REPORT = 56;
    static constexpr int INVITETOLEAGUE = 87;
    static constexpr int AGREEJOINLEAGUE = 89;
    static constexpr int REFUSEJOINLEAGUE = 90;
    static constexpr int SEND_DVICEID = 120;
    static constexpr int SendSwapApply = 173;
    static constexpr int CancelSwapApply = 175;
    static constexpr int AgreeSwapApply = 177;
    static constexpr int RefuseSwapApply = 178;
    static constexpr int PROPSERVICELIST = 293;
    static constexpr int SENDPKAPPLY = 371;
    static constexpr int CANCELPKAPPLY = 372;
    static constexpr int AGREEPKAPPLY = 373;
    static constexpr int REFUSEPKAPPLY = 374;
    static constexpr int ONLINEGETAWARD = 630;
    static constexpr int ACTIVITYLIST = 631;
    static constexpr int SYSSETTING = 650;
    static constexpr int ARENASHOWREPORT = 685;
    static constexpr int SENDINVITETEAM = 705;
    static constexpr int ACCEPTTEAMINVITE = 707;
    static constexpr int UPDATEMONEYTOP = 1002;
    static constexpr int UPDATELOGO = 1004;
    static constexpr int LEFTHOTNUM = 1012;
    static constexpr int SETTINGSECONDLOCK = 1026;
    static constexpr int CLEARSECONDPWD = 1028;
    static constexpr int WXSHARE_AWARD = 1141;
    static constexpr int ACT_SMWX_AWARD = 1142;
    static constexpr int DAYSIGN_ENTRY = 1200;
    static constexpr int DAYSIGN_SIGN = 1201;
    static constexpr int DAYSIGN_GETREWARD = 1202;
    static constexpr int MYCOLLECTALLPLAYERS = 1478;
    static constexpr int UNSAY = 8009; // a moderator's word on a club's right to chat
    static constexpr int ACT_AUTUMN_WX = 8015; // the same number as ACT_AUTUMN_BUFF

    // Main hub: pushes
    static constexpr int FRIENDCHANGE = 55;
    static constexpr int RECEIVETOLEAGUE = 88;
    static constexpr int AcceptSwapApply = 174;
    static constexpr int AcceptCancelApply = 176;
    static constexpr int AcceptRefuseApply = 179;
    static constexpr int SwapRoomBeginSwap = 192;
    static constexpr int RECEIVEPKAPPLY = 375;
    static constexpr int RECEIVECANELPKAPPLY = 376;
    static constexpr int RECEIVEREFUSEPKAPPLY = 377;
    static constexpr int RECEIVEAGREEPKAPPLY = 378;
    static constexpr int RECEIVEPKAGREEERROR = 379;
    static constexpr int ARENAREPROT = 686;
    static constexpr int ARENASTARTPK = 688;
    static constexpr int PKCOMBINATIONREPORT = 704;
    static constexpr int RECEIVETEAMINVITE = 706;
    static constexpr int RECEIVEOPENTEAMGROUPROOM = 708;
    static constexpr int FAMOUSPKSTARTGAMEPUSH = 1045;
    static constexpr int FAMOUSPKLOSE = 1046;
    static constexpr int FAMOUSPKWIN = 1048;
    static constexpr int PLAYERCARD_CHANGE = 1477;
    static constexpr int TODAYPRICECHANGE = 3000; // the catalogue has new prices
    static constexpr int TOPCHANGE = 3001; // the salary cap
    static constexpr int MONEYCHANGE = 3002;
    static constexpr int SKILLCHANGE = 3003; // in the match that is on
    static constexpr int PLAYERCHANGE = 3004;
    static constexpr int LEAGUECHANGE = 3005;
    static constexpr int PKSTATUS = 3006;
    static constexpr int PROPCHANGE = 3007;
    static constexpr int TASKCHANGE = 3008;
    static constexpr int TACTICALCHANGE = 3009;
    static constexpr int EQUADDCHANGE = 3012;
    static constexpr int EQULISTCHANGE = 3013;
    static constexpr int HONORCHANGE = 3014;
    static constexpr int HONORCHANGEALL = 3015;
    static constexpr int ACTIVITYCHANGE = 3016;
    static constexpr int PUSHTEAMDRINKCHANGE = 3023;
    static constexpr int SYSADVICEMSG = 4001;
    static constexpr int FLUSHPAGE = 8000;
    static constexpr int SYSTEMMSG = 8012;

    // Roster and lineup
    static constexpr int SAVELINEUP = 17;
    static constexpr int FIREPLAYER = 27;
    static constexpr int ADDTEAMDRINK = 58;
    static constexpr int ACTIVEPOS = 1001;
    static constexpr int UNORLOCKPLAYER = 1056;
    static constexpr int HireRoom = 1520;
    static constexpr int RoomPlayerInfo = 1521;
    static constexpr int SwapRoomPlayer = 1522;

    // Tactics, coaches and training camp
    static constexpr int TACTICALLIST = 15;
    static constexpr int STUDYTACTICAL = 28;
    static constexpr int DEFAULTTACTICAL = 29;
    static constexpr int MYCOACHLIST = 1016;
    static constexpr int SPECIALTRAINMAIN = 1430;
    static constexpr int STARTSPECIALTRAIN = 1431;
    static constexpr int BUYSPECIALTRAINNUM = 1432;
    static constexpr int REDUCESPECALTRAINTIME = 1433;
    static constexpr int CHANGESPECALTRAINBOSS = 1434;
    static constexpr int COACH_MAINDATA = 1500;
    static constexpr int COACH_COMMISSION = 1501;
    static constexpr int COACH_CANCEL = 1502;
    static constexpr int COACH_USECARD = 1503;

    // Tactics, coaches and training camp: pushes
    static constexpr int HIRECOACH = 1017;
    static constexpr int CHANGECOACH = 1018;
    static constexpr int BEGINTRAINCOACH = 1019;
    static constexpr int FINISHTRAINCOACH = 1020;

    // Matches
    static constexpr int PKSTART = 251;
    static constexpr int PKTECHSTAT = 252;
    static constexpr int PKCHANGETACTICAL = 253;
    static constexpr int PKCHANGEPLAYER = 254;
    static constexpr int PKVOTE = 257;
    static constexpr int PKEXITVIEW = 258;
    static constexpr int PKAPPLYSTOP = 261;

    // Matches: pushes
    static constexpr int PKERROR = 250;
    static constexpr int PKSIMPLEINFO = 255;
    static constexpr int PKROUNDINFO = 256;
    static constexpr int PKREPORT = 260;
    static constexpr int PKCOMBINATIONSCOREDETAIL = 703;

    // Season campaign
    static constexpr int PKNPC = 314;
    static constexpr int PKVIREOTEAM = 315;
    static constexpr int KXLGAMEBEGIN = 318;
    static constexpr int LEAGUEGAMESELECTTEAM = 571;
    static constexpr int LEAGUEGAMESHOWFIXTURES = 572;
    static constexpr int LEAGUEGAMESHOWMAIN = 573;
    static constexpr int LEAGUEGAMESTART = 575;
    static constexpr int LEAGUEGAMESTARTPOSTSEASON = 576;
    static constexpr int LEAGUEGAMEREBACK = 577;
    static constexpr int LEAGUEGAMEPOSTSEASONSTART = 578;
    static constexpr int LEAGUEGAMERESTARTPOSTSEASION = 579;
    static constexpr int LEAGUEGAMESTARTWCMODE = 580;
    static constexpr int LEAGUEGAMESTARTVIREOTEAM = 581;
    static constexpr int LEAGUERESTARTWCMODE = 582;

    // Season campaign: pushes
    static constexpr int SHOWNPC = 313;
    static constexpr int LEAGUEGAMEPOSTSEASON = 574;
    static constexpr int KXLGAMEMAINDATA = 583;

    // Player trading and transfer market
    static constexpr int SwapDeskList = 171;
    static constexpr int SwapExitHall = 172;
    static constexpr int SwapCreateRoom = 181;
    static constexpr int JoinSwap = 182;
    static constexpr int ExitSwapRoom = 183;
    static constexpr int KickSwapRoom = 184;
    static constexpr int StartSwap = 185;
    static constexpr int ViewSwap = 186;
    static constexpr int SwapDragPlayer = 187;
    static constexpr int AgreeSwap = 188;
    static constexpr int OkSwap = 191;
    static constexpr int TRADELIST = 271;
    static constexpr int MYTRADEPLAYER = 272;
    static constexpr int SENDTRADE = 273;
    static constexpr int CANCELTRADE = 274;
    static constexpr int BUYPLAYER = 275;
    static constexpr int TRADELOG = 276;
    static constexpr int NEWSWAPLIST = 1081;
    static constexpr int NEWSWAPSELL = 1082;
    static constexpr int NEWSWAPUPDATE = 1083;
    static constexpr int NEWSWAPDEL = 1084;

    // Player trading and transfer market: pushes
    static constexpr int SwapDeskChange = 180;
    static constexpr int CancelSwap = 189;
    static constexpr int SwapPlayerChange = 190;
    static constexpr int SwapSucess = 193;

    // Scouts, draft and auctions
    static constexpr int FREEMARKET = 25;
    static constexpr int SIGNPLAYER = 26;
    static constexpr int DRAFTROOMLIST = 37;
    static constexpr int INTODRAFT = 38;
    static constexpr int LOOKONDRAFT = 39;
    static constexpr int EXITDRAFTHOUSE = 40;
    static constexpr int EXITDRAFTROOM = 41;
    static constexpr int DRAFTSELECTPLAYER = 42;
    static constexpr int DRAFTSELECTCARD = 50;
    static constexpr int DRAFTADVANCE = 52;
    static constexpr int VIEWOTHERSCOUT = 53;
    static constexpr int SCOUTSLOGLIST = 1014;
    static constexpr int AUCTIONPLAYERENTRY = 1021;
    static constexpr int AUCTIONPLAYERBID = 1022;
    static constexpr int AUCTIONMYBID = 1023;
    static constexpr int AUCTIONPLAYERSIGNUP = 1024;

    // Scouts, draft and auctions: pushes
    static constexpr int DRAFTHOUSECHANGE = 43;
    static constexpr int DRAFTROOMCHANGE = 44;
    static constexpr int DRAFTCARDCHANGE = 51;
    static constexpr int AUCTIONPLYERRFLUSH = 1025;
    static constexpr int GUIDEDRAFT = 3025;

    // Shop, bag, equipment workshop and recharge
    static constexpr int BUY = 294;
    static constexpr int USEPROP = 295;
    static constexpr int THROWPROP = 296;
    static constexpr int BUYEQU = 297;
    static constexpr int CONVERTEQU = 298;
    static constexpr int HANDSELPROP = 299;
    static constexpr int MYEQU = 520;
    static constexpr int EQUPP = 521;
    static constexpr int EQUUSE = 522;
    static constexpr int EQUDOWN = 523;
    static constexpr int DELEQU = 524;
    static constexpr int EQUCHANGE = 525;
    static constexpr int EQUORANGE = 526;
    static constexpr int EQUSYN = 527;
    static constexpr int EQUSTONE = 529;
    static constexpr int EQUDIS = 530;
    static constexpr int CHANGENAME = 1006;
    static constexpr int HALLOWEEN_USE = 5012;

    // Shop, bag, equipment workshop and recharge: pushes
    static constexpr int EQUSYNSUC = 528;
    static constexpr int INAPPOVER = 1096;

    // Chat and friends
    static constexpr int SPEAK = 24;
    static constexpr int ADDFRIEND = 46;
    static constexpr int BLACKOP = 47;
    static constexpr int DELFRIEND = 48;
    static constexpr int FRIENDCHANGESTR = 57;
    static constexpr int CHATOPEN = 59;
    static constexpr int SHOWTEAMINFO = 1003;
    static constexpr int FRIENDONLINE = 1008;

    // Chat and friends: the channels, both ways
    static constexpr int WORLD = 19;
    static constexpr int DRAFT = 20;
    static constexpr int PK = 21;
    static constexpr int LEAGUE = 22;
    static constexpr int PRIVATE = 23;
    static constexpr int TRADE = 170;
    static constexpr int FansSupportPK = 194;
    static constexpr int TEAM = 4004;
    static constexpr int TEAMFAMOUS = 4006;

    // Chat and friends: pushes
    static constexpr int LEAGUECHAT = 83;
    static constexpr int SPEAKER = 3010;
    static constexpr int ACHIEVE = 4000;
    static constexpr int SWAP = 4002;
    static constexpr int SYS = 4003;

    // Club office and information screens
    static constexpr int MONEYFKLIST = 103;
    static constexpr int MONEYFPLIST = 104;
    static constexpr int EXPLIST = 105;
    static constexpr int MYFIXTURES = 107;
    static constexpr int PLAYERCHANGELIST = 108;
    static constexpr int PROPCHANGELIST = 109;
    static constexpr int EQUCHANGELIST = 110;
    static constexpr int KXLTEAMDATA = 111;
    static constexpr int PLAYERCARDLIST = 116;
    static constexpr int STUDYTALENT = 152;
    static constexpr int CLEARTALENT = 153;
    static constexpr int PKHISTORY = 311;
    static constexpr int PKHISTORYDETAIL = 312;
    static constexpr int MYPLAYERGAMEDATA = 316;
    static constexpr int MYPLAYERDATARESET = 317;
    static constexpr int ENTERSECANSWER = 361;
    static constexpr int STARTANSWER = 362;
    static constexpr int CHANGETITLE = 621;
    static constexpr int UPDATESEC = 1005;
    static constexpr int CHANGETEAMTALENT = 1007;
    static constexpr int KXLGAMEINFO = 2001;
    static constexpr int KXLGAMEDATA = 2002;

    // Club leagues and league war
    static constexpr int CHECKLEAGUENAME = 60;
    static constexpr int CREATELEAGUE = 61;
    static constexpr int LEAGUELIST = 62;
    static constexpr int MEMBERLIST = 63;
    static constexpr int SERVICELIST = 64;
    static constexpr int LOGLIST = 65;
    static constexpr int LEAGUEINFO = 66;
    static constexpr int UPLEAGUEWORD = 67;
    static constexpr int UPLEAGUENOTICE = 68;
    static constexpr int APPLYLEAGUE = 69;
    static constexpr int INVITELEAGUE = 70;
    static constexpr int OKJOIN = 71;
    static constexpr int NOJOIN = 72;
    static constexpr int CANCELJOIN = 73;
    static constexpr int ACCEPTJOIN = 74;
    static constexpr int APPLYLIST = 75;
    static constexpr int KICKLEAGUE = 76;
    static constexpr int EXITLEAGUE = 77;
    static constexpr int GIVEPOS = 78;
    static constexpr int APPLYLOG = 79;
    static constexpr int MONEYLEAGUE = 80;
    static constexpr int GIVEMONEY = 81;
    static constexpr int LEAGUEUP = 82;
    static constexpr int LEAGUECHANGELOGO = 85;
    static constexpr int LEAGUECHANGENAME = 86;
    static constexpr int LEAGUEPK_GETREWARD = 301;
    static constexpr int LEAGUESHOP = 1121;
    static constexpr int LEAGUEBUY = 1122;
    static constexpr int LEAGUEPKMAIN = 1410;
    static constexpr int LEAGUESIGHLIST = 1411;
    static constexpr int LEAGUEPKSELECTTARGETLEAGUE = 1412;
    static constexpr int LEAGUEPKLAUNCHPK = 1413;
    static constexpr int LEAGUEPKLAUNCHPK_CANCEL = 1414;
    static constexpr int LEAGUEPKDEFENDPK = 1415;
    static constexpr int LEAGUEPKSEEDETAIL = 1417;
    static constexpr int LEAGUERECOVER = 1418;
    static constexpr int LEAGUEPKRECORD = 1424;
    static constexpr int LEAGUEPK_CLEANLISTEN = 1426;

    // Club leagues and league war: pushes
    static constexpr int LEAGUEPK_TOPICLEAGUE = 1416;
    static constexpr int LEAGUEPK_RECEIVE_AWARD = 1425;

    // Tournaments, ladder, rank fight and arena
    static constexpr int WPGAMEHALL = 551;
    static constexpr int WPGAMEEXITHALL = 552;
    static constexpr int WPGAMESIGN = 553;
    static constexpr int WPGAMEEXITGAME = 554;
    static constexpr int WPGAMEWAITING = 555;
    static constexpr int WPGAMEVIEWPKLIST = 559;
    static constexpr int LADDERENTRY = 1150;
    static constexpr int LADDERJOINGAME = 1151;
    static constexpr int LADDERGIVEUPLEVEL = 1152;
    static constexpr int VERSUS_DATA = 1490;
    static constexpr int VERSUS_LEVELIN = 1491;
    static constexpr int VERSUS_TRAIN = 1492;
    static constexpr int VERSUS_CLEARTIME = 1493;
    static constexpr int VERSUS_PLAYERTIME = 1494;
    static constexpr int VERSUS_BEGIN = 1495;
    static constexpr int VERSUS_RANK = 1496;
    static constexpr int VERSUS_CARD = 1497;
    static constexpr int RFIGHT_MAINDATA = 1510;
    static constexpr int RFIGHT_BLESS = 1511;
    static constexpr int RFIGHT_RANK = 1512;
    static constexpr int RFIGHT_CHALLENGE = 1513;
    static constexpr int RFIGHT_CONVERT = 1514;
    static constexpr int RFIGHT_CLEARTIME = 1515;
    static constexpr int RFIGHT_ADDBLESS = 1516;

    // Tournaments, ladder, rank fight and arena: pushes
    static constexpr int WPGAMEHALLCHANGE = 556;
    static constexpr int WPGAMEWAITCHANGE = 557;
    static constexpr int WPGAMERESULT = 558;

    // Match hall and famous challenge
    static constexpr int SHOWTABLE = 30;
    static constexpr int CREATETABLE = 31;
    static constexpr int JOINTABLE = 32;
    static constexpr int EXITTABLE = 33;
    static constexpr int SHUTPKHALL = 36;
    static constexpr int FOCEPK = 380;
    static constexpr int PKCOMBINATIONTABLELIST = 691;
    static constexpr int PKCOMBINATIONCREATETABLE = 692;
    static constexpr int PKCONBINATIONSHOWROOM = 693;
    static constexpr int PKCONBINATIONJOINROOM = 694;
    static constexpr int PKCONBINATIONSTARTREADY = 695;
    static constexpr int PKCONBINATIONCANCELREADY = 696;
    static constexpr int PKCONBINATIONEXITROOM = 697;
    static constexpr int PKCONBINATIONKICKUSER = 700;
    static constexpr int PKCONBINATIONQUICKJOIN = 701;
    static constexpr int PKCONBINATIONSATRTPK = 702;
    static constexpr int FAMOUSPKREADY = 1039;
    static constexpr int FAMOUSPKCANCEL = 1040;
    static constexpr int FAMOUSPKEXITROOM = 1041;
    static constexpr int FAMOUSPKKICK = 1042;
    static constexpr int FAMOUSPKHEADMANSORT = 1043;
    static constexpr int FAMOUSPKSTARTGAME = 1044;
    static constexpr int FAMOUSPKDISMISSTROOM = 1047;
    static constexpr int FAMOUSPK_WARMUP_ENTRY = 1300;
    static constexpr int FAMOUSPK_WARMUP_START = 1301;
    static constexpr int FAMOUSPK_GROUPLIST = 1302;
    static constexpr int FAMOUSPK_CREATEROOM = 1303;
    static constexpr int FAMOUSPK_JOINROOM = 1304;
    static constexpr int FAMOUSPK_QUITROOM = 1305;
    static constexpr int FAMOUSPK_KICK = 1306;
    static constexpr int FAMOUSPK_READY = 1307;
    static constexpr int FAMOUSPK_READY_CANCLE = 1308;
    static constexpr int FAMOUSPK_SHOW_REWARD = 1309;
    static constexpr int FAMOUSPK_GET_REWARD = 1310;
    static constexpr int FAMOUSPK_INVITE_FRIENT = 1312;
    static constexpr int FAMOUSPK_GROUPSTART = 1313;
    static constexpr int FAMOUSPK_POSSWAP = 1314;

    // Match hall and famous challenge: pushes
    static constexpr int FLUSHUSER = 34;
    static constexpr int FLUSHTABLE = 35;
    static constexpr int PKCONBINATIONTABLECHANGE = 698;
    static constexpr int PKCONBINATIONROOMCHANGE = 699;
    static constexpr int FAMOUSPK_SHOW_GROUPLIST = 1311;
    static constexpr int FAMOUSPK_ROOM_MSG = 3018;
    static constexpr int FAMOUSPK_TABLE_MSG = 3019;
    static constexpr int FAMOUSPK_KICKED = 3020;
    static constexpr int FAMOUSPK_REWARD_MSG = 3021;
    static constexpr int FAMOUSPK_BEEN_INVITED = 3022;

    // Challenge hall, super teams and extreme challenge
    static constexpr int VIREOTEAMSTART = 660;
    static constexpr int UPDATEVIREOTEAMSTEP = 661;
    static constexpr int GETVIREOTEAMAWARD = 662;
    static constexpr int VIREOTEAMSTARTPK = 663;
    static constexpr int VIREOTEAMSTARTTRAIN = 664;
    static constexpr int VIREOTEAMENDTRAIN = 665;
    static constexpr int VIREOTEAMFINISHTRAIN = 666;
    static constexpr int VIREOTEAMADDVAL = 667;
    static constexpr int VIREOTEAMRESET = 668;
    static constexpr int VIREOTEAMMYSTART = 670;
    static constexpr int VIREOTEAMSELECTPLAYER = 671;
    static constexpr int VIREOTEAMSETSTATUS = 672;
    static constexpr int EXTREMEPKENTRY = 901;
    static constexpr int EXTREMEPKSTART = 902;
    static constexpr int EXTREMEPKGIVEUP = 903;
    static constexpr int EXTREMEPKADDPOWER = 904;
    static constexpr int EXTREMEPKCOMPLETE = 905;
    static constexpr int EXTREMEPKPAY = 907;
    static constexpr int FAMOUSPK_ASKIF_HAVE_REWARD = 1315;

    // Challenge hall, super teams and extreme challenge: pushes
    static constexpr int EXTREMEPKOVER = 906;

    // Player cards and aura rings
    static constexpr int COLLECTPLAYER_TEAMID = 1471;
    static constexpr int COLLECT_PLAYERPID = 1472;
    static constexpr int COLLECT_PLAYERCARD = 1473;
    static constexpr int COLLECT_FUSION = 1474;
    static constexpr int COLLECT_MAKE = 1475;
    static constexpr int RINGLIST = 1560;
    static constexpr int RINGOPERATE = 1561;
    static constexpr int RINGMERGEMANY = 1563;
    static constexpr int RINGSEARCH = 1564;
    static constexpr int RINGSEARCHEND = 1565;

    // Player cards and aura rings: pushes
    static constexpr int COLLECTPLAYER_PUSHCARDS = 1476;

    // Rankings, hall of fame, achievements and match quiz
    static constexpr int FAMOUSLEAGUEINFO = 84;
    static constexpr int RANKTEAM = 101;
    static constexpr int RANKLEAGUE = 102;
    static constexpr int FAMOUS = 106;
    static constexpr int FAMOUSCOMMON = 112;
    static constexpr int getHonor = 620;
    static constexpr int MATCHQUIZINDEX = 1070;
    static constexpr int MATCHQUIZSTART = 1071;

    // Rankings, hall of fame, achievements and match quiz: pushes
    static constexpr int FAMOUSCOMMONB = 113;

    // Tutorial and missions
    static constexpr int TASKLIST = 351;
    static constexpr int TASKCOMPLETE = 352;
    static constexpr int GUIDE = 1009;
    static constexpr int PASSNEW = 1011;

    // Events and activities
    static constexpr int SHOWLUCK = 632;
    static constexpr int GETLUCKPROP = 633;
    static constexpr int NOVICEBAGDAYLIST = 634;
    static constexpr int NOVICEBAGGETAWARD = 635;
    static constexpr int ACT_AUTUMN_LOTTERY = 1031;
    static constexpr int SINGLE_BLESS = 1032;
    static constexpr int ACT_AUTUMN_MAIN_LOTTERY = 1054;
    static constexpr int NEWSHOWACTIVEINFO = 1120;
    static constexpr int ACTGAMEENDDATA = 1137;
    static constexpr int ACTGAMEENDADD = 1138;
    static constexpr int PKStarFansService_showMain = 1530;
    static constexpr int PKStarFansService_showGroupDonateRank = 1535;
    static constexpr int PKStarFansService_showGroupVSReadyList = 1537;
    static constexpr int PKStarFansService_showFansGetMoneyfkRank = 1538;
    static constexpr int PKStarFansService_supportPlayer = 1540;
    static constexpr int PKStarFansService_supportGroup = 1541;
    static constexpr int PKStarFansService_donateMoney = 1542;
    static constexpr int ACT_AUTUMN_PKAREA = 5001;
    static constexpr int HALLOWEEN_INFO = 5010;
    static constexpr int SINGLE_PLAYER_INFO = 5022;
    static constexpr int Auction_Info = 5032;
    static constexpr int Auction_Prop = 5033;

    // Events and activities: pushes
    static constexpr int GETACTIVEAWARD = 601;
    static constexpr int HOLIDAYLOTTERYDRAWPUSH = 1055;
    static constexpr int ACT_SENDSTRONG = 1139;
    static constexpr int ACT_STORNGREWARD = 1140;
    static constexpr int PKStarFansService_showSupportMain = 1531;
    static constexpr int PKStarFansService_showGroupMain = 1532;
    static constexpr int PKStarFansService_showGroupVSMain = 1533;
    static constexpr int PKStarFansService_showGroupFansVSMain = 1534;
    static constexpr int PKStarFansService_showEnd = 1536;
    static constexpr int topicVS = 1550; // the same number as topicStarFansGroupVSMT
    static constexpr int topicStarFansGroupVSMT = 1550;
    static constexpr int topicVSList = 1551;
    static constexpr int topicVSListFinishRound = 1553;
    static constexpr int ACTGAMETIME = 3024;
    static constexpr int topicStarFansGroupFansVSMT = 3027;
    static constexpr int ACT_AUTUMN_PKAREA_GIFT = 5000;
    static constexpr int ACT_NATION_GET_ACTIVE = 5006;
    static constexpr int ACT_NATION_ACTIVE = 5007;
    static constexpr int HALLOWEEN_GET_GIFT = 5011;
    static constexpr int SINGLE_CARD_CHANGE = 5021;
    static constexpr int Auction_Current = 5030;
    static constexpr int Auction_Update = 5031;
    static constexpr int ACT_AUTUMN_BUFF = 8015;
};
