#include "common/base/ModuleOf.h"
#include "modules/teamWill/TeamWillBack.h"

namespace teamWill {

// It asks and hears nothing.
class TeamWillMediator final : public Mediator {
public:
    explicit TeamWillMediator(const Ref<TeamWillBack>& view)
        : Mediator("teamWillMediator", view, "TeamWill")
    {
    }
    void onRegister() override { viewComponent().as<TeamWillBack>()->closesModule(this); }
};

}

// The spirits of seventeen teams, to read about.
ModuleMaker TeamWillModule = moduleOf<teamWill::TeamWillBack, teamWill::TeamWillMediator>;
