#pragma once

#include "common/base/View.h"
#include "common/kit/inputs/SelectPane.h"

namespace office {

// The club at a glance: record, ranking, league, title, salaries and strength, each with where it comes from.
class TeamPane final : public View {
public:
    TeamPane();

    void fill();
    void showRecord();
    void showHonors();
    void updateAttDef();
    void rollSalaryCap(); // from what it shows to what it is now

    std::function<void(int honorId)> titleChosen;

private:
    void chooseTitle();
    std::string breakdown(bool attack) const;

    const Ref<SelectPane> titleSel = add(make<SelectPane>());
    TimerId roll_ = 0;
};

}
