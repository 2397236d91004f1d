#include "modules/wpGame/WpGameRow.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "display/Art.h"
#include "modules/wpGame/Tournaments.h"
#include "modules/wpGame/WpGameMediator.h"
#include "platform/Text.h"

namespace wpGame {

namespace {

void checkAndSignUp(const WpGameMediator& mediator, int pkId)
{
    if (MatchCheck::passes({MatchCheck::salaries, MatchCheck::squad},
            {.salaries = mediator.w("teamSupCap"), .squad = mediator.w("playerNotEnough", MatchCheck::fitPlayers)}))
        mediator.signUp(pkId);
}

void askAndSignOff(const WpGameMediator& mediator, int pkId)
{
    CommonUIGet::confirmBox(mediator.w("confirmExit"), &mediator, [&mediator, pkId] { mediator.signOff(pkId); });
}

}

WpGameRow::WpGameRow(WpGameMediator& mediator, const PKGroupData& tournament, const GameRule& rule)
    : RowMC("Wp_WpGameRow", "WpGame")
    , title(rule.config->pkName)
{
    const int pkId = tournament.pkId;
    const bool running = tournament.pkStat == 1, signedUp = !running && tournament.exitsMe == 1;
    name = "game" + std::to_string(pkId);
    button = true;
    insert(art::make(rule.bg), 0);
    part("chosen")->visible(false);
    part("light")->visible(false);
    ObjUtil::lightUnderPointer(*this, *part("light"));

    write("series", w(rule.bg));
    write("titleArea/face/txt", w("details"));
    writeHtml("time", ObjUtil::swapColor(text::escaped(*tournament.pkTime), signedUp ? "#ff0000" : "#ffffff"));
    writeHtml("count",
        ObjUtil::swapColor(
            std::to_string(tournament.currSize) + "/" + std::to_string(rule.config->maxSize), signedUp ? "#ff0000" : "#cccccc"));

    if (running)
        offer("running", "lookPk", [&mediator, pkId] { mediator.lookAtRound(pkId); });
    else if (signedUp && rule.open == 1)
        offer("signed", "enterGame", [&mediator, pkId] { mediator.enterWaitingRoom(pkId); });
    else if (signedUp)
        offer("signed", "cancelSign", [&mediator, pkId] { askAndSignOff(mediator, pkId); });
    else
        offer("unsigned", "signGame", [&mediator, pkId] { checkAndSignUp(mediator, pkId); });
    if (!running && !signedUp)
        title += "  " + w("feeTitle") + " " + feeOf(*rule.config, w);
}

void WpGameRow::offer(const char* state, const char* caption, Task act)
{
    const Ref<View> mark = make<View>(std::string("WpGameState_") + state);
    mark->write("txt", w(state));
    put("status", mark);
    btn->name = caption;
    btn->init(w(caption), std::move(act));
}

}
