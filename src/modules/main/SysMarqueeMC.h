#pragma once

#include "common/base/View.h"

#include <deque>

namespace hub {

// The server's advice runs through this line, one text after the other. Touches go through it.
class SysMarqueeMC final : public View {
public:
    SysMarqueeMC();
    void say(const std::string& html);

private:
    void startNext();
    void makeWay();
    void step();

    const Ref<TextField> sysmsg;
    const Ref<DisplayObject> window_;
    std::deque<std::string> sysMsgArr;
    TimerId myTimer = 0;
    int stepsLeft_ = 0;
};

}
