#include "modules/main/DialogMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "modules/main/ActivityCodeMC.h"
#include "modules/main/ChangeTeamLogo.h"
#include "modules/main/DaySignMC.h"
#include "modules/main/MessageTypes.h"
#include "platform/Text.h"
#include "records/club.h"

namespace hub {

namespace {

// The server's answer may find him at the chat.
void showDialog(const Ref<DisplayObject>& dialog)
{
    ObjUtil::closeMC(Global::centerMain, dialog->name, false);
    ObjUtil::addMC(Global::centerMain, dialog);
}

}

DialogMediator::DialogMediator(const Ref<MainBack>& view)
    : Mediator("dialogMediator", view, "Main")
    , back_(view)
{
    MessageTypes::connect(*this);
    on("showDaySignEntry", &DialogMediator::respondToShowDaySignEntry);
    on("showActivityCodeMC", &DialogMediator::respondToShowActivityCodeMC);
    on("changeTeamLogo", &DialogMediator::respondToChangeTeamLogo);
}

// --- The daily sign-in ----------------------------------------------------------------------------------------------

void DialogMediator::respondToShowDaySignEntry()
{
    calendarFor_ = RunTime::getInstance().getMod(EngineInter::curBigModule);
    ask(Service::DAYSIGN_ENTRY, {}, Overlay::none);
}

// The first answer of a login brings the icon, when today is still open. The calendar opens once for each time that he wants it,
// if he has not gone on to another room; any other answer fills it anew, or finds it closed.
void DialogMediator::respondToDaySignEntry(Ref<DefaultData> reply)
{
    const std::optional<SignMonth> month = SignMonth::of(*reply);
    if (std::exchange(Global::mainAutoShowDaySign, false) && month && !month->isSigned(month->today))
        back_->statusBar->addIcon(
            "daySignIconMc", ObjUtil::partButton(make<Clip>("DaySignIconMc"), [this] { respondToShowDaySignEntry(); }));
    if (!std::exchange(calendarFor_, {}).lock() && !Global::centerMain->find("DaySignMC"))
        return;
    if (!month)
        return CommonUIGet::alertBox(w("daySignNoMonth"));
    showDialog(make<DaySignMC>(
        *month, [this] { ask(Service::DAYSIGN_SIGN); },
        [this](int step) {
            ask(Service::DAYSIGN_GETREWARD, {{"step", step}});
        }));
}

// These replies carry their result in the flag, and the server's own words in val.
void DialogMediator::signedOrClaimed(Ref<DefaultData> reply)
{
    if (refused(reply->flag))
        return;
    if (!Global::centerMain->find("DaySignMC")) // he has closed the calendar
        return CommonUIGet::alertBox(reply->val);
    ask(Service::DAYSIGN_ENTRY, {}, Overlay::none, {this, [reply] { CommonUIGet::alertBox(reply->val); }});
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
    if (!Global::centerMain->find("ChangeTeamLogoMc"))
        showDialog(make<ChangeTeamLogo>([this](int logo) { ask(spends(Service::UPDATELOGO), {{"teamLogo", logo}}); }));
}

void DialogMediator::respondToUpdateTeamLogo(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply))
        return;
    if (asked.unasked())
        return;
    if (RookieConst::step() >= RookieConst::strong)
        CommonUIGet::alertBox(w("ChangeLogoSuc"));
    else if (Global::centerMain->find("ChangeTeamLogoMc")) // or he has gone on from it already
        tell("Rookie", "go");
    Global::myTeamInfo->teamLogo = asked["teamLogo"].text();
    sendNotification("changeLogo");
    ObjUtil::closeMC(Global::centerMain, "ChangeTeamLogoMc");
}

}
