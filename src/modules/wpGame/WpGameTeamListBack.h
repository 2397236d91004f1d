#pragma once

#include "common/base/BaseMC.h"
#include "records/tournaments.h"

class TouchScrollPane;

namespace wpGame {

// The column of clubs: the own one, then the others by level. Rows are made as it is scrolled.
class WpGameTeamListBack final : public BaseMC {
public:
    WpGameTeamListBack(const std::string& title, const List<Ref<PKGroupUserData>>& clubs);
    ~WpGameTeamListBack() override;

private:
    void buildRows();

    const List<Ref<PKGroupUserData>> clubs_;
    const Ref<Container> rows_ = make<Container>();
    const Ref<TouchScrollPane> pane_;
};

}
