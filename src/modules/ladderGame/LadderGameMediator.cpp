#include "modules/ladderGame/LadderGameMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/refusedInstead.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/kit/ToShop.h"
#include "modules/ladderGame/LadderConst.h"
#include "modules/ladderGame/LadderGameBack.h"
#include "records/club.h"

namespace ladderGame {

LadderGameMediator::LadderGameMediator(const Ref<LadderGameBack>& view)
    : Mediator("ladderGameMediator", view, "LadderGame")
    , back_(view)
    , needed_(make<Needed>(*this, [] { EngineInter::closeBigModule("LadderGame"); }))
{
    hears(Service::LADDERENTRY, "ladderGameEntry", &LadderGameMediator::respondToLadderGameEntry);
    hears(Service::LADDERJOINGAME, "ladderJoinGame", &LadderGameMediator::respondToLadderJoinGame);
    hears(Service::LADDERGIVEUPLEVEL, "ladderGiveUpLevel", &LadderGameMediator::show);
    on("updateUI", &LadderGameMediator::respondToUpdateUI);
}

void LadderGameMediator::onRegister()
{
    back_->initMedia(*this);
    needed_->ask(Service::LADDERENTRY);
}

void LadderGameMediator::respondToUpdateUI()
{
    ask(Service::LADDERENTRY);
}

void LadderGameMediator::respondToLadderGameEntry(Ref<DefaultData> reply)
{
    if (refusedInstead(*reply))
        return;
    needed_->came(Service::LADDERENTRY);
    show(reply);
}

// What a reply leaves out stays as it was.
void LadderGameMediator::show(Ref<DefaultData> reply)
{
    if (refusedInstead(*reply))
        return;
    mpld.val = reply->val;
    if (reply->hasFlag())
        mpld.flag = reply->flag;
    if (reply->hasGamedatetime())
        mpld.gamedatetime = reply->gamedatetime;
    counts_.came();
    back_->show(mpld);
}

// --- A game ---------------------------------------------------------------------------------------------------------

bool LadderGameMediator::matchRuns()
{
    return Global::isPkNow && Global::pkType == ConstantNames::Ladder_Pk;
}

bool LadderGameMediator::fitToPlay() const
{
    const Words hall("PkHall");
    return MatchCheck::passes({MatchCheck::salaries, MatchCheck::stamina, MatchCheck::squad},
        {.salaries = hall("teamSupCap", hall("noJoinPk")),
            .stamina = w("powerLow"),
            .squad = hall("playerNotEnough", MatchCheck::fitPlayers, hall("noJoinPk"))});
}

bool LadderGameMediator::renewsCounts(const Task& goOn)
{
    return counts_.renew(Service::LADDERENTRY, {}, goOn);
}

void LadderGameMediator::startGame() const
{
    if (Global::myTeamInfo->grade < LadderConst::leastLevel)
        CommonUIGet::alertBox(w("gradeLess"));
    else if (fitToPlay())
        join();
}

void LadderGameMediator::payGame(int number)
{
    if (!fitToPlay())
        return;
    if (Global::myTeamInfo->moneyFK < LadderConst::price)
        CommonUIGet::confirmBox(w("ladderNotEnoughMoney", number), this, ToShop::recharge, {.okText = w("addMoney")});
    else
        CommonUIGet::confirmBox(w("secPay", number), this, [this] { join(); });
}

void LadderGameMediator::join() const
{
    ask(spends(Service::LADDERJOINGAME));
}

// The match itself is pushed to the hub.
void LadderGameMediator::respondToLadderJoinGame(Ref<DefaultData> reply)
{
    refused(*reply);
}

void LadderGameMediator::intoGame() const
{
    tell("Main", "viewPk", Global::myTeamId);
}

void LadderGameMediator::giveupGame(int tier) const
{
    if (matchRuns())
        return CommonUIGet::alertBox(w("exitGameLose"));
    CommonUIGet::confirmBox(w("giveUPtxt" + std::to_string(tier)), this, [this] { ask(spends(Service::LADDERGIVEUPLEVEL)); },
        {.okText = w("comfireBtn")});
}

}
