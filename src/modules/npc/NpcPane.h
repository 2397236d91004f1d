#pragma once

#include "common/base/BaseMC.h"
#include "modules/npc/speedChoice.h"
#include "records/roster.h"

class TouchScrollPane;

namespace npc {

// A computer team before the match: its players, their sums, and what a win over it can bring. One pane serves all teams, so
// the speed stays as it was chosen.
class NpcPane final : public BaseMC {
public:
    explicit NpcPane(Task challenge);
    ~NpcPane() override;

    enum class Form { open, closed, viewOnly }; // what its challenge button is: active, grey, hidden
    void initData(const TeamPlayerList& team, Form form);
    void close();

    int teamId() const { return teamId_; }
    std::string speed = speedAtFirst;

protected:
    void leftStage() override;

private:
    Ref<TouchScrollPane> addStrip(const char* guide);
    void initPlayer(const List<Ref<TeamPlayerData>>& players);
    void showRewards();
    void showEquipment(int id, const DisplayObject& slot);

    Ref<GeneralBtn> pkBtn_;
    Ref<TouchScrollPane> players_, equPane_;
    Weak<DisplayObject> card_; // of a player or a reward, on the main layer
    int teamId_ = 0;
};

}
