#pragma once

#include "common/base/BaseMC.h"
#include "records/tournaments.h"

class TouchScrollPane;

namespace wpGame {

class WpGameMediator;
class WpGameRow;

// The tournaments that the club may see. The button of the chosen one stands beneath them, until it would become another.
class WpGameListBack final : public BaseMC {
public:
    using OpenRules = std::function<void(const Ref<PKGroupData>&)>;
    WpGameListBack(WpGameMediator& mediator, OpenRules openRules);
    ~WpGameListBack() override;

    void showListData(const List<Ref<PKGroupData>>& tournaments);

private:
    void select(WpGameRow* row);

    WpGameMediator& mediator_;
    const OpenRules openRules_;
    const Ref<Container> rows_ = make<Container>();
    const Ref<TouchScrollPane> pane_;
    Weak<WpGameRow> selected_;
};

}
