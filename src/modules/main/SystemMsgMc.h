#pragma once

#include "common/base/View.h"
#include "display/Tween.h"

namespace hub {

// A message of the server that rises from the lower right corner and stays until it is closed or a new one comes. In a
// lesson of the guide, which leaves its cross out of reach, a press elsewhere closes it once it has been read.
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
