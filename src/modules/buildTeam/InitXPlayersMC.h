#pragma once

#include "common/base/ListMC.h"
#include "records/catalogue.h"

namespace buildTeam {

// The manager picks the club's star from a strip of cards: the one in the middle is shown large, with what people say of him.
class InitXPlayersMC final : public ListMC {
public:
    explicit InitXPlayersMC(Task next);
    int selected() const { return selected_; } // his id

private:
    void fillStrip();
    void select();
    void showWords(const Ref<PlayerData>& player);
    void showPicture(int id);

    double step_ = 0; // from card to card
    int selected_ = 0;
    Ref<DisplayObject> picture_;
};

}
