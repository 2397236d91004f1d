#pragma once

#include "display/Container.h"

#include <string>
#include <vector>

class Tab;

// A row of large tabs, each with a title and a function.
//
// With isSelf the row opens the pressed tab itself and runs its function once. Without it a tap only runs the function, on
// the press and again on the click, and the function says what opens.
class TabPanel final : public Container {
public:
    void init(const std::vector<std::string>& names, std::vector<Hear> functions, int selected = 0, double x = 0, double y = 0,
        bool isSelf = false);
    void showTabs(int index); // opens a tab without running its function
    int index() const { return curIndex; }

    bool isSelf = false;
    int curIndex = -1;
    int gap = 10;
    std::vector<std::string> names;
    std::vector<Hear> funs;

private:
    Ref<Tab> tab(int index);
    void tapped(int index, Event& event);
};
