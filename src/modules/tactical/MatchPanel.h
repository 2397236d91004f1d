#pragma once

#include "common/base/View.h"
#include "modules/tactical/MatchTactics.h"

namespace tactical {

class TacticTile;
class TacticalBack;
class TacticalMediator;

// All sixteen tactics over the running match: which two are in use, and which do well against the opponent's.
class MatchPanel final : public View {
public:
    MatchPanel(TacticalMediator& mediator, TacticalBack& back);
    ~MatchPanel() override;

    void fill(const MatchTactics& match); // from the tables
    void showOpponent(const MatchTactics& match);

private:
    void fillRow(const char* row, int type, int first, const MatchTactics& match);
    Ref<TacticTile> makeTile(int type, const TacticsInfo::Tactic& tactic, bool inUse);
    void tapped(TacticTile& tile, bool inUse);

    TacticalMediator& mediator_;
    TacticalBack& back_;
    std::vector<Ref<TacticTile>> tiles_;
};

}
