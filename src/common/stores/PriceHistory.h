#pragma once

#include "common/Service.h"
#include "common/base/Mediator.h"
#include "common/stores/Player.h"
#include "platform/Text.h"

// How a player's price went: asked for by whichever module shows him, and kept for all until the prices change.
struct PriceHistory {
    static void ask(const Mediator& asker, int playerId)
    {
        asker.ask(Service::PLAYERPRICECHANGE, {{"playerId", playerId}}, Overlay::none);
    }
    static void need(const Mediator& asker, int playerId) // unless it is kept
    {
        if (!Player::playerPriceChange.has(playerId))
            ask(asker, playerId);
    }
    static int keep(const MoneyList& reply) // gives whose it is
    {
        const int playerId = text::toInt(reply.playerid);
        Player::playerPriceChange.set(playerId, reply.list);
        return playerId;
    }
};
