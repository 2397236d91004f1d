#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/RunTime.h"

// The window with the rules of a game mode; a screen gets its button by View::addRules. It goes by its cross or by a press
// beside it.
class CommonRuleBack final : public BaseMC, public Lasting {
public:
    static const Ref<CommonRuleBack>& getInstance();
    CommonRuleBack();

    // It goes with the opener, if it has one.
    void show(const std::string& html, DisplayObject* opener = nullptr, const std::string& title = "");
    void close() { leave(); }
    static void closeFor(const DisplayObject& opener); // unless it shows another's rules

    const Ref<TouchScrollPane> scrollPane;

private:
    const Ref<TextField> rules_;
    Weak<DisplayObject> opener_;
    Listening openerGoes_;
};
