#pragma once

#include "common/base/ListMC.h"
#include "common/kit/figures/CollectHead.h"
#include "common/stores/ById.h"

namespace collectPlayers {

// A view of the card screen: a page of heads in two rows over its guide "heads", and a page bar.
class HeadPanel : public ListMC {
protected:
    HeadPanel(std::string_view symbol, const std::string& name, int columns);

    // Empties the page and sets the page bar. Gives the places of the entries that belong on it: the first, and the one
    // behind the last.
    std::pair<int, int> turnTo(int page, int entries, const std::string& whenEmpty = "");
    void lay(const Ref<CollectHead>& head); // at the next free place

    // The player's head that is kept under a key, filled anew. A tap on it calls tapped().
    Ref<CollectHead> headOf(int key, int playerId, int stars, int cards);
    virtual void tapped(CollectHead& head) = 0; // its index is that key

private:
    const int columns_;
    const Ref<Container> page_ = make<Container>();
    ById<Ref<CollectHead>> heads_;
};

}
