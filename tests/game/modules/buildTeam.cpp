// A manager without a club founds one, whatever happens on the way.
#include "common/base/EngineInter.h"
#include "common/stores/Player.h"
#include "display/TextField.h"
#include "game/engine/peer.h"
#include "modules/buildTeam/InitPlayersMC.h"
#include "records/club.h"
#include "road.h"

namespace {

// Drives the founding screens through the client's own input. The helpers build on one another,
// each going through all the screens before its own from the login on, so a test calls one of
// them, once.
class Founding : public OnTheRoad {
protected:
    // Twelve backspaces empty the field of any name tried before, the longest here having seven
    // characters. The keys go to whatever has the focus, so the name field must have it.
    void nameIt(const std::string& name)
    {
        for (int i = 0; i < 12; ++i)
            act({"key backspace"});
        act({("type " + name).c_str(), "key enter"});
    }
    // Each of these ends on the screen that it is named after.
    void toNaming()
    {
        logIn();
        act({"wait inputTeamName", "pass 0.6"});
    }
    void toStars()
    {
        toNaming();
        nameIt("澜星");
        act({"wait initXPlayers", "pass 1.1"});
    }
    void toSquad()
    {
        toStars();
        act({"tap initXPlayers/\"下一步\"", "wait initPlayers", "pass 0.5"});
    }
    void toSecretaries()
    {
        toSquad();
        act({"tap initPlayers/\"下一步\"", "wait initSecty"});
    }
    std::string problem() { return textOf("errorTxt"); }
    // Looks the field up anew at each call, since the screens come and go between two readings.
    std::string textOf(const std::string& name) { return Script(client->stage, std::cout).get(name).as<TextField>()->text(); }
    // Gives the fields of the first SAVETEAM request, not the latest, and an empty Value if none
    // was sent.
    Value saved()
    {
        for (const auto& one : server.asked)
            if (one.service == Service::SAVETEAM)
                return one.fields;
        return {};
    }
};

}

TEST_F(Founding, EndsInTheLoadedClub)
{
    toSecretaries();
    // Goes back from the secretaries to the squad and forward again, so that a choice undone on
    // the way leaves no trace in what is saved.
    act({"tap Secty3", "see 贺文博", "tap ForgetSheBtnBT", "gone SelectSecBackMc", "tap goBackBtn", "wait initPlayers",
        "tap initPlayers/\"下一步\"", "tap Secty3", "tap StartGame_Btn", "wait mainBack", "see 澜星", "pass 1.1"});
    EXPECT_EQ(saved()["sectyId"], "103");
    EXPECT_EQ(saved()["accountId"].text(), Global::userId);
    // EXISTSNAME comes twice, once for the name screen and once more right before SAVETEAM.
    // RANDOMPLAYERS comes once, so returning to the squad draws no new one.
    EXPECT_EQ(asked(),
        (std::vector<int> {Service::LOGIN, Service::SAVADATA, Service::EXISTSNAME, Service::RANDOMPLAYERS, Service::EXISTSNAME,
            Service::SAVETEAM, Service::LOADERDATA, Service::RoomPlayerInfo, Service::SEND_DVICEID}));
    EXPECT_EQ(Global::myTeamInfo->sectyId, 103);
    EXPECT_FALSE(EngineInter::checkModule("BuildTeam"));
    EXPECT_FALSE(EngineInter::checkModule("Loader"));
}

TEST_F(Founding, ANameIsCheckedBeforeTheServerIsAsked)
{
    toNaming();
    // The result is dropped on purpose: asked() hands out the requests since its last call, and
    // those of the login must not count below.
    asked();
    // Each name goes with a part of its answer. Three letters are too short although the two
    // characters of 澜星 pass, and seven characters are one too many.
    const std::pair<const char*, const char*> names[] = {{"", "球衣上还空着"}, {"abc", "2 到 6 个汉字"}, {"ab_cd", "只能用汉字"},
        {"ab cd", "只能用汉字"}, {"ÖÖÖÖ", "只能用汉字"}, {"Admin队", "admin"}, {"一二三四五六七", "2 到 6 个汉字"}};
    for (const auto& [name, answer] : names) {
        nameIt(name);
        EXPECT_NE(problem().find(answer), std::string::npos) << name << ": " << problem();
    }
    EXPECT_EQ(asked(), std::vector<int>());
    // With the answer held back the first question stays open, so a second one sent by the extra
    // Enter would show up in the list.
    server.misbehave("silent 11");
    nameIt("澜星");
    act({"key enter"}); // the first one is still asked for
    EXPECT_EQ(asked(), std::vector<int> {Service::EXISTSNAME});
}

TEST_F(Founding, AStarIsPickedByGliding)
{
    toStars();
    const auto star = [&] { return textOf("starName"); };
    // The strip opens on the third star, index 2, which leaves cards to glide to on both sides.
    EXPECT_EQ(star(), Player::getSingleKXLPlayer(Player::initXPlayers[2])->name);
    act({"drag Player_9000101 -360 0", "pass 1"});
    EXPECT_NE(star(), Player::getSingleKXLPlayer(Player::initXPlayers[2])->name);
    const std::string dragged = star();
    act({"poke 900 490", "pass 1"}); // the arrows push by one card
    EXPECT_NE(star(), dragged);
    act({"poke 60 490", "pass 1"});
    EXPECT_EQ(star(), dragged);
    // Far more dragging than the strip is long, to show that it stops at the last star and doesn't
    // run past it.
    for (int i = 0; i < 12; ++i)
        act({"drag strip -600 0", "pass 1"});
    EXPECT_EQ(star(), Player::getSingleKXLPlayer(Player::initXPlayers.back())->name);
    act({"tap initXPlayers/\"下一步\"", "wait initPlayers"});
    // The request that draws the squad has to carry the star that the strip stopped at.
    EXPECT_EQ(server.asked.back().fields["playerId"].text(), std::to_string(Player::initXPlayers.back()));
}

TEST_F(Founding, ASquadStandsInItsPlaces)
{
    toSquad();
    const auto screen = Script(client->stage, std::cout).get("initPlayers").as<buildTeam::InitPlayersMC>();
    // Entries read place:player. Place 1 ends up as PG, 3 as C, and the players with 0 go to the
    // BC places. Player 1 and the entry without a colon are passed over, so place 2 stays empty.
    const Ref<PlayerData> last = screen->show("1:9000101,3:9000108,0:5001,0:5002,0:5003,2:1,nonsense");
    Loop::pass(500);
    EXPECT_EQ(last->playerid, 9000101);
    int attack = 0;
    for (const int id : {9000101, 9000108, 5001, 5002, 5003})
        attack += Player::getSingleKXLPlayer(id)->attrCap;
    // Just the five real players count, which also proves that the two bad entries added nothing.
    EXPECT_EQ(textOf("allatt"), std::to_string(attack));
    for (const char* const place :
        {"PosPlayer_PG", "PosPlayer_C", "PosPlayer_BC1", "PosPlayer_BC2", "FieldPos_SF", "FieldPos_SG", "FieldPos_PF"})
        act({(std::string("wait ") + place).c_str()});
    EXPECT_FALSE(screen->find("PosPlayer_SF"));
    // The call above returned player 9000101; a squad of 5001 alone gives null, which a caller has
    // to expect.
    EXPECT_EQ(screen->show("3:5001"), nullptr);
}

TEST_F(Founding, ANameThatSomebodyTookMeanwhileIsReplaced)
{
    toSecretaries();
    // The name was free when it was first checked and is taken by another club before the save, so
    // it is the second check that finds it gone.
    practice::clubs::ready(server, "li", "澜星");
    act({"tap Secty1", "tap StartGame_Btn", "wait inputTeamName", "pass 0.4"});
    EXPECT_EQ(textOf("teamName"), "澜星");
    EXPECT_NE(problem().find("已经有主"), std::string::npos);
    nameIt("北极星");
    act({"wait mainBack", "see 北极星"});
}

// --- What goes wrong ------------------------------------------------------------------------------------------------

TEST_F(Founding, ALostOrSilentAnswerCanBeAskedForAgain)
{
    toNaming();
    // 晚风少年 is already taken, so even a good answer keeps the manager on the name screen and the
    // next round can start from there.
    for (const char* const mischief : {"silent 11", "garbage 11", "broken-zip 11"}) {
        SCOPED_TRACE(mischief);
        server.misbehave(mischief);
        nameIt("晚风少年");
        act({"see 没有回应 11", "tap \"再试一次\"", "see 已经有主"});
        EXPECT_EQ(textOf("teamName"), "晚风少年");
        takeReports();
    }
    // An answer that arrives twice must not disturb the screen that the first one opened.
    server.misbehave("twice 11");
    nameIt("澜星");
    act({"wait initXPlayers"});
    server.misbehave("silent 12");
    // After a cancelled question the same button has to ask again, not wait for the lost answer.
    act({"tap initXPlayers/\"下一步\"", "see 没有回应 11", "tap \"取消\"", "tap initXPlayers/\"下一步\"", "wait initPlayers"});
}

TEST_F(Founding, ALateYesLeadsIntoTheGameAllTheSame)
{
    toSecretaries();
    server.misbehave("late 13");
    // Nothing is tapped after the cancel: the late answer alone has to lead from the secretaries
    // into the club.
    act({"tap Secty1", "tap StartGame_Btn", "see 没有回应", "tap \"取消\"", "wait initSecty", "wait mainBack", "see 澜星"});
}

TEST_F(Founding, AQuestionEndsWithTheLink)
{
    toSecretaries();
    server.misbehave("silent 13");
    act({"tap Secty1", "tap StartGame_Btn", "see 没有回应"});
    // The link breaks while the question about the silent answer is still open. That question has
    // to go with it, or it would ask about a request of a dead link.
    server.misbehave("cut-now");
    server.misbehave("late 16");
    act({"see 断开", "tap \"再试一次\"", "pass 1", "not see 没有回应", "wait mainBack"});
}

TEST_F(Founding, ARefusedDrawIsNoSquad)
{
    toStars();
    server.misbehave("refuse 12");
    act({"tap initXPlayers/\"下一步\"", "see 没有接受", "tap initXPlayers/\"下一步\"", "wait initPlayers", "pass 0.5"});
    // The sum of the squad stands for the squad itself: a refused draw must leave it as it was.
    const std::string attack = textOf("allatt");
    server.misbehave("refuse 12");
    act({"tap \"换一组\"", "see 没有接受", "pass 1"});
    EXPECT_EQ(textOf("allatt"), attack);
}

TEST_F(Founding, ABrokenLinkLosesNothing)
{
    toNaming();
    act({"type 澜"});
    server.misbehave("cut-now");
    act({"see 断开", "tap \"再试一次\"", "gone PopBox"});
    EXPECT_EQ(textOf("teamName"), "澜");
    // One break of the link: the order that causes it, and the script lines that run into it.
    struct Step {
        const char* cut;
        std::vector<const char*> lines;
    };
    // The last two steps have no lines, because tapping the retry button is enough to run into the
    // next cut.
    const Step steps[] = {{"cut 11", {"tap inputTeamName/teamName", "key end", "type 星", "key enter"}},
        {"cut-header 12", {"wait initXPlayers", "tap initXPlayers/\"下一步\""}},
        {"cut-payload 11", {"wait initPlayers", "tap initPlayers/\"下一步\"", "tap Secty2", "tap StartGame_Btn"}}, {"cut 13", {}},
        {"cut-payload 1013", {}}};
    for (const Step& step : steps) {
        SCOPED_TRACE(step.cut);
        server.misbehave(step.cut);
        // From the second step on the box of the last break is still open. The new cut is ordered
        // before the retry, so that it is in place when the link comes back.
        if (&step > steps)
            act({"tap \"再试一次\"", "pass 0.1"});
        for (const char* const line : step.lines)
            act({line});
        act({"see 断开"});
    }
    act({"tap \"再试一次\""});
    act({"wait mainBack", "see 澜星"});
    // Secty2 was tapped in the third step, so the choice has outlived the two cuts after it.
    EXPECT_EQ(Global::myTeamInfo->sectyId, 102);
}

TEST_F(Founding, AClubThatWasNotSavedIsFoundedFromWhereTheManagerWas)
{
    toSecretaries();
    act({"tap Secty4"});
    server.misbehave("refuse 13");
    act({"tap StartGame_Btn", "see 没能建好俱乐部", "tap \"确定\"", "wait initSecty", "tap Secty5", "tap StartGame_Btn",
        "wait mainBack", "see 澜星"});
    // The second choice counts: the refusal led back to the secretaries, where Secty5 replaced
    // Secty4, and the name and the squad were kept.
    EXPECT_EQ(Global::myTeamInfo->sectyId, 105);
    EXPECT_EQ(Player::myPlayers.size(), 7u);
}

TEST_F(Founding, WhoLosesTheNameInTheLastMomentIsLedBackToIt)
{
    toSecretaries();
    server.misbehave("refuse 13");
    server.misbehave("late 1013");
    act({"tap Secty1", "tap StartGame_Btn"});
    // The rival's club is founded after StartGame_Btn was tapped, while an answer is held back.
    // This refusal has to lead to the name screen, unlike the one in the test above, which ends at
    // the secretaries.
    practice::clubs::ready(server, "li", "澜星");
    act({"wait inputTeamName", "pass 0.4"});
    EXPECT_NE(problem().find("已经有主"), std::string::npos);
    nameIt("北极星");
    act({"wait mainBack", "see 北极星"});
}

// Uses OnClient with a bare Peer in place of the practice server, to give answers that a working
// server would not.
TEST_F(OnClient, AServerWithoutPlayersLeadsBackToTheStars)
{
    Peer peer;
    // SAVADATA gets an empty body, the login a 0 and all else an empty val, which passes for a
    // free name but brings no players. The squad screen opens all the same, and the way back to
    // the stars comes at the start of the game.
    peer.answer = [&](const Peer::Request& request) {
        if (request.service == Service::SAVADATA)
            return peer.say(request.service, request.id, "");
        peer.say(
            request.service, request.id, "DefaultData", request.service == Service::LOGIN ? R"({"val": "0"})" : R"({"val": ""})");
    };
    start();
    // The address has to stand before shell().start(), so that the login goes to this peer.
    Global::serverIp = "127.0.0.1";
    Global::serverPort = std::stoi(peer.port());
    shell().start({{"userId", 7}, {"key", "k"}, {"time", "t"}});
    Script script(client->stage, std::cout);
    for (const char* const line : {"wait inputTeamName", "pass 0.6", "type 澜星", "key enter", "wait initXPlayers", "pass 1.1",
             "tap initXPlayers/\"下一步\"", "wait initPlayers", "tap initPlayers/\"下一步\"", "tap Secty1", "tap StartGame_Btn",
             "wait initXPlayers"})
        script.run(line);
    // The name check is the last thing asked, so no club without players was sent off to be saved.
    EXPECT_EQ(peer.requests.back().service, Service::EXISTSNAME);
}
