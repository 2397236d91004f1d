#pragma once

#include "common/base/View.h"
#include "records/catalogue.h"

namespace buildTeam {

// The squad that the server drew around the star: where each of them plays, and what they are worth together.
class InitPlayersMC final : public View {
public:
    InitPlayersMC(Task next, Task back, Task another);
    // "3:9000108,0:5017,…": a court place or 0, and a player. Gives the top player among them, if there is one.
    Ref<PlayerData> show(const std::string& squad);

private:
    struct Place {
        const char* label;
        int slot; // 0: the bench
        const char* anchor;
    };
    static const Place places[];

    void seat(const Place& place, const Ref<PlayerData>& player);
    void showTips(int playerId, const DisplayObject& card);

    Ref<DisplayObject> badge_;
};

}
