#include "modules/rankTop/RankPanel.h"

#include "common/Global.h"
#include "common/kit/lists/PageBar.h"
#include "display/Stage.h"

namespace rankTop {

RankPanel::RankPanel(std::string_view symbol, std::initializer_list<const char*> titles, const char* note, Ask ask)
    : ListMC(symbol, "RankTop")
    , ask_(std::move(ask))
{
    cur = 2;
    for (const std::string title : titles)
        write("titles/" + title, w(title));
    write("note", w(note));
    scrollDown();
    setPage(part("pageTxt")->x(), part("pageTxt")->y(), rowsAPage);
    pageBar->name = "pageBar";
}

void RankPanel::addSearch(const Ref<SearchBox>& box, const char* prompt)
{
    search_ = box;
    box->name = "searchBox";
    box->init([this](const std::string& wanted) { ask_(1, wanted); }, w(prompt));
    fitInto(box, "searchTxt");
}

void RankPanel::fitInto(const Ref<SearchBox>& box, const char* guide)
{
    const Rect room = part(guide)->bounds();
    box->width(room.width);
    add(box)->place(room.x, room.y);
}

// When they are of everybody, the box names nobody.
void RankPanel::pageThrough(const std::string& name)
{
    found_ = name;
    if (name.empty())
        showPrompt();
}

// A box that kept the focus would take the next letters behind its prompt.
void RankPanel::showPrompt()
{
    Global::stage->focus(nullptr);
    search_->text(search_->defaultText);
}

void RankPanel::showRows(int page, int pages, const char* whenEmpty)
{
    sayEmpty("nobody", rowArr.empty(), w(whenEmpty));
    flush(false);
    pageBar->visible(pages > 0);
    pageBar->setPage(page_ = page, pages);
}

void RankPanel::showItsPage()
{
    pageBar->pageNo(page_);
}

}
