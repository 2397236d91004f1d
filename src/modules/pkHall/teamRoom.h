#pragma once

#include "records/hall.h"

// What the list and the room read of a team room's record.
namespace pkHall {

using Slots = List<Ref<PKCombinationUser>>;

inline Slots homeOf(const PKCombinationTable& room)
{
    return room.pkUserInfo ? room.pkUserInfo->homeUserList : Slots();
}

inline Slots awayOf(const PKCombinationTable& room)
{
    return room.pkUserInfo ? room.pkUserInfo->awayUserList : Slots();
}

inline bool isLocked(const PKCombinationTable& room)
{
    return !room.passwd.present() || !room.passwd->empty();
}

}
