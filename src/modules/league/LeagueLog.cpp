#include "modules/league/LeagueLog.h"

#include "common/kit/inputs/SearchBox.h"
#include "common/kit/lists/PageBar.h"
#include "modules/league/ask.h"

namespace league {

namespace {

// A long entry takes as many lines as it needs.
void writeWhole(const Ref<RowMC>& row, const std::string& entry)
{
    const Ref<TextField> content = row->part<TextField>("contentTxt");
    content->wraps(true);
    content->text(entry);
    const double more = std::max(0.0, std::ceil(content->textHeight()) - content->height());
    for (const Ref<DisplayObject>& part :
        {Ref<DisplayObject>(content), row->part("back"), row->part("line"), Ref<DisplayObject>(row->onBack)})
        part->height(part->height() + more);
}

}

LeagueLog::LeagueLog()
    : LeagueLines("League_LeagueLog", "LeagueLog")
{
    cur = 0;
    write("timeHead", w("timeHead"));
    write("clubHead", w("nameHead"));
    write("contentHead", w("contentHead"));
    addSearch(w("inputWord"), [this](const std::string&) { flushPage(1); });
    scrollDown();
    addPages(12);
}

void LeagueLog::flushPage(int page)
{
    ask(Service::LOGLIST, {{"pageNo", page}, {"pageSize", pageBar->pageSize}, {"teamName", searchBar->keyword()}});
}

void LeagueLog::show(const LeagerMsgList& log)
{
    clearAll();
    for (const Ref<LeagerMsgData>& line : log.leagerMsgList) {
        const Ref<RowMC> row = addRow("League_LogRow");
        row->write("timeTxt", line->createTime);
        row->write("opTxt", line->teamName);
        writeWhole(row, line->msg);
    }
    pageBar->setPage(log.page->currPage, log.page->pageSize);
    showRows(w("noLog"));
}

}
