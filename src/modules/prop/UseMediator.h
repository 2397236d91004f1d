#pragma once

#include "common/base/Mediator.h"
#include "common/kit/windows/SpeakPane.h"
#include "modules/prop/ChangeNamePane.h"
#include "modules/prop/PropPane.h"
#include "modules/prop/PropUseXPlayer.h"
#include "modules/prop/SelectMyPlayer.h"
#include "records/catalogue.h"
#include "records/generic.h"

namespace prop {

// The use of an item, from the bag or from a bar: PropRules says how it begins, the server what comes of it.
class UseMediator final : public Mediator {
public:
    explicit UseMediator(const Ref<PropBack>& back);

    void useProp(const Ref<PData>& item);
    void use(int item, int playerId = 0);
    Signal<const Ref<PData>&> onPlayerWanted; // the item is for a player of the match
    Signal<> onAnswered; // the server has accepted or refused a use

private:
    void respondToUseProp(Ref<DefaultData> reply, const Echo& asked);
    void applyUse(int item);
    void usedInMatch(int item, bool onPlayer);
    void sayResult(Ref<DefaultData> reply);

    void showSpeak();
    void respondToSpeak(Ref<DefaultData> reply);
    void showRename();
    void respondToChangeName(Ref<DefaultData> reply, const Echo& asked);
    void showPicker(int item);
    void picked(int item, int playerId);
    void respondToPlayerPriceChangeProp(Ref<MoneyList> history);
    void showXPlayers();
    void showFavouriteTeam();

    const Ref<PropPane> bag_;
    Ref<SpeakPane> speakPane_;
    Ref<ChangeNamePane> namePane_;
    Ref<SelectMyPlayer> myPlayerPane_;
    Ref<PropUseXPlayer> xplayChangePane_;
    int quickPid_ = 0; // the player of the last contract talk
};

}
