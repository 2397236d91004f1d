#include "common/kit/lists/PageBar.h"

#include "common/GameEvent.h"
#include "common/Global.h"
#include "common/base/ListMC.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

#include <set>

namespace {

constexpr int mostListed = 200;
constexpr int around = 50; // of the page on show, each way

// All pages, or of too many those around the one on show and one in so many of the others: any page is a few taps away.
std::set<int> listedPages(int shown, int total)
{
    const int steps = std::min(total, total > mostListed ? mostListed - 2 * around : mostListed);
    std::set<int> pages;
    for (int step = 1; step <= steps; ++step)
        pages.insert(static_cast<int>(std::int64_t {total} * step / steps));
    for (int away = -around; away <= around; ++away)
        if (const std::int64_t page = std::int64_t {shown} + away; page >= 1 && page <= total)
            pages.insert(static_cast<int>(page));
    return pages;
}

}

PageBar::PageBar(ListMC* list)
    : pg(art::make("Page_bg"))
    , list_(list)
    , pages_(add(make<SelectPane>()))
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
    pg->child<TextField>("txt")->fit(std::to_string(page_) + "/" + std::to_string(total_));
}

void PageBar::pageNo(int page)
{
    page_ = page;
    setPageTxt();
}

void PageBar::total(int total)
{
    setPage(page_, total);
}

void PageBar::setPage(int page, int total)
{
    const bool asksForLast = page > total && total > 0 && page_ != total; // once: the answer may name that page again
    total_ = std::max(1, total); // an empty list shows one page
    pageNo(std::clamp(page, 1, total_));
    if (asksForLast)
        goPage(total_);
    if (listed_ != total_)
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
        Value entries = Value::emptyTable();
        for (const int page : listedPages(page_, total_))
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
