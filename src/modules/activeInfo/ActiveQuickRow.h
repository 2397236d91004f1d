#pragma once

#include "common/base/View.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "modules/activeInfo/todos.h"

namespace activeInfo {

// A line that leads somewhere: its sign, its text and an arrow.
class ActiveQuickRow : public View {
public:
    ActiveQuickRow(const Todo& todo, Task go, std::string_view symbol = "Active_QuickTipRow")
        : View(symbol)
    {
        name = "QuickTip_" + std::to_string(todo.id);
        put("signTxt", art::make("Active_Sign_" + todo.sign));
        writeHtml("txt", todo.label);
        ObjUtil::lightUnderPointer(*this, *part("light"));
        childrenDeaf = button = true;
        on(events::click, std::move(go));
    }
};

}
