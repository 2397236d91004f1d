#include "modules/activeInfo/ActiveInfoMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/waitBehind.h"
#include "records/club.h"

namespace activeInfo {

ActiveInfoMediator::ActiveInfoMediator(const Ref<ActiveInfoBack>& view)
    : Mediator("activeInfoMediator", view, "ActiveInfo")
    , back_(view)
{
    hears(Service::NEWSHOWACTIVEINFO, "showActiveInfo", &ActiveInfoMediator::respondToShowActiveInfo);
    hears(Service::GETACTIVEAWARD, "getActiveAward", nobody);
}

void ActiveInfoMediator::onRegister()
{
    back_->initMedia(*this);
    yieldToRooms(*this, [this] { ask(Service::NEWSHOWACTIVEINFO, {}, Overlay::none); });
    refresh();
}

void ActiveInfoMediator::refresh()
{
    ask(Service::NEWSHOWACTIVEINFO);
}

void ActiveInfoMediator::respondToShowActiveInfo(Ref<ActivityData> points)
{
    back_->initData(*points);
}

void ActiveInfoMediator::go(Place place)
{
    switch (place) {
    case Place::leagueMissions:
        if (Global::myTeamInfo->leagerID == 0)
            return void(EngineInter::openPanel("League"));
        return EngineInter::openPanelAndTell("Task", "showTaskForActiveLeague");
    case Place::missions:
        return EngineInter::openPanelAndTell("Task", "showTaskForActiveNormal");
    case Place::tables:
        return EngineInter::openAndTell("PkHall", "showPkTableList");
    case Place::teamRooms:
        return EngineInter::openAndTell("PkHall", "openTeamGroupPk");
    case Place::workshop:
        return void(EngineInter::openPanel("Equ"));
    case Place::draft:
        return EngineInter::openPanelAndTell("Draft", "openDraftHouse");
    case Place::rankFight:
        return tell("Main", "rqsRfData");
    case Place::season:
        return EngineInter::openBigModule("Npc");
    case Place::ladder:
        return EngineInter::openBigModule("LadderGame");
    case Place::quiz:
        return EngineInter::openAndTell("Office", "showAnswer");
    case Place::leagueShop:
        return EngineInter::openPanelAndTell("League", "showLeagueShopForActive");
    case Place::luck:
        return void(EngineInter::openPanel("Luck"));
    case Place::firstPay:
        return EngineInter::openPanelAndTell("Act", "showFirstPay");
    case Place::matchQuiz:
        return void(EngineInter::openPanel("MatchQuiz"));
    case Place::daySign:
        return tell("Main", "showDaySignEntry");
    }
}

}
