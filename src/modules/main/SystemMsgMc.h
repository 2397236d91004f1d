#pragma once

#include "common/base/View.h"
#include "display/Tween.h"

namespace hub {

// A message of the server that rises from the lower right corner and stays until it is closed; once it has
// been read, a press elsewhere closes it too, as it lies where many screens have their first button.
class SystemMsgMc final : public View {
public:
    static constexpr const char* NAME = "SystemMsgMc";
    explicit SystemMsgMc(const std::string& html);

private:
    void sink();
    void makeWay();

    Ref<Tween> motion_;
    Listening presses_;
};

}
