#pragma once

#include "common/base/View.h"
#include "records/league.h"

// A league's banner and figures, as its card and its own first tab show them. A touch on a figure explains it.
class LeagueSheet final : public View {
public:
    LeagueSheet();
    void fill(const LeagerData& league);

    // For lists, too.
    static Ref<DisplayObject> logo(const std::string& id);
    static Ref<DisplayObject> stars(int grade);
    static std::string members(const LeagerData& league); // "5/50"
};
