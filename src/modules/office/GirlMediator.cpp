#include "modules/office/GirlMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/util/ObjUtil.h"
#include "modules/office/ChangeSectyBack.h"
#include "modules/office/DailyPane.h"
#include "modules/office/Off_GirlPane.h"
#include "modules/office/OfficeBack.h"
#include "modules/office/SecAnswer.h"
#include "records/club.h"

namespace office {

GirlMediator::GirlMediator(const Ref<OfficeBack>& view)
    : Mediator("girlMediator", view, "Office")
    , officeBack(view)
{
    on("showGirl", &GirlMediator::respondToShowGirl);
    on("report", &GirlMediator::respondToReport<TeamMoneyList>);
    on("playerList", &GirlMediator::respondToReport<LogTeamPlayerList>);
    on("propList", &GirlMediator::respondToReport<LogTeamPropsList>);
    on("equList", &GirlMediator::respondToReport<LogTeamEquiList>);
    on("cardList", &GirlMediator::respondToReport<PlayerCardLogListData>);
    on("changeSecty", &GirlMediator::respondToChangeSecty);
    on("enterSecAnswer", &GirlMediator::respondToEnterSecAnswer);
    on("startAnswer", nobody); // the screen that asked has read it
    officeBack->onTap("girlBtn", [this] { showGirlPane(); });
}

GirlMediator::~GirlMediator() = default;

// --- Her pane -------------------------------------------------------------------------------------------------------

void GirlMediator::respondToShowGirl(Value talents)
{
    if (talents.none())
        return showGirlPane();
    tell("Main", "showModule", {}, "Talent");
}

void GirlMediator::showGirlPane()
{
    if (!girlPane) {
        girlPane = make<Off_GirlPane>();
        const Answer came(this, [this](Ref<TeamMoneyList>) { showDaily(); });
        girlPane->dailyBtn->callBack([this, came] { ask(Service::EXPLIST, {{"day", 0}}, came); });
        girlPane->talentBtn->callBack([this] { sendNotification("showTalent"); });
        girlPane->pkHistoryBtn->callBack([this] { sendNotification("showPKInfo"); });
        girlPane->changeBtn->callBack([this] { showChangeSecty(); });
    }
    ObjUtil::addMC(officeBack, girlPane);
}

// --- The daily reports ----------------------------------------------------------------------------------------------

void GirlMediator::showDaily()
{
    if (!Global::main->find("dailyPane"))
        officeBack->showReport(make<DailyPane>());
}

// What the pane has asked itself may come when he has closed it.
template <class Report>
void GirlMediator::respondToReport(Ref<Report> report, const Echo& asked)
{
    const Ref<DailyPane> pane = Global::main->find("dailyPane").as<DailyPane>();
    if (pane && (asked.unasked() || pane->awaits(asked)))
        pane->show(report->list, asked["type"].integer());
}

// --- Another secretary ----------------------------------------------------------------------------------------------

void GirlMediator::showChangeSecty()
{
    officeBack->showOver(make<ChangeSectyBack>(), false);
}

void GirlMediator::respondToChangeSecty(Ref<DefaultData> reply, const Echo& asked)
{
    ChangeSectyBack::close();
    if (Mediator::refused(*reply) || asked.unasked())
        return;
    if (girlPane)
        std::exchange(girlPane, nullptr)->leave();
    officeBack->showSectyImg();
}

// --- The quiz -------------------------------------------------------------------------------------------------------

void GirlMediator::respondToEnterSecAnswer(Ref<AnswerList> quiz)
{
    const bool wasOpen = Global::main->find("SecAnswer") != nullptr;
    officeBack->showOver(make<SecAnswer>(*quiz), !wasOpen);
}

}
