#pragma once

#include "modules/pkHall/PkHallBack.h"
#include "records/generic.h"

namespace pkHall {

// Keeps the tables as the server has them. There is no request that starts a match: a table plays as soon as it is full.
class TableMediator final : public Mediator {
public:
    explicit TableMediator(const Ref<PkHallBack>& view);

private:
    void respondToFlushTableAll(Value list);
    void respondToFlushTable(Ref<PKTableData> table);
    void respondToJoinOrExit(Ref<DefaultData> reply) { refused(*reply); }

    const Ref<PkHallBack> pkHallBack;
};

}
