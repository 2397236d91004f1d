#pragma once

#include "common/base/BaseMC.h"
#include "common/base/LoginState.h"
#include "common/util/RunTime.h"

namespace city {

// The window in which the manager picks a kind of match. There is one, and it stays open when the city closes: what it opens
// lies over it.
class GameTabBtns final : public BaseMC, public Lasting {
public:
    static Ref<GameTabBtns> getInstance();
    GameTabBtns();
    void updateBtns(); // for the club's level

private:
    void play(const std::string& mode);
    void waitForLadder();
    void openHall(const std::string& notification, bool& askedBefore, double firstWait);

    const Ref<View> cards_;
    static inline bool& haveopenPkHall_ = perAccount(false);
    static inline bool& haveopenGroupPk_ = perAccount(false);
};

}
