#include "modules/pkStartMovie/PkStartMC.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/gradedName.h"
#include "common/stores/Player.h"
#include "common/stores/legendFirst.h"
#include "common/util/ImageUtil.h"
#include "display/Tween.h"
#include "platform/Text.h"

namespace pkStartMovie {

PkStartMC::PkStartMC(const PKMainData& match)
    : View("MPkStartMC", "PkStartMovie")
{
    name = "PkStartMC";
    drawn_->add(symbol);
    centre();
    const pk::Sides sides(match);
    introduce(sides.me, "homeLogo", "mePs", !sides.away);
    introduce(sides.opp, "awayLogo", "oppPs", sides.away);
    const Ref<GeneralBtn> skip = addButton("btntxt", Global::word("skip"), [this] { leave(); });
    // It goes before the intro does, or a late tap meets the button of the match that lies there.
    atFrame(frames() - 24, [skip = skip.get()] { Tween::to(skip, 0.2, {.alpha = 0}); });
}

List<Ref<PlayerData>> PkStartMC::startersOf(const pk::Side& side)
{
    const List<Ref<PlayerData>> five;
    for (const Ref<PKPlayerPosData>& player : side.players)
        if (const Ref<PlayerData> known = Player::getSingleKXLPlayer(player->playerId); known && *player->pos > 0)
            five.push(known);
    five.sort([](const Ref<PlayerData>& a, const Ref<PlayerData>& b) { return a->price > b->price; });
    legendFirst(five, [](const auto& one) { return one->playerid; });
    return five;
}

void PkStartMC::introduce(const pk::Side& side, const std::string& club, const std::string& five, bool atHome)
{
    write(club + "/tname", *side.info->teamName);
    write(club + "/caption", w(atHome ? "introHome" : "introAway", *side.info->win, *side.info->loss));
    put(club + "/imgtxt", CommonUIGet::getTeamLogo(side.info->teamLogo));
    const List<Ref<PlayerData>> starters = startersOf(side);
    for (std::size_t i = 0; i < std::min<std::size_t>(starters.size(), 5); ++i) {
        const PlayerData& player = *starters[i];
        const std::string row = five + "/p" + std::to_string(i + 1);
        writeHtml(row + "/pname", graded(player, player.shortName));
        writeHtml(row + "/pos", graded(player, player.grade));
        const auto show = [&](const Ref<DisplayObject>& photo) {
            PlayerFigure::cutOut(photo);
            put(row + "/imgtxt", photo);
        };
        ImageUtil::loadPlayer(player.playerid, {.name = "photo", .callback = show});
    }
}

}
