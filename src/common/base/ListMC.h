#pragma once

#include "common/base/BaseMC.h"
#include "common/base/RowMC.h"

class PageBar;
class TouchScrollPane;

// A panel with one column of rows. It fills in batches, so that a long list is there at once; it can scroll by touch and
// carry a page bar.
//
// A panel puts its rows into rowArr and calls flush().
class ListMC : public BaseMC {
public:
    ListMC();
    explicit ListMC(std::string_view symbol, Words words = {});
    ~ListMC() override;

    List<Ref<RowMC>> rowArr;
    Ref<TouchScrollPane> scrollPane;
    bool hasScroll = false;
    int ix = 0, iy = 0; // the first row's place
    int cur = 0; // between rows
    unsigned showNum = 7; // rows a batch
    unsigned showdelay = 150; // milliseconds between batches; 0: all at once
    int maxItem = 150;
    Ref<PageBar> pageBar;

    void setScrollPane(double x, double y, double width = 0, double height = 0);
    void setScroolPaneFromMc(const Ref<DisplayObject>& placeholder);
    // The same over a guide of its art, in one direction only.
    void scrollDown(std::string_view guide = "scrollTxt");
    void scrollAcross(std::string_view guide = "scrollTxt");
    virtual void flush(bool ownRowFirst = true, const std::string& strip = "", int widthHint = 0);
    void clearAll(bool empty = true);
    void clearAll2(bool empty = true);
    void clearAllForCleanUp();
    void setPage(double x, double y, int pageSize, bool kind = true);
    void setHead(
        const std::vector<std::string>& fields, const Ref<Mediator>& mediator, const std::vector<std::string>& keys = {});
    virtual void flushPage(int page); // the manager chose a page; paged lists ask the server for it

protected:
    double ax = 0, ay = 0; // the next row's place
    unsigned curNum = 0; // the next row
    unsigned showTimeId = 0;
    bool firstFlsuh = true;

private:
    void placeBatch(const std::string& strip);
    Ref<Container> rows_;
};
