#include "common/stores/RestingRoom.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Asker.h"
#include "common/base/LoginState.h"
#include "common/base/underWay.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "records/generic.h"

namespace {

int& lastRequest = perLogin(0); // a list that was asked for before it is out of date
bool& known = perLogin(false); // who is where

int placeOf(int playerId)
{
    return Player::roomPlayers.indexOf(Player::getMyRoomPlayerById(playerId));
}

}

// --- Who rests there ------------------------------------------------------------------------------------------------

void RestingRoom::askForPlayers()
{
    const auto take = [request = lastRequest](Ref<TeamPlayerList> room) { RestingRoom::take(*room, request); };
    Asker {"Main"}(Service::RoomPlayerInfo, {}, Overlay::none, {nullptr, take});
}

int RestingRoom::nextRequest()
{
    known = false;
    return ++lastRequest;
}

void RestingRoom::take(const TeamPlayerList& room, int request)
{
    if (request != lastRequest)
        return;
    known = true;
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

// --- Exchanges ------------------------------------------------------------------------------------------------------

bool RestingRoom::awaits(int playerId)
{
    return placeOf(playerId) >= 0 && underWay(Service::SwapRoomPlayer);
}

// The request names a place by its number alone, so the stores have to know who is where when the server reads it. Those behind
// a player who only comes out move up, if he may: until that is answered no other request goes out.
void RestingRoom::exchange(const Mediator& asker, int goesIn, int comesOut, int sofa)
{
    const int place = comesOut != 0 ? placeOf(comesOut) : std::max(sofa, Player::roomPlayers.count());
    const bool settled = known && place >= 0 && !awaits(goesIn);
    if (!settled || place >= Player::ROOM_NUM) {
        askForPlayers();
        return CommonUIGet::alertBox(Global::word(settled ? "RoomFull" : "roomBusy"));
    }

    const int request = nextRequest();
    const auto done = [request, place, comer = Player::getMyPlayerById(goesIn)] {
        if (known || request != lastRequest)
            return; // a later list has told it, or will
        known = true;
        const auto at = static_cast<std::size_t>(place);
        if (at < Player::roomPlayers.size())
            Player::roomPlayers.removeAt(at);
        if (comer)
            Player::roomPlayers.insert(at, comer);
    };
    if (goesIn != 0)
        done();
    const auto answered = [done](Ref<DefaultData> reply) {
        if (reply->val == "0")
            done();
        askForPlayers();
    };
    asker.ask(spends(Service::SwapRoomPlayer), {{"playerId", goesIn}, {"index", place}}, Overlay::none, {nullptr, answered});
}
