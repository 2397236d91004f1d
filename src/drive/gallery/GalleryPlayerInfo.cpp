#include "common/kit/cards/PlayerInfo.h"
#include "common/kit/figures/PlayersCell.h"
#include "common/kit/figures/sprite1_70.h"
#include "common/kit/inputs/Captcha.h"
#include "common/kit/lists/SidewaysTable.h"
#include "common/kit/windows/CommonRuleBack.h"
#include "common/stores/Player.h"
#include "drive/gallery/Gallery.h"
#include "drive/gallery/GallerySamples.h"

namespace {

List<Ref<MoneyData>> pricesAround(int price)
{
    List<Ref<MoneyData>> prices;
    for (int day = 10; day < 25; ++day) {
        prices.push(make<MoneyData>());
        prices.last()->time = "2026-12-" + std::to_string(day);
        prices.last()->price = price + int(60 * std::sin(day * 0.7)) + 6 * (day - 24);
    }
    return prices;
}

List<Ref<KXLScorePlayerData>> lastGames()
{
    List<Ref<KXLScorePlayerData>> games;
    for (int i = 0; i < 5; ++i) {
        const Ref<KXLScorePlayerData> game = make<KXLScorePlayerData>();
        game->time = "2026-12-" + std::to_string(24 - 2 * i);
        game->min = 38 - i;
        game->fgma = std::to_string(10 + i) + "-22";
        game->threepma = "3-8";
        game->ftma = "10-12";
        game->ast = 11 - i;
        game->pts = 33 + 2 * i;
        games.push(game);
    }
    return games;
}

}

void galleryPlayerInfo(Gallery& page)
{
    samples::load();
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(samples::players[1].id);
    const Ref<PlayerInfo> panel = page.add(make<PlayerInfo>());
    panel->init(player,
        {.prices = pricesAround(player->price),
            .salary = "1510万",
            .power = 86,
            .attackExtra = "<font color='#ff6a5c'>+32</font>"});
    const Ref<GeneralBtn> games = Gallery::button("最近五场");
    games->callBack([panel = panel.get()] { panel->showPlayerFiveDataPane(panel->playerId, lastGames()); });
    panel->setBtn({games, Gallery::button("成交记录", GeneralBtn::quiet)});
    page.shown.push_back(panel->find("PlayerPriceCurve"));
}

void galleryTable(Gallery& page)
{
    std::vector<SidewaysTable::Column> columns {{"name", "球员", 200}};
    for (int i = 1; i <= 12; ++i)
        columns.push_back({"game" + std::to_string(i), "第" + std::to_string(i) + "场", 100});
    const Ref<SidewaysTable> table = make<SidewaysTable>(Rect {0, 0, 912, 460}, columns);
    int points = 0;
    for (const samples::Someone& someone : samples::players) {
        std::vector<std::string> cells {someone.name};
        while (cells.size() < columns.size())
            cells.push_back(std::to_string(points = (points + 17) % 41));
        table->addRow(cells, table->rows->count() == 1);
    }
    table->update();
    page.show("it scrolls both ways, and its titles follow", table);
}

void galleryCells(Gallery& page)
{
    samples::load();
    const auto cell = [&](const char* state, int someone, int place, int seconds, const char* color, int stamina) {
        const Ref<PlayersCell> made = make<PlayersCell>();
        made->setPlayer(samples::players[someone].id);
        made->position(place);
        made->cdTime(seconds, color, stamina);
        page.show(state, made);
    };
    cell("ready", 1, PlayersCell::bench, 0, "", 0);
    cell("with stamina", 2, PlayersCell::bench, 0, "", 3);
    cell("resting", 3, PlayersCell::bench, 1790, "#ff0000", 0);
    cell("on a duel spot", 4, 1, 0, "", 3);
    const Ref<sprite1_70> burst = make<sprite1_70>();
    burst->scale(0.3);
    page.show("burst", burst);
    page.newLine();
    for (const char* kind : {"number", "character", "math"}) {
        const Ref<Captcha> code = make<Captcha>(kind, 4, true, 36);
        const Ref<Shape> ground = make<Shape>();
        ground->rect({0, 0, code->width() + 6, code->height()}, 0xf4f1e8, 8);
        code->insert(ground, 0);
        page.show(kind, code);
    }
    page.show("rule window", Gallery::button("规则"))->callBack([] {
        std::string rules = "<font color='#ffc845'><b>天梯赛</b></font>";
        for (int i = 1; i <= 9; ++i)
            rules += "<br/>" + std::to_string(i)
                + ". 每赢一场得一颗星，集满五颗升一个段位；输了扣一颗星，但不会掉出已经到达的段位。";
        CommonRuleBack::getInstance()->show(rules);
    });
}
