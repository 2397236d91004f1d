#include "modules/trainingCamp/TrainingCampMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "modules/trainingCamp/CampConst.h"
#include "modules/trainingCamp/TrainingCampBack.h"

namespace trainingCamp {

namespace {

bool duelRefused(const TeamSpetrainPKBossData& duel)
{
    return Mediator::refused(std::max(0, *duel.errorCode));
}

}

TrainingCampMediator::TrainingCampMediator(const Ref<TrainingCampBack>& view)
    : Mediator("trainingCampMediator", view, "TrainingCamp")
    , back_(view)
    , needed_(make<Needed>(*this, [this] { beRemove(); }))
{
    hears(Service::SPECIALTRAINMAIN, "enterSpecialTrain", &TrainingCampMediator::respondToEnterSpecialTrain);
    hears(Service::STARTSPECIALTRAIN, "startSpecialTrain", &TrainingCampMediator::respondToStartSpecialTrain);
    hears(Service::BUYSPECIALTRAINNUM, "buySpecialTrainNum", &TrainingCampMediator::respondToBuySpecialTrainNum);
    hears(Service::REDUCESPECALTRAINTIME, "reduceSpecialTrainTime", &TrainingCampMediator::respondToReduceSpecialTrainTime);
    hears(Service::CHANGESPECALTRAINBOSS, "changeSpecialTrainBoss", &TrainingCampMediator::respondToChangeSpecialTrainBoss);
}

void TrainingCampMediator::onRegister()
{
    back_->init(*this);
    needed_->ask(Service::SPECIALTRAINMAIN);
}

void TrainingCampMediator::guideOn() const
{
    if (RookieConst::step() == RookieConst::level11)
        tell("Rookie", "go");
}

void TrainingCampMediator::respondToEnterSpecialTrain(Ref<TeamSpetrainData> reply)
{
    needed_->came(Service::SPECIALTRAINMAIN);
    counts_.came();
    const Ref<TeamSpetrainPKBossData> duel = data->pkData;
    data = reply;
    if (back_->showsDuel()) { // an answer in the middle of it would cut it short, and one follows it anyway
        data->pkData = duel;
        return back_->updateBuy(*data);
    }
    if (!data->pkData)
        data->pkData = make<TeamSpetrainPKBossData>();
    const bool over = ObjUtil::toNumber(data->pkData->pkSurplusTime) <= 0;
    if (over && ObjUtil::toNumber(data->pkData->pkStartTime) == shownDuel_) // the server may go on telling of it
        data->pkData->removePkStartTime();
    back_->updatePlayers(over && back_->hasPick() ? 0 : *data->pkData->myPlayerId);
    back_->updateInfo(*data);
    back_->setPlayerTime(*data);
}

// --- A duel ---------------------------------------------------------------------------------------------------------

void TrainingCampMediator::rqsBegin(int playerId)
{
    guideOn();
    if (MatchCheck::firstFailing({MatchCheck::salaries}))
        return CommonUIGet::alertBox(w("teamSupCap"));
    if (playerId == 0)
        return CommonUIGet::alertBox(w("choosePlayer"));
    const auto begin = [this, seen = data](Ref<TeamSpetrainPKBossData> duel) {
        if (duel->errorCode <= 0 && *data->useCount == *seen->useCount)
            began(duel);
    };
    ask(spends(Service::STARTSPECIALTRAIN), {{"playerId", playerId}}, {this, begin});
}

void TrainingCampMediator::respondToStartSpecialTrain(Ref<TeamSpetrainPKBossData> duel)
{
    duelRefused(*duel);
}

// Bought attempts go before free ones.
void TrainingCampMediator::began(const Ref<TeamSpetrainPKBossData>& duel)
{
    data->pkData = duel;
    data->useCount = data->useCount + 1;
    if (data->todayBuyCount > 0) {
        data->todayBuyCount = data->todayBuyCount - 1;
        buyFlag_ = *data->todayBuyCount == 0;
    } else if (data->freeCount > 0) {
        data->freeCount = data->freeCount - 1;
    }
    back_->updatePlayers(duel->myPlayerId);
    back_->updateInfo(*data);
}

void TrainingCampMediator::duelShown(double startedAt)
{
    shownDuel_ = startedAt;
    needed_->ask(Service::SPECIALTRAINMAIN);
    if (std::exchange(buyFlag_, false))
        CommonUIGet::alertBox(w("nouse"));
}

// --- Cool-downs, attempts and the boss --------------------------------------------------------------------------------

void TrainingCampMediator::rqsClearTime(int playerId, int seconds)
{
    clearing_ = make<Counted>();
    resting_.start(
        clearing_.get(), seconds, [](int) {}, [this] { clearing_ = nullptr; });
    CommonUIGet::confirmBox(w("clearTime", (seconds + 59) / 60), clearing_.get(), [this, playerId] {
        ask(spends(Service::REDUCESPECALTRAINTIME), {{"playerId", playerId}});
    });
}

void TrainingCampMediator::respondToReduceSpecialTrainTime(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply))
        back_->clearCd(asked["playerId"].integer());
}

bool TrainingCampMediator::renewsCounts(const Task& goOn)
{
    return counts_.renew(Service::SPECIALTRAINMAIN, {}, goOn);
}

void TrainingCampMediator::rqsBuy(int pack, int price)
{
    buying_ = make<Counted>();
    CommonUIGet::confirmBox(w("confirm", price, pack), buying_.get(), [this, pack] {
        const auto count = [this, pack, seen = data](Ref<DefaultData> reply) {
            if (reply->val == "0" && *data->buyTotal == *seen->buyTotal)
                bought(pack);
        };
        ask(spends(Service::BUYSPECIALTRAINNUM), {{"num", pack}}, {this, count});
    });
}

void TrainingCampMediator::respondToBuySpecialTrainNum(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        CommonUIGet::alertBox(w("noCdTime"));
}

void TrainingCampMediator::bought(int attempts)
{
    data->todayBuyCount = data->todayBuyCount + attempts;
    data->buyTotal = data->buyTotal + attempts;
    buyFlag_ = false;
    buying_ = nullptr;
    back_->updateBuy(*data);
}

void TrainingCampMediator::rqsReplace()
{
    const auto send = [this] { ask(spends(Service::CHANGESPECALTRAINBOSS)); };
    if (Prop::getMyProp(CampConst::bossItem))
        return send();
    CommonUIGet::confirmBox(w("noEnoughProp"), this, send);
}

void TrainingCampMediator::respondToChangeSpecialTrainBoss(Ref<TeamSpetrainPKBossData> duel)
{
    if (duelRefused(*duel))
        return;
    data->pkData = duel;
    back_->updateOppPlayer(duel->bossPlayerId);
}

}
