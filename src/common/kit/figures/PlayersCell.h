#pragma once

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"

// One of the manager's players where they are picked for duels and must rest between them. It has no timer and no action:
// its owner tells it the time, listens to taps on the whole cell, and reads the button's name, "canIn" or "cd".
class PlayersCell final : public Container {
public:
    static constexpr int bench = 0; // as position; any other is a duel spot
    static constexpr int restoresStamina = 1; // as type: who has rested has at least 1

    // For a bench to pick from: the club's players by their ratings, a cell that is one button, and its two places.
    static std::vector<int> strongestFirst();
    static Ref<PlayersCell> forPicking(int playerId);
    void sitOn(Container& row); // behind the others
    void standOn(Container& screen, std::string_view guide, int place); // as wide as the guide, on its lower edge

    PlayersCell();
    void setPlayer(int id); // before anything else
    int position() const { return position_; }
    void position(int place);
    // He is ready when he has stamina or no seconds to wait. The colour is that of the minutes.
    void cdTime(int seconds, const std::string& color = "", int stamina = 0);
    void settxt(double x, double y, const Ref<TextFormat>& format = nullptr);

    int playerId = 0, time = 0, power = 0, type = 0;
    const Ref<GeneralBtn> inBtn;
    Ref<PlayerFigure> head;

private:
    void showButton(bool ready);
    void showStamina();
    void showState(const std::string& words, const std::string& color = "");

    const Ref<TextField> state_;
    int position_ = bench;
};
