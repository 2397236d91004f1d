#include "modules/trainingCamp/EndBanner.h"

#include "common/Global.h"
#include "common/kit/figures/CollectHead.h"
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
    writeHtml("award", won ? w("win", *duel.moneySw) : w("lose", *duel.moneySw));
    const bool hasCard = won && !duel.cardIds->empty();
    part("cardLight")->visible(hasCard);
    if (hasCard)
        showCard(duel.cardIds);
}

void EndBanner::showCard(const std::string& cardIds)
{
    const std::vector<std::string> parts = text::split(cardIds, ":");
    const Ref<CollectHead> card = make<CollectHead>();
    card->name = "card";
    card->setHead(text::toInt(parts[0]), parts.size() > 1 ? text::toInt(parts[1]) : 0, 0);
    card->setPlayerName();
    put("pos_card", card);
}

void EndBanner::slideIn()
{
    x(-Global::mainWidth);
    Tween::to(this, slideSeconds, {.x = 0}, Ease::quadOut);
}

}
