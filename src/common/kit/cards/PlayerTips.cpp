#include "common/kit/cards/PlayerTips.h"

#include "common/Global.h"
#include "common/stores/Equ.h"
#include "common/stores/Prop.h"
#include "common/stores/RingWorth.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"
#include "records/club.h"

Ref<Clip> PlayerTips::playerTip;

namespace {

Listening& presses()
{
    static auto* const listening = new Listening;
    return *listening;
}

// While the guide shows how to release a player, only the button for it closes the card.
void pressed(const Event& event)
{
    const bool guided = Global::myTeamInfo && Global::myTeamInfo->helpStep == RookieConst::firePlayer;
    if (guided ? event.target->name == "fireBtn" : !event.target->isInside(PlayerTips::playerTip.get()))
        PlayerTips::removePlayerTips();
}

}

Ref<Clip> PlayerTips::getInstance(int playerId, const CardOptions& options)
{
    const Ref<PlayerCard> given = options.card.as<PlayerCard>();
    const Ref<PlayerCard> tip = given ? given : make<PlayerCard>();
    tip->fill(playerId, options);
    if (!options.show)
        return tip;
    removePlayerTips();
    playerTip = tip;
    if (tip->name.empty())
        tip->name = "playerTip";
    presses() = Global::stage->onCapture(events::press, nullptr, pressed);
    CommonUIGet::setTipsPos(tip, true);
    ObjUtil::keepOnPanel(tip);
    return tip;
}

Rect PlayerTips::frameOf(const Clip& tip)
{
    return tip.child<DisplayObject>("Player_Tip_Common_Tip")->bounds();
}

void PlayerTips::removePlayerTips()
{
    presses().remove();
    if (playerTip)
        playerTip->leave();
    playerTip = nullptr;
}

PlayerTips::RingAdd PlayerTips::getRingAdd(const List<Ref<PlayerRingData>>& rings)
{
    RingAdd added {};
    for (const Ref<PlayerRingData>& ring : rings) {
        const Ref<PlayerRingConfigData> known = Prop::ringConfigListObj[ring->ringId];
        if (!known || known->ringType < 0 || known->ringType >= RingWorth::types)
            continue;
        const std::size_t type = std::size_t(known->ringType);
        const double value = known->baseVal + (ring->ringGrade - 1) * known->increVal;
        const RatingRules::Rating more = RingWorth::rating(known->ringType, value);
        added[type] += value;
        added[colour + type] = known->ringColor;
        added[attack] += more.attack;
        added[defence] += more.defence;
    }
    for (const int rating : {attack, defence})
        added[std::size_t(rating)] = std::floor(added[std::size_t(rating)] + 0.5);
    return added;
}

std::string PlayerTips::getColor(int level, int byQuality)
{
    return Equ::getColor(level, byQuality);
}

std::string PlayerTips::getrColor(double bonus)
{
    return bonus == 0 ? "#ffffff" : "#0000ff";
}
