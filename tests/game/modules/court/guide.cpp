/*
 * Takes the guide through firing, changing and equipping a player, and checks which messages it
 * hears of a tap. enterAt has to come before tap, since it makes the listener that tap reads and
 * empties.
 */
#include "game/modules/home.h"

namespace {

class CourtGuide : public Home {
protected:
    void enterAt(int step)
    {
        enter(8);
        Global::myTeamInfo->helpStep = step;
        guide_ = standIn("Rookie", {"go", "pushStep", "pushEquStep"});
    }
    // What the guide hears of one tap, without the places that come with it.
    std::string tap(const std::string& object)
    {
        // The joined string is a temporary that lives until act returns, so its pointer holds for
        // the call.
        act({("tap " + object).c_str(), "pass 0.1"});
        std::string names;
        // Names are joined without a gap: two messages would read "gogo", so expecting "go" also
        // proves that there was one.
        for (const std::string& line : std::exchange(guide_->heard, {}))
            names += line.substr(0, line.find(' '));
        return names;
    }

private:
    Ref<Hearing> guide_;
};

TEST_F(CourtGuide, FiringMovesItOnThreeTimes)
{
    enterAt(RookieConst::firePlayer);
    show("Court");
    EXPECT_EQ(tap("st0"), "pushStep");
    EXPECT_EQ(tap("fireBtn"), "go");
    EXPECT_EQ(tap("guidetip/okBtn"), "go");
    EXPECT_FALSE(seen("guidetip"));
    EXPECT_EQ(club.players().count(), 7);
}

TEST_F(CourtGuide, EachTapOfAChangeMovesItOn)
{
    enterAt(RookieConst::draft);
    show("Court");
    for (const char* const object : {"changeStartBtn", "st0", "pg", "changeFinishBtn"})
        EXPECT_EQ(tap(object), "go") << object;
    EXPECT_FALSE(seen("CourtTips"));
}

TEST_F(CourtGuide, ItIsShownTheShoeAndHearsThatItIsWorn)
{
    enterAt(RookieConst::takeOnEqu);
    EngineInter::openPanel("MyTeamPlayer");
    tell("showEqu", "6", {}, "MyTeamPlayer");
    EXPECT_EQ(tap("equItem"), "pushEquStep");
    EXPECT_EQ(tap("tips/OkBtn"), "go");
    // Checked in the club's records, so the shoe is worn there and not just on the screen.
    EXPECT_NE(club.article(2)["playerId"].integer(), 0);
}

}
