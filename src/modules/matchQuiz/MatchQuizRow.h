#pragma once

#include "common/base/RowMC.h"
#include "records/challenges.h"

namespace matchQuiz {

// One game: its sides and score, the own pick, and how all picks divide.
class MatchQuizRow final : public RowMC {
public:
    using Pick = std::function<void(int id, int team)>;
    MatchQuizRow(const Ref<GuessMatchData>& game, bool current, Pick pick); // without a Pick, none is taken

private:
    struct Side {
        std::string name; // of its part
        int team, score, picks;
    };
    void showSide(const Side& side, const Side& other);
    void showScore(bool current);
    void offerPick(const Side& side, const Side& other);
    void showShares();
    std::string colourOf(const Side& side, const Side& other) const;

    const Ref<GuessMatchData> game_;
    const Side home_, away_;
    const Pick pick_;
};

}
