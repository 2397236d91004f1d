#pragma once

#include "common/base/View.h"
#include "display/Tween.h"

namespace npc {

// The club's plane on a map. It is not seen until it has a place.
class PlainMC final : public Clip {
public:
    PlainMC();
    // To the map's place "txt" + logo: the first time at once, then in flight. A logo without a place moves nothing.
    void flyTo(int logo);

private:
    Ref<Tween> flight_;
};

}
