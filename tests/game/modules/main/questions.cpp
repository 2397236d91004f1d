#include "common/kit/windows/PopBox.h"
#include "drive/Witness.h"
#include "game/modules/home.h"

TEST_F(Home, TheWitnessNoticesAQuestionThatEndsUnanswered)
{
    enter(20);
    std::vector<std::string> reports;
    const Ref<Witness> witness = make<Witness>(server, reports);
    server.order("challenge 9021");
    Loop::pass(5000);
    EXPECT_NO_THROW(witness->expectNoTrouble());
    PopBox::closeAll();
    Loop::pass(3000);
    EXPECT_ANY_THROW(witness->expectNoTrouble());
}
