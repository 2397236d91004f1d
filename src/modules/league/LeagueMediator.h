#pragma once

#include "common/base/Needed.h"
#include "modules/league/LeagueBack.h"
#include "records/generic.h"
#include "records/league.h"

namespace league {

class ApplyList;
class CreateForm;
class LeagueListPane;

// Chooses the league's face by the club's membership, and serves that of a club without one: the list, its requests, the
// founding.
class LeagueMediator final : public Mediator {
public:
    explicit LeagueMediator(Ref<LeagueBack> view);
    ~LeagueMediator() override;
    void onRegister() override;

    void showApplyLog();
    void showCreate();

private:
    void showFace();
    void respondToLeagueChange();

    void respondToShowLeagueList();
    void respondToLeagueList(Ref<LeagerList> page, const Echo& asked);
    void respondToApplyLeague(Ref<DefaultData> reply);
    void respondToApplyLog(Ref<LeagerSignList> log, const Echo& asked);
    void respondToAccpetJoin(Ref<DefaultData> reply, const Echo& asked);

    void respondToGetLeague();
    void respondToGetMoney();
    void respondToCheckLeagueName(Ref<DefaultData> reply);
    void respondToCreateLeague(Ref<DefaultData> reply);

    const Ref<LeagueBack> back_;
    const Ref<Needed> needed_ = make<Needed>(*this, [this] { beRemove(); }); // the first page: the window is empty without it
    Ref<LeagueListPane> leagueList_;
    Ref<CreateForm> createForm_;
    Ref<ApplyList> applyList_;
};

}
