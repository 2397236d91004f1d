#include "common/kit/figures/PlayersCell.h"

#include "common/Global.h"

namespace {

constexpr double cellWidth = 121, headTop = 28, cellButtonTop = 124, stateTop = 180;
constexpr double spotWidth = 122, spotHeight = 141, onBench = 0.83;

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
    head->size(spotWidth * shrink, spotHeight * shrink);
    head->x(std::round((spotWidth - head->width()) / 2));
    inBtn->visible(place == bench);
    if (place != bench || power > 0)
        showStamina();
}

void PlayersCell::cdTime(int seconds, const std::string& color, int stamina)
{
    const bool ready = seconds <= 0 || stamina > 0;
    time = ready ? 0 : seconds;
    power = ready && type == restoresStamina && stamina == 0 ? 1 : stamina;
    showButton(ready);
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
