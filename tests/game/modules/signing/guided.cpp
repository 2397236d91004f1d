// What the scout and the draft tell the guide of new managers.
#include "common/base/EngineInter.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "game/modules/road.h"
#include "records/club.h"

namespace {

class SigningGuided : public OnTheRoad {
protected:
    // The step goes into the club's record and into the client's team info, so arrive() has to
    // come first: it hands over the club.
    void enterAt(int step, int level)
    {
        const practice::Club club = arrive(level);
        guide = standInForGuide({"go", "place"});
        club.team().set("helpStep", step);
        Global::myTeamInfo->helpStep = step;
    }

    Ref<Hearing> guide;
};

// Keeps the body of the latest "go", so that a test can look into its fields; guide->heard holds
// plain strings.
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

TEST_F(SigningGuided, ToTheScoutsFirstPlayer)
{
    enterAt(RookieConst::scouts, 1);
    const Ref<GoHearer> go = make<GoHearer>(guide);
    guide->facade()->registerMediator(go);
    tell("Main", "showModule", {}, "Scouts");
    act({"wait signBtn", "tap scoutsBack/closeBtn"});
    // Leaving without a signing makes two entries: the place on opening, then a "go" whose body
    // says back.
    ASSERT_EQ(guide->heard.size(), 2u);
    EXPECT_EQ(guide->heard[0], "place  Scouts");
    EXPECT_TRUE(go->body["back"].truth());

    tell("Main", "showModule", {}, "Scouts");
    tell("Scouts", "selectPlayer", 1);
    act({"wait signBtn", "pass 1", "not wait PlayerInfo", "tap signBtn", "gone scoutsBack", "pass 1", "wait courtBack"});
    EXPECT_EQ(guide->heard.back(), "go  ");
    // Index 8 is the ninth player, the one just signed.
    EXPECT_EQ(RookieConst::playerName, Player::getSingleKXLPlayer(Player::myPlayers[8]->playerId)->shortName);
}

TEST_F(SigningGuided, ThroughItsOwnDraft)
{
    enterAt(RookieConst::draft, 6);
    for (const char* const way : {"tap exitBtn", "tap SignBtn"}) {
        // Both ways out must send one "go" and nothing else, so what the round before left is
        // dropped first.
        guide->heard.clear();
        EngineInter::openPanel("Draft");
        act({"wait Draft_Room_1"});
        server.order("guide-draft");
        act({"wait WaitMsg", "wait SignBtn", "not wait DraftRoom/tabSel", way, "gone DraftHouse"});
        EXPECT_EQ(guide->heard, std::vector<std::string> {"go  "});
    }
    EXPECT_EQ(Player::myPlayers.size(), 9u);
    EXPECT_EQ(EngineInter::curBigModule, "City");
    // Leaving this draft asks the server for nothing, not even by exitBtn.
    EXPECT_FALSE(wasAsked(Service::EXITDRAFTROOM));
}
