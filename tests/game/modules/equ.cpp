/*
 * Checks the workshop's rates as plain arithmetic, then its panel against the practice server:
 * laying out again, an answer that comes late, and the steps the guide is told of. The fixture
 * gives the club its articles, logs in and opens the panel. From there the tests compare the
 * screen, the requests recorded by the server and Equ::myEquList.
 */
#include "common/stores/Equ.h"
#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "game/modules/road.h"
#include "modules/equ/EquRules.h"
#include "records/club.h"

namespace {

class Workshop : public OnTheRoad {
protected:
    void enter(std::initializer_list<const char*> gifts)
    {
        // Ordered before logIn, so that the club already owns the gifts when its data is loaded.
        for (const char* const gift : gifts)
            server.order(gift);
        logIn();
        Loop::pass(3000);
        EngineInter::openPanel("Equ");
    }
    void lateReply(const practice::Reply& reply, int service)
    {
        // Pushed without a request; the pass gives it time to arrive and be handled.
        server.push(service, reply);
        Loop::pass(2500);
    }

    const practice::Club club = practice::clubs::ready(server, "wang", "澜星", 9);
};

}

TEST(WorkshopRates, FollowStonesLuckAndLeague)
{
    // The bonuses are added up before they are applied: 70 with luck is 70 × 1.25 = 87.5, shown as
    // 88, and with a league of 10 as well 70 × 1.35 = 94.5, shown as 95. The rate stops at 100.
    // The cost is the level plus one, and 0 at level 12, where the rate is 0 too.
    const struct {
        int level;
        std::vector<int> stones;
        bool lucky;
        int league, rate, cost;
    } cases[] = {
        {0, {301}, false, 0, 100, 1},
        {0, {301, 301}, true, 0, 100, 1},
        {3, {303, 304}, false, 0, 70, 4},
        {3, {303, 304}, true, 0, 88, 4},
        {3, {303, 304}, false, 10, 77, 4},
        {3, {303, 304}, true, 10, 95, 4},
        {6, {304, 305}, false, 20, 30, 7},
        {6, {304, 305}, true, 20, 36, 7},
        {11, {305, 305, 305}, false, 0, 3, 12},
        {11, {305, 305, 305}, true, 0, 4, 12},
        {3, {301, 0, 0}, false, 0, 0, 4},
        {12, {305}, true, 50, 0, 0},
    };
    for (const auto& one : cases) {
        const equ::rules::Attempt attempt = equ::rules::strengthening(one.level, one.stones, one.lucky, one.league);
        EXPECT_EQ(std::pair(attempt.rate, attempt.cost), std::pair(one.rate, one.cost)) << "case " << &one - cases;
    }
}

TEST_F(Workshop, AnAttemptOfLevel13CanBeLaidOutAgain)
{
    enter({"give-strengthened 609 13"});
    act({"doubletap kind609", "doubletap item302", "doubletap item302", "tap strongBtn", "see 强化到顶", "not wait ec1/pic",
        "tap continueBtn", "wait ec2/pic", "not wait continueBtn", "tap strongBtn", "wait continueBtn"});
    // Takes the stones away behind the panel's back: laying out again then finds too few, so the
    // stone's place stays empty while the equipment remains.
    server.order("give 302 -3");
    act({"tap continueBtn", "see 道具数量不足", "not wait ec1/pic", "wait equPos/pic"});
}

TEST_F(Workshop, AResultChangesWhatWasSentWhateverTheBenchHolds)
{
    enter({"give-strengthened 609 0 12"});
    const int before = Equ::myEquList.count();
    // Keeps the answer back, so that the bench can change before the result comes.
    server.order("silent 527");
    act({"tap equBack/title", "tap \"装备合成\"", "doubletap kind609", "read perTxt 15%", "tap synStoneBtn",
        "tap PopBox/\"确定\""});
    // Read now, because asked.back() is a different request as soon as the panel sends another.
    const Value sent = server.asked.back().fields;
    tell("Equ", "equUseQuick");
    for (int twice = 0; twice < 2; ++twice)
        lateReply({"EquiData", {{"id", 900}, {"equiId", 610}, {"grade", 0}, {"playerId", 0}}}, Service::EQUSYNSUC);
    // Four articles go and one comes, which makes 3 fewer. The second copy of the answer must
    // change nothing.
    EXPECT_EQ(Equ::myEquList.count(), before - 3);
    for (const char* const field : {"id1", "id2", "id3", "id4"})
        EXPECT_FALSE(Equ::getEquById(sent[field].integer()));
}

TEST_F(Workshop, TellsTheGuideOfEachStep)
{
    enter({});
    EngineInter::closeModule("Rookie");
    const Ref<Hearing> guide = open("Rookie", {"go", "pushStStep1", "pushStStep2", "pushChStep", "pushChStep2", "pushChStep3"});
    const auto heard = [&] {
        std::string names;
        // Emptied at each call, so the second expectation holds the messages of the transfer
        // alone.
        for (const std::string& line : std::exchange(guide->heard, {}))
            names += line.substr(0, line.find(' ')) + " ";
        return names;
    };
    RookieConst::rookieMask = true;
    Global::myTeamInfo->helpStep = RookieConst::strong;
    act({"tap wearers", "tap item_背包里的装备", "wait equList/equ#1/kind102", "tap equList/equ#1", "tap OkBtn",
        "tap propList/item#1", "tap itemHint/OkBtn", "tap strongBtn", "see 强化成功"});
    EXPECT_EQ(heard(), "go go pushStStep1 go pushStStep2 go go ");
    Global::myTeamInfo->helpStep = RookieConst::change;
    act({"tap equBack/title", "tap \"强化转移\"", "tap equList/equ#1", "tap OkBtn", "tap equList/equ#1", "tap OkBtn",
        "tap changeBtn", "see 转移成功"});
    EXPECT_EQ(heard(), "pushChStep go pushChStep2 go pushChStep3 go go ");
}
