#include "modules/pkHall/CombinationMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/PKHallConst.h"

namespace pkHall {

CombinationMediator::CombinationMediator(const Ref<PkHallBack>& view)
    : Mediator("combinationMediator", view, "PkHall")
    , pkHallBack(view)
{
    using M = CombinationMediator;
    hears(Service::PKCOMBINATIONTABLELIST, "combinationTableList", &M::respondToList);
    hears(Service::PKCONBINATIONTABLECHANGE, "combinationTableChange", &M::respondToList);
    hears(Service::PKCONBINATIONSHOWROOM, "showCombinationRoom", &M::respondToRoom);
    hears(Service::PKCONBINATIONROOMCHANGE, "combinationRoomChange", &M::respondToRoom);
    hears(Service::PKCOMBINATIONCREATETABLE, "createCombinationTable", &M::respondToSeat);
    hears(Service::PKCONBINATIONJOINROOM, "joinCombinationRoom", &M::respondToSeat);
    hears(Service::PKCONBINATIONQUICKJOIN, "quickJoinCombination", &M::respondToSeat);
    hears(Service::PKCONBINATIONEXITROOM, "exitCombinationRoom", &M::respondToExitCombinationRoom);
    hears(Service::PKCONBINATIONSTARTREADY, "readyCombination", &M::respondToWish);
    hears(Service::PKCONBINATIONCANCELREADY, "cancelReadyCombination", &M::respondToWish);
    hears(Service::PKCONBINATIONKICKUSER, "kickUser", &M::respondToWish);
    hears(Service::PKCONBINATIONSATRTPK, "startCombinationPk", &M::respondToWish);
}

bool CombinationMediator::holdsSeat() const
{
    return pkHallBack->inTeamRoom() && !(Global::isPkNow && Global::pkType == ConstantNames::Group_Pk);
}

// An answer that comes late leads him back from no tables.
void CombinationMediator::respondToList(Ref<PKCombinationTableList> list, const Echo& asked)
{
    if (asked.unasked() || pkHallBack->roomType() == PKHallConst::teamRoom)
        pkHallBack->showTeamRooms(list->tableList);
}

void CombinationMediator::respondToRoom(Ref<PKCombinationTable> room)
{
    pkHallBack->showTeamRoom(*room);
}

// Without a number the server shows the club's own room.
void CombinationMediator::respondToSeat(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        ask(Service::PKCONBINATIONSHOWROOM);
}

void CombinationMediator::respondToExitCombinationRoom(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        ask(Service::PKCOMBINATIONTABLELIST);
}

}
