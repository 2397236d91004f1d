#pragma once

#include "common/kit/buttons/SmallTab.h"

#include <vector>

// A row of small tabs. A tab hears taps from the time when another one was opened in its place: so the first one that is
// open runs nothing, and one that was chosen runs its function again at each tap.
class SmallTabPanel : public Container {
public:
    void init(const std::vector<std::string>& names, std::vector<Hear> functions, int selected = 0, double x = 0, double y = 0,
        bool isSelf = false);
    void showTabs(int index); // opens a tab without running its function

    bool isSelf = false; // it opens the tapped tab itself; else the function does
    std::vector<std::string> names;
    std::vector<Hear> funs;

protected:
    virtual Ref<SmallTab> makeTab(int index) const { return make<SmallTab>(index); }

private:
    void tapped(int index, Event& event);
};
