// What the tactics room and the camp tell the guide of new managers, and an answer that comes late.
#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "common/stores/Talent.h"
#include "game/modules/road.h"
#include "records/club.h"

namespace {

class TacticsGuided : public OnTheRoad {
protected:
    // Here the step is set in the client alone. It comes after arrive(), which the team info is
    // needed from.
    void enterAt(int step, int level = 1)
    {
        arrive(level);
        guide = standInForGuide();
        Global::myTeamInfo->helpStep = step;
    }
    std::size_t steps() const { return guide->heard.size(); }

    Ref<Hearing> guide;
};

}

TEST_F(TacticsGuided, ThroughAStudy)
{
    enterAt(RookieConst::learnTactical);
    const Ref<TeamTalentData> thrift = make<TeamTalentData>();
    thrift->id = 210;
    thrift->grade = 3;
    Talent::myTalentList->talentList.push(thrift);
    EngineInter::openPanel("Tactical");
    tell("Tactical", "showTactical");
    EXPECT_EQ(steps(), 1u);
    // The arrow points to a study in attack: def3 brings none, att7 does, and it goes once optBtn
    // is tapped.
    act({"tap def3", "not wait arrow", "tap tacticsScreen/Tab0", "tap att7", "wait arrow", "tap optBtn", "not wait arrow",
        "see 42万", "tap \"确定\"", "see 学会了"});
    // One word to the guide came when the tactics were shown, the second in the course of the
    // study.
    EXPECT_EQ(steps(), 2u);
}

TEST_F(TacticsGuided, ToATacticThatCanBeChosenInTheMatch)
{
    enterAt(RookieConst::tacticlChange);
    Global::tacticalObj = {{"enAtt", "突破分球"}, {"enDef", ""}};
    EngineInter::openPanel("Tactical");
    tell("Tactical", "setPkTactical", {{"att", 2}, {"def", 2}, {"enAtt", ""}, {"enDef", ""}});
    act({"read tactical#1 内线强攻", "count recommond 2", "tap tactical#1", "tap pkUI 400 40", "wait tipBtnSel"});
    EXPECT_EQ(steps(), 1u);
    // The object is global and would outlive this test.
    Global::tacticalObj = {};
}

TEST_F(TacticsGuided, ThroughTheCamp)
{
    enterAt(RookieConst::level11);
    EngineInter::openPanel("TrainingCamp");
    act({"tap cell"});
    EXPECT_EQ(steps(), 1u);
    // One above the cap is enough for a refusal.
    Global::totalSalary = Global::topMoney + 1;
    // Reading the list of requests also empties it, so the check at the end sees only what
    // beginBtn sends.
    asked();
    act({"tap beginBtn", "see 工资帽"});
    // The guide goes on although the training was refused.
    EXPECT_EQ(steps(), 2u);
    EXPECT_EQ(asked(), std::vector<int>());
}

TEST_F(TacticsGuided, AnAppointmentIsOfTheCoachWhoWasAskedFor)
{
    enterAt(RookieConst::level11 + 2, 25);
    EngineInter::openPanel("Tactical");
    act({"tap tacticsScreen/Tab2", "tap coach48"});
    // The events are sent straight to the figures with no pass between them, so coach22 is chosen
    // before the answer about coach48 is in. The title must still go to 48.
    const Script eye(client->stage, std::cout);
    eye.get("assCoach")->dispatch(Event(events::press));
    eye.get("coach22")->dispatch(Event(events::click));
    act({"read coach48 助理教练", "not read coach22 助理教练", "wait mainCoach"});
}
