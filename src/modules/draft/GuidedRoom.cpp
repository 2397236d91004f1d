#include "modules/draft/GuidedRoom.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "modules/draft/DraftConst.h"
#include "platform/Text.h"
#include "records/club.h"

namespace draft {

namespace {

constexpr double guidedWait = 3000;

// The own club and nine made-up ones: their logos, then their names.
std::vector<Ref<DraftUserData>> guidedClubs(const std::string& rookieTeams)
{
    const std::vector<std::string> words = text::split(rookieTeams, ",");
    const std::size_t others = words.size() / 2;
    std::vector<Ref<DraftUserData>> clubs;
    for (std::size_t i = 0; i <= others; ++i) {
        const Ref<DraftUserData> club = clubs.emplace_back(make<DraftUserData>());
        if (i == 0)
            club->teamId = Global::myTeamInfo->teamId;
        club->teamLogo = i == 0 ? std::string(Global::myTeamInfo->teamLogo) : words[i - 1];
        club->teamName = i == 0 ? Global::myTeamInfo->teamName : words[others + i - 1];
    }
    return clubs;
}

}

void GuidedRoom::begin(const std::string& pool)
{
    buildRoom(Candidates::Pool::guided);
    const std::vector<Ref<DraftUserData>> clubs = guidedClubs(w("rookieTeams"));
    back_->clubs->show(clubs, true);
    back_->showStage(DraftConst::waiting);
    later(guidedWait, this, [this, clubs, pool] {
        if (!back_)
            return;
        back_->clubs->show(clubs, false);
        back_->candidates->startTurn(true);
        back_->candidates->showAllPlayer(pool);
        back_->showStage(DraftConst::picking);
    });
}

void GuidedRoom::choosePlayer(const Ref<PlayerData>& player, bool)
{
    if (!player)
        return;
    const auto signedHim = [this, name = std::string(player->shortName)](Ref<DefaultData> reply) {
        if (reply->val != "0")
            return;
        exitDraftRoom();
        CommonUIGet::alertBox(w("guidedPick", text::escaped(name)));
    };
    ask(spends(Service::DRAFTSELECTPLAYER), {{"roomId", 0}, {"playerId", player->playerid}, {"todayPrice", player->price}},
        {this, signedHim});
}

void GuidedRoom::exitDraftRoom()
{
    tell("Rookie", "go");
    EngineInter::closeModule(moduleName);
    tell("City", "setPos");
}

}
