#include "common/kit/cards/KXLPlayerDataPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/gradedName.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace {

constexpr int mostGames = 5;
constexpr double gradeGap = 20;

}

const Ref<KXLPlayerDataPane>& KXLPlayerDataPane::getInstance()
{
    static const Ref<KXLPlayerDataPane> one = make<KXLPlayerDataPane>();
    return one;
}

KXLPlayerDataPane::KXLPlayerDataPane()
    : View("GD_KXLPlayerDataPane")
{
    name = "PlayerFiveDataPane";
    CommonUIGet::addCommBg(this, Ref<DisplayObject>(this), w("statistics"));
    table_ = make<SidewaysTable>(part("scrollTxt")->bounds(),
        std::vector<SidewaysTable::Column> {{"timetxt", w("Date"), 140}, {"minTxt", w("gameMinutes"), 64},
            {"fgaTxt", w("gameShots"), 84}, {"threeTxt", w("gameThrees"), 84}, {"ftaTxt", w("gameFreeThrows"), 84},
            {"rebTxt", w("Lb"), 64}, {"astTxt", w("Zg"), 64}, {"stlTxt", w("Qd"), 64}, {"blkTxt", w("Gm"), 64},
            {"toTxt", w("Sw"), 64}, {"pfTxt", w("Fg"), 64}, {"ptsTxt", w("Df"), 64}});
    table_->scrollPane->verticalScrollPolicy = TouchScrollPane::OFF;
    add(table_);
}

void KXLPlayerDataPane::init(
    int playerId, const List<Ref<KXLScorePlayerData>>& games, const Ref<KXLPlayerData>& day, const std::string& dayText)
{
    clearAll();
    showPlayer(playerId);
    if (day && !games.find([&](const Ref<KXLScorePlayerData>& game) { return game->time == dayText; }))
        addGame({dayText, day->min, day->fgMA, day->threePMA, day->ftMA, day->reb, day->ast, day->stl, day->blk, day->to, day->pf,
                    day->pts},
            true);
    const auto n = [](int figure) { return std::to_string(figure); };
    for (const Ref<KXLScorePlayerData>& game : games)
        addGame({game->time, n(game->min), game->fgma, game->threepma, game->ftma, n(game->reb), n(game->ast), n(game->stl),
                    n(game->blk), n(game->to), n(game->pf), n(game->pts)},
            day && game->time == dayText);
    table_->update();
    sayEmpty("empty", table_->rows->count() == 0, w("noGames"));
}

void KXLPlayerDataPane::showPlayer(int playerId)
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    put("pos_head", player ? CommonUIGet::getBenchPlayer(playerId, {.lock = false}) : nullptr);
    const auto coloured = [&](const std::string& words) { return graded(*player, words); };
    writeHtml("pname", player ? coloured(player->name) + "(" + text::escaped(player->position) + ")" : w("unknownPlayer"));
    writeHtml("grade", player ? coloured(player->grade) : "");
    const Ref<TextField> pname = part<TextField>("pname");
    part("grade")->x(pname->x() + std::ceil(pname->textWidth()) + gradeGap);
}

void KXLPlayerDataPane::addGame(std::vector<std::string> cells, bool askedFor)
{
    if (table_->rows->count() == mostGames)
        return;
    std::ranges::transform(cells, cells.begin(), text::escaped);
    table_->addRow(cells, askedFor);
}

void KXLPlayerDataPane::show()
{
    leave();
    centre();
    ObjUtil::addMC(Global::main, this);
}
