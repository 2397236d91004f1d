// The three panels side by side, the chat tag, and the modules that take each other's place.
#include "client.h"
#include "common/base/EngineInter.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/RookieConst.h"
#include "engine/ChatTag.h"
#include "records/club.h"

namespace {

class Slides : public OnClient {
protected:
    Slides()
    {
        start();
        main = open("Main", {"showModule", "changeBigModule"});
        chat = open("Chat", {"flushChat"});
        match = open("Pk", {});
        PadTest::addMain(main);
        PadTest::addChat(chat);
        Loop::pass(0);
    }
    void slide() { Loop::pass(600); }
    std::string shown() const // what the screen shows, and where it stands
    {
        std::string all;
        for (const auto& panel : {chat, main, match})
            if (panel->stage() && panel->visible() && std::abs(panel->x() + client->application->x()) < Global::mainWidth)
                all += panel->moduleName() + " ";
        return all;
    }
    void drag(double dx, double dy)
    {
        const double x = PadTest::chatTag->x() + 40, y = PadTest::chatTag->y() + 30;
        client->stage->pointerPressed(x, y);
        client->stage->pointerMoved(x + dx, y + dy);
        Loop::pass(50);
        client->stage->pointerReleased(x + dx, y + dy);
    }
    Ref<Hearing> main, chat, match;
};

}

TEST_F(Slides, SlideInAndGoBackToWhereTheManagerCameFrom)
{
    std::string told;
    PadTest::addPK(match, [&] { told += Global::main == match ? "match" : "?"; });
    EXPECT_EQ(told, "match"); // at the start of the slide
    EXPECT_TRUE(client->stage->childrenDeaf);
    Loop::pass(250);
    EXPECT_EQ(shown(), "Main Pk ");
    slide();
    EXPECT_EQ(shown(), "Pk ");
    EXPECT_EQ(client->application->x(), 0);
    EXPECT_FALSE(client->stage->childrenDeaf);

    drag(0, 0);
    slide();
    EXPECT_EQ(shown(), "Chat ");
    EXPECT_EQ(chat->heard.size(), 1u);
    PadTest::exitChat();
    slide();
    EXPECT_EQ(shown(), "Pk ");

    PadTest::exitPK([] {});
    slide();
    EXPECT_EQ(shown(), "Main ");
    EXPECT_FALSE(match->parent());
    EXPECT_FALSE(Global::pkMain);
    drag(0, 0);
    slide();
    PadTest::exitChat();
    slide();
    EXPECT_EQ(shown(), "Main ");
}

TEST_F(Slides, ANewMatchTakesThePlaceOfTheOldOneWithoutASlide)
{
    PadTest::addPK(match);
    PadTest::addPK(match, {}, true); // still on its way: it is the panel shown
    slide();
    const Ref<Hearing> next = open("Pk", {});
    PadTest::addPK(next, {}, true);
    EXPECT_FALSE(PadTest::changeing);
    EXPECT_EQ(Global::main, next);
    EXPECT_EQ(next->x(), 0);
}

TEST_F(Slides, AMoveDuringASlideEndsThatSlideFirst)
{
    PadTest::addPK(match);
    Loop::pass(100);
    LoadingBar::closeLoading(); // an answer came
    EXPECT_TRUE(client->stage->childrenDeaf);
    PadTest::exitPK([] {});
    slide();
    EXPECT_EQ(shown(), "Main ");
    EXPECT_FALSE(client->stage->childrenDeaf);
}

TEST_F(Slides, AMatchThatEndsBehindTheChatDoesNotTakeTheNextOneWithIt)
{
    for (const bool ends : {true, false}) {
        PadTest::addPK(match);
        slide();
        drag(0, 0);
        slide();
        ASSERT_EQ(shown(), "Chat ");
        ends ? PadTest::exitPK([] {}) : PadTest::exitChat();
        slide();
        EXPECT_EQ(shown(), ends ? "Main " : "Pk ");
        PadTest::ShowChatTag();
    }
}

TEST_F(Slides, TheChatTagOpensOnATapAndNotOnADrag)
{
    const double x = PadTest::chatTag->x();
    drag(11, 0);
    EXPECT_FALSE(PadTest::changeing);
    EXPECT_EQ(PadTest::chatTag->x(), x + 11);
    Loop::pass(50);
    drag(-2000, 0);
    EXPECT_EQ(PadTest::chatTag->x(), 0);
    Loop::pass(150);
    drag(10, 10);
    EXPECT_TRUE(PadTest::changeing);
    slide();
    EXPECT_FALSE(PadTest::chatTag->visible());
}

TEST_F(Slides, BigModulesTakeEachOthersPlace)
{
    const Ref<Hearing> city = open("City", {"openGameHall"}), court = open("Court", {}),
                       hall = open("PkHall", {"showPkTableList"});
    EngineInter::openBigModule("court");
    EXPECT_EQ(court->parent(), main.get());
    EXPECT_FALSE(EngineInter::checkModule("City"));
    EXPECT_TRUE(EngineInter::checkModule("Pk"));
    EngineInter::openBigModule("CupGame"); // no such module
    EXPECT_EQ(EngineInter::curBigModule, "Court");

    open("Swap", {});
    EngineInter::openBigModule("Swap");
    EXPECT_EQ(EngineInter::preBigModule, "Court");
    EngineInter::preBigModule = "PkHall";
    const Ref<Hearing> again = open("PkHall", {"showPkTableList"});
    EngineInter::closeBigModule("Swap");
    EXPECT_EQ(again->heard.size(), 1u);
    EXPECT_EQ(EngineInter::curBigModule, "PkHall");
    EngineInter::closeBigModule("PkHall");
    EXPECT_EQ(main->heard.back(), "showModule  City");
    Loop::pass(100);
    EXPECT_FALSE(EngineInter::checkModule("PkHall"));
}

TEST_F(Slides, TheMatchClosesWhenItIsOutOfSightAndTellsTwice)
{
    EngineInter::openBigModule("Pk");
    slide();
    EXPECT_TRUE(RookieConst::inPkModule);
    int told = 0;
    EngineInter::closeBigModule("Pk", {nullptr, [&] { ++told; }});
    EXPECT_EQ(told, 1);
    Loop::pass(400);
    EXPECT_TRUE(EngineInter::checkModule("Pk"));
    Loop::pass(300);
    EXPECT_FALSE(EngineInter::checkModule("Pk"));
    EXPECT_EQ(told, 2);
    EXPECT_FALSE(RookieConst::inPkModule);
}
