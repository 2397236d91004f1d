#pragma once

#include "common/kit/inputs/SelectPane.h"
#include "modules/act/ThankDayMediator.h"

namespace act {

// The page on which a manager blesses another club, and sees who has blessed most today.
class ThankYell final : public View {
public:
    // It scrolls in the pane; the list of friends opens above that, on the panel.
    ThankYell(ThankDayMediator& mediator, Container& panel, TouchScrollPane& pane);

    void updatePlayerInfo(const std::string& ranks);
    void showBlessCount(int count);

private:
    void addChooser(Container& panel, TouchScrollPane& pane);
    void address(const std::string& club);
    void sendYell();
    void markInRed(const std::string& word);

    ThankDayMediator& mediator_;
    const Ref<TextField> tname, yellCon;
    std::string offered_; // the blessing that the form has written
};

}
