#pragma once

#include "common/kit/windows/Common_Tip.h"
#include "common/util/RunTime.h"
#include "records/items.h"

// The card of an item: its name and what it does. There is one, which is filled anew; it goes when the pointer leaves it or
// presses elsewhere.
class PropTips final : public Clip, public Lasting {
public:
    static constexpr int none = -1;
    // Filled, without the buttons that callers added. It stays as it was for an item that the catalogue lacks.
    static Ref<PropTips> getInstance(int itemId = none, double extraHeight = 0);
    explicit PropTips(int itemId = none, double extraHeight = 0);
    void init(int itemId, double extraHeight = 0); // the extra height is for a caller's buttons below the text
    void removePlayerTips();

    static constexpr int gap = 10;
    const Ref<Common_Tip> bg = add(make<Common_Tip>(10, 10));
    const Ref<Clip> tips;
    Ref<PropsData> data;

private:
    Listening presses_; // anywhere
};
