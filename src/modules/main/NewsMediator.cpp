#include "modules/main/NewsMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/LeagueConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "display/Stage.h"
#include "modules/fansSupportFight/FansRules.h"
#include "modules/main/MessageTypes.h"
#include "modules/main/SystemMsgMc.h"
#include "platform/Text.h"
#include "records/club.h"
#include "records/fans.h"

namespace hub {

namespace {

constexpr const char *scoutTip = "1", *quizTip = "5";
const std::map<int, int> fundsOfCard {{117, 100}, {118, 1000}};

}

NewsMediator::NewsMediator(const Ref<MainBack>& view)
    : SubMediator(NAME, view)
{
    MessageTypes::connect(*this);
    on("updateAnswerNum", &NewsMediator::respondToUpdateAnswerNum);
    on("updateScoutsTime", &NewsMediator::respondToUpdateScoutsTime);
    on("showCourt", &NewsMediator::respondToShowCourt);
    on("weiXin", &NewsMediator::respondToWeiXin);
    on("autumnBuff", nobody); // the answer to a share's claim, once the events have renamed it
}

void NewsMediator::onRemove()
{
    if (marquee_)
        marquee_->leave();
}

// --- Announcements --------------------------------------------------------------------------------------------------

void NewsMediator::respondToSysAdviceMsg(Ref<DefaultData> advice)
{
    if (!marquee_)
        marquee_ = Global::stage->add(make<SysMarqueeMC>());
    marquee_->say(advice->val);
}

void NewsMediator::respondToSystemMsg(Ref<DefaultData> message)
{
    if (const Ref<DisplayObject> before = systemMsg_.lock())
        before->leave(); // also from a panel that he has left, where it would be read after this one
    systemMsg_ = Global::main->add(make<SystemMsgMc>(message->val));
}

// --- Counters and activities ----------------------------------------------------------------------------------------

void NewsMediator::respondToShowHotNum(Ref<HotNumDataList> tips)
{
    const Value scout = Global::quickTipObj[scoutTip];
    Global::quickTipObj = Value::emptyTable();
    if (!scout.none())
        Global::quickTipObj.set(scoutTip, scout);
    for (const Ref<HotNumData>& tip : tips->hotList)
        Global::quickTipObj.set(std::to_string(tip->id), tip);
}

void NewsMediator::respondToUpdateAnswerNum()
{
    if (const Ref<HotNumData> quiz = Global::quickTipObj[quizTip].object<HotNumData>())
        quiz->curr = quiz->curr + 1;
}

void NewsMediator::respondToUpdateScoutsTime(double time)
{
    if (const Ref<HotNumData> scout = Global::quickTipObj[scoutTip].object<HotNumData>())
        scout->time = ObjUtil::toInt64(text::ofNumber(time));
}

void NewsMediator::respondToActivityChange()
{
    ask(Service::ACTIVITYLIST, {}, Overlay::none);
}

void NewsMediator::respondToActivityList(Bytes list)
{
    Global::activityArr = readRecord<SysAtvListData>(list)->sysAtvDataList;
    tell("Court", "removeOldMan", std::move(list));
}

// --- Funds and drinks -----------------------------------------------------------------------------------------------

void NewsMediator::respondToUseProp(Ref<DefaultData> reply, const Echo& asked)
{
    const auto card = fundsOfCard.find(asked["propsId"].integer());
    if (Mediator::refused(*reply) || card == fundsOfCard.end())
        return;
    CommonUIGet::alertBox(w("propSuc", card->second));
    if (Global::myTeamInfo->moneyFP > LeagueConst::createMoney)
        tell("League", "getMoney");
}

void NewsMediator::respondToShowCourt()
{
    sendNotification("showModule", {}, "Court");
}

void NewsMediator::respondToTeamDrinkChange(Ref<DefaultData> push)
{
    constexpr int drunk = 1;
    if (Mediator::refused(*push))
        return;
    const double stock = text::toInt(*push->gamedatetime), more = stock - Global::teamDrinkNum;
    CommonUIGet::alertBox(push->flag == drunk ? w("drinkWarter", Global::teamDrinkNum - stock) : w("useDrinkSuc", more));
    Global::teamDrinkNum = stock;
    tell("Court", "showTeamDrinkChange", Global::myTeamId);
}

// --- Sharing --------------------------------------------------------------------------------------------------------

void NewsMediator::respondToWeiXin()
{
    constexpr int award = 0, secondActivity = 1;
    const int kind = Global::WXshareType;
    ask(kind == award ? Service::WXSHARE_AWARD : kind == secondActivity ? Service::ACT_SMWX_AWARD : Service::ACT_AUTUMN_WX);
}

void NewsMediator::respondToWxShare()
{
    EngineInter::closeModule("Act");
    mainBack->statusBar->removeIcon("mc_91");
}

void NewsMediator::respondToShareAward()
{
    Global::WXshareType = 0;
}

// --- The battle of the fans -----------------------------------------------------------------------------------------

void NewsMediator::respondToFansSupportMain(const Notification& page)
{
    const Optional<std::string> star = readRecord<StarFansSupportMain>(page.body.bytes())->curTime;
    const Ref<Module> battle = RunTime::getInstance().getMod("FansSupportFight");
    const bool there = battle && battle->stage();
    if (!there && star.present() && text::toNumber(*star) == 0 && Global::myTeamInfo->grade >= fans::lowestLevel)
        inviteToFans();
    handToFans(page);
}

// These pushes may come one after the other.
void NewsMediator::inviteToFans()
{
    if (std::exchange(inviting_, true))
        return;
    const Task answered = [this] { inviting_ = false; };
    const Task join = [answered] {
        answered();
        EngineInter::openPanelAndTell("FansSupportFight", "init");
    };
    CommonUIGet::confirmBox(w("fansInvite"), this, join,
        {.okText = w("fansJoin"), .cancelText = w("fansLater"), .cancel = answered, .close = answered});
}

void NewsMediator::handToFans(const Notification& page)
{
    tell("FansSupportFight", page.name, page.body);
}

}
