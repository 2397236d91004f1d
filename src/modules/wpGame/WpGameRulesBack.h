#pragma once

#include "common/base/BaseMC.h"
#include "modules/wpGame/Tournaments.h"

namespace wpGame {

class WpGameMediator;

// All about one tournament: who may enter, when, at what price, and what the places win.
class WpGameRulesBack final : public BaseMC {
public:
    WpGameRulesBack(WpGameMediator& mediator, Ref<PKGroupData> tournament, const GameRule& rule);

    void showButtons(); // as the tournament stands

private:
    void showFacts(const GameRule& rule);
    void showRewards(const PKGroupConfigData& config);
    Ref<View> rowOf(const Reward& reward) const;
    void showButton(std::string_view shown);

    const Ref<PKGroupData> tournament_;
};

}
