#pragma once

#include "common/kit/windows/Fleeting.h"
#include "records/fame.h"

class TouchScrollPane;

namespace versusGame {

// The longest runs of the arena.
class RankPanel final : public Fleeting {
public:
    RankPanel();
    ~RankPanel() override;

    void show(const HOFRankData& ranking);

private:
    const Ref<TouchScrollPane> pane_;
};

}
