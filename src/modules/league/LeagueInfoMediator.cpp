#include "modules/league/LeagueInfoMediator.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "modules/league/GiveMoneyPane.h"
#include "modules/league/LeagueInfoPane.h"
#include "modules/league/LeagueLog.h"
#include "modules/league/LeagueShopPanel.h"
#include "modules/league/MemberListPane.h"
#include "records/club.h"

namespace league {

namespace {

enum LeagueTab { infoTab, membersTab, buildingsTab, logTab, shopTab, warTab };
constexpr struct {
    const char *word, *pane;
} leagueTabs[] {{"leagueInfo", "leagueInfoPane"}, {"memberList", "memberList"}, {"leagueService", "servicePane"},
    {"leagueLog", "LeagueLog"}, {"leagueShop", "leagueShopPanel"}, {"leaguePk", "leaguePkPanel"}};

}

LeagueInfoMediator::LeagueInfoMediator(Ref<LeagueBack> view)
    : Mediator("leagueInfoMediator", view, "League")
    , back_(view)
{
    using M = LeagueInfoMediator;
    hears(Service::LEAGUEINFO, "leagueInfo", &M::respondToLeagueInfo);
    hears(Service::UPLEAGUEWORD, "updateInfo", &M::respondToUpdateInfo);
    hears(Service::UPLEAGUENOTICE, "updateTopic", &M::respondToUpdateTopic);
    hears(Service::LEAGUECHANGENAME, "changeLeagueName", &M::respondToChangeLeagueName);
    hears(Service::LEAGUECHANGELOGO, "showLeagueChangeLogo", &M::respondToShowLeagueChangeLogo);
    hears(Service::MONEYLEAGUE, "hasGive", &M::respondToHasGive);
    hears(Service::GIVEMONEY, "giveMoney", &M::respondToGiveMoney);
    hears(Service::MEMBERLIST, "memberList", &M::respondToMemberList);
    hears(Service::KICKLEAGUE, "kickMember", &M::respondToKickMember);
    hears(Service::INVITELEAGUE, "inviteJoin", &M::respondToInviteJoin);
    hears(Service::GIVEPOS, "givePos", &M::respondToGivePos);
    hears(Service::EXITLEAGUE, "exitLeague", &M::respondToExitLeague);
    hears(Service::APPLYLIST, "applyList", &M::respondToApplyList);
    hears(Service::OKJOIN, "okJoin", &M::respondToOkJoin);
    hears(Service::NOJOIN, "noJoin", &M::respondToNoJoin);
    hears(Service::LOGLIST, "logList", &M::respondToLogList);
    hears(Service::LEAGUESHOP, "showLeagueShop", &M::respondToShowLeagueShop);
    hears(Service::LEAGUEBUY, "showLeagueBuy", &M::respondToShowLeagueBuy);
    on("showLeagueInfo", &M::respondToShowLeagueInfo);
    on("showLeagueShopForActive", &M::showLeagueShop);
    on("closeOther", &M::closeOther);
    on("dropTabs", &M::dropTabs);
}

LeagueInfoMediator::~LeagueInfoMediator() = default;

// --- The tabs -------------------------------------------------------------------------------------------------------

// From the title, which names it already.
void LeagueInfoMediator::openTab(int tab)
{
    back_->chosen = leagueTabs[tab].pane;
    needed_->forget();
    switch (tab) {
    case infoTab:
        return showLeagueInfo();
    case membersTab:
        return showMemberList();
    case buildingsTab:
        return sendNotification("showService");
    case logTab:
        return showLog();
    case shopTab:
        return showLeagueShop();
    case warTab:
        return sendNotification("showLeaguePk");
    }
}

void LeagueInfoMediator::closeOther(std::string paneName)
{
    back_->closeOther(paneName);
    const int tab = int(std::ranges::find_if(leagueTabs, [&](const auto& one) { return one.pane == paneName; }) - leagueTabs);
    if (tab <= warTab)
        choose(tab);
}

void LeagueInfoMediator::choose(int tab)
{
    if (isChosen(tab))
        return;
    back_->chosen = leagueTabs[tab].pane;
    needed_->forget();
    List<Value> titles;
    std::vector<Task> openings;
    for (int any = infoTab; any <= warTab; ++any) {
        titles.push(w(leagueTabs[any].word));
        openings.push_back([this, any] { openTab(any); });
    }
    CommonUIGet::setCommTitle(back_->bg, titles, std::move(openings), tab);
}

bool LeagueInfoMediator::isChosen(int tab) const
{
    return back_->chosen == leagueTabs[tab].pane;
}

// The answer of the chosen tab stays out: the title goes back to what is on show. The window of a league that shows nothing
// closes.
void LeagueInfoMediator::giveUpTab()
{
    for (int tab = infoTab; tab <= warTab; ++tab)
        if (back_->find(leagueTabs[tab].pane))
            return choose(tab);
    if (Global::myTeamInfo->leagerID != 0)
        beRemove();
}

void LeagueInfoMediator::bringUp(const Ref<DisplayObject>& pane)
{
    back_->show(pane);
    closeOther(pane->name);
}

// The club has another league, or none. What is still on its way finds no pane.
void LeagueInfoMediator::dropTabs()
{
    back_->closeOther("");
    needed_->forget();
    back_->chosen.clear();
    leagueInfoPane_ = nullptr;
    memberPane_ = nullptr;
    logPane_ = nullptr;
    leagueShopPanel_ = nullptr;
}

// --- Information ----------------------------------------------------------------------------------------------------

void LeagueInfoMediator::respondToShowLeagueInfo()
{
    if (!isChosen(infoTab) || !needed_->waiting())
        showLeagueInfo();
}

void LeagueInfoMediator::showLeagueInfo()
{
    if (!leagueInfoPane_)
        leagueInfoPane_ = make<LeagueInfoPane>();
    choose(infoTab);
    if (leagueInfoPane_->filled())
        bringUp(leagueInfoPane_);
    needed_->ask(Service::LEAGUEINFO, {}, Overlay::none);
}

void LeagueInfoMediator::respondToLeagueInfo(Ref<LeagerInfo> info, const Echo& asked)
{
    if (!leagueInfoPane_ || asked.unasked())
        return;
    needed_->came(Service::LEAGUEINFO);
    // No push tells of a new post or a new name.
    Global::myTeamInfo->leagerType = info->type;
    Global::myTeamInfo->leagerName = info->leagerInfo->leagerName;
    leagueInfoPane_->init(info);
    if (isChosen(infoTab))
        bringUp(leagueInfoPane_);
}

void LeagueInfoMediator::respondToUpdateInfo(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("upInfoSuccess"));
}

void LeagueInfoMediator::respondToUpdateTopic(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("upTopicSuccess"));
}

void LeagueInfoMediator::respondToChangeLeagueName(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    const Ref<NameBox> box = leagueInfoPane_ ? leagueInfoPane_->namePane : nullptr; // none in a window opened anew
    if (reply->val != "0")
        return box ? box->say(whyRefused(*reply)) : CommonUIGet::alertBox(whyRefused(*reply));
    if (leagueInfoPane_)
        leagueInfoPane_->setLeagueName(asked["leagueName"].text());
    if (box)
        box->close();
    CommonUIGet::alertBox(w("changLeagueSuc"));
}

void LeagueInfoMediator::respondToShowLeagueChangeLogo(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply) || !leagueInfoPane_)
        return;
    CommonUIGet::alertBox(w("changeWin"));
    if (isChosen(infoTab))
        showLeagueInfo();
}

// --- Donating -------------------------------------------------------------------------------------------------------

// Its val is no result: it is what the club has given so far, also when an error has that number.
void LeagueInfoMediator::respondToHasGive(Ref<DefaultData> reply, const Echo& asked)
{
    if (!leagueInfoPane_ || !leagueInfoPane_->stage() || asked.unasked())
        return;
    leagueInfoPane_->giveMoneyPane = make<GiveMoneyPane>(*leagueInfoPane_, reply->val);
    leagueInfoPane_->giveMoneyPane->show(LeagueBox::donationTitle);
}

void LeagueInfoMediator::respondToGiveMoney(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    if (leagueInfoPane_ && leagueInfoPane_->giveMoneyPane)
        leagueInfoPane_->giveMoneyPane->close();
    if (isChosen(infoTab))
        showLeagueInfo();
    else if (isChosen(buildingsTab))
        sendNotification("showService");
    CommonUIGet::alertBox(w("giveMoneySuc"));
}

// --- Members --------------------------------------------------------------------------------------------------------

void LeagueInfoMediator::showMemberList()
{
    if (!memberPane_) {
        memberPane_ = make<MemberListPane>();
        memberPane_->leaveLeague = [this] {
            leaving_ = true;
            ask(Service::EXITLEAGUE);
        };
    }
    bringUp(memberPane_);
    memberPane_->open();
}

void LeagueInfoMediator::respondToMemberList(Ref<LeagerTeamList> members, const Echo& asked)
{
    if (!memberPane_ || asked.unasked())
        return;
    Global::myTeamInfo->leagerType = members->type;
    if (isChosen(membersTab))
        bringUp(memberPane_);
    memberPane_->show(members, asked["teamName"]);
}

void LeagueInfoMediator::respondToKickMember(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply) && memberPane_)
        memberPane_->askForMembers(Overlay::none);
}

void LeagueInfoMediator::respondToInviteJoin(Ref<DefaultData> reply)
{
    if (!memberPane_ || !memberPane_->invitePane)
        return;
    if (reply->val != "0")
        return memberPane_->invitePane->say(whyRefused(*reply));
    memberPane_->invitePane->close();
    CommonUIGet::alertBox(w("inviteSuccess"));
}

void LeagueInfoMediator::respondToGivePos(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply) || !memberPane_)
        return;
    std::exchange(memberPane_, nullptr)->leave();
    if (isChosen(membersTab))
        showMemberList();
    CommonUIGet::alertBox(w("givePosSuccess"));
}

// The window may have been opened anew since he left.
void LeagueInfoMediator::respondToExitLeague(Ref<DefaultData> reply)
{
    if (refused(*reply))
        return;
    CommonUIGet::alertBox(w("exitSuccess"));
    if (leaving_)
        beRemove();
}

void LeagueInfoMediator::respondToApplyList(Ref<LeagerTeamList> applicants, const Echo& asked)
{
    if (memberPane_ && !asked.unasked())
        memberPane_->showApplicants(applicants, asked["teamName"]);
}

void LeagueInfoMediator::respondToOkJoin(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    ask(Service::MEMBERLIST, MemberListPane::everybody(), Overlay::none);
    ask(Service::APPLYLIST, MemberApplyList::firstNine(), Overlay::none);
}

void LeagueInfoMediator::respondToNoJoin(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply))
        ask(Service::APPLYLIST, MemberApplyList::firstNine(), Overlay::none);
}

// --- Log ------------------------------------------------------------------------------------------------------------

void LeagueInfoMediator::showLog()
{
    if (!logPane_)
        logPane_ = make<LeagueLog>();
    bringUp(logPane_);
    logPane_->flushPage(1);
}

void LeagueInfoMediator::respondToLogList(Ref<LeagerMsgList> log, const Echo& asked)
{
    if (!logPane_ || asked.unasked())
        return;
    if (isChosen(logTab))
        bringUp(logPane_);
    logPane_->show(*log);
}

// --- Shop -----------------------------------------------------------------------------------------------------------

void LeagueInfoMediator::showLeagueShop()
{
    if (Global::myTeamInfo->leagerID != 0)
        choose(shopTab);
    needed_->ask(Service::LEAGUESHOP);
}

void LeagueInfoMediator::respondToShowLeagueShop(Ref<ActivityShopData> points, const Echo& asked)
{
    needed_->came(Service::LEAGUESHOP);
    if (Global::myTeamInfo->leagerID == 0 || asked.unasked())
        return;
    Global::myTeamInfo->liveCount = *points->teamLiveCount;
    if (!isChosen(shopTab))
        return;
    back_->closeOther("");
    leagueShopPanel_ = make<LeagueShopPanel>(*points->leagueLiveCount);
    bringUp(leagueShopPanel_);
    leagueShopPanel_->flush();
}

void LeagueInfoMediator::respondToShowLeagueBuy(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    CommonUIGet::alertBox(w("type" + asked["tp"].text()));
    if (leagueShopPanel_)
        leagueShopPanel_->showAct();
}

}
