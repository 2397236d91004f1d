/*
 * Shows a player as a cell with his head, a button and a line of text, on the bench or on a duel
 * spot. setPlayer comes first, because position and standOn work on the head it makes. position
 * sets size and button, and cdTime turns seconds and stamina into the button's name and the line.
 * Whatever is to be written passes through showState, which leaves the line blank off the bench.
 */
#include "common/kit/figures/PlayersCell.h"

#include "common/Global.h"
#include "common/stores/Player.h"
#include "display/Shape.h"

namespace {

constexpr double cellWidth = 121, headTop = 28, cellButtonTop = 124, stateTop = 180;
constexpr double spotWidth = 122, spotHeight = 141, onBench = 0.83;

}

std::vector<int> PlayersCell::strongestFirst()
{
    std::vector<int> ids;
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        ids.push_back(entry->playerId);
    // The highest sum of attrCap and guaCap comes first. Equal sums keep their order in myPlayers,
    // and a player without data counts as 0.
    std::ranges::stable_sort(ids, std::greater(), [](int id) {
        const Ref<PlayerData> player = Player::getSingleKXLPlayer(id);
        return player ? player->attrCap + player->guaCap : 0;
    });
    return ids;
}

Ref<PlayersCell> PlayersCell::forPicking(int playerId)
{
    const Ref<PlayersCell> cell = make<PlayersCell>();
    cell->setPlayer(playerId);
    cell->settxt(0, 176, CommonUIGet::setTextFormat({.size = 24, .align = "center"}));
    const Ref<Shape> gap = make<Shape>(); // between card and button, so that a finger finds no hole
    gap->rect({cell->inBtn->x(), 0, cell->inBtn->width(), cell->inBtn->y()}, {0, 0});
    // At the bottom, so that it covers neither head nor button.
    cell->insert(gap, 0);
    cell->button = true;
    return cell;
}

void PlayersCell::sitOn(Container& row)
{
    constexpr double step = 114, top = 12;
    name = "cell";
    position(bench);
    // Undoes the factor that standOn gave the cell.
    scale(1);
    // The count is read before he is added: with two cells in the row he stands at x 228.
    place(row.count() * step, top);
    row.add(Ref(this));
}

void PlayersCell::standOn(Container& screen, std::string_view guide, int place)
{
    const Ref<DisplayObject> spot = screen.child<DisplayObject>(guide);
    name = "picked";
    position(place);
    // Measured in the cell's own units and after position has sized the head, so the factor fits
    // the whole cell: a guide 61 wide and a frame 122 wide give 0.5.
    const Rect room = spot->bounds(), frame = head->child<DisplayObject>("bg")->boundsIn(this);
    const double factor = room.width / frame.width;
    scale(factor);
    this->place(room.x - frame.x * factor, room.bottom() - frame.bottom() * factor);
    screen.insert(this, screen.indexOf(spot.get()) + 1);
}

PlayersCell::PlayersCell()
    : inBtn(add(make<GeneralBtn>()))
    , state_(add(CommonUIGet::getText("", {.w = cellWidth, .h = 44, .y = stateTop})))
{
    state_->name = "state";
    state_->format(CommonUIGet::setTextFormat({.size = 30, .align = "center"}));
    showButton(true);
}

void PlayersCell::setPlayer(int id)
{
    playerId = id;
    remove(head.get());
    head = CommonUIGet::getFiledPlayer(id, {.pos = true, .lock = false});
    head->size(120, 108);
    head->y(headTop);
    insert(head, 0);
}

void PlayersCell::position(int place)
{
    position_ = place;
    const double shrink = place == bench ? onBench : 1;
    // On the bench 122 by 141 becomes about 101 by 117, and the head moves in by 10 to stay
    // centred.
    head->size(spotWidth * shrink, spotHeight * shrink);
    head->x(std::round((spotWidth - head->width()) / 2));
    inBtn->visible(place == bench);
    // Off the bench this blanks the line. On the bench without stamina the line is left alone,
    // since it may hold the minutes of a wait.
    if (place != bench || power > 0)
        showStamina();
}

void PlayersCell::cdTime(int seconds, const std::string& color, int stamina)
{
    const bool ready = seconds <= 0 || stamina > 0;
    time = ready ? 0 : seconds;
    // Once the wait is over, a player of this type counts as having 1 even if the owner still
    // passes 0.
    power = ready && type == restoresStamina && stamina == 0 ? 1 : stamina;
    showButton(ready);
    // Minutes are rounded up: 60 seconds read as 1, 61 as 2.
    if (ready)
        showStamina();
    else
        showState(std::to_string((seconds - 1) / 60 + 1) + Global::word("Minutes"), color);
}

void PlayersCell::settxt(double x, double y, const Ref<TextFormat>& format)
{
    state_->place(x, y);
    if (format)
        state_->format(format);
}

void PlayersCell::showButton(bool ready)
{
    inBtn->name = ready ? "canIn" : "cd";
    inBtn->text(Global::word(ready ? "cellIn" : "cellRest"));
    // Centred anew each time, as the other word can change the button's width.
    inBtn->place(std::round((cellWidth - inBtn->width()) / 2), cellButtonTop);
}

void PlayersCell::showStamina()
{
    showState(power > 0 ? Global::word("Power") + std::to_string(power) : "");
}

void PlayersCell::showState(const std::string& words, const std::string& color)
{
    state_->html(position_ == bench ? ObjUtil::swapColor(words, color.empty() ? "#ffffff" : color) : "");
}
