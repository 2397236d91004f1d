#include "common/base/ModuleOf.h"
#include "modules/auctionPlayer/AuctionPlayerBack.h"
#include "modules/auctionPlayer/AuctionPlayerMediator.h"

// Clubs bid for a few players with sealed prices, while the activity runs.
ModuleMaker AuctionPlayerModule = moduleOf<auctionPlayer::AuctionPlayerBack, auctionPlayer::AuctionPlayerMediator>;
