// What the office and its screens tell the guide and the rankings, and what they make of odd replies.
#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "common/util/RunTime.h"
#include "common/util/StateUtil.h"
#include "game/modules/road.h"
#include "modules/gameData/GameDataMediator.h"
#include "records/club.h"

namespace {

class OfficeScreens : public OnTheRoad {
protected:
    void enter(int level)
    {
        arrive(level);
        guide = standInForGuide();
        EngineInter::openBigModule("Office");
        act({"wait officeBack"});
    }

    Ref<Hearing> guide;
};

}

TEST_F(OfficeScreens, FurnitureAndQuizComeWithTheLevel)
{
    enter(1);
    // The office is closed and opened again around the change of level, so its furniture is built
    // for the new level. The quiz is then requested by hand, whatever the level.
    const auto at = [this](int level, std::initializer_list<const char*> lines) {
        EngineInter::closeModule("Office");
        Global::myTeamInfo->grade = level;
        EngineInter::openBigModule("Office");
        tell("Office", "showAnswer");
        act(lines);
    };
    at(1, {"wait talentBtn", "not wait kxlGameBtn"});
    at(5, {"wait kxlGameBtn", "see 到了6级"});
    // Below level 6 the refusal is decided on the spot, without asking the server.
    EXPECT_FALSE(wasAsked(Service::ENTERSECANSWER));
    at(6, {"wait SecAnswer", "not wait askBtn"});
    at(14, {"wait askBtn", "not wait willBtn"});
    at(15, {"wait willBtn"});
}

TEST_F(OfficeScreens, TheCapIsFollowedInBothPlaces)
{
    enter(10);
    const auto capIs = [](int cap) {
        Global::topMoney = cap;
        tell("Office", "topChange");
    };
    // Salaries equal to the cap are still within it; one less and the club is over.
    capIs(Global::totalSalary);
    act({"not see 超帽"});
    capIs(Global::totalSalary - 1);
    // With the pane open the warning stands twice, once in each place.
    act({"tap dailyBtn", "count tarTxt 2"});
    capIs(9000);
    // The office shows the new cap while the pane does not yet; the pane has to catch up without
    // being opened again.
    act({"read officeBack/moneyTopTxt 9000万", "not read teamPane/moneyTopTxt 9000万", "read teamPane/moneyTopTxt 9000万",
        "count tarTxt 0", "tap teamPane/closeBtn", "tap addGzmBtn", "tap \"取消\"", "tap dailyBtn", "gone teamPane 6",
        "count exitBtn 1"});
}

TEST_F(OfficeScreens, TheGuideLeadsToATalent)
{
    enter(3);
    Global::myTeamInfo->helpStep = RookieConst::talent;
    server.order("silent 1009"); // nothing waits for its answer
    tell("Office", "showGirl", 1);
    // The record is not emptied between the steps, so the expected number grows by one with each.
    EXPECT_EQ(guide->heard.size(), 1u);
    act({"tap talent101", "tap myTalentTitle", "wait tipsTalent"});
    EXPECT_EQ(guide->heard.size(), 2u);
    act({"tap studyBtn", "gone talentPane", "pass 1"});
    EXPECT_EQ(guide->heard.size(), 3u);
    EXPECT_TRUE(wasAsked(Service::GUIDE));
}

TEST_F(OfficeScreens, TheGuideGoesOnAfterARefusedFavourite)
{
    enter(5);
    Global::myTeamInfo->helpStep = RookieConst::changeTalent;
    tell("Office", "showTalent");
    tell("Office", "showGirl");
    // The refusal leaves the favourite at 0, but the guide must still get its one message and the
    // office must close, or the player would be stuck in this step.
    server.order("refuse 1007");
    act({"tap players/player", "tap okBtn", "gone officeBack", "not wait ChangeTeamTalentMC"});
    EXPECT_EQ(guide->heard.size(), 1u);
    EXPECT_EQ(*Global::myTeamInfo->talentTeamId, 0);
}

TEST_F(OfficeScreens, ChooserAndPreviewLeaveWithTheOffice)
{
    enter(5);
    act({"tap girlBtn", "tap changeBtnTxt", "pass 2", "tap secretary101", "not wait SelectSecBackMc", "tap secretary103",
        "see 经理您好"});
    // Leaves the office with the secretary's screens in use; the five seconds afterwards give
    // anything delayed time to run without its screen.
    EngineInter::openBigModule("City");
    act({"not wait SelectSecBackMc", "not wait ChangeSectyBack", "pass 5"});
}

TEST_F(OfficeScreens, OddRepliesAreShownAsTheyAre)
{
    enter(10);
    // The club plays away here, so the row must turn 20:87 round and show 87:20, its own score
    // first. The tag in the rival's name has to appear as plain text.
    server.order(R"(push 311 PKInfoDataList {"list": [{"pkid": 1, "pkType": 99, "homeTeamId": 9001, "awayTeamId": )"
        + Value(Global::myTeamId).text()
        + R"(, "homeScore": 20, "awayScore": 87, "stopTime": "", "homeTeamName": "<b>甲", "awayTeamName": "澜星"}]})");
    act({"read row/rivalname <b>甲", "read row/res 87:20", "tap FightHistory/row", "pass 1"});
    // Tapping this row must not ask for the details of the match.
    EXPECT_FALSE(wasAsked(Service::PKHISTORYDETAIL));

    act({"tap FightHistory/btn_close", "tap girlBtn", "tap dailyBtnTxt"});
    // An empty entry is shown as an unknown article with amount 0, and flag -1 turns gaining into
    // using.
    server.order(R"(push 109 LogTeamPropsList {"list": [{}, {"propsId": 104, "size": 3, "flag": -1}]})");
    act({"read row/changeTxt 获得\"未知\"X0", "read dailyPane/row#2/changeTxt 用去"});

    // After lastNum 2 comes question 3. Answer b is only a blank and gets no button, so two of the
    // three answers remain.
    server.order(R"(push 361 AnswerList {"answerData": {"lastNum": 2}, "selfData": {}, "maxNum": 5,
        "topList": [{"teamId": 9001, "teamName": "<u>乙"}], "question": {"id": 1, "title": "<题>", "a": "一", "b": " ", "c": "<三>"}})");
    act({"read QuestionInfoPanel/title 3、<题>", "count answers/answer 2", "read answers/C <三>", "tap rankTxt", "see <u>乙"});
}

TEST_F(OfficeScreens, ABoxScoreIsRefilledAndLeadsToThePlayer)
{
    enter(10);
    const Ref<Hearing> rankings = open("RankTop", {"siewPlayerInfoWithAllClose"});
    EngineInter::openPanel("GameData");
    // The game's number is made of the day before the server's and a final digit 1: on day 20000
    // it would be 199991.
    tell("GameData", "viewGameDetail", (server.day() - 1) * 10 + 1);
    act({"read ms5 8", "not wait KXLGameList", "tap KXLGameInfoPane/guestLogo", "tap row1/pnBtn"});
    EXPECT_EQ(rankings->heard.size(), 1u);

    // A second reply arrives while the pane is open. It must refill that same pane, replacing the
    // old figures, and cope with ids sent as text and a player without points.
    server.order(R"(push 2002 KXLGameData {"gameBoxid": "1", "playerScoreHome": [{"playerId": 2798, "pts": "9"},
        {"playerId": 1}, {"playerId": 3442, "pts": "12"}]})");
    act({"read row1/pn 渡山", "wait row3", "wait mc_logo1", "count KXLGameInfoPane 1", "not read ms5 8"});

    const Ref<KXLPlayerData> line = make<KXLPlayerData>();
    line->playerId = 2798;
    // Goes straight to the mediator of the open module. The line carries nothing but a player id,
    // and five rows are expected all the same.
    RunTime::getInstance()
        .getMod("GameData")
        ->facade()
        ->mediator("gameDataMediator")
        .as<gameData::GameDataMediator>()
        ->sendViewPlayerData(line, "今晚");
    act({"read PlayerFiveDataPane/row1 今晚", "wait PlayerFiveDataPane/row5"});
}
