#pragma once

#include "common/kit/figures/Typewriter.h"
#include "modules/fansSupportFight/SelectMyFavoriteStarMC.h"
#include "modules/fansSupportFight/TobeTraitorMC.h"

namespace fans {

// From the bottom up: the one page that shows (at first the empty hall, with the coach on a first visit), the chat button, and
// the lists.
class FansSupportFightBack final : public BaseMC {
public:
    FansSupportFightBack();

    // `enter` asks for the stage of the battle: at once, or when the coach has spoken.
    void setM(const Ref<Mediator>& mediator, Task enter);

    void showSelectMyFavoriteStar(const StarFansSupportMain& stars);
    void showTobeTraitorMC(const Ref<StarFansGroupMain>& groups);
    void markBacked(int playerId);
    void forgetContest(); // the next one has other stars and groups

    void showPage(const Ref<BaseMC>& page, bool sound = false);
    void closePage(const Ref<BaseMC>& page); // the one that it covered shows again
    void showList(const Ref<BaseMC>& list); // in place of the one of its name
    void closeLists();
    Value chatPlace(double above);

private:
    void showCoach(Task enter);
    void dismissCoach();

    const Ref<BaseMC> hall_;
    std::vector<Ref<BaseMC>> pages_; // from the hall up; only the last is on the screen
    const Ref<Container> chat_, lists_;
    Ref<SelectMyFavoriteStarMC> selectMyFavoriteStarMC;
    Ref<TobeTraitorMC> tobeTraitorMC;
    Typewriter typing_;
};

}
