#pragma once

#include "modules/fansSupportFight/FansPage.h"

namespace fans {

// Five stars on posters, of whom the club backs one. It keeps what its first record said, and what the manager chose since.
class SelectMyFavoriteStarMC final : public FansPage {
public:
    explicit SelectMyFavoriteStarMC(const StarFansSupportMain& stars);
    void markBacked(int playerId);

private:
    void addCard(int playerId);
    void pick(int playerId, const View& card);
    void support(int playerId);

    std::vector<std::pair<int, Ref<View>>> cards_; // by star
    const Ref<View> plate_;
    const Ref<GeneralBtn> supportBtn_;
    bool mayChoose_;
    int supportId = 0;
    Ref<Counted> asked_;
};

}
