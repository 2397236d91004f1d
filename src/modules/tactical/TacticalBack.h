#pragma once

#include "common/base/BaseMC.h"

namespace tactical {

class MatchPanel;
class TacticalInfoTips;
class TacticalMediator;
class TacticsScreen;

// Shows the tactics screen or the panel of a match, and over either the tip of a tactic. When the panel was closed it shows
// nothing, and waits for the match to open it again.
class TacticalBack final : public BaseMC {
public:
    TacticalBack();
    ~TacticalBack() override;
    void init(TacticalMediator& mediator);

    Ref<TacticsScreen> showScreen();
    Ref<MatchPanel> showPanel();
    void closePkui();

    Ref<TacticalInfoTips> openTip(const DisplayObject& tile, int type, int id, bool inMatch);
    void closeTip();

    Ref<TacticsScreen> screen;
    Ref<MatchPanel> panel; // none until a match wants it

protected:
    void leftStage() override;

private:
    TacticalMediator* mediator_ = nullptr;
    Ref<TacticalInfoTips> tip_;
};

}
