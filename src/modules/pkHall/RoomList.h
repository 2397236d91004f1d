#pragma once

#include "common/base/View.h"

namespace pkHall {

// The chooser of the rooms of the levels, with a tick on the one that was picked last.
class RoomList final : public View {
public:
    RoomList(int ownRoom, std::function<void(int room)> pick);

private:
    void addGradeBtn(int room, bool own);

    const std::function<void(int room)> pick_;
    const Ref<Clip> marker_;
};

}
