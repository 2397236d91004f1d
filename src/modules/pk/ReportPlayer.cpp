#include "modules/pk/ReportPlayer.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/gradedName.h"
#include "common/stores/Player.h"
#include "display/Art.h"

namespace pk {

ReportPlayer::ReportPlayer(Kind kind, const PKPlayerScoreData& line, bool firstSide)
    : View(kind == mvp ? "Pk_ReportMvp" : "Pk_ReportPlayer", "Pk")
{
    constexpr const char* badges[] {"MvpBest", "PtsBest", "RebBest", "AstBest"};
    name = badges[kind];
    part<Clip>("ground")->stopAt(firstSide ? 1 : 2);
    put("badge", art::make(badges[kind]));

    const auto figure = [this](const char* key, int count) { return w(key) + " " + std::to_string(count); };
    const std::string told[] {"", figure("DF", line.pts), figure("LB", line.reb), figure("ZG", line.ast)};
    if (kind == mvp) {
        put("figure", CommonUIGet::getBigPlayer(line.playerId, {.pos = true, .lock = false}));
        write("pts", told[points]);
        write("ast", told[assists]);
        write("reb", told[rebounds]);
    } else {
        if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(line.playerId)) {
            put("figure", CommonUIGet::getBenchPlayer(line.playerId, {.lock = false}));
            writeHtml("pname", gradedName(*player));
        }
        write("one", told[kind]);
    }
}

}
