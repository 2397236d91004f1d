// The windows that many screens share: a player's panel with its charts, the cells of duels, the rules, the check code.
#include "common/kit/cards/PlayerInfo.h"
#include "common/kit/cards/KXLPlayerDataPane.h"
#include "common/kit/figures/PlayersCell.h"
#include "common/kit/inputs/Captcha.h"
#include "common/kit/windows/CommonRuleBack.h"
#include "common/stores/Player.h"
#include "drive/gallery/GallerySamples.h"
#include "game/modules/road.h"
#include "platform/Text.h"

namespace {

constexpr int star = 2798, other = 5110;

List<Ref<MoneyData>> pricesOf(const std::vector<int>& prices) // of 1 March and the days after it, the last day first
{
    List<Ref<MoneyData>> list;
    for (const int price : prices) {
        list.insert(0, make<MoneyData>());
        list.first()->price = price;
        list.first()->time = "2024-03-0" + std::to_string(list.size());
    }
    return list;
}

std::string labels(const PlayerPriceCurve& chart, const std::string& axis)
{
    std::string all;
    for (const char* number : {"1", "2", "3", "4", "5"})
        all += chart.u->child<TextField>(axis + number)->text() + " ";
    return all;
}

class Asker final : public Mediator {
public:
    Asker()
        : Mediator("asker", nullptr, "Scouts")
    {
        hears(Service::PLAYERPRICECHANGE, "prices", &Asker::respondToPrices);
        hears(Service::KXLPLAYERFIVEDAYDATA, "games", &Asker::respondToGames);
    }
    void respondToPrices(Ref<MoneyList> reply) { PlayerInfo::getInstance()->takePrices(*reply); }
    void respondToGames(Ref<KXLScorePlayerDataList> reply)
    {
        PlayerInfo::getInstance()->showPlayerFiveDataPane(reply->playerId, reply->list);
    }
};

class PlayerPanel : public OnTheRoad {
protected:
    PlayerPanel()
    {
        practice::clubs::ready(server, "wang", "澜星", 5);
        logIn();
        Loop::pass(3000);
        asked();
    }
};

class SharedWindows : public OnTheRoad {
protected:
    SharedWindows()
    {
        Loop::settle();
        samples::load();
        Global::main = client->stage->add(make<Container>());
    }
};

}

TEST_F(PlayerPanel, APlayersPanelAsksOnceForHisPricesAndGamesAndOutlivesItsModule)
{
    const Ref<Hearing> module = open("Scouts", {});
    module->facade()->registerMediator(make<Asker>());
    const Ref<PlayerInfo> panel = Global::main->add(module)->add(PlayerInfo::getInstance());
    const Ref<PlayerPriceCurve> chart = panel->child<PlayerPriceCurve>("PlayerPriceCurve");
    panel->init(Player::getSingleKXLPlayer(star), {.asker = "Scouts"});
    const Rect price = panel->child<DisplayObject>("txt5")->bounds(), fall = panel->child<DisplayObject>("riseDown")->bounds();
    EXPECT_TRUE(price.contains({fall.x, fall.y + fall.height / 2})) << "the mark of his price stands beside it";
    panel->init(Player::getSingleKXLPlayer(other), {.asker = "Scouts"});
    Loop::settle();
    EXPECT_EQ(chart->dataArr.back().price, Player::getSingleKXLPlayer(other)->price);
    panel->setPriceCurve(star, pricesOf({1, 2}));
    EXPECT_EQ(chart->pid, other) << "a curve that came late";

    asked();
    panel->init(Player::getSingleKXLPlayer(star), {.asker = "Scouts", .ranking = 7});
    panel->curPlayerData = make<KXLPlayerData>();
    panel->curTime = "<今天>";
    for (int time = 0; time < 2; ++time)
        act({"see 排名: 7", "see 工资: --", "tap histroy", "wait row1/\"<今天>\"", "wait row5", "gone row6",
            "tap PlayerFiveDataPane/btn_close"});
    EXPECT_EQ(asked(), std::vector {Service::KXLPLAYERFIVEDAYDATA});

    act({"tap PlayerPriceCurve", "wait PlayerPriceCurveBig"});
    client->stage->pointerPressed(20, 300);
    act({"release", "gone PlayerPriceCurveBig"});

    RunTime::getInstance().removeModule("Scouts");
    Global::main->add(panel)->init(Player::getSingleKXLPlayer(star), {.power = 80});
    act({"see 体力: 80", "gone histroy", "tap PlayerPriceCurve", "pass 1", "tap PlayerPriceCurveBig 829 300", "see 身价：1672万",
        "tap closeCurve", "gone PlayerCuvre_Tips", "tap PlayerInfo/btn_close", "gone PlayerInfo"});
}

TEST_F(SharedWindows, ThePriceCurveLabelsItsAxesAndPlacesItsPoints)
{
    const Ref<PlayerPriceCurve> chart = make<PlayerPriceCurve>();
    const Rect map = chart->u->child<DisplayObject>("map")->bounds();
    chart->init(star, pricesOf({100, 110, 103, 104, 105, 106, 107, 108}));
    EXPECT_EQ(labels(*chart, "money_"), "110万 108万 104万 102万 100万 ");
    EXPECT_EQ(labels(*chart, "date_"), "03-01 03-03 03-05 03-07 03-08 ");
    EXPECT_EQ(chart->dataArr[0].at, (Point {map.x + map.width / 8, map.bottom()}));
    EXPECT_DOUBLE_EQ(chart->dataArr[1].at.y, map.y + 3);

    chart->init(star, pricesOf({90}));
    EXPECT_EQ(labels(*chart, "date_"), "03-01 03-01 03-01 03-01 03-01 ");
    EXPECT_EQ(chart->dataArr[0].at, (Point {map.right(), map.bottom()}));
    chart->init(star, {});
    EXPECT_EQ(labels(*chart, "money_"), "     ");
}

TEST_F(SharedWindows, TheTitlesOfAWideTableFollowItsColumns)
{
    const auto table = Global::main->add(
        make<SidewaysTable>(Rect {100, 100, 400, 300}, std::vector<SidewaysTable::Column>(8, {"cell", "得分", 100})));
    table->addRow({"1", "2"});
    table->update();
    act({"drag table/row1/\"2\" -120 0", "pass 2"});
    EXPECT_LT(table->mc_titles->x(), -100);
    EXPECT_NEAR(table->mc_titles->onStage({}).x, table->rows->onStage({}).x, 1);
}

TEST_F(SharedWindows, ACellTellsWhetherItsPlayerIsReady)
{
    struct Case {
        int type, place, seconds, stamina;
        const char* shows; // button, text, time, power
    };
    for (const Case& one : {Case {0, 0, 90, 0, "cd 恢复 2分钟 90 0"}, {0, 0, 60, 0, "cd 恢复 1分钟 60 0"},
             {0, 0, 90, 3, "canIn 上场 体力3 0 3"}, {1, 0, 0, 0, "canIn 上场 体力1 0 1"}, {0, 0, -5, 0, "canIn 上场  0 0"},
             {0, 2, 90, 0, "cd 恢复  90 0"}, {0, 2, 0, 3, "canIn 上场  0 3"}}) {
        const Ref<PlayersCell> cell = make<PlayersCell>();
        cell->setPlayer(star);
        cell->type = one.type;
        cell->position(one.place);
        cell->cdTime(one.seconds, "", one.stamina);
        EXPECT_EQ(cell->inBtn->name + " " + cell->inBtn->text() + " " + cell->child<TextField>("state")->text() + " "
                + std::to_string(cell->time) + " " + std::to_string(cell->power),
            one.shows);
        EXPECT_EQ(cell->inBtn->visible(), one.place == 0);
    }
}

TEST_F(SharedWindows, TheRulesOpenAgainAfterTheirCrossAndCloseAtAPressBesideThem)
{
    const Ref<GeneralBtn> button = Global::main->add(make<GeneralBtn>());
    button->init(
        "规则", [] { CommonRuleBack::getInstance()->show("赢了得一颗星"); }, 400, 60);
    act({"tap \"规则\"", "tap closeRules", "gone CommonRuleBack", "tap \"规则\"", "tap CommonRuleBack", "see 赢了得一颗星",
        "not tap \"规则\""}); // what is dimmed, nobody taps by mistake
    client->stage->pointerPressed(480, 520);
    EXPECT_EQ(Global::main->count(), 1) << "the window and its veil are gone";
}

TEST_F(SharedWindows, ACheckCodeAnswersWhatItShows)
{
    const auto shown = [](const Captcha& code) {
        std::string all;
        for (const Ref<DisplayObject>& piece : code.at(0).as<Container>()->children())
            all += piece.as<TextField>()->text();
        return all;
    };
    for (int time = 0; time < 10; ++time) {
        const auto digits = make<Captcha>("anything", 4), letters = make<Captcha>("character"), sum = make<Captcha>("math");
        EXPECT_EQ(digits->captcha(), shown(*digits));
        EXPECT_EQ((digits->captcha() + "!").find_first_not_of("0123456789"), 4u);
        EXPECT_EQ(letters->captcha(), text::lower(shown(*letters)));
        int a = 0, b = 0, c = 0, d = 0;
        ASSERT_EQ(std::sscanf(shown(*sum).c_str(), "(%d+%d)*(%d+%d)", &a, &b, &c, &d), 4);
        EXPECT_EQ(sum->captcha(), std::to_string((a + b) * (c + d)));
    }
}
