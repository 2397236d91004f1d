#pragma once

#include "common/base/View.h"
#include "records/tournaments.h"

namespace hub {

// The end of a tournament, over everything else: the club's place and what it won.
class WpGameBadgeBack final : public Container {
public:
    explicit WpGameBadgeBack(const PKGroupStopData& result);

private:
    void exit();
};

class WpGameBadgeMC final : public View {
public:
    WpGameBadgeMC(const PKGroupStopData& result, Task exit);

private:
    std::string rewardsOf(const PKGroupStopData& result) const;
};

}
