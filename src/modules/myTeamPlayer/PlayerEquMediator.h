#pragma once

#include "common/base/Mediator.h"
#include "modules/myTeamPlayer/EquPane.h"
#include "records/generic.h"

namespace myTeamPlayer {

class MyTeamPlayerMediator;

// Puts equipment on the roster's current player and takes it off him.
class PlayerEquMediator final : public Mediator {
public:
    explicit PlayerEquMediator(MyTeamPlayerMediator& roster); // which holds this
    void onRemove() override { closeCard(); }

    void equOver(EquPosItem& slot); // it was tapped

    const Ref<EquPane> equBack;

private:
    void showEqu(int type);
    void respondToShowEqu(int type, const std::string& litId);
    void respondToMyEqu(Ref<MyEquiList> owned);
    void respondToWorkshopLeft();
    void equ(int type, bool cardFirst);

    struct Choice {
        const char *name, *word;
        Task act;
    };
    Ref<DisplayObject> showCard(const Ref<EquiData>& article, const std::vector<Choice>& choices);
    void closeCard();

    void itemTapped(const Ref<EquiData>& article);
    void useEqu(const EquiData& article);
    void respondToEquUse(Ref<DefaultData> reply, const Echo& asked);
    void showChange();

    void takeOff(int id, int type);
    void rowChange(int type);
    void respondToEquDown(Ref<DefaultData> reply, const Echo& asked);

    MyTeamPlayerMediator& m;
    int curType = 1;
    int curId = 0; // the article to light when the pane opens
    bool equShowTip = true; // when it opens next, a tap on an article shows its card; else it puts it on at once
    bool cardFirst_ = true; // the same for what it shows now
    bool tappedOnce_ = false; // every second tap on the strip puts on
    Ref<DisplayObject> card_;
    Listening besideCard_, onCard_;
};

}
