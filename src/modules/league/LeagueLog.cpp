#include "modules/league/LeagueLog.h"

#include "common/kit/inputs/SearchBox.h"
#include "common/kit/lists/PageBar.h"
#include "modules/league/ask.h"

namespace league {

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
        row->write("contentTxt", line->msg);
    }
    pageBar->setPage(log.page->currPage, log.page->pageSize);
    showRows(w("noLog"));
}

}
