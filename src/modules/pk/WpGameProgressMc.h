#pragma once

#include "common/base/View.h"
#include "records/pk.h"

namespace pk {

// The stages of a knockout tournament as points on the way to the cup. A point tells how many clubs are left there.
class WpGameProgressMc final : public View {
public:
    explicit WpGameProgressMc(const PKMainData& match);
};

}
