#pragma once

#include "common/base/View.h"
#include "modules/court/Lineup.h"

namespace court {

// A court slot or a bench seat with the figure that stands on it.
class Place final : public View, public Spot {
public:
    explicit Place(int posId);

    void setPlayer(int id); // draws him anew; 0: nobody
    bool onMark(const DisplayObject* touched) const; // a part of this place
    // Hands over what goes with a player who is picked up. His card stays behind, bare, until setPlayer().
    void giveUp(Container& floating);

private:
    Ref<Clip> figure() const;

    Ref<Clip> playerMC;
};

}
