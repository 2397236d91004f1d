// The day's prices change while the manager is signing: the server refuses, and the screen gets the new ones.
#include "common/base/EngineInter.h"
#include "common/stores/Player.h"
#include "game/modules/road.h"
#include "practice/World.h"
#include "records/catalogue.h"

namespace {

class SigningPrices : public OnTheRoad {
protected:
    SigningPrices()
    {
        arrive(25);
        EngineInter::closeModule("Rookie");
        // Only the client's players get the price 7. The server keeps its own, and this difference
        // is what makes it refuse the signing.
        for (const Value& row : practice::league::players())
            Player::getSingleKXLPlayer(row["playerid"].integer())->price = 7; // yesterday's
    }
};

}

TEST_F(SigningPrices, ComeAnewAtTheScouts)
{
    server.order("scout players 2798,");
    EngineInter::openPanel("Scouts");
    // The refused signing leaves the squad at 8 of 9, while the card goes from 7万 to the server's
    // price.
    act({"read card 7万", "tap card", "tap signBtn", "tap \"确定\"", "see 身价刚刚变了", "read card 1672万", "read pnum 8/9"});
    // The second try offers the new price and fills the last place.
    act({"tap card", "pass 1", "tap PlayerInfo/btn_close", "tap signBtn", "tap \"确定\"", "read pnum 9/9"});
}

TEST_F(SigningPrices, ComeAnewInADraft)
{
    server.order("draft-place 1");
    EngineInter::openPanel("Draft");
    act({"tap Draft_Room_1/enterBtn", "wait RoundOwer 40", "tap figure#2", "read playerCard/money 7万", "tap SignBtn"});
    // The same player stays chosen after the refusal, so a second tap on SignBtn is enough.
    act({"see 身价刚刚变了", "pass 1", "not read playerCard/money 7万", "read pcount 8/9", "tap SignBtn", "read pcount 9/9"});
}
