#pragma once

#include "common/base/View.h"

class TabPanel;

namespace tactical {

class CoachPanel;
class TacticTile;
class TacticalBack;
class TacticalMediator;

// The window with three tabs: attack, defence and coaches. A tap on a tactic shows its tip and offers to choose or study it;
// a second tap on it, however late, does so.
class TacticsScreen final : public View {
public:
    TacticsScreen(TacticalMediator& mediator, TacticalBack& back);
    ~TacticsScreen() override;

    void fill(); // from the tables; the tab stays
    void showTactics(int type);
    void showCoach();
    const Ref<CoachPanel>& coachPanel(); // made, and its data asked for, at the first need

private:
    void showTab(int index);
    Ref<Container> grid(int type) const;
    void markDefault(int type);
    void tapped(TacticTile& tile);
    void select(TacticTile& tile);
    void guideToStudy(bool studies);
    void act();
    void clearSelection();

    TacticalMediator& mediator_;
    TacticalBack& back_;
    Ref<TabPanel> tabs_;
    Ref<GeneralBtn> optBtn_;
    Ref<CoachPanel> coachPanel_;
    const Ref<Clip> focus_;
    Ref<Clip> arrow_;
    Ref<TacticTile> selected_;
    std::string firstTap_; // the tile that a second tap would act on
};

}
