#include "modules/fansSupportFight/FansSupportWarResultMC.h"

#include "common/Service.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/fansSupportFight/FansRules.h"

namespace fans {

FansSupportWarResultMC::FansSupportWarResultMC(const DefaultData& result)
    : FansPage("FSF_FansSupportWarResultMC", "FSF_FansSupportWarResultMC")
{
    fillScreen("fansSupportFightBack");
    write("uTitle/titleTxt", w("name"));
    addCross();
    addRuleButton();
    part("plinth")->visible(false);
    for (const Group group : {home, away}) {
        const std::string number = group == home ? "1" : "2", side = "side" + number;
        write(side + "/txt", w(group == home ? "homeGroup" : "awayGroup"));
        addButton(side + "/getBtn" + number, w("fansRank"), [group] {
            ask(Service::PKStarFansService_showFansGetMoneyfkRank, {{"tp", int(group)}});
        });
        part(side)->visible(result.flag == allOver);
    }
    if (result.flag == closed) {
        write("namtTxt", w("opensAt"));
        write("fansVsTxt", w("closedNote"));
        part("confetti")->visible(false);
        part("gameListBtn")->leave();
        return;
    }
    showWinner(text::toInt(result.val));
    write("fansVsTxt", result.flag == fansToPlay ? w("fansToPlay") : "");
    addButton(
        "gameListBtn", w("results"), [] { ask(Service::PKStarFansService_showGroupVSReadyList); }, GeneralBtn::quiet);
}

void FansSupportWarResultMC::showWinner(int star)
{
    const std::string known = starName(star);
    if (known.empty())
        return;
    write("namtTxt", w("wins", known));
    put("winner", starPicture(star, part("winner")->height()));
    part("cup")->visible(false);
    part("plinth")->visible(true);
}

}
