#pragma once

#include "common/kit/cards/PlayerCard.h"

#include <array>

// Shows the card of a player, one at a time; a press outside it closes it. And the rules by which aura rings raise him.
struct PlayerTips {
    static Ref<Clip> playerTip; // the card that is shown now

    static Ref<Clip> getInstance(int playerId, const CardOptions& options);
    static void removePlayerTips();
    static Rect frameOf(const Clip& tip); // what is seen of it, from its origin; its own size counts hidden buttons too

    // At 0 to 10 what rings of that type add, then attack and defence, then from 13 the colour of the last ring of a type.
    using RingAdd = std::array<double, 26>;
    static constexpr int attack = 11, defence = 12, colour = 13;
    static RingAdd getRingAdd(const List<Ref<PlayerRingData>>& rings);
    static std::string getColor(int level, int byQuality = 0); // of a strengthened article
    static std::string getrColor(double bonus);
};
