#pragma once

#include "common/base/View.h"
#include "modules/draft/DraftPlayerInfoBackMc.h"

class TouchScrollPane;

namespace draft {

// The lower half of a room: the pool as a strip with its filters, the card of the player tapped last, and the sign button.
// Button and second tap sign the player on the card, and nobody else.
class Candidates final : public View {
public:
    enum class Pool { ofRoom, guided }; // in the guide's anybody can be signed
    explicit Candidates(Pool pool);

    void showAllPlayer(const std::string& ids);
    bool hasPool() const { return !draftAllPlayers.empty(); }
    void markTaken(int id, bool byUs);
    void startTurn(bool own); // the next tap shows a player instead of signing him
    void offerSigning(bool offered);
    void showSomebodyFree(); // whom the club can pay, unless one is in view
    void followMoney(); // funds or salary cap are others now

    Signal<int> onLook; // a player is put on the card
    Signal<const Ref<PlayerData>&, bool> onChoose; // the player on the card, if any, and whether he is free
    const Ref<DraftPlayerInfoBackMc> card;

private:
    void addFilters();
    void redraw();
    bool isFree(int id) const;
    void mark(int id, bool slides);
    void dimTheDear();
    bool payable(const PlayerData& player) const;
    void showPlayerInfo(const PlayerData& player);
    void tellCost();
    std::string costOf(const PlayerData& player) const;
    void choosePlayer();
    Ref<View> pictureOf(int id) const;

    const Pool kind_;
    const Ref<TouchScrollPane> pane_;
    const Ref<Clip> frame_;
    Ref<Container> strip_;
    std::vector<Ref<PlayerData>> draftAllPlayers;
    std::map<int, bool> selectPlayers; // who is taken, and whether by the own club
    std::string pos; // none: all
    bool showHurt = true;
    int playerId = 0; // on the card
    int tapped_ = 0; // whom he has put there himself
    bool ownTurn_ = false;
    Ref<Tween> glide_;
};

}
