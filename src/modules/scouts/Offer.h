#pragma once

#include "records/catalogue.h"
#include "records/signing.h"

namespace scouts {

// An offer, read with the catalogue as it is now.
struct Offer {
    explicit Offer(const Ref<MarketData>& data);

    bool isSigned(int playerId) const;
    bool hasPlaceholder() const; // the scout could bring one more

    Ref<MarketData> data;
    Ref<PlayerData> mysteryPlayer;
    std::vector<Ref<PlayerData>> freePlayers; // the others, dearest first
};

std::string waitText(double milliseconds); // "62分5秒"

}
