#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"

namespace act {

// The club's matches during the carnival, against three tiers of gifts.
class CarnivalPage1 final : public View {
public:
    explicit CarnivalPage1(Mediator& mediator);
    void updateView(int matches);
};

}
