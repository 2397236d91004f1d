/*
 * Checks that of 40 questions 39 are listed, with question35 at index 33 where question34 would
 * stand.
 */
#include "game/modules/home.h"

TEST_F(Home, CustomerServiceSkipsQuestion34)
{
    enter(10);
    Global::langObject["GameServicesWord"].set("quesNum", "40");
    show("GameServices");
    const auto list = Script(client->stage, std::cout).get("questions").as<TouchScrollPane>()->source().as<Container>();
    EXPECT_EQ(list->count(), 39);
    EXPECT_EQ(list->at(33)->name, "question35");
}
