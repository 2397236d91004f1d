#pragma once

#include "display/Clip.h"

#include <string>

// What the figures, heads and cards of players have in common.

// Lays the frame of a grade ("S+": that of S) into the art's pos_grade, in place of an earlier one. Without a grade the
// art's plain back shows.
void showGrade(const Ref<Clip>& art, const std::string& grade);
// Takes the ground of a photo away: the player stands in what lies beneath.
void cutOut(const Ref<DisplayObject>& photo);
