#pragma once

// The numbers of the draft. A room has one state as a door of the hall, and another from the inside.
struct DraftConst {
    enum Door { opensLater = 1, open = 2, underWay = 3, closed = 4 };
    enum Stage { waiting = 0, picking = 1, ended = 2, drawing = 3 };

    static constexpr int doors = 10, seats = 10;
    static constexpr int payDraftNum = 3;
    static constexpr int secondFreeTalent = 312;
    static constexpr int smallDoorSeconds = 60;
    static constexpr int clockedRoom = 1, clockedSeconds = 90; // the one room that tells how long it waits
};
