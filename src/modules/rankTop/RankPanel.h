#pragma once

#include "common/base/ListMC.h"
#include "common/kit/inputs/SearchBox.h"

namespace rankTop {

inline constexpr int rowsAPage = 10;

// What the four rankings share: titles, rows, a note, a box that searches by name, and the bar that pages through what it found.
class RankPanel : public ListMC {
public:
    using Ask = std::function<void(int page, const std::string& name)>;
    void flushPage(int page) override { ask_(page, found_); }
    void pageThrough(const std::string& name); // the rows are of those whose name holds it
    void showItsPage(); // in the page bar, when the chosen one has not come

protected:
    // Each title's text stands under the name of its field.
    RankPanel(std::string_view symbol, std::initializer_list<const char*> titles, const char* note, Ask ask);

    void addSearch(const Ref<SearchBox>& box, const char* prompt);
    void fitInto(const Ref<SearchBox>& box, const char* guide);
    void showRows(int page, int pages, const char* whenEmpty); // those of rowArr
    void showPrompt();

private:
    const Ask ask_;
    Ref<SearchBox> search_;
    std::string found_;
    int page_ = 1;
};

}
