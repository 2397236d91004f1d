#include "modules/pk/BenchBar.h"

#include "modules/pk/PlayerImg.h"

namespace pk {

namespace {

constexpr int seatsARow = 3;
constexpr double seatGap = 20, benchTitle = 44;

Point seatPlace(int seat)
{
    return {seatGap + (PlayerImg::cardWidth + seatGap) * (seat % seatsARow),
        benchTitle + seatGap + (PlayerImg::cardHeight + seatGap) * (seat / seatsARow)};
}

}

BenchBar::BenchBar(const Team& team)
    : View("Pk_BenchBar", "Pk")
    , team_(team)
{
    name = "BenchBarMc";
    write("txt", w("alternate_cooling_time", ""));
    write("hint", w("benchHint"));
    sayEmpty("empty", team.bench.empty(), w("benchEmpty"));
    for (const Ref<PKPlayerPosData>& player : team.bench)
        seat(player->playerId);
    const int taken = std::min(team.bench.count(), Team::benchSeats);
    const Ref<DisplayObject> ground = part("bg");
    if (taken >= seatsARow)
        ground->width(seatPlace(seatsARow - 1).x + PlayerImg::cardWidth + seatGap);
    if (taken > seatsARow)
        ground->height(seatPlace(taken - 1).y + PlayerImg::cardHeight + seatGap);
}

void BenchBar::seat(int playerId)
{
    const Ref<PKPlayerPosData> player = team_.player(playerId);
    const int seat = team_.bench.indexOf(player);
    if (seat < 0 || seat >= Team::benchSeats)
        return;
    const Ref<PlayerImg> figure = add(make<PlayerImg>(team_, player, true));
    figure->place(seatPlace(seat).x, seatPlace(seat).y);
    if (!Team::canPlay(*player))
        figure->pimg->alpha(0.5);
}

}
