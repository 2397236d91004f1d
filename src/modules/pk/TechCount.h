#pragma once

#include "common/base/ListMC.h"
#include "modules/pk/Match.h"

class TabPanel;

namespace pk {

class PkMediator;
class TechRow;

// The box score of one club at a time. It asks the mediator, which asks the server or knows already.
class TechCount final : public ListMC {
public:
    TechCount(PkMediator& media, const Ref<Match>& match);
    ~TechCount() override;

    void init(); // the own side's tab
    void showData(const PKPlayerScoreDataList& box); // only that of the selected tab

private:
    void select(const Side& side);
    void list(const List<Ref<PKPlayerScoreData>>& lines);

    PkMediator& media_;
    const Ref<Match> match_;
    const Side* selected_ = nullptr;
    Ref<TabPanel> tabs_;
    Ref<TechRow> total_;
    std::vector<Ref<TechRow>> pool_;
};

}
