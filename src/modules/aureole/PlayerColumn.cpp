#include "modules/aureole/PlayerColumn.h"

#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"

namespace aureole {

namespace {

constexpr double figurePitch = 140;
constexpr Point firstFigure {14, 40};

int ratingOf(const Ref<TeamPlayerData>& player)
{
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(player->playerId);
    return known ? known->attrCap + known->guaCap : 0;
}

}

void PlayerColumn::setPlayer(const List<Ref<TeamPlayerData>>& players, bool withLocks)
{
    players.sort([](const Ref<TeamPlayerData>& a, const Ref<TeamPlayerData>& b) { return ratingOf(a) > ratingOf(b); });
    for (const Ref<TeamPlayerData>& player : players) {
        const int playerId = player->playerId;
        const Ref<Container> seat = make<Container>();
        seat->name = "player";
        seat->place(firstFigure.x, firstFigure.y + figurePitch * count());
        const Ref<DisplayObject> figure = seat->add(CommonUIGet::getFiledPlayer(playerId, {.lock = withLocks}));
        figure->name = std::to_string(playerId);
        ObjUtil::setButton(figure);
        figure->on(events::click, [this, playerId] { onChoose(playerId); });
        figures_.set(playerId, figure);
        add(seat);
    }
    best_ = players.empty() ? 0 : players.first()->playerId;
}

void PlayerColumn::light(int playerId)
{
    if (const Ref<DisplayObject> figure = figures_[playerId])
        figure->parent()->insert(light_, 0);
    else
        light_->leave();
}

Point PlayerColumn::placeOf(int playerId) const
{
    const Ref<DisplayObject> figure = figures_[playerId];
    return figure ? figure->onStage({36, 0}) : Point();
}

}
