#include "modules/trainingCamp/EndBanner.h"

#include "common/Global.h"
#include "common/kit/figures/Prize.h"
#include "display/Tween.h"
#include "platform/Text.h"

namespace trainingCamp {

EndBanner::EndBanner(const TeamSpetrainPKBossData& duel)
    : View("TCampEndBg", "TrainingCamp")
{
    name = "endBanner";
    const bool won = duel.myScore > duel.bossScore;
    part("win")->visible(won);
    part("lose")->visible(!won);
    write("win/txt", w("won"));
    write("lose/txt", w("lost"));
    writeHtml("award", w(won ? "win" : "lose", *duel.moneySw));
    const bool hasCard = won && !duel.cardIds->empty();
    part("cardLight")->visible(hasCard);
    if (hasCard)
        showCard(duel.cardIds);
}

void EndBanner::showCard(const std::string& cardIds)
{
    for (const Prize& card : Prize::listed(Prize::card, cardIds))
        put("pos_card", card.icon());
}

void EndBanner::slideIn()
{
    x(-Global::mainWidth);
    Tween::to(this, slideSeconds, {.x = 0}, Ease::quadOut);
}

}
