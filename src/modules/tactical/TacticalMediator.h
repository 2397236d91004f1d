#pragma once

#include "common/base/Mediator.h"
#include "common/base/Needed.h"
#include "modules/tactical/CoachMediator.h"
#include "modules/tactical/MatchTactics.h"
#include "records/generic.h"
#include "records/tactics.h"

namespace tactical {

class TacticalBack;

// Studies and chooses for the tactics screen, and switches tactics for the panel of a match.
//
// Defaults are chosen on the screen only, and go to the server when its cross closes it. Whatever draws the tactics anew drops
// the choice.
class TacticalMediator final : public Mediator {
public:
    explicit TacticalMediator(const Ref<TacticalBack>& view);
    void onRegister() override;
    void onRemove() override;

    void load(); // draws the tactics, and asks for them first when they are not there
    void studyTactical(int type, int id);
    int defaultOf(int type) const; // 0: none
    void chooseDefault(int type, int id) { defaults_[type].chosen = id; }
    void sendDefaults();

    void switchTactic(int type, int id);
    void scout();
    void respondToCloseBack();

    void guideOn() const;

    const Ref<CoachMediator> coaches;

private:
    void respondToShowTactical();
    void respondToOpenCoach();
    void respondToTacticalList(Ref<TacticsList> reply);
    void draw();
    void readDefaults();
    void respondToStudyTactical(Ref<DefaultData> reply, const Echo& asked);

    void respondToSetPkTactical(Value told);
    void respondToChangeEnTac(Value told);
    void respondToUseProp(Ref<DefaultData> reply);

    const Ref<TacticalBack> back_;
    const Ref<Needed> needed_;
    bool inMatch_ = false;
    bool guideKnows_ = false; // that the screen is open
    MatchTactics match_;

    struct Default {
        int stored = 0, chosen = 0;
    };
    std::map<int, Default> defaults_; // by type
    std::map<int, Ref<Counted>> asked_; // by type: the question goes when one is learnt, as the next costs more
};

}
