#pragma once

#include "common/base/ListMC.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "records/dynasty.h"

namespace famousPK {

// The rooms of the group fight, the club's own on top. A tap on a row leads in.
class GroupFightMC final : public ListMC {
public:
    GroupFightMC(Task create, std::function<void(int room)> enter);

    void show(const PKDynastyData& rooms);
    void showButton(); // it creates a room, or leads into the group's running match

private:
    void addRow(const PKDynastyRoomData& room, bool own);

    const std::function<void(int room)> enter_;
    Ref<GeneralBtn> startGameBtn;
};

}
