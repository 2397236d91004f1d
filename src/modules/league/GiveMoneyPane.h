#pragma once

#include "modules/league/LeagueBox.h"

namespace league {

// A donation of the club's funds.
class GiveMoneyPane final : public LeagueBox {
public:
    GiveMoneyPane(DisplayObject& pane, std::string hasMoney);

private:
    void giveMoney();

    const std::string hasMoney_; // donated so far
    const Ref<TextField> amount_ = part<TextField>("inputTxt");
};

}
