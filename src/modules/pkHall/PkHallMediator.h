#pragma once

#include "modules/pkHall/PkHallBack.h"
#include "modules/pkHall/RoomList.h"

namespace pkHall {

// The ways into the hall and from room to room, and the buttons beneath its lists. It asks for nothing until it is told what
// to show.
class PkHallMediator final : public Mediator {
public:
    explicit PkHallMediator(const Ref<PkHallBack>& view);
    void onRegister() override;

private:
    void respondToShowPkTableList();
    void respondToOpenTeamGroupPk();
    void respondToOpenCombinationRoom(Bytes room);
    void respondToChangeFriend();
    void leaving();

    void changeRooming(int room);
    void buildChooser();
    void showGrades();
    void flushPage();
    void respondToShowRoom(Ref<PKTableList> tables, const Echo& asked);

    void createClick();
    void respondToCreateTable(Ref<PKTableData> table);
    void quickClick();
    void guideGoesOn() const;

    const Ref<PkHallBack> pkHallBack;
    Ref<RoomList> roomList;
    int ownRoom_ = PKHallConst::noRoom; // as the chooser marks it
    int chosen_ = PKHallConst::noRoom; // whose list he wants to see
};

}
