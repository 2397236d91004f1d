#pragma once

#include "common/base/Mediator.h"
#include "modules/prop/UseMediator.h"
#include "records/generic.h"

namespace prop {

// The bag: it lists, sells and discards. What a use does is UseMediator's, the bars over court and match are BarsMediator's.
// Counts change by the server's pushes alone.
class PropMediator final : public Mediator {
public:
    explicit PropMediator(const Ref<PropBack>& back);
    void onRegister() override;
    void onRemove() override;

private:
    void respondToPropChange(Value what);
    void respondToWornChange();
    void respondToMoneyChange();
    void showShop();
    void useEquipment(const PData& article);

    void sellItem(const PData& stack);
    void respondToThrowProp(Ref<DefaultData> reply, const Echo& asked);
    void throwEqu(const PData& article);
    void respondToDelEqu(Ref<DefaultData> reply, const Echo& asked);

    const Ref<PropBack> back_;
    const Ref<PropPane> pane_;
    const Ref<UseMediator> uses_;
};

}
