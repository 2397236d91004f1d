// What the hub makes of the server's pushes, as far as no manager can see it.
#include "common/base/EngineInter.h"
#include "common/kit/lists/UserItem.h"
#include "common/stores/Equ.h"
#include "common/stores/Friend.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "game/common/Stores.h"
#include "game/modules/road.h"
#include "modules/main/CapRaise.h"
#include "modules/main/EquSuggestion.h"
#include "modules/main/MessageTypes.h"
#include "records/hotNumbers.h"

namespace {

using Lines = std::vector<std::string>;

class HubPushes : public OnTheRoad {
protected:
    HubPushes()
    {
        practice::clubs::ready(server, "wang", "澜星", 5);
        logIn();
        Loop::pass(3000);
        asked();
    }
    void order(const std::string& line)
    {
        server.order(line);
        Loop::settle();
    }
    static Lines namesHeardBy(const Ref<Hearing>& module)
    {
        Lines names = std::exchange(module->heard, {});
        for (std::string& line : names)
            line = line.substr(0, line.find(' ')) + line.substr(line.rfind(' ') + 1);
        return names;
    }
};

using Suggestions = Stores;

}

TEST_F(HubPushes, EachChangeIsMadeOnceAndToldToEveryModule)
{
    const Ref<Hearing> other
        = open("Other", {"moneyChange", "teamInfo", "topChange", "propChange", "leagueChange", "equListChange", "equAddChange"});
    const auto stack = [] { return Prop::getMyProp(109) ? Prop::getMyProp(109)->num : 0; };
    const int before = stack();
    order("give 109 2");
    order(R"(push 3002 MTMoneyData {"grade": 5, "moneyFK": 7, "allwin": 3})");
    order(R"(push 3001 MTPriceData {"priceFk": 940, "priceGrade": 4000, "priceSNS": 5, "equiLeager": 9})");
    EXPECT_EQ(Global::topMoney, 4945);
    order(R"(push 3001 MTPriceData {"priceFk": 950, "priceGrade": 4000})");
    order(R"(push 3005 TeamLeagueChangeData {"leagerID": 4, "leagerName": "海风"})");
    EXPECT_EQ(*Global::myTeamInfo->leagerID, 4);
    order("push 3005 TeamLeagueChangeData {}"); // no bytes at all
    order("push 3013 MyEquiList {}");
    order(R"(push 3012 MyPropsData {"id": 101, "num": 77})");

    EXPECT_EQ(namesHeardBy(other),
        (Lines {"propChange", "moneyChange", "teamInfo", "topChange0", "topChange1", "leagueChange", "leagueChange",
            "equListChange", "equAddChange"}));
    EXPECT_EQ(stack(), before + 2);
    EXPECT_EQ(*Global::myTeamInfo->allWin, 3);
    EXPECT_EQ(*Global::myTeamInfo->leagerID, 0);
    ASSERT_EQ(Equ::myEquList.size(), 1u);
    EXPECT_EQ(Equ::getEquById(77)->equiId, 101);
}

TEST_F(HubPushes, EachMessageTypeOfTheHubHasItsHandler)
{
    const Ref<Facade> hub = RunTime::getInstance().getMod("Main")->facade();
    for (const hub::MessageTypes::Row& message : hub::MessageTypes::all())
        EXPECT_TRUE(hub->hears(message.notification)) << message.type << " " << message.notification;
}

TEST_F(HubPushes, AnHonourThatIsATitleIsWornAtOnce)
{
    Global::langObject.set("HonorWord", {{"honor", {{"7", {{"name", "首胜"}}}, {"183", {{"name", "王者"}, {"title", "王者"}}}}}});
    for (const std::string id : {"6", "7"})
        order(R"(push 3014 DefaultData {"val": ")" + id + "\"}");
    order("honour 183");
    EXPECT_EQ(asked(), std::vector {Service::CHANGETITLE});
    EXPECT_EQ(Global::myHonorIds, "183,");
    EXPECT_EQ(*Global::myTeamInfo->honorId, 183);
    order(R"(push 3015 DefaultData {"val": "7,"})");
    EXPECT_EQ(*Global::myTeamInfo->honorId, 0);
}

TEST_F(HubPushes, CountersDrinksAndActivitiesStayCurrent)
{
    order(R"(push 1012 HotNumDataList {"hotList": [{"id": 1, "time": 5}, {"id": 2}]})");
    order(R"(push 1012 HotNumDataList {"hotList": [{"id": 5, "curr": 1}]})");
    tell("Main", "updateAnswerNum");
    EXPECT_TRUE(Global::quickTipObj.has("1") && !Global::quickTipObj.has("2"));
    EXPECT_EQ(*Global::quickTipObj["5"].object<HotNumData>()->curr, 2);

    Global::teamDrinkNum = 5;
    order(R"(push 3023 DefaultData {"val": "0", "flag": 1, "gamedatetime": "3"})");
    act({"see 喝掉了 2 点"});
    order(R"(push 3023 DefaultData {"val": "100013", "gamedatetime": "99"})");
    EXPECT_EQ(Global::teamDrinkNum, 3);

    order("activities 12");
    EXPECT_TRUE(Player::hasActivity(12));
}

TEST_F(HubPushes, TwoBarsTakeTheLoudspeakersLinesInTurn)
{
    for (const std::string line : {"一", "二", "三"})
        order(R"(push 3010 ChatData {"teamId": 9020, "teamName": "飞鸽", "createTime": "", "msg": "第)" + line + "句\"}");
    act({"read speak 第一句", "read speak2 第二句", "pass 10.5", "read speak 第三句", "count speak2 1", "pass 5",
        "count speak2 0", "count speak 1", "pass 10", "count speak 0"});
}

TEST_F(HubPushes, TheClubMenusActionsAreCheckedBeforeTheyGoOut)
{
    const Ref<ChatData> club = make<ChatData>();
    club->teamId = {9003, 0};
    club->teamName = "<b>空心";
    club->msg = "<br/>骂人";
    const auto choose = [&](int action) {
        const Ref<UserItem> row = make<UserItem>();
        row->setType(action, club);
        row->onClick();
        Loop::settle();
        return asked();
    };
    const std::vector<int> none;
    EXPECT_EQ(choose(UserItem::TRADE), none);
    act({"see 到了10级"});

    Player::myPlayers.first()->power = 49;
    EXPECT_EQ(choose(UserItem::GOPK), none);
    act({"see 体力不到50，不能邀请组队"});
    Player::myPlayers.first()->power = 50;
    EXPECT_EQ(choose(UserItem::GOPK), std::vector {Service::SENDINVITETEAM});

    while (Friend::friendArr.size() < 30)
        Friend::friendArr.push(make<FriendUserData>());
    EXPECT_EQ(choose(UserItem::FRIEND), none);
    act({"see 最多30家"});
    Global::myTeamInfo->grade = 40;
    choose(UserItem::FRIEND);
    ASSERT_TRUE(Friend::checkFriend(9003));
    choose(UserItem::DEL);
    act({"see <b>空心", "tap \"确定\""});
    EXPECT_FALSE(Friend::checkFriend(9003));

    choose(UserItem::REPORT);
    act({"see <br/>骂人", "tap \"确定\"", "see 举报已经收到"});
    choose(UserItem::ADDLEAGUE);
    act({"see 还没有加入联盟"});
}

TEST_F(HubPushes, AFinishedShareClaimsTheRewardOfItsKind)
{
    const auto claimed = [this](int kind) {
        Global::WXshareType = kind;
        tell("Main", "weiXin");
        Loop::settle();
        return asked();
    };
    EXPECT_EQ(claimed(2), std::vector {Service::ACT_AUTUMN_WX});
    EXPECT_EQ(Global::WXshareType, 0);
    EXPECT_EQ(claimed(1), std::vector {Service::ACT_SMWX_AWARD});
    EXPECT_EQ(Global::WXshareType, 0);
    EXPECT_EQ(claimed(0), std::vector {Service::WXSHARE_AWARD});
}

TEST_F(HubPushes, AMatchIsOfferedAndTheNextTakesItsPlaceOnce)
{
    order(R"(push 3006 DefaultData {"val": "21"})");
    EXPECT_FALSE(Global::RFightPk || Global::isPkNow) << "the rank fight is not open";
    order("match 9020 me");
    order("match 9021 9022");
    act({"tap \"先不看\"", "tap \"知道了\""});
    EXPECT_TRUE(Global::isPkNow);

    const auto watch = [](double club) {
        tell("Main", "viewPk", club);
        Loop::settle();
    };
    watch(Global::myTeamId);
    Loop::pass(8000);
    const Weak<Module> first = RunTime::getInstance().getMod("Pk");
    ASSERT_TRUE(first.lock());
    watch(9021);
    watch(Global::myTeamId); // while the one gives way to the other
    Loop::pass(550);
    EXPECT_FALSE(EngineInter::checkModule("Pk"));
    Loop::pass(8000);
    EXPECT_FALSE(first.lock());
    EXPECT_EQ(Global::main, RunTime::getInstance().getMod("Pk"));
    act({"see 五号线"});

    Global::npcGameSpeed = 3;
    order("finish");
    Loop::pass(5000);
    EXPECT_FALSE(Global::isPkNow);
    EXPECT_EQ(Global::npcGameSpeed, 1);
}

TEST(CapRaises, CostMoreEachTimeAndEndWithTheTenth)
{
    for (const auto& [bought, price, open] : {std::tuple {0, 200, 1000}, {149, 220, 900}, {900, 740, 100}, {940, 740, 100}}) {
        EXPECT_EQ(hub::CapRaise::after(bought)->price, price);
        EXPECT_EQ(hub::CapRaise::after(bought)->open, open);
    }
    EXPECT_FALSE(hub::CapRaise::after(950));
}

TEST_F(Suggestions, NameTheBestPlayerWhoMayWearItAndWearsNoSuchThing)
{
    Global::myTeamInfo = make<TeamData>();
    Global::myTeamInfo->grade = 10;
    for (const auto& [id, grade, price] :
        {std::tuple {12, "N", 900}, {2, "C+", 800}, {123, "B-", 300}, {4, "A", 500}, {9000101, "X", 100}}) {
        player(id, grade)->price = price;
        signedUp(id);
    }
    signedUp(999); // whom the catalogue lacks
    const auto wearers = [](int quality, int level, const char* lowest, const char* boundTo) {
        Equ::myEquList = {};
        Equ::list.set(101, make<EquConfig>(101, 1, "", quality, level, lowest, "", "", boundTo, 0, 0, 0, 0));
        std::vector<int> inTurn;
        while (const Ref<PlayerData> next = hub::EquSuggestion::wearerOf(101))
            inTurn.push_back(article(int(inTurn.size()), 101, next->playerid)->playerId);
        return inTurn;
    };
    EXPECT_EQ(wearers(3, 10, "", ""), (std::vector {9000101, 12, 2, 4, 123}));
    EXPECT_EQ(wearers(3, 10, "B", ""), (std::vector {9000101, 4, 123}));
    EXPECT_EQ(wearers(3, 10, "S", ""), std::vector {9000101});
    EXPECT_EQ(wearers(5, 10, "", "123,4"), (std::vector {4, 123}));
    EXPECT_EQ(wearers(3, 11, "", ""), std::vector<int>());
}
