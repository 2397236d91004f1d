#include "common/kit/lists/PageBar.h"

#include "common/GameEvent.h"
#include "common/Global.h"
#include "common/base/ListMC.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

namespace {

constexpr int mostListed = 200; // pages; of more, those around the one on show

}

PageBar::PageBar(ListMC* list) : pg(art::make("Page_bg")), list_(list), pages_(add(make<SelectPane>()))
{
    add(pg);
    ObjUtil::setButton(pg);
    ObjUtil::sinkWhenPressed(*pg, pg);
    pages_->hideUI(true);
    pages_->ui = pg;
    pages_->selectedCall = [this] { goPage(pages_->val().integer()); };
    pg->on(GameEvent::CLICK, this, [this] { openPages(); });
}

void PageBar::setPageTxt()
{
    pg->child<TextField>("txt")->text(std::to_string(page_) + "/" + std::to_string(total_));
}

void PageBar::pageNo(int page)
{
    page_ = page;
    setPageTxt();
}

void PageBar::total(int total)
{
    total_ = total;
    if (page_ > total)
        goPage(total);
    else
        setPageTxt();
}

void PageBar::setPage(int page, int total)
{
    pageNo(page);
    this->total(total);
    if (listed_ != total)
        pages_->hide();
}

int PageBar::showPage(int page, int entries)
{
    const int size = static_cast<int>(pageSize), pages = std::max(1, (entries + size - 1) / size);
    setPage(std::clamp(page, 1, pages), pages);
    return page_;
}

void PageBar::goPage(int page)
{
    if (page < 1 || page > total_)
        return;
    pageNo(page);
    if (const Ref<ListMC> list = list_.lock())
        list->flushPage(page);
}

// Most lists are never paged by hand: the list of pages is made when it is asked for.
void PageBar::openPages()
{
    if (pages_->inStage()) {
        pages_->hide();
        return;
    }
    const auto label = [](int page) { return Global::word("thePage") + std::to_string(page) + Global::word("page"); };
    if (listed_ != total_ || total_ > mostListed) {
        const int first = std::clamp(page_ - mostListed / 2, 1, std::max(1, total_ - mostListed + 1));
        const int last = std::min(total_, first + mostListed - 1);
        Value entries = Value::emptyTable();
        for (int page = first; page <= last; ++page)
            entries.set(std::to_string(page), label(page));
        pages_->setData(entries);
        listed_ = total_;
    }
    pages_->val(label(page_));
    pages_->dirUp = upDir;
    if (parent())
        parent()->add(Ref(this));
    pages_->show();
}
