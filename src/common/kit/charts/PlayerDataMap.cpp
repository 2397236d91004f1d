#include "common/kit/charts/PlayerDataMap.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/charts/ChartPool.h"
#include "common/stores/Player.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace {

struct Statistic {
    double PlayerData::*value;
    const double& best;
};
const Statistic statistics[] {
    {&PlayerData::pts, Player::maxDf},
    {&PlayerData::reb, Player::maxLb},
    {&PlayerData::stl, Player::maxQd},
    {&PlayerData::ast, Player::maxZg},
    {&PlayerData::pf, Player::maxFg},
    {&PlayerData::blk, Player::maxGm},
    {&PlayerData::to, Player::maxSw},
};

constexpr double firstBarY = 10, valueWidth = 120, valueHeight = 30, largestValue = 22;

}

Ref<PlayerDataMap> PlayerDataMap::getInstance()
{
    return nextOfPool<PlayerDataMap>();
}

void PlayerDataMap::init(int playerId, double fullScale, double barHeight, double gap)
{
    for (const Ref<Tween>& growth : std::exchange(growing_, {}))
        growth->stop();
    lines_.resize(std::size(statistics));
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    double y = firstBarY;
    for (std::size_t i = 0; i < lines_.size(); ++i) {
        auto& [bar, value] = lines_[i];
        const double figure = player ? player.get()->*statistics[i].value : 0, best = statistics[i].best;
        bar = add(setBar(best > 0 ? std::min(figure / best, 1.0) * 100 : 0, fullScale, barHeight, bar));
        bar->name = "bar" + std::to_string(i + 1);
        bar->y(y);
        const double pitch = bar->height() + gap;
        if (!value)
            value = add(CommonUIGet::getText("", {.w = valueWidth, .h = valueHeight}));
        value->name = "value" + std::to_string(i + 1);
        value->format(CommonUIGet::setTextFormat({.color = "#cccccc", .size = std::min(largestValue, pitch - 1)}));
        value->text(player ? text::fixed(figure, 2) : "--");
        value->place(bar->width() + 3, std::round(y + (bar->height() - value->textHeight()) / 2) - 1);
        y += pitch;
    }
}

Ref<Clip> PlayerDataMap::setBar(double percent, double fullScale, double barHeight, Ref<Clip> clip)
{
    if (!clip)
        clip = art::make("Source_YellowBlood");
    clip->scaleY(1);
    if (barHeight > 0)
        clip->height(barHeight);
    const double fill = std::clamp(percent / fullScale, 0.0, 1.0);
    const Ref<DisplayObject> bar = clip->child<DisplayObject>("bar");
    bar->scaleX(isEffect ? 0 : fill);
    if (isEffect)
        growing_.push_back(Tween::to(bar, effectTime, {.scaleX = fill}));
    return clip;
}
