#pragma once

#include "common/base/View.h"
#include "common/kit/lists/SidewaysTable.h"
#include "common/util/RunTime.h"
#include "records/catalogue.h"
#include "records/realGames.h"

// A player's last five games in the real league.
class KXLPlayerDataPane final : public View, public Lasting {
public:
    static const Ref<KXLPlayerDataPane>& getInstance();
    KXLPlayerDataPane();

    // A day that the games lack stands before them.
    void init(int playerId, const List<Ref<KXLScorePlayerData>>& games, const Ref<KXLPlayerData>& day = nullptr,
        const std::string& dayText = "");
    void show(); // on the panel in view
    void clearAll() { table_->clearRows(); }

private:
    void showPlayer(int playerId);
    void addGame(std::vector<std::string> cells, bool askedFor);

    Ref<SidewaysTable> table_;
};
