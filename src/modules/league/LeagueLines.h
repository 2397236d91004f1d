#pragma once

#include "common/base/ListMC.h"
#include "common/kit/inputs/SearchBox.h"

namespace league {

// A list of the league's screens, with its search box in the title bar. One of its rows may be picked.
class LeagueLines : public ListMC {
public:
    LeagueLines(std::string_view symbol, std::string name);

    // A list that comes with its answer opens when the manager waits for it. What it asks for by itself, as after each decision,
    // opens nothing that he has closed, and nothing comes up once he has left the pane beneath.
    bool awaited = false;
    bool opensOver(const DisplayObject& pane); // or is open

protected:
    void addSearch(const std::string& hint, std::function<void(const std::string&)> search);
    bool foundBy(const Value& name); // the rows that come now; true: the last ones were not
    void addPages(int rowsAPage);
    Ref<RowMC> addRow(std::string_view symbol);
    void showRows(const std::string& whenEmpty);
    void highlight(const RowMC* picked); // none: no row

    Ref<SearchBox> searchBar;
    std::string found_; // what the rows were searched by
};

}
