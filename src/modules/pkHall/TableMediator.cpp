#include "modules/pkHall/TableMediator.h"

#include "common/Service.h"

namespace pkHall {

TableMediator::TableMediator(const Ref<PkHallBack>& view)
    : Mediator("tableMediator", view, "PkHall")
    , pkHallBack(view)
{
    on("flushTableAll", &TableMediator::respondToFlushTableAll);
    hears(Service::FLUSHTABLE, "flushTable", &TableMediator::respondToFlushTable);
    hears(Service::JOINTABLE, "joinTable", &TableMediator::respondToJoinOrExit);
    hears(Service::EXITTABLE, "exitTable", &TableMediator::respondToJoinOrExit);
}

void TableMediator::respondToFlushTableAll(Value list)
{
    pkHallBack->showTables(list.object<PKTableList>()->tableList);
}

void TableMediator::respondToFlushTable(Ref<PKTableData> table)
{
    if (table->room == pkHallBack->roomType())
        pkHallBack->tableList->change(table);
}

}
