#pragma once

#include "common/base/Renewed.h"
#include "common/kit/buttons/TabPanel.h"
#include "modules/famousPK/FamousPKGroupFightRoomBack.h"
#include "modules/famousPK/GroupFightMC.h"
#include "modules/famousPK/WarmUpMC.h"

namespace famousPK {

// The main screen: a tab for the warm-up games and one for the rooms, with what has to hold before either. The club's own
// room lies over it.
class FamousPKFaceBack final : public BaseMC {
public:
    explicit FamousPKFaceBack(Task beforeAnyRoom);

    void showWarmUp(const PKDynastyWarmUpList& results);
    void showGroupFightList(const PKDynastyData& rooms);
    void showRoom(const Ref<MyPKDynastyRoomData>& room);
    void removeRoom(); // the server is not told

    Ref<TabPanel> tab;
    Ref<FamousPKGroupFightRoomBack> roomBackMc;

private:
    void showPanel(bool warmUp);
    void startWarmUpGame(int team);
    void awaitRoom();
    void creatGroupRoom();
    void interRoom(int room);
    bool goesIntoMatch(int kind);
    bool hasLevel() const;
    bool isFit(bool inMatchAnyway = false);

    const Task beforeAnyRoom_;
    const Ref<WarmUpMC> warmUpMC;
    Renewed warmUps_ {ask};
    const Ref<GroupFightMC> groupFightMC;
};

}
