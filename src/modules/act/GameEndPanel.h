#pragma once

#include "common/kit/lists/TouchScrollPane.h"
#include "modules/act/EventPanel.h"

namespace act {

// The end of the season: two blessings to take, and what a recharge brings meanwhile.
class GameEndPanel final : public EventPanel {
public:
    explicit GameEndPanel(ActMediator& mediator);

private:
    void showPage(int page);
    Ref<TouchScrollPane> blessings();
    Ref<TouchScrollPane> recharges();
    void take(int type);

    ActMediator& mediator_;
    Ref<TouchScrollPane> blessings_, recharges_;
};

}
