#pragma once

#include "common/base/View.h"

class SelectPane;

namespace league {

// What the club's post lets it do on a tab: a list that opens upwards from the tab's part mc_sel.
class ManageMenu {
public:
    struct Entry {
        const char* word;
        bool offered;
        Task act;
    };

    explicit ManageMenu(View& pane);
    ~ManageMenu();
    void offer(std::vector<Entry> entries); // without any the button is grey

private:
    View& pane_;
    const Ref<SelectPane> list_;
};

}
