#pragma once

#include "common/base/BaseMC.h"

namespace league {

// The league's window. The list of leagues and the panes of the tabs stand in it, each under its name.
class LeagueBack final : public BaseMC {
public:
    LeagueBack();

    void show(const Ref<DisplayObject>& pane); // unless it is there
    void closeOther(const std::string& name); // the empty name takes all panes off

    std::string chosen; // the pane of the tab that the manager chose; a late answer brings up no other

private:
    std::vector<Ref<DisplayObject>> panes_; // that it showed
};

}
