#pragma once

#include "common/base/BaseMC.h"
#include "modules/extremePK/ExtremeConst.h"
#include "modules/famousPK/FamousPKConst.h"

namespace duplicate {

enum Entry { superTeams = 1, myTeam, extreme, famous, fans }; // as the words number them

inline constexpr int extremeLevel = ExtremeConst::level, famousLevel = FamousPKConst::level;

// The hall with its five gates. A gate that is tapped tells in a tip what lies behind it; there is one tip at a time.
class DuplicateBack final : public BaseMC {
public:
    DuplicateBack();

    std::function<void(Entry)> onGate;

    Ref<View> showTip(Entry entry); // its buttons are the caller's to add
    void closeTip();
    void hideRewardButton();

private:
    void addGate(Entry entry);
    void light(int entry);

    Ref<View> tip_;
};

}
