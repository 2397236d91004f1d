#pragma once

#include "display/Clip.h"

#include <string>

// A player as a figure: on the court, the bench, a list or a card. Its parts go by name: "bg", "PlayerImg", "blood" (a
// PlayerBlood), "CanPlay_Pos", "hurtMc", "WMBestMc". The head stands out above the frame that the figure is placed by.
class PlayerFigure final : public Clip {
public:
    Ref<Container> bg; // that frame, of the court figure

    // Into a guide of a screen: as wide as it, with his frame on its lower edge.
    void standOn(Container& screen, std::string_view guide);

    // --- Also of heads and cards ---
    // Lays the frame of a grade ("S+": that of S) into the art's pos_grade, in place of an earlier one. Without a grade the
    // art's plain back shows.
    static void showGrade(const Ref<Clip>& art, const std::string& grade);
    // Takes the ground of a photo away: the player stands in what lies beneath.
    static void cutOut(const Ref<DisplayObject>& photo);
};
