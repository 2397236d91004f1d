#pragma once

#include "common/base/ListMC.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/TalentConfig.h"

namespace talent {

// One of the three trees, with the points that are left and spent. Where a talent stands, and the lines to it, is its
// layout's art.
class TalentPane final : public ListMC {
public:
    TalentPane();
    void initData(); // the tree that is chosen, as the club has it now

    int curType = 1;
    const Ref<GeneralBtn> clearBtn;
    std::function<void(int talentId)> study;

private:
    Ref<View> makeItem(const Ref<TalentConfig>& talent);
    void showTips(const TalentConfig& talent, const DisplayObject& item);

    Point saved_; // how far it was scrolled when a level was last asked for
};

}
