#include "common/stores/Honor.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/LoginState.h"
#include "common/base/refusedInstead.h"
#include "records/club.h"

namespace {

auto& unrefusedTitles = perLogin<std::vector<int>>(); // as they were put on; the last one is worn

void takeOff(int refused)
{
    for (std::size_t i = unrefusedTitles.size(); i-- > 1;)
        if (unrefusedTitles[i] == refused) {
            unrefusedTitles.erase(unrefusedTitles.begin() + std::ptrdiff_t(i));
            break;
        }
    if (Global::myTeamInfo->honorId != refused || unrefusedTitles.empty())
        return;
    Global::myTeamInfo->honorId = unrefusedTitles.back();
    tell("Office", "honorChange");
}

}

void Honor::wear(int id, const Mediator& asker)
{
    if (unrefusedTitles.empty() || unrefusedTitles.back() != Global::myTeamInfo->honorId)
        unrefusedTitles = {Global::myTeamInfo->honorId};
    unrefusedTitles.push_back(id);
    Global::myTeamInfo->honorId = id;
    asker.ask(Service::CHANGETITLE, {{"honorId", id}}, Overlay::none, [](const Bytes& answer, const Echo& asked) {
        if (refusedIn(answer))
            takeOff(asked["honorId"].integer());
    });
}
