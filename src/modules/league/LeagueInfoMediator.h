#pragma once

#include "common/base/Needed.h"
#include "modules/league/LeagueBack.h"
#include "records/generic.h"
#include "records/league.h"

namespace league {

class LeagueInfoPane;
class LeagueLog;
class LeagueShopPanel;
class MemberListPane;

// The league of a member. The window's title is the list of its tabs and names the chosen one. An answer fills its own tab,
// and shows it while that is chosen. Buildings and war have a mediator of their own, which sends "closeOther" with the name of
// the pane that it shows.
class LeagueInfoMediator final : public Mediator {
public:
    explicit LeagueInfoMediator(Ref<LeagueBack> view);
    ~LeagueInfoMediator() override;

private:
    void openTab(int tab);
    void choose(int tab);
    bool isChosen(int tab) const;
    void giveUpTab();
    void closeOther(std::string paneName);
    void bringUp(const Ref<DisplayObject>& pane);
    void dropTabs();

    void respondToShowLeagueInfo();
    void showLeagueInfo();
    void respondToLeagueInfo(Ref<LeagerInfo> info, const Echo& asked);
    void respondToUpdateInfo(Ref<DefaultData> reply);
    void respondToUpdateTopic(Ref<DefaultData> reply);
    void respondToChangeLeagueName(Ref<DefaultData> reply, const Echo& asked);
    void respondToShowLeagueChangeLogo(Ref<DefaultData> reply, const Echo& asked);
    void respondToHasGive(Ref<DefaultData> reply, const Echo& asked);
    void respondToGiveMoney(Ref<DefaultData> reply, const Echo& asked);

    void showMemberList();
    void respondToMemberList(Ref<LeagerTeamList> members, const Echo& asked);
    void respondToKickMember(Ref<DefaultData> reply, const Echo& asked);
    void respondToInviteJoin(Ref<DefaultData> reply);
    void respondToGivePos(Ref<DefaultData> reply, const Echo& asked);
    void respondToExitLeague(Ref<DefaultData> reply);
    void respondToApplyList(Ref<LeagerTeamList> applicants, const Echo& asked);
    void respondToOkJoin(Ref<DefaultData> reply, const Echo& asked);
    void respondToNoJoin(Ref<DefaultData> reply, const Echo& asked);

    void showLog();
    void respondToLogList(Ref<LeagerMsgList> log, const Echo& asked);

    void showLeagueShop();
    void respondToShowLeagueShop(Ref<ActivityShopData> points, const Echo& asked);
    void respondToShowLeagueBuy(Ref<DefaultData> reply, const Echo& asked);

    const Ref<LeagueBack> back_;
    const Ref<Needed> needed_ = make<Needed>(*this, [this] { giveUpTab(); });
    Ref<LeagueInfoPane> leagueInfoPane_;
    Ref<MemberListPane> memberPane_;
    bool leaving_ = false;
    Ref<LeagueLog> logPane_;
    Ref<LeagueShopPanel> leagueShopPanel_;
};

}
