#pragma once

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "modules/pk/Sides.h"

namespace pk {

// The match that is shown, as far as the server has told it. Every part of the screen is given it, and sees each change.
struct Match final : Counted, Sides {
    explicit Match(const Ref<PKMainData>& record);

    const Ref<PKMainData> pkData; // the start record, kept up to date
    const int kind; // a match of this kind, as ConstantNames has them
    const bool ownChallenge = rankFight() && Global::initiate;
    int curPkState = 1; // 0: the match is over
    Ref<PKWordData> roundData; // the last play
    std::string tacEnAtt, tacEnDef; // the names of the opponent's tactics; empty: not learned

    void learn(const std::string& attack, const std::string& defence); // for whoever leaves and comes back, too
    void opponentChanged(int type, int tacticId); // what was learned of him holds no longer
    bool rankFight() const { return kind == ConstantNames::RankFight_Pk; }
    std::string kindName() const;
};

}
