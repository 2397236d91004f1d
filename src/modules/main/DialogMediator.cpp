#include "modules/main/DialogMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "modules/main/ActivityCodeMC.h"
#include "modules/main/ChangeTeamLogo.h"
#include "modules/main/DaySignMC.h"
#include "platform/Text.h"
#include "records/club.h"

namespace hub {

namespace {

void showDialog(const Ref<DisplayObject>& dialog)
{
    ObjUtil::closeMC(Global::main, dialog->name, false);
    ObjUtil::addMC(Global::main, dialog, false);
}

}

DialogMediator::DialogMediator(const Ref<MainBack>& view)
    : Mediator("dialogMediator", view, "Main")
    , back_(view)
{
    on("showDaySignEntry", &DialogMediator::respondToShowDaySignEntry);
    on("daySignEntry", &DialogMediator::respondToDaySignEntry);
    on("daySignSign", &DialogMediator::signedOrClaimed);
    on("daySignGetReward", &DialogMediator::signedOrClaimed);
    on("onLineGetAward", &DialogMediator::respondToOnLineGetAward);
    on("showActivityCodeMC", &DialogMediator::respondToShowActivityCodeMC);
    on("changeTeamLogo", &DialogMediator::respondToChangeTeamLogo);
    on("updateTeamLogo", &DialogMediator::respondToUpdateTeamLogo);
}

// --- The daily sign-in ----------------------------------------------------------------------------------------------

void DialogMediator::respondToShowDaySignEntry()
{
    EngineInter::send(facade, {}, Service::DAYSIGN_ENTRY, {}, false);
}

// The first answer of a login is quiet: it only brings the icon, when today is still open.
void DialogMediator::respondToDaySignEntry(Ref<DefaultData> reply)
{
    const std::optional<SignMonth> month = SignMonth::of(*reply);
    if (std::exchange(Global::mainAutoShowDaySign, false)) {
        if (month && !month->isSigned(month->today))
            back_->statusBar->addIcon(
                "daySignIconMc", ObjUtil::partButton(make<Clip>("DaySignIconMc"), [this] { respondToShowDaySignEntry(); }));
        return;
    }
    if (!month)
        return CommonUIGet::alertBox(w("daySignNoMonth"));
    showDialog(make<DaySignMC>(
        *month, [this] { EngineInter::send(facade, {}, Service::DAYSIGN_SIGN); },
        [this](int step) {
            EngineInter::send(facade, {{"step", step}}, Service::DAYSIGN_GETREWARD);
        }));
}

// These replies carry their result in the flag, and the server's own words in val.
void DialogMediator::signedOrClaimed(Ref<DefaultData> reply)
{
    if (refused(reply->flag))
        return;
    EngineInter::send(facade, {}, Service::DAYSIGN_ENTRY, {this, [reply] { CommonUIGet::alertBox(reply->val); }}, false);
}

void DialogMediator::respondToOnLineGetAward(Ref<DefaultData> reply)
{
    refused(*reply);
}

// --- The gift code --------------------------------------------------------------------------------------------------

void DialogMediator::respondToShowActivityCodeMC()
{
    showDialog(make<ActivityCodeMC>());
}

// --- The logo -------------------------------------------------------------------------------------------------------

void DialogMediator::respondToChangeTeamLogo()
{
    if (!Global::main->find("ChangeTeamLogoMc"))
        showDialog(make<ChangeTeamLogo>([this](int logo) {
            EngineInter::send(facade, {{"teamLogo", logo}}, Service::UPDATELOGO);
        }));
}

void DialogMediator::respondToUpdateTeamLogo(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply))
        return;
    if (asked.unasked())
        return;
    if (RookieConst::step() < RookieConst::strong)
        routeNotification("go", {}, {}, "Rookie/*");
    else
        CommonUIGet::alertBox(w("ChangeLogoSuc"));
    Global::myTeamInfo->teamLogo = asked["teamLogo"].text();
    sendNotification("changeLogo");
    ObjUtil::closeMC(Global::main, "ChangeTeamLogoMc");
}

}
