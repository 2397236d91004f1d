#include "game/modules/road.h"

#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/SoundUtil.h"
#include "display/Sight.h"
#include "engine/channels/ShareTool.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/PkMediator.h"
#include "practice/Matches.h"
#include "practice/Messages.h"
#include "records/club.h"
#include "standin.h"

using namespace practice;

namespace {

using Heard = std::vector<std::string>;

// The manager's club, away at club 9020. The match stands still between the plays that a test asks for.
struct InAMatch : OnTheRoad {
    InAMatch()
    {
        club.team().set("config", R"({"s4": 0})");
        logIn();
        act({"pass 2"});
    }

    void watch(Fixture fixture = {})
    {
        fixture.home = clubs::of(server, 9020);
        fixture.away = club;
        fixture.pace = 1e9;
        match = matches::start(server, fixture);
        act({"tap \"好的\"", "wait strip", "pass 6"});
    }
    void tell(const std::string& name, const Value& body = {}) { ::tell("Pk", name, body); }
    void event(const std::string& type, int clubId, const std::string& msg = "", const std::string& temp = "")
    {
        match->game.event(type, clubId, msg, temp);
        Loop::settle();
    }
    void finish(double seconds = 8)
    {
        match->finish();
        Loop::settle();
        Loop::pass(seconds * 1000);
    }
    pk::PkMediator& media() { return *Global::pkMain->facade()->mediator(pk::PkMediator::NAME).as<pk::PkMediator>(); }
    void act(const std::string& line) { Script(client->stage, std::cout).run(line); }
    using OnTheRoad::act;

    const Club club = clubs::ready(server, "wang", "澜星", 12);
    Ref<Match> match;
};

}

TEST_F(InAMatch, TheFeedKeepsFiftyLinesOfEachListNewestFirst)
{
    watch();
    for (int i = 1; i <= 51; ++i)
        event("pk_props", 9020, "9020用了<u>第" + std::to_string(i) + "件</u>");
    event("pk_info", 0, "9020和" + std::to_string(club.id()) + "继续");
    event("pk_tactics", 9020, "3", "1");
    const auto oldest = [&] {
        std::string last;
        sight::walk(Script(client->stage, std::cout).get("feed"), [&](const Ref<DisplayObject>& one) {
            if (const Ref<TextField> line = one.as<TextField>(); line && line->text().ends_with("件"))
                last = line->text();
        });
        return last;
    };
    act({"read strip 飞鸽传书和澜星继续", "not read strip 第一节", "not read strip 战术", "tap strip", "still",
        "read feed （第一节）飞鸽传书", "read feed 对方更换了战术", "not read feed 双塔掩护"});
    EXPECT_EQ(oldest(), "【场边】 对方用了第4件");
    act({"tap feed/\"场边消息\"", "not read feed 继续"});
    EXPECT_EQ(oldest(), "【场边】 对方用了第3件");

    act("press feed 300 200");
    event("pk_sleep", 0, "50", "50");
    act({"not read feed 中场休息", "release", "pass 1"});
    event("pk_tactics", club.id(), "3", "2");
    act({"read feed 中场休息", "read feed 我方的防守战术换成了“二三联防”", "tap feed/btn_view", "gone feed", "wait strip"});
}

TEST_F(InAMatch, APeriodShowsTwoClipsAtMost)
{
    watch();
    const auto block = [&](int period) {
        const Value play {{"homeTeamId", 9020}, {"awayTeamId", club.id()}, {"round", {{"id", 12}, {"caseId", 5}}},
            {"stepRound", {{"step", period}}}};
        server.push(Service::PKROUNDINFO, {"PKWordData", play});
        Loop::settle();
        return bool(media().back->find("VideoEffect"));
    };
    EXPECT_EQ((std::vector {block(1), block(1), block(1), block(2), block(2)}), (std::vector {true, true, false, false, true}));
    act("gone VideoEffect");
}

TEST_F(InAMatch, LearnsAndForgetsTheOpponentsTactics)
{
    watch();
    const auto known = [&] { return media().back->match->tacEnAtt + "/" + media().back->match->tacEnDef; };
    const Ref<Hearing> panel = open("Tactical", {"changeEnTac"});
    tell("changeEnTac", "洞悉：敌情：太短");
    EXPECT_EQ(known(), "/");
    tell("changeEnTac", "洞悉敌情：对方的进攻战术：内线强攻，防守战术：三二联防");
    EXPECT_EQ(known(), "内线强攻/三二联防");
    EXPECT_EQ(Global::tacticalObj["enDef"], "三二联防");
    tell("showSecSkill", "<font color='#ffffff'>秘书：看到了：进攻：跑轰快攻战术、防守：全场紧逼</font>");
    EXPECT_EQ(known(), "跑轰快攻/全场紧逼");
    event("pk_tactics", club.id(), "2", "1");
    EXPECT_EQ(known(), "跑轰快攻/全场紧逼");
    EXPECT_TRUE(panel->heard.empty());
    event("pk_tactics", 9020, "2", "1");
    EXPECT_EQ(known(), "/");
    EXPECT_EQ(panel->heard.size(), 1);

    tell("changeEnTac", "洞悉敌情：对方的进攻战术：内线强攻，防守战术：三二联防");
    event("pk_sleep", 9020, "60", "80");
    act({"read mc_morale 80", "read mc_morale2 60"});
    EXPECT_TRUE(Global::isPkSleep);
    tell("exitPkRoom");
    act("gone pkBack");
    act("pass 1");
    EXPECT_FALSE(Global::isPkSleep || Global::tacticalObj.has("enAtt")) << "nothing of it reaches the next match";
}

TEST_F(InAMatch, ABatchSwapsOnBothSides)
{
    watch();
    const auto pairOf = [](Team& team, Team& other) {
        Athlete& out = *std::ranges::find_if(team.squad, [&](const Athlete& one) { return one.slot > 0 && !other.find(one.id); });
        return std::pair(std::to_string(out.id), std::to_string(team.bestFor(out.slot)->id));
    };
    const auto [ownOut, ownIn] = pairOf(match->game.away, match->game.home);
    const auto [otherOut, otherIn] = pairOf(match->game.home, match->game.away);
    event(ownOut + ":" + ownIn, 9020, otherOut + ":" + otherIn);
    act("wait MeFieldPlayer_" + ownOut); // without their commas
    event(ownOut + ":" + ownIn + ",", 9020, otherOut + ":" + otherIn + ",");
    act("wait MeFieldPlayer_" + ownIn);
    act("wait OppFieldPlayer_" + otherIn);
    event(otherIn + ":" + otherOut + ",", 9020, "");
    act("wait OppFieldPlayer_" + otherOut);
}

TEST_F(InAMatch, TheBoxScoreIsThatOfTheSelectedTab)
{
    watch();
    match->playOn(100);
    act("tap techBtn");
    act("read total/pts " + std::to_string(match->game.away.score()));
    act("tap tabs/\"飞鸽传书\"");
    act("read total/pts " + std::to_string(match->game.home.score()));
    server.push(Service::PKTECHSTAT, {"PKPlayerScoreDataList", {{"teamId", club.id()}}});
    act({"pass 1", "count techRow 8"});
    server.push(Service::PKTECHSTAT, {"PKPlayerScoreDataList", {{"teamId", 9020}}});
    act({"read total/fg 0-0", "see 还没有这支球队的数据"});
}

TEST_F(InAMatch, ARecordThatCannotBeShownLeadsBack)
{
    EngineInter::openAndTell("Pk", "viewPk", Bytes(encode("PKMainData", R"({"homeTeamId": 9020, "awayTeamId": 9021})")));
    act({"see 转播信号出了问题", "gone pkBack"});
}

TEST_F(InAMatch, APeriodThatTheServerDoesNotKeepHasNoScore)
{
    const List<Value> periods;
    periods.push({{"step", 1}, {"homeScore", 20}, {"awayScore", 23}});
    watch({.extras = {{"step", periods}}});
    act({"tap mc_score_show", "read mescore1 23", "read oppscore1 20", "read oppscore4 –", "not read mc_scoreDetails OT"});
}

TEST_F(InAMatch, TheGuideHearsOfTheTacticAndTheReport)
{
    watch({.kind = 6, .wishes = {.winner = club.id()}});
    Global::myTeamInfo->helpStep = RookieConst::tacticlChange;
    const Ref<Hearing> guide = open("Rookie", {"go", "clear", "feed"});
    tell("reviceTactical", {{"type", 1}, {"tacticsid", 99}});
    act("see 还没有学会");
    finish();
    EXPECT_EQ(guide->heard, (Heard {"go  ", "clear  ", "feed  飞鸽传书"}));
}

TEST_F(InAMatch, AYoungClubIsFreeAfterTheFinalWhistle)
{
    watch();
    Global::myTeamInfo->grade = 6;
    Global::myTeamInfo->helpStep = RookieConst::useProp;
    act({"tap exitBtn", "see 陪大家打完吧"});
    event("pk_stop", 0);
    act({"tap exitBtn", "see 离开后比赛会继续进行"});
}

TEST_F(InAMatch, ItsMusicGoesWithHimWhoLeavesDuringTheIntro)
{
    Global::myTeamInfo->config = R"({"s4": 1})";
    match = matches::start(server, {.home = clubs::of(server, 9020), .away = club, .pace = 1e9});
    act({"tap \"好的\"", "wait PkStartMC"});
    tell("exitPkRoom");
    act({"gone pkBack", "pass 5"});
    EXPECT_NE(SoundUtil::curBgId, 6);
}

TEST_F(InAMatch, TheReportComesInSteps)
{
    const Value rewards {{"moneyRP", 0}, {"moneyFP", 30}, {"propsId", "131:2,,301:1,"}, {"equId", "114:1"}, {"cardId", "2798:3"}};
    watch({.wishes = {.winner = 9020}, .rewards = [&](Match&, const Club&) { return rewards; }});
    Global::pkType = 12; // of some other match
    finish(0.9);
    act({"wait MvpBest", "not wait PtsBest", "pass 1.2", "wait RebBest", "not wait AstBest", "pass 5", "not see 离开球馆",
        "not wait rewards", "pass 1", "read rewards/first 经验 +0", "read rewards/second 资金 +30", "count icons/PropImgMc 2",
        "count icons/EquImgMc 1", "wait icons/card", "not see 分享胜利", "tap icons/PropImgMc", "see 矿泉水",
        "tap PKReport/closeBtn", "gone pkBack"});
}

TEST_F(InAMatch, SharesThroughTheExtensionOnAndroid)
{
    const Ref<StandIn> extension = StandIn::provide("com.share.ane");
    Global::deviceType = 2;
    watch({.wishes = {.winner = club.id()}});
    finish();
    const auto says = [](const char* code, const char* text = "") { ShareTool::getInstance().onStatus(code, text); };
    const auto sharedTo = [&] {
        act("tap shareBtn");
        return json::read(extension->calls.back().substr(std::string_view(ShareToolFunc::Share).size()))[7];
    };
    EXPECT_TRUE(sharedTo().none());
    says(ShareToolEvent::GetSupportType_Complete, "sms|email");
    EXPECT_TRUE(extension->calls.back().starts_with(ShareToolFunc::GetInfo));
    says(ShareToolEvent::GetInfo_Success, R"({"data": ["sms"]})");
    EXPECT_EQ(sharedTo(), "email");
    says(ShareToolEvent::GetInfo_Success, R"({"data": ["sms", "email"]})");
    EXPECT_EQ(sharedTo(), "sms");
    says(ShareToolEvent::Share_Error);
    act("see 分享失败");
    for (int i = 0; i < 100 && extension->calls.back().find("友谊赛") == std::string::npos; ++i)
        sharedTo();
    EXPECT_NE(extension->calls.back().find("战胜了飞鸽传书"), std::string::npos) << "the opponent is named, also away";
}

TEST_F(InAMatch, WithoutAShareExtensionOnlyThePressFails)
{
    Global::deviceType = 2;
    watch({.wishes = {.winner = club.id()}});
    finish(0.5);
    act({"not see ShareTool", "pass 7", "tap shareBtn", "see ShareTool Error"});
    takeReports();
}

TEST_F(InAMatch, ClaimsTheShareGiftOnIos)
{
    const Ref<StandIn> extension = StandIn::provide("InAppPurchase");
    watch({.wishes = {.winner = club.id()}});
    finish();
    act({"tap shareBtn", "see 每天第一次分享的礼包"});
    EXPECT_TRUE(extension->calls.back().starts_with(R"(getProducts["shareWXword")"));
    server.order("web-error /share/get");
    act({"tap shareBtn", "see 分享礼包没有领到"});
    takeReports();
}
