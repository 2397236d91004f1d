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

    using Rings = List<Ref<PlayerRingData>>;
    struct Content {
        int playerId = 0;
        int kind = 0; // 0: of the own club, with his stamina and salary there
        int buttons = 0; // kind 0 and 0: both; kind 1 and 1: only "more"
        int salary = 0; // 0: what he gets, or his price
        CommonUIGet::Equipment equipment;
        std::string lessTime, position; // lines of their own, when they are not empty
        bool room = false; // he is in the resting room
        const Rings* rings = nullptr; // none: what the own club has put on him
    };
    void fill(const Content& content);
    // What is not given stays as it was.
    void act(Hear more, Hear fire);

    const Ref<Common_Tip> bg = make<Common_Tip>(10, 10);

private:
    void write(const char* field, const std::string& word, const std::string& html) const;
    void writeWho(const Content& content, const Ref<PlayerData>& player) const;
    void showTrend(const Ref<PlayerData>& player);
    void writeRatings(const Content& content, const Ref<PlayerData>& player, const Rings& rings) const;
    void layStrips(const Content& content, const Rings& rings);
    void showEquipment(const CommonUIGet::Equipment& equipment) const;
    void showRings(const Rings& rings) const;
    void fitGround();
    void showCollected(const Ref<PlayerData>& player);

    const Ref<Container> equs_, ring_, lessTime_, pos_, fireBtn_, moreBtn_;
    const double stripsTop_;
    Ref<CollectHead> head_;
    Listening more_, fire_;
};
