#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/RunTime.h"

// The window with the rules of a game mode: CommonRuleBack::getInstance()->show(w("rules")). It goes by its cross or by a
// press beside it.
class CommonRuleBack final : public BaseMC, public Lasting {
public:
    static const Ref<CommonRuleBack>& getInstance();
    CommonRuleBack();

    void show(const std::string& html);
    void close() { leave(); }

    const Ref<TouchScrollPane> scrollPane;

private:
    const Ref<TextField> rules_;
};
