#include "modules/pkHall/CombinationTeamInfo.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/figures/gradedName.h"
#include "common/kit/windows/HoverTip.h"
#include "common/util/RunTime.h"
#include "common/util/say.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/clubLines.h"

namespace pkHall {

namespace {

std::string withRedBonus(const std::string& rating)
{
    const std::size_t plus = std::min(rating.find('+'), rating.size());
    return text::escaped(rating.substr(0, plus)) + coloured(rating.substr(plus), "#ff0000");
}

}

CombinationTeamInfo::CombinationTeamInfo(const PKCombinationUser& club, bool mayRemove)
    : View("PkHall_CombinationTeamInfo", "PkHall")
{
    const bool own = OtherClub::isOwn(club.teamId);
    name = own ? "ownCard" : "card";
    part("own")->visible(own);
    writeHtml("club/teamName", coloured(club.teamName, own ? ownColour : "#00c5ff"));
    put("club/level", CommonUIGet::getLv(club.grade));
    if (!own)
        onTap("club", [other = OtherClub::of(club.teamId, club.teamName)] { OtherClub::openMenu(other); });
    const Ref<Clip> logo = CommonUIGet::getTeamLogo(club.teamLogo, {.w = 100, .h = 100});
    logo->alpha(0.3);
    put("logo", logo);

    write("league", w("league", club.leagerId == 0 ? Global::word("noHave") : *club.leagerName));
    write("record", say::record(club.allWin, club.allLoss));
    writeHtml("attack", withRedBonus(club.attack));
    writeHtml("defend", withRedBonus(club.defend));
    showStarters(club.players);

    part("owner")->visible(club.isRoomOwner);
    part("IsReadyStateMC")->visible(club.isReady && !club.isRoomOwner);
    write("IsReadyStateMC/txt", w("isReady"));
    if (mayRemove && !club.isRoomOwner)
        offerRemoval(club);
    else
        part("kickBtn")->leave();
}

void CombinationTeamInfo::showStarters(const std::string& players)
{
    for (const std::string& entry : text::split(players, ",")) {
        const std::vector<std::string> parts = text::split(entry, "_");
        const std::string place = CommonUIGet::getPos(parts.size() > 1 ? text::toInt(parts[1]) : 0);
        if (place.empty())
            continue;
        if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(text::toInt(parts[0])))
            writeHtml(place, gradedName(*player));
    }
}

// The question outlives the card, which goes with the next record.
void CombinationTeamInfo::offerRemoval(const PKCombinationUser& club)
{
    const Ref<Clip> mark = onTap(
        "kickBtn", [question = w("confirmKick", coloured(club.teamName, ownColour)), id = ObjUtil::toNumber(club.teamId)] {
            CommonUIGet::confirmBox(question, RunTime::getInstance().getMod("PkHall").get(), [id] {
                ask(Service::PKCONBINATIONKICKUSER, {{"kickTeamId", id}});
            });
        });
    HoverTip::whileOver(*mark, "kickTip", w("kickRoom"), 120);
}

}
