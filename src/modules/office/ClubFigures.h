#pragma once

#include "common/base/View.h"

// What the scene and the club pane both say of the club.
namespace office {

std::string getHonorTitle(int honorId); // markup
// The titles that the club can wear, by id; 0 is none.
Value honorTitles();

// Fills moneyAllTxt, moneyTopTxt and tarTxt, which shows only over the cap, as do the grounds of the red figures.
void writeSalaries(View& view);
// A tap on the area opens a tip beside the finger.
void tapTip(View& view, std::string_view area, double width, std::function<std::string()> html);

}
