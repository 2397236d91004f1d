#include "game/modules/signing.h"

namespace {

class Scouts : public Signing { };

struct GoHearer final : Mediator {
    explicit GoHearer(const Ref<Hearing>& guide)
        : Mediator("goHearer", guide, "Rookie")
    {
        on("go", &GoHearer::note);
    }
    void note(const Notification& heard) { body = heard.body; }
    Value body;
};

}

TEST_F(Scouts, GuideToTheFirstPlayer)
{
    enterAt(RookieConst::scouts, 1);
    const Ref<GoHearer> go = make<GoHearer>(guide);
    guide->facade()->registerMediator(go);
    tell("Main", "showModule", {}, "Scouts");
    act({"wait signBtn", "tap scoutsBack/closeBtn"});
    ASSERT_EQ(guide->heard.size(), 2u);
    EXPECT_EQ(guide->heard[0], "place  Scouts");
    EXPECT_TRUE(go->body["back"].truth());

    tell("Main", "showModule", {}, "Scouts");
    tell("Scouts", "selectPlayer", 1);
    act({"wait signBtn", "pass 1", "not wait PlayerInfo", "tap signBtn", "gone scoutsBack", "pass 1", "wait courtBack"});
    EXPECT_EQ(guide->heard.back(), "go  ");
    EXPECT_EQ(RookieConst::playerName, Player::getSingleKXLPlayer(Player::myPlayers[8]->playerId)->shortName);
}

TEST_F(Scouts, ShowNewPricesAfterARefusal)
{
    arriveWithYesterdaysPrices();
    server.order("scout players 2798,");
    EngineInter::openPanel("Scouts");
    act({"read card 7万", "tap card", "tap signBtn", "tap \"确定\"", "see 身价刚刚变了", "read card 1672万", "read pnum 8/9"});
    act({"tap card", "pass 1", "tap PlayerInfo/btn_close", "tap signBtn", "tap \"确定\"", "read pnum 9/9"});
}
