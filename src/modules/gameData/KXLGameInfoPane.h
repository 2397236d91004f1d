#pragma once

#include "common/kit/windows/BoxScorePane.h"
#include "records/realGames.h"

namespace gameData {

// The box score of a game of the real league, the home side on the left. A name leads to the player's card.
class KXLGameInfoPane final : public BoxScorePane {
public:
    KXLGameInfoPane();
    void showData(const Ref<KXLGameData>& game);

private:
    void addLines(bool home) override;
    void addLine(const Ref<KXLPlayerData>& line);

    Ref<KXLGameData> game_;
};

}
