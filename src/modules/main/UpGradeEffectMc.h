#pragma once

#include "common/base/View.h"

namespace hub {

// The level-up. It plays once over whatever is shown, and goes; a tap ends it.
class UpGradeEffectMc final : public View {
public:
    static void play(int level); // in place of one that still plays
    explicit UpGradeEffectMc(int level);
};

}
