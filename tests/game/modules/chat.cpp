/*
 * Follows a chat text from the check before it is sent, through its markup and the stores that
 * keep it, to the rows, faces and panels that show it. The rules are tested on the functions and
 * widgets alone, the rest on a running client that the practice server talks to. Level, honour,
 * settings and friends are read from shared stores, so a test sets those first, and the order of
 * its steps matters.
 */
#include "practice/Chat.h"
#include "common/base/LoginState.h"
#include "common/kit/chat/ChatTextField.h"
#include "common/kit/chat/FacePane.h"
#include "common/kit/chat/RichTextArea.h"
#include "common/stores/Friend.h"
#include "common/stores/Talent.h"
#include "display/Markup.h"
#include "display/Sight.h"
#include "game/modules/road.h"
#include "modules/chat/ChatConst.h"
#include "modules/chat/ChatLine.h"
#include "modules/chat/ChatProxy.h"
#include "modules/friend/FriendProxy.h"
#include "records/club.h"

using chat::ChatLine;
using chat::ChatProxy;

namespace {

class Chatting : public OnTheRoad {
protected:
    // The club has to exist before the login, or the manager would be led into founding one.
    Chatting()
    {
        practice::clubs::ready(server, "wang", "澜星", 25);
        logIn();
        act({"wait chatTag", "pass 0.1"});
        server.order("chatter off");
    }
    // Makes a message as if sent by the given club, whose number also ends its name.
    static Ref<ChatData> line(unsigned club, const std::string& text)
    {
        const Ref<ChatData> said = make<ChatData>();
        said->teamId = {club, 0};
        said->teamName = "队" + std::to_string(club);
        said->msg = text;
        return said;
    }
    // checkWord answers in markup, so the text goes through a field to be compared plain. Empty
    // means that the text may go.
    static std::string refusal(const std::string& text, int channel)
    {
        const Ref<TextField> shown = make<TextField>();
        shown->html(ChatProxy::checkWord(text, channel));
        return shown->text();
    }
    static std::string refusedFor(const std::string& why) { return "【系统】" + why; }
    const Words w {"Chat"};
};

}

TEST_F(Chatting, ATextIsJudgedBeforeItGoes)
{
    // 47 letters and the three signs of a face code make exactly 50, so a code counts at full
    // length.
    const std::string fifty = std::string(47, 'a') + "/01";
    EXPECT_EQ(refusal(" 　", ChatConst::PK), refusedFor(w("noblank")));
    // This is also 51 long, yet the forbidden sign is named and not the length.
    EXPECT_EQ(refusal(fifty + "<", ChatConst::PK), refusedFor(w("notrule")));
    EXPECT_EQ(refusal(fifty + "好", ChatConst::PK), refusedFor(w("toolong", 50)));
    EXPECT_EQ(refusal(fifty, ChatConst::PK), "");
    Global::myTeamInfo->grade = 3;
    EXPECT_EQ(refusal("好", ChatConst::WORLD), refusedFor(w("notgrade", 4)));
    // Honour 182 lifts both the level limit and the wait, as the second text right after the first
    // shows.
    Global::myTeamInfo->honorId = 182;
    EXPECT_EQ(refusal("好", ChatConst::WORLD), "");
    EXPECT_EQ(refusal("好", ChatConst::WORLD), "");

    Global::myTeamInfo->grade = 4;
    Global::myTeamInfo->honorId = 0;
    const Ref<TeamTalentData> quick = make<TeamTalentData>();
    quick->id = 201;
    quick->grade = 3;
    Talent::myTalentList->talentList = {quick};
    // With this talent the wait is 15 seconds: 14,900 ms are too few, and 101 more are enough.
    Loop::pass(14'900);
    EXPECT_EQ(refusal("好", ChatConst::WORLD), refusedFor(w("tooquick")));
    Loop::pass(101);
    EXPECT_EQ(refusal("好", ChatConst::WORLD), "");
    // Without internet the wait doesn't apply, since this text follows straight on an accepted
    // one.
    Global::internet = false;
    EXPECT_EQ(refusal("好", ChatConst::WORLD), "");
    Global::internet = true;
}

TEST_F(Chatting, ALineHasTheColoursOfItsChannelAndItsClub)
{
    const Ref<ChatData> said = line(7, "it's /01\"ok\"");
    said->vip = 3;
    const auto runs = readMarkup(ChatLine::swapWord(*said, ChatConst::LEAGUE), {});
    ASSERT_EQ(runs.size(), 3u);
    EXPECT_EQ(runs[0].text, U"【联盟】");
    // The link of the name holds the club, its name and the message, from which the quotes and the
    // face code were taken out.
    EXPECT_EQ(runs[1].link, "7Ω队7Ωits ok");
    EXPECT_EQ(runs[1].format.color, 0xff00ccu);
    EXPECT_EQ(runs[2].format.color, 0xfff857u);
    // A line of this kind has no channel in front, so the name comes first.
    EXPECT_EQ(readMarkup(ChatLine::swapWord(*said, Service::TEAMFAMOUS), {})[0].text, U"队7");
    EXPECT_EQ(readMarkup(ChatLine::swapWord(*said, ChatConst::WORLD, true), {})[0].format.color, 0x88ff00u);
    said->honorId = 182;
    EXPECT_EQ(readMarkup(ChatLine::swapWord(*said, ChatConst::WORLD, true), {})[0].format.color, 0xff0000u);
}

TEST_F(Chatting, OnlyTheNewestLinesAreKept)
{
    ChatProxy kept;
    for (int i = 1; i <= 121; ++i)
        kept.storeMsg(ChatConst::WORLD, std::to_string(i));
    kept.storeMsg(Service::TEAMFAMOUS, "apart");
    EXPECT_EQ(kept.lines(ChatConst::WORLD).front(), "62");
    kept.clear(ChatConst::WORLD);
    EXPECT_EQ(kept.lines(ChatConst::all).front(), "2");
    EXPECT_EQ(kept.lines(ChatConst::all).back(), "121");

    const auto device = make<friends::FriendProxy>();
    for (unsigned i = 1; i <= 40; ++i) {
        device->addMsgToCache(*line(7, std::to_string(i)), 7);
        FriendUserData club;
        // The last round names club 35 once more, which has to move to the front and not appear
        // twice.
        club.teamId = {i == 40 ? 35 : i, 0};
        device->addRecentToCache(club);
    }
    // Messages 10 to 40 remain, 31 in all, while the list of recent clubs ends at ten.
    EXPECT_EQ(device->getChatData(7).size(), 31u);
    EXPECT_EQ(device->getChatData(7)[0]["msg"].text(), "10");
    EXPECT_EQ(Friend::getFriendStr(device->getRecentData()), "35,39,38,37,36,34,33,32,31,30");
}

TEST_F(Chatting, AReaderKeepsHisLineWhileOldOnesGo)
{
    const auto list = client->stage->add(make<ChatTextField>(Rect {0, 0, 600, 300}));
    std::deque<std::string> lines;
    for (int i = 100; i < 220; ++i)
        lines.push_back("line " + std::to_string(i));
    list->show(lines);
    list->scroll->verticalScrollPosition(1000);
    const Script eye(client->stage, std::cout);
    const Ref<DisplayObject> read = eye.get("lines/line#2");
    const Rect before = read->boundsIn(list.get());
    // One line goes and one comes, so the number of lines stays the same and a view that kept its
    // offset would slip by a row.
    lines.pop_front();
    lines.push_back("new");
    list->show(lines);
    EXPECT_EQ(eye.get("lines/line#2"), read);
    EXPECT_EQ(read->boundsIn(list.get()), before);
}

TEST_F(Chatting, AFaceIsThatOfItsCell)
{
    const auto pane = make<FacePane>([](const std::string&) {});
    // Ten faces make a row, so the second cell of the second row is 12. Places right of the tenth
    // cell or below the last row give no code.
    const std::pair<Point, const char*> cases[]
        = {{{5, 5}, "/01"}, {{440, 5}, "/10"}, {{60, 60}, "/12"}, {{449, 60}, ""}, {{60, 270}, ""}};
    for (const auto& [place, code] : cases)
        EXPECT_EQ(pane->getFaceCode(place.x, place.y), code);
    const auto shown = make<FaceTextField>(800);
    shown->appendChatText("/05/61/00/600竞技之王   竞技之王");
    // One for the face /05, six for /61/00 left as text, two for /60 and the 0 behind it, one for
    // the title with its three blanks, four for the title without them.
    EXPECT_EQ(shown->txtField->length(), 1 + 6 + 2 + 1 + 4);
}

TEST_F(Chatting, AnIconIsOneCharacterToEditAndItsCodeToRead)
{
    const auto area = client->stage->add(make<RichTextArea>(400, 80));
    area->config({{"/01", "F01"}, {"/99", "NoSuchFace"}});
    area->textField->input(true);
    area->textField->maxCharacters(8);
    area->insertRichText("/99");
    act({"type /0", "type 1", "type abc"});
    // The limit of 8 counts codes in full: 3 + 3 + 2, so the c no longer fits.
    EXPECT_EQ(area->richText(), "/99/01ab");
    // A code whose picture doesn't exist still takes up room in the line.
    EXPECT_EQ(area->textField->place(0).width, 10);
    // Two steps left pass b and a, and one backspace then removes all of /01.
    act({"key left", "key left", "key backspace"});
    EXPECT_EQ(area->richText(), "/99ab");
}

TEST_F(Chatting, APictureInALinePlays)
{
    const Ref<Clip> ball = make<Clip>("Loading");
    const auto field = client->stage->add(make<TextField>());
    field->pictures({"/01"}, [&](const std::string&) { return ball; });
    field->text("/01");
    // A std::function, because the search calls itself: a clip has moved if it or any clip inside
    // it is past its first frame.
    const std::function<bool(const Ref<DisplayObject>&)> moved = [&](const Ref<DisplayObject>& one) {
        const Ref<Clip> clip = one.as<Clip>();
        return clip && (clip->frame() > 1 || std::ranges::any_of(clip->children(), moved));
    };
    Loop::pass(100);
    EXPECT_TRUE(moved(ball));
}

TEST_F(Chatting, NoPanelLiesOverTheOtherWhileTheySlide)
{
    act({"tap chatTag", "pass 0.2"});
    // Measured in the middle of the slide, where the two panels have to touch without overlapping.
    EXPECT_NEAR(sight::onScreen(*Global::chatMain).right(), sight::onScreen(*Global::centerMain).x, 0.01);
}

TEST_F(Chatting, WithTheSettingOnlyFriendsAreHeard)
{
    Global::myTeamInfo->config = R"({"s3":1})";
    Friend::checkFriend(9027)->type = FriendUserData::FRIEND_TYPE_BLACK_LIST;
    // A stranger, a blocked club and two texts from 9021. Only the last two may show, as one row
    // with a count of two.
    for (const char* const order : {"whisper 9001 生人", "whisper 9027 黑名单", "whisper 9021 一", "whisper 9021 二"})
        server.order(order);
    act({"tap chatTag", "tap prv", "count msgRow 1", "read msgRow (2)", "tap prv", "gone msgBox"});
    EXPECT_TRUE(make<friends::FriendProxy>()->getChatData(9027).empty());
}

TEST_F(Chatting, TheMiniChatOutlivesTheScreenThatItLayOn)
{
    // The second round proves that the mini chat can be made again after the screen that held it
    // was removed.
    for (int room = 0; room < 2; ++room) {
        const Ref<Hearing> draft = open("Draft", {"msg"});
        tell("Chat", "changeChannel", {{"chanel", 20}, {"op", 1}});
        server.order("room 20 9001");
        // Said before the mini chat exists, so it has to come from the kept lines; the later one
        // arrives while it is open.
        server.order("say 9001 20 先到");
        Loop::settle();
        tell("Chat", "createMinichat", {{"parent", draft}, {"x", 900}, {"y", 300}}, "20");
        server.order("say 9001 20 后到");
        act({"read miniChat 先到", "read miniChat 后到", "count miniChat/line 2", "tap miniChat/sendBtn",
            "read miniChat 先写点什么"});
        EXPECT_EQ(draft->heard.size(), 1u);
        RunTime::getInstance().removeModule("Draft");
    }
}
