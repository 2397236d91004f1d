#include "modules/office/TeamTalentMC.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Player.h"
#include "platform/Text.h"
#include "records/club.h"

namespace office {

TeamTalentMC::TeamTalentMC(Task change)
    : BaseMC("Office_TeamTalentMC", "Office")
{
    name = "TeamTalentMC";
    addWindow(w("teamTalent"));
    writeHtml("remark", w("teamTalentRemark"));
    addButton("btntxt", w("ChangeteamTalent"), [this, change = std::move(change)] {
        if (!ToShop::lacks(ConstantNames::Prop_ResetTalent, w("noTeamTelentCard")))
            change();
    });
}

void TeamTalentMC::showLoveTeamAndPlayer()
{
    const Ref<PlayerData> favourite = Player::getSingleKXLPlayer(*Global::myTeamInfo->talentTeamId);
    if (!favourite)
        return;
    write("tn", Player::getKXLTeamName(favourite->teamid));
    write("pn", favourite->name);
    const Ref<Clip> logo = CommonUIGet::getTeamLogo(std::to_string(favourite->teamid), {.w = 180, .h = 180});
    logo->name = "LoveTeamMc";
    put("logoPos", logo);
    const Ref<PlayerFigure> card = CommonUIGet::getFiledPlayer(favourite->playerid, {.pos = true, .lock = false});
    card->name = "LovePlayerMc";
    card->scale(1.6, 1.6);
    put("playerPos", card);
}

}
