#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/cards/LeagueSheet.h"
#include "common/util/RunTime.h"

// The card of a league, with the button that asks to join it. There is one; the answer goes to the module that opened it.
class LeagueInfo final : public BaseMC, public Lasting {
public:
    static const Ref<LeagueInfo>& getInstance();
    LeagueInfo();

    void init(const Ref<LeagerData>& league, const Mediator* opener = nullptr, const Ref<Container>& container = nullptr);
    void apply();

private:
    const Ref<LeagueSheet> sheet_ = add(make<LeagueSheet>());
    int leagueId_ = 0;
    std::string opener_; // its module
    Listening openerGoes_;
};
