#pragma once

#include "common/base/Mediator.h"
#include "modules/prop/ItemBar.h"
#include "modules/prop/PlayerBar.h"
#include "modules/prop/UseMediator.h"

namespace prop {

// The two bars over the panel that is shown: the items of court and match, and the players for a drink. A module that was
// opened for the item bar shows no bag, and ends with its bars.
class BarsMediator final : public Mediator {
public:
    BarsMediator(const Ref<PropBack>& back, const Ref<UseMediator>& uses, Task toShop);
    void onRemove() override;

private:
    void respondToPKUseProp(Value, const std::string& list);
    void useFromBar(const Ref<PData>& item);
    void showPlayers(const Ref<PData>& drink);
    void closePlayers();
    void layOut();

    void useAnswered();
    void refresh();
    void respondToPkHideProp(Ref<DisplayObject> tapped);
    void closeBar();

    const Ref<PropPane> bag_;
    const Ref<UseMediator> uses_;
    const Task toShop_;
    Ref<ItemBar> itemBar_;
    Ref<PlayerBar> playerBar_;
    std::string currentFun_; // which items the bar lists
    Ref<PData> drink_; // of the player bar
};

}
