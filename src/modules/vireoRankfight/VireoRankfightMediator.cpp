#include "modules/vireoRankfight/VireoRankfightMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/refusedInstead.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/RookieConst.h"
#include "modules/vireoRankfight/RankFightConst.h"
#include "modules/vireoRankfight/VireoRankfightBack.h"

namespace vireoRankfight {

VireoRankfightMediator::VireoRankfightMediator(const Ref<VireoRankfightBack>& view)
    : Mediator("VireoRankfightMediator", view, "VireoRankfight")
    , back_(view)
{
    hears(Service::RFIGHT_CHALLENGE, "rFightChallenge", &VireoRankfightMediator::respondToRFightChallenge);
    hears(Service::RFIGHT_CLEARTIME, "clearTime", &VireoRankfightMediator::respondToClearTime);
    hears(Service::RFIGHT_CONVERT, "convert", &VireoRankfightMediator::respondToConvert);
    hears(Service::RFIGHT_RANK, "rank", &VireoRankfightMediator::respondToRank);
    hears(Service::RFIGHT_BLESS, "rfbless", &VireoRankfightMediator::respondToRfbless);
    hears(Service::RFIGHT_ADDBLESS, "addBless", &VireoRankfightMediator::respondToAddBless);
    hears(Service::RFIGHT_MAINDATA, "rFightMain", &VireoRankfightMediator::respondToRFightMain); // what the hub asks is its own
    on("close", &VireoRankfightMediator::close);
    on("matchOver", &VireoRankfightMediator::respondToMatchOver);
}

void VireoRankfightMediator::onRegister()
{
    back_->closesModule(this);
    const Ref<PKAreanaMainData> data = Global::rfMainData.object<PKAreanaMainData>();
    if (!data)
        return;
    Global::VireoRankFightOpen = true;
    back_->init(*this);
    fill(data);
}

void VireoRankfightMediator::fill(const Ref<PKAreanaMainData>& data)
{
    if (!data->myAreanaInfo)
        data->myAreanaInfo = make<PKAreanaData>();
    counts_.came();
    myRank = data->myAreanaInfo->rank;
    fightCount = data->myAreanaInfo->fightCount;
    payFightCount = data->myAreanaInfo->payFightCount;
    royal = data->superTeam;
    back_->update(data);
    back_->showChallenge(playing_);
}

void VireoRankfightMediator::onRemove()
{
    Global::VireoRankFightOpen = false;
    Global::rfMainData = {};
    if (!toTheMatch_)
        Global::RFightPk = false; // or the next match that he watches would pass for a rank fight
}

void VireoRankfightMediator::close()
{
    toTheMatch_ = true;
    back_->beClose();
}

void VireoRankfightMediator::guideOn() const
{
    if (RookieConst::rookieMask)
        tell("Rookie", "go");
}

// For what this screen counts by itself. One that was opened since has the server's figures, with the grant in them.
Answer VireoRankfightMediator::ifGranted(Task count) const
{
    return Answer(this, [count](Ref<DefaultData> reply) {
        if (reply->val == "0")
            count();
    });
}

// --- A challenge ----------------------------------------------------------------------------------------------------

void VireoRankfightMediator::rqsChallenge(const std::string& rivalId)
{
    const Task challenge = [this, rivalId] {
        ask(spends(Service::RFIGHT_CHALLENGE), {{"rivalTeamId", rivalId}},
            ifGranted([this] { ++(fightCount < RankFightConst::freeChallenges ? fightCount : payFightCount); }));
    };
    if (!playing_ && counts_.renew(Service::RFIGHT_MAINDATA, {}, [this, rivalId] { rqsChallenge(rivalId); }))
        return;
    if (!playing_ && (rivalId.empty() || rivalId != back_->chosenId())) { // he had chosen nobody, or has other rivals by now
        CommonUIGet::alertBox(Global::error("103303"));
        return guideOn(); // beneath its veil he could choose nobody
    }
    if (fightCount < RankFightConst::freeChallenges) {
        challenge();
        guideOn();
    } else if (Global::initiate) { // he may have closed the window since
        watch(); // which has no price
    } else if (payFightCount >= RankFightConst::paidChallenges) {
        CommonUIGet::alertBox(Global::error("103302"));
    } else {
        CommonUIGet::confirmBox(w("moneyCha", RankFightConst::costAfter(payFightCount)), this, challenge);
    }
}

// The button stays a challenge, so the counts follow: the next one may cost, or cost more.
void VireoRankfightMediator::respondToRFightChallenge(Ref<DefaultData> reply, const Echo& asked)
{
    const bool playsAlready = reply->val == "103300" || reply->val == "-1";
    if (asked.unasked() || (!playsAlready && refused(*reply)))
        return;
    if (playsAlready)
        return watch();
    Global::RFightPk = Global::initiate = playing_ = true;
    back_->showChallenge(playing_);
}

void VireoRankfightMediator::watch()
{
    Global::RFightPk = true;
    tell("Main", "viewPk", Global::myTeamId);
    close();
}

void VireoRankfightMediator::respondToMatchOver()
{
    playing_ = false;
    back_->showChallenge(playing_);
    ask(Service::RFIGHT_MAINDATA, {}, Overlay::none);
}

void VireoRankfightMediator::respondToRFightMain(Ref<PKAreanaMainData> data, const Echo& asked)
{
    if (asked.unasked())
        return;
    Global::rfMainData = data;
    fill(data);
}

void VireoRankfightMediator::rqsClearTime() const
{
    ask(spends(Service::RFIGHT_CLEARTIME));
}

void VireoRankfightMediator::respondToClearTime(Ref<DefaultData> reply)
{
    if (refused(*reply))
        return;
    CommonUIGet::alertBox(Global::word("clearTimeSuc"));
    back_->clearCool();
}

// --- Points and lists -----------------------------------------------------------------------------------------------

void VireoRankfightMediator::rqsConvert() const
{
    ask(spends(Service::RFIGHT_CONVERT), {}, ifGranted([this] { back_->convetSec(); }));
}

void VireoRankfightMediator::respondToConvert(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply))
        CommonUIGet::alertBox(Global::word("convertSuc"));
}

void VireoRankfightMediator::rqsRank(int tp, int pageNo) const
{
    ask(Service::RFIGHT_RANK, {{"tp", tp}, {"pageNo", pageNo}, {"pageSize", RankPanel::rowsAPage}});
}

void VireoRankfightMediator::respondToRank(Ref<PKAreanaRank> page, const Echo& asked)
{
    if (!asked.unasked())
        back_->updateRank(*page, asked["tp"].integer());
}

// --- Blessings ------------------------------------------------------------------------------------------------------

void VireoRankfightMediator::rqsBless() const
{
    ask(Service::RFIGHT_BLESS);
}

void VireoRankfightMediator::respondToRfbless(Ref<DefaultData> reply)
{
    if (!refusedInstead(*reply))
        back_->updateBless(reply->val);
}

void VireoRankfightMediator::rqsBuy(int amount, int slot) const
{
    if (amount == 0)
        return CommonUIGet::alertBox(w("numErr"));
    ask(spends(Service::RFIGHT_ADDBLESS), {{"tp", slot}, {"amount", amount}},
        ifGranted([this, amount, slot] { back_->addBless(slot == RankFightConst::royalSlot ? 0 : slot, amount); }));
}

void VireoRankfightMediator::respondToAddBless(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply))
        CommonUIGet::alertBox(Global::word("getAwardSuc"));
}

}
