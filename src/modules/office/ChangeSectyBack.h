#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/figures/Typewriter.h"

namespace office {

// The eight secretaries as cards. A tap lets one introduce herself; taking her costs an item.
class ChangeSectyBack final : public BaseMC {
public:
    ChangeSectyBack();
    static void close(); // with the preview
    void beClose() override { close(); }

private:
    void addCard(int id);
    void light(int id, bool lit);

    void showSingleSec(int id);
    void introduce(View& preview);
    void confirm();
    void cancelPreview();

    int secId = 0; // who introduces herself
    std::map<int, Ref<View>> secMcArr;
    Typewriter typing_;
};

}
