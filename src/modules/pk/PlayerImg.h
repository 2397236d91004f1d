#pragma once

#include "common/base/View.h"
#include "display/Shape.h"
#include "modules/pk/Team.h"

namespace pk {

// One player in the match: his card, and on court his stamina, his fouls and what the own tactic adds beside it. The labels
// point to the middle of the court. He is made anew when he changes his place.
class PlayerImg final : public View {
public:
    static constexpr double cardWidth = 110, cardHeight = 112;
    static std::string nameOf(int playerId, bool ownSide, bool onBench = false);

    PlayerImg(const Team& team, const Ref<PKPlayerPosData>& player, bool ownSide);

    const Ref<PKPlayerPosData> pydata;
    const int playerId, pos;
    const Ref<Container> pimg; // the card

    void updatePower();
    void updateFoulNum();
    void addAttOrDef(std::optional<int> percent); // attack on the own side, defence on the other; none takes the mark away
    void highlight(bool lit);
    void advise(const char* name); // an unseen mark on his card, for the guide; an empty name takes it away
    void jump();
    Point middle() const { return {x() + cardWidth / 2, y() + cardHeight / 2}; }

private:
    Ref<Clip> addLabel(const char* name, double y);
    void showTip();
    void closeTipSoon(); // unless the finger comes to it

    const bool ownSide_;
    const double clubId_;
    const List<Ref<EquiData>> equipment_;
    const Ref<Container> body_ = add(make<Container>());
    Ref<Clip> powerTxt_, foulMc_;
    Ref<Shape> advice_;
    Weak<Clip> ptip_;
    TimerId tipCloses_ = 0;
};

}
