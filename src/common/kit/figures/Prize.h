#pragma once

#include "display/Clip.h"

// Something that a club wins, is promised or may buy, as every screen shows it.
//
//     for (const Prize& prize : Prize::listed(Prize::item, rewards.propsId))
//         row->add(prize.icon());
struct Prize {
    enum Kind { item, equipment, card }; // a card is one of a player, for the album

    Kind kind;
    int id;
    int count = 0; // of a card: its stars

    static std::vector<Prize> listed(Kind kind, const std::string& joined, std::string_view between = ","); // "131:2,301"
    static std::vector<Prize> coded(const std::string& joined); // "e_412-p_303": equipment after "e", else an item
    static Ref<Container> row(const std::vector<Prize>& prizes, const DisplayObject& guide); // icons, from its left on

    std::string name() const; // markup; empty when no catalogue has it
    Ref<Container> picture(double size) const; // bare; precious equipment has its sheen
    // In the kit's frame, with its count. A tap opens its card, and nothing that it lies on.
    Ref<Container> icon(bool opensCard = true) const;
    Ref<DisplayObject> showCard() const; // beside the finger; none for a player's card
    void showCardOver(DisplayObject& dialog) const; // over the modal box that this stands in, and no longer than that
};
