#pragma once

#include "common/base/View.h"
#include "display/DrawnAhead.h"
#include "modules/pk/Sides.h"
#include "records/catalogue.h"

namespace pkStartMovie {

// Both clubs and their fives, the own on the left. It takes itself away at its end, or when it is skipped.
class PkStartMC final : public View {
public:
    explicit PkStartMC(const PKMainData& match);
    static List<Ref<PlayerData>> startersOf(const pk::Side& side); // one X player first, then from the dearest down

private:
    void introduce(const pk::Side& side, const std::string& club, const std::string& five, bool atHome);

    const Ref<DrawnAhead> drawn_ = make<DrawnAhead>();
};

}
