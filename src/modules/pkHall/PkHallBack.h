#pragma once

#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "modules/pkHall/CombinationRoom.h"
#include "modules/pkHall/CombinationTableList.h"
#include "modules/pkHall/TableList.h"

namespace pkHall {

// The hall's window, above the bottom bar. It shows one of three: a room's tables, the team rooms, or one team room.
class PkHallBack final : public BaseMC {
public:
    PkHallBack();
    void beClose() override;

    int roomType() const { return roomType_; }
    void roomType(int room); // with the buttons of that room
    static int ownRoom();

    void showTables(const List<Ref<PKTableData>>& tables);
    void showTeamRooms(const List<Ref<PKCombinationTable>>& rooms);
    void showTeamRoom(const PKCombinationTable& room);
    bool inTeamRoom() const { return !!shown_.as<CombinationRoom>(); }

    Ref<GeneralBtn> createBtn, quickBtn, refreshBtn, gradeBtn;
    Ref<TabPanel> tabs;
    const Ref<TableList> tableList = make<TableList>();

private:
    void show(const Ref<View>& pane);
    void showButtons();
    void freeTab();

    const Ref<CombinationTableList> combinationTableList = make<CombinationTableList>();
    Ref<View> shown_;
    int roomType_ = ownRoom();
};

}
