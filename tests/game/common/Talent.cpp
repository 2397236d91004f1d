/*
 * Checks the talents: their texts, the state of a tree, the points spent and the worth of what a
 * club has learned. Talent::list holds the configured talents and myTalentList what our club
 * knows; learned() writes only to the latter. The calls under test join the two by id, and
 * checkTalent() also leaves the level reached on the shared configuration.
 */
#include "Stores.h"

#include "platform/Text.h"

namespace {

class Talents : public Stores {
protected:
    Talents()
    {
        readWords();
        Talent::init();
        Global::myTeamInfo = make<TeamData>();
    }
};

}

TEST_F(Talents, EachHasANameAndSaysWhatItDoes)
{
    EXPECT_EQ(Talent::list.size(), 45u);
    for (const auto& [id, talent] : Talent::list) {
        EXPECT_NE(talent->name, "") << id;
        EXPECT_NE(talent->getInfo(true), "") << id;
        for (int level = 1; level <= talent->grade; ++level)
            EXPECT_NE(talent->value(level), "") << id;
        EXPECT_EQ(talent->value(talent->grade + 1), "") << id;
    }
    const Ref<TalentConfig> rebounds = Talent::list[104];
    // Each "_" is replaced by the value of the present level, or of the next one with true. Level
    // 0 and a level past the top leave it empty.
    rebounds->info = "+_ (_)";
    EXPECT_EQ(rebounds->getInfo(), "+ ()");
    rebounds->curGrade = 2;
    EXPECT_EQ(rebounds->getInfo(), "+2% (2%)");
    EXPECT_EQ(rebounds->getInfo(true), "+3% (3%)");
    rebounds->curGrade = 3;
    EXPECT_EQ(rebounds->getInfo(true), "+ ()");
}

TEST_F(Talents, ATreeShowsWhatIsLearnedAndWhatCanBe)
{
    // L is learned, c can be learned now, and a dash is still closed.
    const auto marks = [](int tree) {
        std::string marks;
        for (const Ref<TalentConfig>& talent : Talent::checkTalent(tree))
            marks += talent->has ? 'L' : talent->study ? 'c' : '-';
        return marks;
    };
    EXPECT_EQ(marks(2), "ccc-cc--c------");
    learned(204, 2);
    learned(210, 1);
    EXPECT_EQ(marks(2), "cccLccc-cL-----"); // 207 stands on 210
    EXPECT_EQ(Talent::list[204]->curGrade, 2);
    learned(101, 3);
    Global::myTeamInfo->giftCount = 5;
    const Talent::Points points = Talent::count();
    // Six levels are learned against a giftCount of 5, so the rest is 5 - 6 = -1. The array is
    // indexed by tree.
    EXPECT_EQ(points.only, -1);
    EXPECT_EQ(points.tree, (std::array {0, 3, 3, 0}));
}

TEST_F(Talents, AreWorthWhatTheirLevelSays)
{
    learned(210, 2);
    const Ref<TeamTalentData> tooHigh = learned(112, 7);
    EXPECT_EQ(Talent::getTalentInfo(210), "10%");
    EXPECT_EQ(text::toInt(Talent::getTalentInfo(112)), 10);
    // The look-up has also brought the record itself down from 7 to the highest level, 3.
    EXPECT_EQ(tooHigh->grade, 3);
    EXPECT_EQ(Talent::getTalentInfo(109), "0");
    EXPECT_EQ(Talent::getTalentInfo(210, {}), "0"); // another club's
    Talent::myTalentList = nullptr;
    EXPECT_EQ(Talent::getTalentInfo(210), "0");
}
