#pragma once

#include "common/base/View.h"
#include "records/league.h"

namespace league {

// What a member draws from the league's buildings, by what he has donated.
class WelfareTip final : public View {
public:
    // Above the finger, until the next press elsewhere.
    static Ref<WelfareTip> show(const List<Ref<LeagerServiceData>>& buildings, int donated);
    WelfareTip(const List<Ref<LeagerServiceData>>& buildings, int donated);
};

}
