#include "modules/league/LeagueListPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/LeagueInfo.h"
#include "common/kit/inputs/SearchBox.h"
#include "common/kit/lists/PageBar.h"
#include "common/util/StateUtil.h"
#include "modules/league/LeagueMediator.h"
#include "modules/league/ask.h"

namespace league {

LeagueListPane::LeagueListPane(LeagueMediator& mediator)
    : LeagueLines("League_LeagueListPane", "LeagueList")
    , mediator_(mediator)
{
    maxItem = 4;
    ix = int(part("scrollTxt")->x());
    iy = int(part("scrollTxt")->y());
    addSearch(w("inputLeagueName"), [this](const std::string& sought) { ask(Service::LEAGUELIST, firstPage(sought)); });
    addPages(maxItem);
    addButton(
        "applyListBtn", w("myApplyList"), [this] { mediator_.showApplyLog(); }, GeneralBtn::quiet);
    addButton(
        "createBtn", w("create_title"), [this] { mediator_.showCreate(); }, GeneralBtn::quiet);
    addButton("applyBtn", w("joinBtn"), [this] { applyLeague(); });
}

Value LeagueListPane::firstPage(const std::string& leagueName) const
{
    return {{"pageNo", 1}, {"pageSize", maxItem}, {"leagerName", leagueName}};
}

// The pages are those of what was found.
void LeagueListPane::flushPage(int page)
{
    Value asked {{"pageNo", page}, {"pageSize", maxItem}};
    if (!found_.empty())
        asked.set("leagerName", found_);
    ask(Service::LEAGUELIST, asked);
}

void LeagueListPane::show(const LeagerList& page, const Value& searched)
{
    if (foundBy(searched))
        leagueId_ = -1; // or he would join one that he does not see
    const std::vector<Ref<DisplayObject>> above {find("createForm"), find("applyList")};
    clearAll();
    for (const Ref<LeagerData>& league : page.leagerList)
        if (rowArr.count() < maxItem)
            addLeague(league);
    pageBar->setPage(page.page->currPage, page.page->pageSize);
    showRows(w("noLeagues"));
    for (const Ref<DisplayObject>& window : above)
        if (window)
            add(window);
}

void LeagueListPane::addLeague(const Ref<LeagerData>& league)
{
    const Ref<RowMC> row = addRow("League_LeagueRow");
    row->put("crest/logoTxt", LeagueSheet::logo(league->leagerLogo));
    row->put("crest/starTxt", LeagueSheet::stars(league->grade));
    row->write("crest/nameTxt", league->leagerName);
    for (const char* const label : {"rankLabel", "membersLabel"})
        row->write(label, w(label));
    row->write("rankTxt", league->rank);
    row->write("membersTxt", LeagueSheet::members(*league));
    const bool ownLeague = league->leagerTeamId.present() && OtherClub::isOwn(*league->leagerTeamId);
    row->part("ownChief")->visible(ownLeague);
    row->part("chiefBtn")->visible(!ownLeague);
    row->write(ownLeague ? "ownChief/txt" : "chiefBtn/face/txt", league->leagerAdminName);
    if (ownLeague) {
        for (const Ref<DisplayObject>& piece : row->children())
            if (piece != row->part("ownChief")) // its red would turn into the grey of the row
                piece->filters({StateUtil::grayFilter});
        row->deaf = row->childrenDeaf = true;
        return;
    }

    if (league->leagerId == leagueId_)
        highlight(row.get());
    row->onCapture(events::click, this, [this, row = row.get(), id = league->leagerId] {
        leagueId_ = id;
        highlight(row);
    });
    row->onTap("crest", [this, league] { LeagueInfo::getInstance()->init(league, &mediator_, Global::main); });
    row->onTap("chiefBtn", [league] { OtherClub::openMenu(OtherClub::of(*league->leagerTeamId, league->leagerAdminName)); });
}

void LeagueListPane::applyLeague()
{
    if (leagueId_ == -1)
        return CommonUIGet::alertBox(w("noSelectLeague"));
    ask(Service::APPLYLEAGUE, {{"leagerId", leagueId_}});
}

}
