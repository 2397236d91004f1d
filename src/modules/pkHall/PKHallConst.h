#pragma once

#include <initializer_list>

// The rooms of the match hall go by numbers: those of the levels from 2 on, then the friends' room and that of the teams.
struct PKHallConst {
    static constexpr int firstRoom = 2, roomNum = 7;
    static constexpr int friendRoom = 7, teamRoom = 8;
    static constexpr int noRoom = -1; // of a club above all levels

    static constexpr int getRoomType(int grade)
    {
        int room = firstRoom;
        for (const int highest : {15, 20, 30, 40, 50}) {
            if (grade <= highest)
                return room;
            ++room;
        }
        return noRoom;
    }

    // The status of a team room.
    enum Status { open = 1, closed, searching, playing };
    static constexpr int noMemberAnyMore = 7; // its eventId
};
