#pragma once

#include "display/Clip.h"

class ListMC;
class SelectPane;

// The page box under a paged list: it shows the page and how many there are, and opens a list of all pages. The list is
// asked for the chosen one (ListMC::flushPage).
class PageBar final : public Container {
public:
    explicit PageBar(ListMC* list);

    unsigned pageSize = 1; // rows a page
    bool upDir = true; // the list of pages opens upwards

    // From a page reply. A page behind the last leads to the last one, which the list is then asked for, once.
    void setPage(int page, int total);
    // Of a list that is all there: as many pages as its entries fill, and at least one. Gives the page that shows now.
    int showPage(int page, int entries);
    void setPageTxt();
    int pageNo() const { return page_; }
    void pageNo(int page);
    int total() const { return total_; }
    void total(int total);
    void goPage(int page); // as when the manager chooses it; beyond the pages nothing happens

    const Ref<Clip> pg; // the page box, with its back bg

private:
    void openPages();

    const Weak<ListMC> list_;
    const Ref<SelectPane> pages_;
    int page_ = 1, total_ = 1;
    int listed_ = 0; // pages in the list of pages
};
