#pragma once

#include "common/base/ListMC.h"
#include "modules/myTeamPlayer/EquPosItem.h"

namespace myTeamPlayer {

// The roster's window: a row for each player, the positions to put first, and two pages for a very large club.
class MyTeamPlayerBack final : public ListMC {
public:
    struct Acts {
        std::function<void(int playerId)> pressed, opened; // his row; his picture or his button
        EquPosItem::Tapped slotTapped;
        std::function<void(const std::string& position)> positionChosen;
        std::function<void(int page)> pageChosen;
    };
    MyTeamPlayerBack();
    void init(Acts acts);

    static constexpr int secondPageFrom = 10, mostRows = 15;
    // The list stays scrolled as it is.
    void showRows(const Roster& club, const std::string& position, int page);

private:
    Ref<View> row(const TeamPlayerData& entry, const Roster& club) const;
    void addPage(bool paged, int page);

    Acts acts_;
    const Ref<Container> rows_ = make<Container>();
};

}
