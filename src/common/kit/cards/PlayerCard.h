#pragma once

#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/CollectHead.h"
#include "common/kit/windows/Common_Tip.h"
#include "records/catalogue.h"

#include <string>

// What the manager sees of a player when he taps him: who he is, what he costs, how well he attacks, defends and plays, and
// what he wears. Screens that show it again and again keep it and have it filled anew.
class PlayerCard final : public Clip {
public:
    PlayerCard();
    // Draws one in memory, once a run and while nobody waits for it, so that the first one opens as fast as all others.
    static void drawAhead();

    // A button whose action is not given keeps the one that it had.
    void fill(int playerId, const CardOptions& options);

    const Ref<Common_Tip> bg = make<Common_Tip>(10, 10);

private:
    using Rings = List<Ref<PlayerRingData>>;
    void write(const char* field, const std::string& word, const std::string& html) const;
    void writeWho(int playerId, const CardOptions& options, const Ref<PlayerData>& player) const;
    void showTrend(const Ref<PlayerData>& player);
    void writeRatings(int playerId, const CardOptions& options, const Ref<PlayerData>& player, const Rings& rings) const;
    void layStrips(const CardOptions& options, const Rings& rings);
    void showEquipment(const CommonUIGet::Equipment& equipment) const;
    void showRings(const Rings& rings) const;
    void fitGround();
    void showCollected(const Ref<PlayerData>& player);

    const Ref<Container> equs_, ring_, lessTime_, pos_, fireBtn_, moreBtn_;
    const double stripsTop_;
    Ref<CollectHead> head_;
    Listening more_, fire_;
};
