#include "modules/vireoTeam/VireoTeamIndex.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/Prize.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"

namespace vireoTeam {

namespace {

constexpr int facesOfRow = 3;

Ref<RowMC> groupRow(VireoTeamMediator& mediator, int groupId)
{
    const VT::Group& group = VT::teamStudyArr.at(groupId);
    const Ref<RowMC> row = make<RowMC>("VTGroupMode");
    row->name = "group" + std::to_string(groupId);
    row->put("logo", CommonUIGet::getTeamLogo(std::to_string(groupId)));
    row->write("tname", mediator.nameOf(groupId));
    const Ref<TeamGroupData> trained = VireoTeamMediator::entryOf(groupId);
    row->write(
        "bonus", mediator.w("baseBonus", group.att + (trained ? *trained->jg : 0), group.def + (trained ? *trained->fs : 0)));
    const std::string& members = std::ranges::find(Player::vireoPlayer, groupId, &Player::VireoTeam::tid)->player;
    int shown = 0;
    for (const Ref<TeamPlayerData>& own : Player::myPlayers)
        if (shown < facesOfRow && members.find("," + std::to_string(own->playerId) + ",") != members.npos)
            row->put("face" + std::to_string(++shown), Prize {Prize::card, own->playerId}.picture(row->part("face1")->width()));
    ObjUtil::lightUnderPointer(*row, *row->part("light"));
    ObjUtil::partButton(row, [&mediator, groupId] { mediator.startVireoTeam(groupId); });
    return row;
}

}

VireoTeamIndex::VireoTeamIndex(VireoTeamMediator& mediator, const std::vector<int>& groups)
    : ListMC("VireoTeam_VireoTeamIndex", "VireoTeam")
{
    name = "VireoTeamIndex";
    addWindow(w("superTeams"));
    write("hint", w("chooseGroup"));
    scrollDown();
    cur = 8;
    for (const int group : groups)
        rowArr.push(groupRow(mediator, group));
    flush();
    sayEmpty("scrollTxt", groups.empty(), Words("Duplicate")("hasVireoGroup"));
}

}
