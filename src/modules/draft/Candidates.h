#pragma once

#include "common/base/View.h"
#include "modules/draft/DraftPlayerInfoBackMc.h"

#include <set>

class TouchScrollPane;

namespace draft {

class DraftRoomMediator;

// The lower half of a room: the pool as a strip with its filters, the card of the player tapped last, and the sign button.
// Button and second tap sign the player on the card, and nobody else.
class Candidates final : public View {
public:
    explicit Candidates(DraftRoomMediator& room);

    void showAllPlayer(const std::string& ids);
    bool hasPool() const { return !draftAllPlayers.empty(); }
    void markTaken(int id);
    void forgetPlayer() { playerId = 0; } // the next tap shows him instead of signing him
    void offerSigning(bool offered);

    const Ref<DraftPlayerInfoBackMc> card;

private:
    void addFilters();
    void redraw();
    bool isMeOrSelectedPlayer(int id) const;
    void mark(int id, bool slides);
    void showPlayerInfo(const PlayerData& player);
    void choosePlayer();
    Ref<View> pictureOf(int id) const;

    DraftRoomMediator& room_;
    const Ref<TouchScrollPane> pane_;
    const Ref<Clip> frame_;
    Ref<Container> strip_;
    std::vector<Ref<PlayerData>> draftAllPlayers;
    std::set<int> selectPlayers;
    std::string pos; // none: all
    bool showHurt = true;
    int playerId = 0; // on the card
};

}
