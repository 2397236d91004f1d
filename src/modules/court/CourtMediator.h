#pragma once

#include "common/base/Mediator.h"
#include "modules/court/AutoAddWarterBack.h"
#include "modules/court/RoomMediator.h"

namespace court {

// The manager on his home court: he looks at players and fires them, changes the lineup by two taps, pours drinks, and leaves
// by one of the doors.
class CourtMediator final : public Mediator {
public:
    explicit CourtMediator(const Ref<CourtBack>& back);
    void onRegister() override;
    void onRemove() override;

private:
    void respondToFlushLineup();
    void showModule(const std::string& name, const Value& body = {}) const;
    void courtClicked(const Event& click) const;
    void guideOnInDraftStep() const;

    void showCard(const Place& place);
    void countTap(int playerId);
    void closeCard() const;
    void morePlayer(int playerId) const;

    void firePlayer(int playerId);
    void askGuided(const std::string& question, Task fire);
    static void closeGuided();
    void respondToFirePlayer(Ref<DefaultData> reply);

    void changeMode(bool on);
    void mouseDown(Place& place);
    void move(Place& from, Place& to);

    void respondToShowTeamDrinkChange();
    void openDrinks();

    const Ref<CourtBack> courtBack;
    const Ref<RoomMediator> room_;
    bool canPosChange = false;
    Ref<Clip> pd; // the player's card, filled anew at each tap
    int tappedOnce_ = 0; // the player whom a second tap opens
    Ref<AutoAddWarterBack> drinks_;
};

}
