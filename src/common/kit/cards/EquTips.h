#pragma once

#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/stores/EquConfig.h"
#include "common/util/RunTime.h"
#include "records/items.h"

// The card of an article of equipment: what it is, what it does and who may wear it. There is one, which is filled anew.
class EquTips final : public Clip, public Lasting {
public:
    // Filled, without the buttons that callers added. Without a record it stays as it was.
    static Ref<EquTips> getInstance(const Ref<EquiData>& equipment = nullptr, const Ref<DisplayObject>& row = nullptr);
    EquTips();
    // With a row the card has a button that chooses it: the row hears "zidingshi" then.
    void init(const Ref<EquiData>& equipment, const Ref<DisplayObject>& row = nullptr);

    static std::string getNameColor(int quality); // empty for a quality that has none

    static constexpr int gap = 10;
    const Ref<Common_Tip> bg = add(make<Common_Tip>(10, 10));
    const Ref<Clip> ui;
    Ref<EquConfig> config;
    Ref<EquiData> data;
    Weak<DisplayObject> equRow;
    double sy = 0; // the height of the content: a caller's own buttons go below it, and bg grows for them
    const Ref<GeneralBtn> okBtn = make<GeneralBtn>();

private:
    void write(const char* name, const std::string& html, double below = 1);
    void writeEffects(const std::string& colour);
    void writeNeeds();
    void rowclick();

    Listening presses_; // anywhere; none while the guide needs the card
};
