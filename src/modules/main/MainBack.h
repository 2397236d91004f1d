#pragma once

#include "common/base/BigModule.h"
#include "modules/main/BottomBar.h"
#include "modules/main/ClubBar.h"
#include "modules/main/Flexible.h"
#include "modules/main/StatusBar.h"
#include "modules/main/TopBar.h"

namespace hub {

// The home screen: the frame of bars that stays while the manager moves about. The city, the office and the court lie
// beneath it, panels and the other big modules above it.
class MainBack final : public View {
public:
    MainBack();

    void show(const BarState& state);
    void keepToStrip(bool keep); // while a window lies right below the club bar
    void showTask(bool rewardWaits);
    void unfoldBottomBar();
    void levelChanged(); // the club record has the new level

    const Ref<Clip> mc_task;
    const Ref<BottomBar> bottomBar;
    const Ref<ClubBar> teamInfo;
    const Ref<StatusBar> statusBar;
    const Ref<TopBar> topBar; // it goes onto the panel when it opens

private:
    void restBeneathWindows();

    void foldBottomBar();

    const Ref<Flexible> fold_;
    bool saveTaskState_ = false; // the task icon shows wherever it may
    bool noRoomForTask_ = false; // it would cover something of the room that shows
};

}
