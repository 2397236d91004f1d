#pragma once

#include "common/PKGroupConstants.h"
#include "common/base/RowMC.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "records/tournaments.h"

namespace wpGame {

class WpGameMediator;

// One tournament on the banner of its series. Its button is shown by the list.
class WpGameRow final : public RowMC {
public:
    WpGameRow(WpGameMediator& mediator, const PKGroupData& tournament, const GameRule& rule);

    std::string title; // with the fee, as long as the button takes it
    const Ref<GeneralBtn> btn = make<GeneralBtn>();

private:
    void offer(const char* state, const char* caption, Task act);
};

}
