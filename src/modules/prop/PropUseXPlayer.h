#pragma once

#include "common/base/View.h"

class Tween;

namespace prop {

// The twenty players of grade X, of whom the manager chooses one that his club lacks.
class PropUseXPlayer final : public View {
public:
    explicit PropUseXPlayer(std::function<void(int playerId)> ok); // 0: none is chosen

    void showPlayers(); // anew, with none chosen

protected:
    void leftStage() override;

private:
    void choose(int playerId, const Ref<DisplayObject>& card);

    const Ref<Container> cards_;
    int chosen_ = 0;
    Weak<DisplayObject> chosenCard_;
    Ref<Tween> growing_;
};

}
