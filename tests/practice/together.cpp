// Managers who meet in the match hall and in the famous challenge, each on a link of his own.
#include "client.h"

#include "practice/Market.h"
#include "practice/Matches.h"
#include "practice/Talents.h"
#include "practice/World.h"

using namespace practice;

namespace {

class Together : public OnPracticeServer {
protected:
    Together()
    {
        server.order("regulars still");
        for (const char* const name : {"ann", "bo", "chen"}) {
            const Club club = clubs::ready(server, name, name, 35);
            const Ref<TcpLink> own = TcpLink::make();
            const std::size_t who = managers_.size();
            own->onBytes = [=, this](const Bytes& bytes) { (who == speaking_ ? heard : managers_[who].heard) += bytes; };
            managers_.push_back({club, own});
            as(managers_.size() - 1);
            account = call("/apple/padLogin", {{"accountName", name}, {"password", "secret"}});
            logInAgain();
        }
    }
    ~Together() override { managers_.clear(); }

    enum : std::size_t { ann, bo, chen };
    const Club& club(std::size_t who) const { return managers_[who].club; }
    std::string id(std::size_t who) const { return std::to_string(club(who).id()); }
    // From now on he asks and hears.
    Together& as(std::size_t who)
    {
        managers_[speaking_].heard = heard;
        speaking_ = who;
        heard = managers_[who].heard;
        link = managers_[who].link;
        return *this;
    }
    bool granted(std::size_t who, int service, const std::string& data = "") { return as(who).ask(service, data)["val"] == "0"; }
    // The newest message of that type that he got; none when there was none.
    Value last(std::size_t who, int service, const std::string& message)
    {
        Loop::settle();
        Value newest;
        for (const Frame& frame : as(who).frames())
            if (frame.service == service)
                newest = json::read(decode(message, frame.packed ? unzipped(frame.payload) : frame.payload));
        return newest;
    }
    Value table(std::size_t who) { return last(who, Service::FLUSHTABLE, "PKTableData"); }
    Value team(std::size_t who) { return last(who, Service::PKCONBINATIONROOMCHANGE, "PKCombinationTable"); }
    Value group(std::size_t who) { return last(who, Service::FAMOUSPK_ROOM_MSG, "MyPKDynastyRoomData"); }
    void logInAgainAs(std::size_t who)
    {
        as(who);
        account = call("/apple/padLogin", {{"accountName", club(who).name()}, {"password", "secret"}});
        logInAgain();
    }
    void finish(std::size_t who)
    {
        const Ref<Match> match = matches::of(server, club(who).id());
        ASSERT_TRUE(match);
        match->finish();
        Loop::pass(5000);
    }

private:
    struct Manager {
        Club club;
        Ref<TcpLink> link;
        std::string heard {};
    };
    std::vector<Manager> managers_;
    std::size_t speaking_ = 0;
};

std::string namesIn(const Value& slots)
{
    std::string names;
    for (const Value& slot : slots.list())
        names += (slot["teamName"].none() ? "-" : slot["teamName"].text()) + (slot["isRoomOwner"].truth() ? "* " : " ");
    return names;
}

}

TEST_F(Together, TwoPlayAtATableAndAThirdSeesIt)
{
    for (const auto who : {ann, bo, chen})
        as(who).send(Service::SHOWTABLE, "type=5");
    const std::string number = as(ann).ask(Service::CREATETABLE, "type=5", "PKTableData")["tableId"].text();
    EXPECT_EQ(table(bo)["teamName"], "ann");
    EXPECT_TRUE(granted(bo, Service::JOINTABLE, "type=5ΩtableId=" + number));
    EXPECT_FALSE(granted(chen, Service::JOINTABLE, "type=5ΩtableId=" + number));
    EXPECT_EQ(table(chen)["otherTeamName"], "bo");

    finish(ann);
    EXPECT_EQ(table(chen)["tableId"].text(), number);
    EXPECT_TRUE(table(chen)["teamName"].none());
    EXPECT_EQ(club(bo).today("deeds")["hallMatch"], 1);
}

TEST_F(Together, InvitedFriendsLeaveTheirTablesAndPlayInOneTeam)
{
    talents::of(club(ann)).push({{"id", int(talents::dynasty)}, {"grade", 1}});
    server.order("as " + id(ann) + " service 120 60");
    as(ann).send(Service::PKCOMBINATIONTABLELIST, "");
    ASSERT_TRUE(granted(ann, Service::PKCOMBINATIONCREATETABLE, "passwd="));
    for (const auto who : {bo, chen})
        as(who).send(Service::SHOWTABLE, "type=5");
    as(bo).send(Service::CREATETABLE, "type=5");
    EXPECT_TRUE(granted(bo, Service::ACCEPTTEAMINVITE, "callTeamId=" + id(ann)));
    EXPECT_TRUE(table(chen)["teamName"].none());
    EXPECT_TRUE(granted(chen, Service::ACCEPTTEAMINVITE, "callTeamId=" + id(ann)));
    EXPECT_EQ(namesIn(team(bo)["pkUserInfo"]["homeUserList"]), "ann* bo chen ");

    EXPECT_TRUE(granted(bo, Service::PKCONBINATIONSTARTREADY));
    EXPECT_FALSE(granted(ann, Service::PKCONBINATIONSATRTPK));
    EXPECT_TRUE(granted(chen, Service::PKCONBINATIONSTARTREADY));
    EXPECT_FALSE(granted(bo, Service::PKCONBINATIONSATRTPK));
    EXPECT_TRUE(granted(ann, Service::PKCONBINATIONSATRTPK));
    Loop::pass(3500);
    finish(ann);
    finish(chen);
    EXPECT_TRUE(last(ann, Service::PKCOMBINATIONREPORT, "PKCombinationScoreList").none());
    as(bo).link->close();
    finish(bo);
    for (const auto who : {ann, chen})
        EXPECT_EQ(last(who, Service::PKCOMBINATIONREPORT, "PKCombinationScoreList")["scoreList"].list().size(), 3u);
    EXPECT_EQ(club(bo).today("deeds")["teamMatch"], 1);
    const Value raised = last(ann, Service::PKCOMBINATIONREPORT, "PKCombinationScoreList");
    const Value usual = last(chen, Service::PKCOMBINATIONREPORT, "PKCombinationScoreList");
    EXPECT_EQ(raised["moneyJF"], usual["moneyJF"].integer() * 3 / 2);
    EXPECT_EQ(raised["moneySW"], 2 * talents::raised(usual["moneySW"].integer(), 50));
}

TEST_F(Together, AGroupOutlivesItsOwnerAndAllWhoWonGetCards)
{
    ASSERT_TRUE(granted(ann, Service::FAMOUSPK_CREATEROOM));
    const std::string room = "roomId=" + group(ann)["roomId"].text();
    for (const auto who : {bo, chen})
        EXPECT_TRUE(granted(who, Service::FAMOUSPK_JOINROOM, room));
    EXPECT_FALSE(granted(bo, Service::FAMOUSPK_KICK, "kickTeamId=" + id(chen)));
    EXPECT_TRUE(granted(ann, Service::FAMOUSPK_KICK, "kickTeamId=" + id(chen)));
    EXPECT_EQ(group(chen)["roomId"], -1);
    EXPECT_TRUE(granted(ann, Service::FAMOUSPK_QUITROOM));
    EXPECT_TRUE(granted(chen, Service::FAMOUSPK_JOINROOM, room));
    EXPECT_EQ(namesIn(group(bo)["userList"]), "chen bo* - - - ");

    server.order("regulars lively");
    EXPECT_TRUE(granted(chen, Service::FAMOUSPK_READY));
    Loop::pass(10000);
    EXPECT_TRUE(granted(ann, Service::FAMOUSPK_JOINROOM, room)) << "a neighbour makes room";
    EXPECT_TRUE(granted(ann, Service::FAMOUSPK_QUITROOM));
    Loop::pass(5000);
    matches::nextWishes(server).winner = club(chen).id();
    EXPECT_TRUE(granted(bo, Service::FAMOUSPK_GROUPSTART));
    finish(chen);
    finish(bo);
    for (const auto who : {ann, bo, chen}) {
        EXPECT_EQ(last(who, Service::FAMOUSPK_REWARD_MSG, "PKDynastyGiftListData").none(), who == ann);
        EXPECT_EQ(granted(who, Service::FAMOUSPK_ASKIF_HAVE_REWARD), who != ann);
    }
}

TEST_F(Together, WhatAClubAskedEndsWhenItLeavesOrWhenTheTwoComeTogether)
{
    EXPECT_TRUE(granted(ann, Service::SendSwapApply, "swapTeamId=" + id(bo)));
    as(ann).link->close();
    EXPECT_EQ(last(bo, Service::AcceptCancelApply, "TeamInfoShort")["teamName"], "ann");
    EXPECT_EQ(as(bo).ask(Service::AgreeSwapApply, "")["val"], "0") << "there is nobody to sit down with";

    EXPECT_TRUE(granted(bo, Service::SendSwapApply, "swapTeamId=" + id(chen)));
    EXPECT_TRUE(granted(chen, Service::SENDPKAPPLY, "pkTeamId=" + id(bo)));
    EXPECT_NE(as(chen).ask(Service::AgreeSwapApply, "")["val"], "0");
    EXPECT_EQ(last(bo, Service::RECEIVECANELPKAPPLY, "TeamInfoShort")["teamName"], "chen");
    EXPECT_EQ(last(chen, Service::RECEIVEREFUSEPKAPPLY, "TeamInfoShort")["teamName"], "bo");
}

TEST_F(Together, WhoSitsAtATableIsNotCalledAwayByAClubThatHeAskedBefore)
{
    EXPECT_TRUE(granted(bo, Service::SendSwapApply, "swapTeamId=" + id(chen)));
    EXPECT_TRUE(granted(ann, Service::SendSwapApply, "swapTeamId=" + id(bo)));
    const std::string table = as(bo).ask(Service::AgreeSwapApply, "")["val"].text();
    EXPECT_EQ(as(chen).ask(Service::AgreeSwapApply, "")["val"], "0");
    EXPECT_TRUE(granted(ann, Service::StartSwap, "tableId=" + table)) << "it is still there";
}

TEST_F(Together, ABrokenLinkCostsNoPickInTheDraft)
{
    server.order("draft-opens 1 0");
    Loop::pass(1000);
    server.order("draft-place 1");
    EXPECT_TRUE(granted(ann, Service::INTODRAFT, "roomId=1"));
    server.order("draft-runs 1");
    const auto room = [this] { return as(ann).ask(Service::LOOKONDRAFT, "roomId=1", "DraftOneData"); };
    for (int second = 0; second < 300 && room()["currTeamId"] != club(ann).id(); ++second)
        Loop::pass(1000);
    as(ann).link->close();
    Loop::pass(3000);
    logInAgainAs(ann);
    EXPECT_EQ(room()["currTeamId"], club(ann).id());
    as(ann).send(Service::EXITDRAFTROOM, "roomId=1");
    Loop::pass(200);
    EXPECT_NE(room()["currTeamId"], club(ann).id()) << "but who leaves gives up";
}

TEST_F(Together, WhoLogsInInASecondWindowLeavesTheFirst)
{
    account = call("/apple/padLogin", {{"accountName", "ann"}, {"password", "secret"}});
    as(bo).logInAgain();
    EXPECT_TRUE(as(bo).link->isOpen());
    EXPECT_FALSE(as(ann).link->isOpen());
    EXPECT_TRUE(as(chen).link->isOpen());
}

TEST_F(Together, WhoLostHisPostOrHisLeagueGetsAnswersThatCanBeRead)
{
    server.order("as " + id(ann) + " league 7 2");
    server.order("as " + id(bo) + " league 7 4");
    as(ann).heard.resize(111); // the greeting
    EXPECT_TRUE(granted(bo, Service::GIVEPOS, "teamId=" + id(ann) + "Ωtype=1"));
    Loop::pass(1);
    EXPECT_EQ(last(ann, Service::LEAGUECHANGE, "TeamLeagueChangeData")["leagerID"], 7) << "an open window asks for her rights";
    EXPECT_NE(last(ann, Service::SYSADVICEMSG, "DefaultData")["val"].text().find("成员"), std::string::npos);
    EXPECT_EQ(as(ann).ask(Service::APPLYLIST, "pageNo=1ΩpageSize=9", "LeagerTeamList")["type"], 1);
    EXPECT_TRUE(granted(bo, Service::KICKLEAGUE, "teamId=" + id(ann)));
    for (const int list : {Service::MEMBERLIST, Service::APPLYLIST})
        EXPECT_EQ(as(ann).ask(list, "pageNo=1ΩpageSize=9", "LeagerTeamList")["leagerId"], 0);
    EXPECT_TRUE(as(ann).ask(Service::LOGLIST, "pageNo=1ΩpageSize=9", "LeagerMsgList").has("page"));
    EXPECT_TRUE(as(ann).ask(Service::LEAGUESHOP, "", "ActivityShopData").has("teamLiveCount"));
}

TEST_F(Together, AFriendIsShownAsHeIsToday)
{
    EXPECT_EQ(as(ann).ask(Service::ADDFRIEND, "friendTeamId=" + id(bo), "FriendResponseData")["stat"], 0);
    club(bo).team().set("teamLogo", "117");
    club(bo).earn(experience, 100'000, "");
    EXPECT_EQ(last(ann, Service::FRIENDCHANGE, "FriendUserData")["grade"], club(bo).level());
    const Value known = as(ann).ask(Service::LOADERDATA, "", "LoadInfoList")["friendList"]["friendList"].list().last();
    EXPECT_EQ(known["grade"], club(bo).level());
    EXPECT_EQ(known["teamLogo"], "117");
    EXPECT_EQ(known["type"], 1);
    EXPECT_EQ(as(bo).ask(Service::ADDFRIEND, "friendTeamId=" + id(ann), "FriendResponseData")["stat"], 0);
    EXPECT_EQ(last(ann, Service::FRIENDCHANGE, "FriendUserData")["type"], 2) << "now they are friends both ways";
}

TEST_F(Together, WhoGetsAGiftOrSellsAPlayerHearsOfIt)
{
    const auto told = [this] { return last(bo, Service::SYSTEMMSG, "DefaultData")["val"].text(); };
    as(ann).ask(Service::ADDFRIEND, "friendTeamId=" + id(bo), "FriendResponseData");
    EXPECT_TRUE(granted(ann, Service::HANDSELPROP, "propsId=110Ωnum=2ΩfriendTeamId=" + id(bo)));
    EXPECT_EQ(told(), "null") << "his client is not there yet";
    as(bo).ask(Service::LOADERDATA, "", "LoadInfoList");
    Loop::pass(100);
    EXPECT_TRUE(granted(ann, Service::HANDSELPROP, "propsId=110Ωnum=3ΩfriendTeamId=" + id(bo)));
    Loop::pass(3000);
    EXPECT_TRUE(told().starts_with("ann送来了")) << told();
    EXPECT_NE(told().find("<br/>ann送来了"), std::string::npos) << "one message has both, as a second one takes its place";

    const std::string player = club(bo).players().last()["playerId"].text();
    club(ann).release(std::stoi(player), "");
    club(bo).give(107, 1, "");
    EXPECT_TRUE(granted(bo, Service::SENDTRADE, "playerId=" + player + "Ωday=1ΩpayPrice=60Ωtp=1"));
    EXPECT_TRUE(granted(ann, Service::BUYPLAYER, "tradeId=" + market::listings(server).last()["tradeId"].text()));
    EXPECT_TRUE(told().starts_with("ann买走了")) << told();
}

TEST_F(Together, WhoWasAwayReadsThatALeagueHasTakenHimOrSentHimAway)
{
    server.order("as " + id(ann) + " league 4 4");
    EXPECT_TRUE(granted(bo, Service::APPLYLEAGUE, "leagerId=4"));
    for (const auto& [service, said] : {std::pair(Service::OKJOIN, "收下了我们的申请"), {Service::KICKLEAGUE, "请出了"}}) {
        as(bo).link->close();
        Loop::settle();
        EXPECT_TRUE(granted(ann, service, "teamId=" + id(bo)));
        logInAgainAs(bo);
        as(bo).ask(Service::LOADERDATA, "", "LoadInfoList");
        Loop::pass(3000);
        const std::string told = last(bo, Service::SYSTEMMSG, "DefaultData")["val"].text();
        EXPECT_NE(told.find(said), told.npos) << told;
    }
}

TEST_F(Together, AWrongOrderGetsAnAnswer)
{
    const http::Reply reply = page("/practice", {{"order", "no such thing"}});
    EXPECT_EQ(reply.status, 400);
    EXPECT_FALSE(reply.body.empty());
}
