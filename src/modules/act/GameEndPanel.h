#pragma once

#include "common/kit/lists/TouchScrollPane.h"
#include "modules/act/EventPanel.h"

namespace act {

// The end of the season: two blessings to take, and what a recharge brings meanwhile.
class GameEndPanel final : public EventPanel {
public:
    explicit GameEndPanel(Mediator& mediator);

private:
    void showPage(int page);
    Ref<TouchScrollPane> blessings();
    Ref<TouchScrollPane> recharges();
    void take(int type);
    void bless(int type);

    Mediator& mediator_;
    Ref<TouchScrollPane> blessings_, recharges_;
};

}
