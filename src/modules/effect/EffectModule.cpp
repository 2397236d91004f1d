#include "common/Global.h"
#include "common/base/Mediator.h"
#include "common/base/ModuleOf.h"

namespace effect {

struct EffectBack final : View {
    EffectBack() { name = "EffectBack"; }
};

// Keeps an empty layer on the match panel while a match is open. Nothing else that it is told has an effect.
class EffectMediator final : public Mediator {
public:
    explicit EffectMediator(const Ref<View>& view)
        : Mediator("effectMediator", view, "Effect")
    {
        on("showPkLight", &EffectMediator::respondToShowPkLight);
        on("removePkLight", &EffectMediator::respondToRemovePkLight);
        on("showTeamInfoFluxay", nobody);
        on("removeTeamInfoFluxay", nobody);
    }

private:
    static constexpr const char* holderName = "PkEffect";

    void respondToShowPkLight()
    {
        if (!Global::pkMain)
            return;
        respondToRemovePkLight();
        const Ref<Container> holder = make<Container>();
        holder->name = holderName;
        holder->deaf = holder->childrenDeaf = true;
        Global::pkMain->insert(holder, 1);
    }

    void respondToRemovePkLight()
    {
        if (Global::pkMain)
            Global::pkMain->remove(Global::pkMain->find(holderName).get());
    }
};

}

ModuleMaker EffectModule = moduleOf<effect::EffectBack, effect::EffectMediator>;
