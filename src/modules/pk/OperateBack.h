#pragma once

#include "common/base/View.h"
#include "platform/Timer.h"
#include "records/pk.h"

namespace pk {

class BtnMaskMC;
class LookOnList;
class PkMediator;
struct Match;

// The manager's four controls, and who watches. A cool-down starts with the server's event, not with the tap, and its timer
// outlives the screen. A spectator has no controls, only the way back to his own match.
class OperateBack final : public View {
public:
    OperateBack(PkMediator& media, const Ref<Match>& match);
    ~OperateBack() override;

    const Ref<LookOnList> lookOnMc; // the court scene shows it
    bool isStoping = false; // a time-out runs: nothing else cools down

    // --- What the buttons do; the guide calls these whatever the buttons' state ---
    void showBenchPlayer();
    void changeTactical();
    void applyStop();
    void useProp();

    // --- What the server tells ---
    void updateChangePlayerState(double clubId);
    void updateTactical(double clubId, const std::string& kind, const std::string& tacticId);
    void updatePropState(double clubId);
    void freezeProp();
    void updatePkStopState();
    void updateViewNum(const std::string& clubName, const Int64& clubId, const std::string& flag);

    void removeTimerEvent();
    void offerOwnMatch(); // to a spectator, while it runs

private:
    struct Control {
        Ref<Clip> button;
        Ref<Timer> timer;
        Ref<BtnMaskMC> mask;
    };
    void prepare(Control& control, const char* button, const char* word, const Ref<Timer>& timer, Task tapped);
    void restart(Control& control);
    void btnFreeze(Control& control);
    void thaw(Control& control);
    void showTimeOuts();
    int timeOutsLeft() const;

    PkMediator& media_;
    const Ref<Match> match_;
    Control substitute_, tactics_, timeOut_, items_;
    double timeOutOverdue_ = 0; // until then the one that he has asked for may come
};

}
