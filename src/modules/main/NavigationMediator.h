#pragma once

#include "common/base/LoginState.h"
#include "common/base/Mediator.h"
#include "modules/main/MainBack.h"

namespace hub {

// Every way to a feature ends here: "showModule" with a name of the table of entries as its type. It also decides which
// bars the home screen shows.
class NavigationMediator final : public Mediator {
public:
    explicit NavigationMediator(const Ref<MainBack>& view);

private:
    struct Entry;
    static const Entry* entryOf(const std::string& name);

    void respondToShowModule(Value argument, const std::string& name);
    void shortcut(const std::string& key);
    void showTournaments();
    void showBuyTicket();

    void cityShows();

    void respondToHidePart(Value state);
    void respondToShowFirstActivity();
    void respondToWindowsBelowBar(Value more);
    void respondToChangeBigModule(const std::string& name);
    void respondToEnbleTaskBtn(Value state);
    void respondToCloseAllBaseMc();
    void respondToCloseWindowsOverRoom();
    void hidePart(const BarState& state);

    const Ref<MainBack> back_;
    static inline bool& haveOpenWpgame_ = perAccount(false);
    int windowsBelowBar_ = 0;
};

}
