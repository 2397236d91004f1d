#pragma once

#include "platform/Ref.h"

class LoadInfoList;
class PlayerList;

namespace loader {

// The real league's players.
void fillStores(const Ref<PlayerList>& catalogue);
// The club with all it has, the catalogues of things, and what goes on just now. The club must be there; what else the server
// left out is empty.
void fillStores(const LoadInfoList& load);

}
