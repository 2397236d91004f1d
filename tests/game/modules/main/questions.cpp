/*
 * Orders a challenge, expects no report while its question stands open, and exactly one after
 * PopBox::closeAll takes the question away unanswered.
 */
#include "common/kit/windows/PopBox.h"
#include "drive/Witness.h"
#include "game/modules/home.h"

TEST_F(Home, TheWitnessNoticesAQuestionThatEndsUnanswered)
{
    enter(20);
    const Ref<Questions> questions = make<Questions>(server);
    server.order("challenge 9021");
    Loop::pass(5000);
    EXPECT_EQ(takeReports().size(), 0u);
    PopBox::closeAll();
    Loop::pass(3000);
    EXPECT_EQ(takeReports().size(), 1u);
}
