#include "client.h"

#include "common/stores/newClubStars.h"
#include "platform/Text.h"
#include "practice/Clubs.h"
#include "practice/League.h"

#include <set>

using Road = OnPracticeServer;
using League = testing::Test;

TEST_F(Road, ANewManagerFoundsAClubAndFindsItAgain)
{
    EXPECT_EQ(logIn("wang")["val"], "0");
    const Value catalogue = ask(Service::SAVADATA, "teamId=0", "PlayerList");
    EXPECT_TRUE(frames().back().packed);
    EXPECT_GT(catalogue["list"].list().size(), 500u);

    EXPECT_EQ(ask(Service::EXISTSNAME, "teamName=晚风少年")["val"], "true");
    EXPECT_EQ(ask(Service::EXISTSNAME, "teamName=澜星")["val"], "false");
    const Value squad = ask(Service::RANDOMPLAYERS, "playerId=9000108")["val"];
    EXPECT_NE(ask(Service::RANDOMPLAYERS, "playerId=9000108")["val"].text(), squad.text());
    EXPECT_EQ(ask(Service::SAVETEAM, "teamName=澜星Ωplayers=" + squad.text() + "ΩsectyId=103")["val"], "0");
    EXPECT_EQ(ask(Service::EXISTSNAME, "teamName=澜星")["val"], "true");

    EXPECT_EQ(logInAgain()["val"], "1");
    const Value load = ask(Service::LOADERDATA, "version=12", "LoadInfoList");
    const Value own = load["teamInfo"];
    EXPECT_EQ(own["team"]["teamName"], "澜星");
    EXPECT_EQ(own["team"]["sectyId"], 103);
    EXPECT_EQ(own["players"].list().size(), 7u);
    for (const char* const list : {"propsList", "myPropsList", "equiList", "pkGroupList"})
        EXPECT_FALSE(load["otherData"][list].list().empty()) << list;
    EXPECT_EQ(ask(Service::RoomPlayerInfo, "", "RoomPlayerList")["players"].list().size(), 0u);
    const std::string other = load["friendList"]["friendList"][0]["teamId"].text();
    EXPECT_EQ(ask(Service::VIEWTEAM, "teamId=" + other, "TeamPlayerList")["players"].list().size(), 8u);
}

// The guide has him sign one of the first offers and then fire the cheapest substitute.
TEST_F(Road, TheFirstSigningIsDearerThanWhoIsFiredForHimOnAnyDay)
{
    for (const int star : newClubStars) {
        server.skip(17 * PracticeServer::aDay);
        const std::string name = "c" + std::to_string(star);
        logIn(name);
        const Value squad = ask(Service::RANDOMPLAYERS, "playerId=" + std::to_string(star))["val"];
        ask(Service::SAVETEAM, "teamName=" + name + "Ωplayers=" + squad.text() + "ΩsectyId=103");
        const practice::Club club = practice::clubs::named(server, name);
        int cheapest = 10'000;
        for (const Value& one : club.players())
            if (one["position"] == 0)
                cheapest = std::min(cheapest, one["buyPrice"].integer());
        const Value offer = ask(Service::FREEMARKET, "flag=0", "MarketData");
        for (const int player : text::integers(offer["players"].text())) {
            const int price = practice::league::player(player)["price"].integer();
            EXPECT_GT(price, cheapest) << name;
            EXPECT_FALSE(practice::league::injured(player)) << name;
            EXPECT_LE(price, std::min(club.team()[practice::funds].integer(), club.salaryCap() - club.salaries())) << name;
        }
        link->close();
        Loop::settle();
    }
}

TEST_F(Road, ChangesOfTheClubAreTold)
{
    const practice::Club club = practice::clubs::ready(server, "wang", "澜星");
    account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
    EXPECT_EQ(logInAgain()["val"], "1");
    heard.resize(111);
    EXPECT_FALSE(club.pay(practice::coupons, 501, "购物"));
    EXPECT_TRUE(club.pay(practice::coupons, 500, "购物"));
    club.earn(practice::experience, 80, "比赛");
    EXPECT_FALSE(club.take(104, 3, "球探"));
    EXPECT_TRUE(club.take(104, 2, "球探"));
    practice::clubs::of(server, 9001).give(104, 1, "不是他的");
    Loop::settle();
    std::string types;
    for (const Frame& frame : frames())
        types += std::to_string(frame.service) + " ";
    EXPECT_EQ(types, "3002 3002 3001 3007 ");
    EXPECT_EQ(practice::decode("MTMoneyData", frames()[1].payload),
        R"({"moneyFK":0,"moneyFP":1000,"moneyRP":80,"grade":3,"giftCount":3,"allwin":0,"allloss":0,"moneyJF":200})");
    EXPECT_EQ(club.owns(104), 0);
    EXPECT_EQ(club.owns(131), 5);
}

TEST_F(League, DrawsSquadsThatANewClubCanPay)
{
    for (const int star : newClubStars) {
        std::multiset<int> places;
        std::set<int> players;
        int salaries = 0;
        for (const std::string& pair : text::split(practice::league::squadAround(star, static_cast<unsigned>(star)), ",")) {
            const int id = text::toInt(text::split(pair, ":").at(1));
            places.insert(text::toInt(pair));
            players.insert(id);
            salaries += practice::league::player(id)["price"].integer();
        }
        EXPECT_EQ(places, (std::multiset<int> {0, 0, 1, 2, 3, 4, 5})) << star;
        EXPECT_EQ(players.size(), 7u) << star;
        EXPECT_TRUE(players.contains(star));
        EXPECT_LE(salaries, 3500);
        EXPECT_GT(salaries, 2500);
    }
    const std::string rich = practice::league::squadAround(newClubStars.front(), 1, 1'000'000);
    EXPECT_EQ(text::split(rich, ",").size(), 7u) << "more money than the dearest players cost";
}

TEST_F(League, PricesMoveFromDayToDayAndAgreeWithTheirCurve)
{
    namespace league = practice::league;
    std::set<std::string> versions;
    std::map<int, int> yesterday;
    int moved = 0, all = 0;
    for (int day = league::firstDay; day < league::firstDay + 5; ++day) {
        league::turnTo(day);
        versions.insert(league::version());
        for (const Value& player : league::players()) {
            const int id = player["playerid"].integer(), price = player["price"].integer();
            const int before = std::exchange(yesterday[id], price);
            EXPECT_EQ(league::priceOn(id, day), price);
            EXPECT_LE(player["lowPrice"].integer(), price);
            EXPECT_EQ(league::priceOn(id, day - 1), player["beforePrice"]);
            if (day == league::firstDay)
                continue;
            EXPECT_EQ(player["beforePrice"], before);
            EXPECT_NEAR(price, before, 1 + before * 0.06) << id;
            moved += price != before;
            ++all;
        }
    }
    EXPECT_EQ(versions.size(), 5u);
    EXPECT_GT(moved, all / 2);
    league::turnTo(league::firstDay + 20);
    EXPECT_FALSE(league::injured(5139)) << "he was when it began";
}

// What one file of practice/data/ names, another one has.
TEST_F(League, IsConsistent)
{
    std::set<int> items, equipment, players;
    for (const Value& item : json::read(practice::data("items"))["propsList"].list())
        EXPECT_TRUE(items.insert(item["id"].integer()).second) << item["id"].text();
    for (const Value& player : practice::league::players())
        EXPECT_TRUE(players.insert(player["playerid"].integer()).second) << player["playerid"].text();
    for (const Value& article : json::read(practice::data("equipment"))["equiList"].list()) {
        EXPECT_TRUE(equipment.insert(article["id"].integer()).second) << article["id"].text();
        for (const std::string& owner : text::split(article["playerId"].text(), ","))
            EXPECT_TRUE(owner.empty() || players.contains(text::toInt(owner))) << owner;
    }
    for (const Value& tournament : json::read(practice::data("tournaments"))["pkGroupList"].list())
        for (const Value& gift : tournament["giftList"].list())
            for (const std::string& reward : text::split(gift["val"].text(), ";")) {
                const auto parts = text::split(reward, "=");
                for (const std::string& one : text::split(parts.at(1), "|"))
                    EXPECT_TRUE((parts[0] != "propId" || items.contains(text::toInt(one)))
                        && (parts[0] != "equi" || equipment.contains(text::toInt(one))))
                        << reward;
            }
}
