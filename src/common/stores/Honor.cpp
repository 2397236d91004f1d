#include "common/stores/Honor.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Ahead.h"
#include "records/club.h"

namespace {

Ahead<int> wornTitle([] { return *Global::myTeamInfo->honorId; }, [](int id) { Global::myTeamInfo->honorId = id; },
    {nullptr, [] { tell("Office", "honorChange"); }});

}

void Honor::wear(int id, const Mediator& asker)
{
    asker.ask(Service::CHANGETITLE, {{"honorId", id}}, Overlay::none, {nullptr, wornTitle.show(id)});
}
