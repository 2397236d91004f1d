#include "common/stores/RestingRoom.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Asker.h"
#include "common/base/LoginState.h"
#include "common/base/tell.h"
#include "common/stores/Player.h"
#include "records/generic.h"

namespace {

int& lastRequest = perLogin(0);
int& lastAnswered = perLogin(0);

}

void RestingRoom::askForPlayers()
{
    const auto take = [request = nextRequest()](Ref<TeamPlayerList> room) { RestingRoom::take(*room, request); };
    Asker {"Main"}(Service::RoomPlayerInfo, {}, Overlay::none, {nullptr, take});
}

int RestingRoom::nextRequest()
{
    return ++lastRequest;
}

void RestingRoom::take(const TeamPlayerList& room, int request)
{
    if (request < lastAnswered)
        return;
    lastAnswered = request;
    Global::gameDate = room.curDate;
    Player::roomPlayers = room.players;
    tell("Court", "roomPlayersChanged");
}

Answer RestingRoom::rented()
{
    return [](Ref<DefaultData> reply) {
        if (reply->val != "0")
            return;
        Global::wareHouseTime = reply->gamedatetime;
        askForPlayers();
    };
}

Answer RestingRoom::swapped()
{
    return [](Ref<DefaultData> reply, const Echo& asked) {
        if (reply->val != "0")
            return;
        if (const int id = asked["playerId"].integer(); id != 0 && asked["index"].integer() == Player::roomPlayers.count()) {
            // Until the list comes, so that the next one leaves him his place.
            const Ref<TeamPlayerData> comer = make<TeamPlayerData>();
            comer->playerId = id;
            Player::roomPlayers.push(comer);
        }
        askForPlayers();
    };
}
