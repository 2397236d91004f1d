#include "modules/league/MemberApplyList.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/UserTips.h"
#include "common/kit/inputs/SearchBox.h"
#include "common/util/say.h"
#include "modules/league/ask.h"
#include "platform/Text.h"

namespace league {

MemberApplyList::MemberApplyList()
    : LeagueLines("League_MemberApplyList", "memberApplyList")
{
    bg = CommonUIGet::addCommBg(
        this, [this] { beClose(); }, w("applyTitle"));
    for (const char* const head : {"nameHead", "gradeHead", "fundsHead"})
        write(head, w(head));
    write("timeHead", w("applyTimeHead"));
    addSearch(w("inputWord"), [this](const std::string& teamName) {
        // An emptied box shows its hint again, and must still lead back to all.
        if (searchBar->text() != searchBar->defaultText || !found_.empty())
            ask(Service::APPLYLIST, {{"pageNo", 1}, {"pageSize", maxItem}, {"teamName", teamName}});
    });
    scrollDown();
    addButton(
        "allBtn", w("refuseAll"), [this] { refuseAll(); }, GeneralBtn::quiet);
    addButton("agreeBtn", w("agree"), [this] { answer(Service::OKJOIN, "teamId"); });
    addButton(
        "refuseBtn", Global::word("refuse"), [this] { answer(Service::NOJOIN, "teamIds"); }, GeneralBtn::quiet);
}

void MemberApplyList::show(Ref<LeagerTeamList> applicants, const Value& searched)
{
    foundBy(searched);
    data_ = std::move(applicants);
    const auto isChosen = [this](const Ref<LeagerTeamData>& club) { return ObjUtil::toNumber(club->teamid) == teamId_; };
    if (!data_->leagerTeamList.find(isChosen))
        teamId_ = 0; // nobody is let in unseen
    clearAll();
    for (const Ref<LeagerTeamData>& club : data_->leagerTeamList)
        addApplicant(club);
    showRows(w("noApplicants"));
}

void MemberApplyList::addApplicant(const Ref<LeagerTeamData>& club)
{
    const Ref<RowMC> row = addRow("League_MemberApplyRow");
    row->write("teamNameTxt", club->teamName);
    row->put("gradeTxt", CommonUIGet::getLv(club->grade));
    row->write("fpTxt", say::millions(club->moneyFP));
    row->write("timeTxt", *club->createTime);
    const double id = ObjUtil::toNumber(club->teamid);
    if (id == teamId_)
        highlight(row.get());
    row->onCapture(events::click, this, [this, row = row.get(), id] {
        teamId_ = id;
        highlight(row);
    });
    row->onTap("btn", [club] {
        CommonUIGet::getUserTips(OtherClub::of(club->teamid, club->teamName), {}, {"msg", "viewInfo", "pk", "trade", "friend"});
    });
}

void MemberApplyList::answer(int service, const char* parameter)
{
    if (teamId_ == 0)
        return CommonUIGet::alertBox(w("selectTeam"));
    ask(service, {{parameter, std::exchange(teamId_, 0)}});
    highlight(nullptr);
}

void MemberApplyList::refuseAll()
{
    std::vector<std::string> ids;
    for (const Ref<LeagerTeamData>& club : data_->leagerTeamList)
        ids.push_back(text::ofNumber(ObjUtil::toNumber(club->teamid)));
    if (ids.empty())
        return CommonUIGet::alertBox(w("selectTeam"));
    CommonUIGet::confirmBox(w("askRefuseAll"), this, [this, all = text::join(ids, ",")] {
        teamId_ = 0;
        highlight(nullptr);
        ask(Service::NOJOIN, {{"teamIds", all}});
    });
}

}
