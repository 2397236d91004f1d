#pragma once

#include "common/base/Needed.h"
#include "records/generic.h"
#include "records/rings.h"

namespace aureole {

class AureoleBack;
class AurSearch;

// Who opens it for another club says so in RookieConst::ringType and playerObj.
class AureoleMediator final : public Mediator {
public:
    explicit AureoleMediator(const Ref<AureoleBack>& view);
    ~AureoleMediator() override;
    void onRegister() override;
    void onRemove() override;

private:
    void showOtherClub();
    void askRings();
    void respondToRingList(Ref<PlayerRingList> reply);
    void respondToRingOperate(Ref<DefaultData> reply, const Echo& asked);
    void respondToRingMergeMany(Ref<DefaultData> reply, const Echo& asked);

    void showSearch();
    void respondToRingSearchEnd(Ref<DefaultData> reply);
    void respondToRingSearch(Ref<DefaultData> reply, const Echo& asked);

    void respondToToManager();
    void respondToCloseSearch();
    void respondToChooseRing();
    void respondToRookieWear();
    void respondToRookieChoosePlayer();

    const Ref<AureoleBack> back_;
    const Ref<Needed> needed_; // the first list
    Ref<AurSearch> search_;
};

}
