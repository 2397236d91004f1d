#pragma once

#include "common/base/ListMC.h"
#include "records/pk.h"

namespace pk {

// The clubs that watch the match, behind a tab at the right edge. It is not there while nobody watches.
class LookOnList final : public ListMC {
public:
    explicit LookOnList(const List<Ref<PKSeeTeamData>>& spectators);

    void init(); // the spectators have changed
    void space(); // the eye on the tab blinks
    void closeViewList() { showPanel(false); }

private:
    void showPanel(bool shown);

    const List<Ref<PKSeeTeamData>> seeList_;
};

}
