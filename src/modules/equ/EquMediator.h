#pragma once

#include "common/base/Mediator.h"
#include "modules/equ/EquBack.h"
#include "records/generic.h"

namespace equ {

// The workshop's requests. The server decides; what it used up and made, the client writes into its own stores, for the
// articles that were sent, whatever the benches hold by then, and also when the workshop has closed. Money and new stones come
// by pushes.
class EquMediator final : public Mediator {
public:
    explicit EquMediator(const Ref<EquBack>& back);
    void onRegister() override;
    void onRemove() override;

private:
    void respondToPropChange();
    void respondToMoneyChange();
    void respondToEquUseQuick();
    void act(EquBack::Kind kind);
    void pay(int service, const Value& asked, const Answer& done = {}); // nothing while the bench lacks something
    void playSound(bool success) const;
    void flushLists() const;

    void strong();
    void respondToEquStrong(Ref<DefaultData> reply, const Echo& asked);
    void stone();
    void respondToStone(Ref<DefaultData> reply, const Echo& asked);
    void change();
    void respondToEquChange(Ref<DefaultData> reply, const Echo& asked);
    void orange();
    void respondToEquOrange(Ref<DefaultData> reply, const Echo& asked);
    void syn();
    void respondToSyn(Ref<DefaultData> reply);
    void respondToSynSuc(Ref<EquiData> made);
    void dis();
    void respondToDis(Ref<DefaultData> reply, const Echo& asked);

    const Ref<EquBack> back_;
};

}
