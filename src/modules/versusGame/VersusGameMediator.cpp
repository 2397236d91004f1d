#include "modules/versusGame/VersusGameMediator.h"

#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/util/ObjUtil.h"
#include "modules/versusGame/AreasPanel.h"
#include "modules/versusGame/VersusConst.h"
#include "modules/versusGame/VersusGameBack.h"
#include "modules/versusGame/VsPanel.h"

namespace versusGame {

VersusGameMediator::VersusGameMediator(const Ref<VersusGameBack>& view)
    : Mediator("versusGameMediator", view, "VersusGame")
    , back_(view)
    , needed_(make<Needed>(*this, [this] { beRemove(); }))
{
    hears(Service::VERSUS_DATA, "info", &VersusGameMediator::respondToInfo);
    hears(Service::VERSUS_LEVELIN, "inVs", &VersusGameMediator::respondToInVs);
    hears(Service::VERSUS_TRAIN, "train", &VersusGameMediator::respondToTrain);
    hears(Service::VERSUS_CLEARTIME, "clearTime", &VersusGameMediator::respondToClearTime);
    hears(Service::VERSUS_PLAYERTIME, "playerTime", &VersusGameMediator::respondToPlayerTime);
    hears(Service::VERSUS_BEGIN, "gameBegin", &VersusGameMediator::respondToGameBegin);
    hears(Service::VERSUS_RANK, "showRank", &VersusGameMediator::respondToShowRank);
    hears(Service::VERSUS_CARD, "showCard", &VersusGameMediator::respondToShowCard);
}

VersusGameMediator::~VersusGameMediator() = default;

void VersusGameMediator::onRegister()
{
    areaPanel_ = back_->add(make<AreasPanel>(*this));
    requestMainData();
}

// --- Between games --------------------------------------------------------------------------------------------------

void VersusGameMediator::requestMainData()
{
    entering_ = 0;
    needed_->ask(Service::VERSUS_DATA);
}

void VersusGameMediator::respondToInfo(Ref<PKThreeResistViewData> run)
{
    if (!needed_->came(Service::VERSUS_DATA))
        return;
    areaPanel_->updateInfo(run);
    step = run->step;
    if (vsPanel_) {
        vsPanel_->clear();
        ObjUtil::closeMC(back_, vsPanel_);
    }
    back_->add(areaPanel_);
    useProp = run->useProps != 0;
}

void VersusGameMediator::requestTrain(int type, int count)
{
    const auto train = [this, type, count, seen = areaPanel_->run()](Ref<DefaultData> reply) {
        if (reply->val == "0" && *areaPanel_->run()->residualStar == *seen->residualStar)
            areaPanel_->updateTrain(type, count);
    };
    ask(spends(Service::VERSUS_TRAIN), {{"type", type}, {"count", count}}, {this, train});
}

void VersusGameMediator::respondToTrain(Ref<DefaultData> reply)
{
    refused(*reply);
}

void VersusGameMediator::requestClearTime() const
{
    ask(spends(Service::VERSUS_CLEARTIME));
}

void VersusGameMediator::respondToClearTime(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    areaPanel_->endCoolDown();
    CommonUIGet::alertBox(w("clearTime"));
}

void VersusGameMediator::rqsRankData() const
{
    ask(Service::VERSUS_RANK);
}

void VersusGameMediator::respondToShowRank(Ref<HOFRankData> ranking)
{
    areaPanel_->updateRank(*ranking);
}

// --- A game ---------------------------------------------------------------------------------------------------------

void VersusGameMediator::requestInVs(int level)
{
    areaLevel = entering_ = level;
    ask(Service::VERSUS_LEVELIN, {{"type", level}});
}

// Only the last of his ways counts: a late answer would take him out of the area where he is by now, and out of his game.
void VersusGameMediator::respondToInVs(Ref<PKThreeResistData> game, const Echo& asked)
{
    if (asked.unasked() || refused(game->code) || asked.sent("type").integer() != entering_)
        return;
    entering_ = 0;
    needed_->forget();
    if (!vsPanel_)
        vsPanel_ = make<VsPanel>(*this);
    VersusData::getInstance().addNpc = VersusConst::npcBonus(areaLevel, step);
    ObjUtil::closeMC(back_, areaPanel_);
    areaPanel_->clear();
    back_->add(vsPanel_)->updateInfo(game);
    useProp = false;
}

void VersusGameMediator::requestPlayerTime(int playerId) const
{
    ask(spends(Service::VERSUS_PLAYERTIME), {{"playerId", playerId}});
}

void VersusGameMediator::respondToPlayerTime(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || !vsPanel_)
        return;
    if (!refused(*reply))
        CommonUIGet::alertBox(w("renewplayer"));
    if (reply->val == "0" || reply->val == VersusConst::restedAlready)
        vsPanel_->endRest(asked["playerId"].integer());
}

void VersusGameMediator::rqsUseCard() const
{
    if (!ToShop::lacks(VersusConst::powerCard, w("useCard")))
        ask(spends(Service::VERSUS_CARD));
}

void VersusGameMediator::respondToShowCard(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || !vsPanel_ || refused(*reply))
        return;
    CommonUIGet::alertBox(w("useSec"));
    vsPanel_->cardIsUsed();
}

void VersusGameMediator::requestBegin(const std::string& playerIds) const
{
    ask(spends(Service::VERSUS_BEGIN), {{"playerIds", playerIds}, {"type", areaLevel}}, [](Ref<PKThreeResistData> game) {
        if (!EngineInter::checkModule("VersusGame"))
            refused(game->code);
    });
}

// When the manager has gone back meanwhile, he finds the game again as he enters, and it does not begin anew for this.
void VersusGameMediator::respondToGameBegin(Ref<PKThreeResistData> game, const Echo& asked)
{
    if (!asked.unasked() && !refused(game->code) && vsPanel_ && vsPanel_->stage() && !vsPanel_->inGame())
        vsPanel_->gameBegin(game);
}

}
