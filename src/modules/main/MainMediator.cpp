#include "modules/main/MainMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/windows/SecondPwdBox.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/Talent.h"
#include "common/util/DateFormatUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "engine/PadTest.h"
#include "modules/main/CommonMediator.h"
#include "modules/main/MatchMediator.h"
#include "modules/main/MessageTypes.h"
#include "modules/main/MoneyMediator.h"
#include "modules/main/MsgMediator.h"
#include "modules/main/NewsMediator.h"
#include "modules/main/UpdateMediator.h"
#include "platform/Text.h"
#include "records/club.h"

namespace hub {

namespace {

constexpr int firstLevelToSignIn = 7;
constexpr int fasterTactics = 112, fasterItems = 109, fasterSubstitution = 106; // talents
constexpr int smallFundCard = 117, largeFundCard = 118;

}

MainMediator::MainMediator(const Ref<MainBack>& view)
    : Mediator(NAME, view, "Main")
    , mainBack(view)
{
    for (const MessageTypes::Row& message : MessageTypes::all())
        hears(message.type, message.notification);
    MessageTypes::connect(*this);
    on("setFreezeTime", &MainMediator::respondToSetFreezeTime);
    on("setServiceStatus", &MainMediator::respondToSetServiceStatus);
    on("addMoney", &MainMediator::respondToAddMoney);
    on("pkstarFansServiceShowMain", nobody); // what it needs comes as pushes
}

void MainMediator::onRegister()
{
    facade->registerMediator(make<CommonMediator>(mainBack));
    facade->registerMediator(make<MoneyMediator>(mainBack));
    facade->registerMediator(make<MsgMediator>(mainBack));
    facade->registerMediator(make<MatchMediator>(mainBack));
    facade->registerMediator(make<NewsMediator>(mainBack));
    reportDevice();
    respondToSetFreezeTime();
    mainBack->statusBar->setPkBtnStatus();
    respondToSetServiceStatus();
    sendNotification("checkMoneyTop", {}, "1");
    warnOfPasswordClearing();

    ask(Service::LEFTHOTNUM, {}, Overlay::none);
    if (Global::myTeamInfo->grade >= firstLevelToSignIn)
        ask(Service::DAYSIGN_ENTRY, {}, Overlay::none);
    ask(Service::MYCOLLECTALLPLAYERS, {}, Overlay::none);
    ObjUtil::closeMC(Global::engine, "relongin", false);
    facade->registerMediator(make<UpdateMediator>(mainBack));
    later(1000, this, [this] { ask(Service::PKStarFansService_showMain, {}, Overlay::none); });
}

void MainMediator::reportDevice() const
{
    PadTest::sendDeviceInfo(PadTest::sysDeviceID, PadTest::sysMac);
    ask(Service::SEND_DVICEID, {{"flag", std::to_string(Global::flg)}, {"device", PadTest::sysDeviceID}}, Overlay::none);
}

void MainMediator::warnOfPasswordClearing()
{
    const Ref<TeamPwdData> password = Player::teamInfo->teamPwd;
    if (!password || password->isApplyReturn != 1)
        return;
    const std::string left = DateFormatUtil::getLessTime(ObjUtil::toNumber(password->surplusTime));
    CommonUIGet::alertPopBox(w("clearPlayerLock", left), this, [] {}, {.title = SecondPwdBox::boxTitle});
}

void MainMediator::respondToSetFreezeTime()
{
    StateUtil::tacticalTimer->repeatCount = StateUtil::ttimerCount - text::toInt(Talent::getTalentInfo(fasterTactics));
    StateUtil::propTimer->repeatCount = StateUtil::ptimerCount - text::toInt(Talent::getTalentInfo(fasterItems));
    StateUtil::changePlayerTimer->repeatCount = StateUtil::ctimeCount - text::toInt(Talent::getTalentInfo(fasterSubstitution));
}

void MainMediator::respondToSetServiceStatus()
{
    mainBack->statusBar->updateServicePropStatus();
}

void MainMediator::respondToAddMoney()
{
    const int card = Prop::getMyProp(smallFundCard) ? smallFundCard : largeFundCard;
    if (!Prop::getMyProp(card))
        return ToShop::offer(smallFundCard, w("noProp"), Global::word("Ok"));
    CommonUIGet::confirmBox(w("confirmUse"), this, [this, card] { ask(spends(Service::USEPROP), {{"propsId", card}}); });
}

}
