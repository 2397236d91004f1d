#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "game/modules/road.h"
#include "records/club.h"

namespace {

class Bag : public OnTheRoad {
protected:
    Bag()
    {
        logIn();
        Loop::pass(3000);
        EngineInter::openPanel("Prop");
    }

    const practice::Club club = practice::clubs::ready(server, "wang", "澜星", 25);
};

}

TEST_F(Bag, AUseMovesTheGuideOnOnce)
{
    const Ref<Hearing> guide = open("Rookie", {"go"});
    Global::myTeamInfo->helpStep = RookieConst::useProp;
    server.order("twice 295");
    act({"tap \"资金卡(小)\"", "tap tips/OkBtn", "see 获得资金", "pass 1"});
    EXPECT_EQ(guide->heard.size(), 1u);
}

TEST_F(Bag, ALateRenameCountsAfterItWasClosedAndOpened)
{
    server.order("give 110");
    act({"tap \"球队改名卡\"", "tap tips/OkBtn", "type 新澜星"});
    server.order("trickle 4");
    act({"tap okBtn"});
    EngineInter::closeModule("Prop");
    EngineInter::openPanel("Prop");
    server.behave();
    act({"see 改好了"});
    EXPECT_EQ(Global::myTeamInfo->teamName, "新澜星");
}
