#pragma once

#include "modules/act/ActMediator.h"

namespace act {

// The club's matches during the carnival, against three tiers of gifts.
class CarnivalPage1 final : public View {
public:
    explicit CarnivalPage1(ActMediator& mediator);
    void updateView(int matches);
};

}
