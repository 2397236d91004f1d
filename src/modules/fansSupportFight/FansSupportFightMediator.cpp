#include "modules/fansSupportFight/FansSupportFightMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "modules/fansSupportFight/FansSupportWarResultMC.h"
#include "modules/fansSupportFight/GameList.h"
#include "modules/fansSupportFight/GroupRankList.h"

namespace fans {

namespace {

constexpr double patienceForStage = 10'000, thanksForDonation = 4000, bubbleAbove = 50;

}

FansSupportFightMediator::FansSupportFightMediator(const Ref<FansSupportFightBack>& view)
    : Mediator("fansSupportFightMediator", view, fans::moduleName)
    , back(view)
    , stage_(make<Needed>(*this, [this] { beRemove(); }))
{
    using M = FansSupportFightMediator;
    using S = Service;
    on("init", &M::respondToInit);
    on("msg", &M::respondToMsg);

    hears(S::PKStarFansService_showMain, "pkstarFansServiceShowMain", &M::respondToShowMain);
    hears(S::PKStarFansService_showSupportMain, "pkstarFansServiceShowSupportMain", &M::respondToShowSupportMain);
    hears(S::PKStarFansService_showGroupMain, "pkstarFansServiceShowGroupMain", &M::respondToShowGroupMain);
    hears(S::PKStarFansService_showGroupVSMain, "pkstarFansServiceShowGroupVSMain", &M::respondToShowGroupVSMain);
    hears(S::PKStarFansService_showGroupFansVSMain, "pkstarFansServiceShowGroupFansVSMain", &M::respondToShowGroupFansVSMain);
    hears(S::PKStarFansService_showEnd, "pkstarFansServiceShowEnd", &M::respondToShowEnd);

    hears(S::PKStarFansService_showGroupDonateRank, "pkstarFansServiceShowGroupDonateRank",
        &M::showList<ContributionList, StarFansGroupRankList>);
    hears(S::PKStarFansService_showGroupVSReadyList, "pkstarFansServiceShowGroupVSReadyList",
        &M::showList<GameList, StarFansVSList>);
    hears(S::PKStarFansService_showFansGetMoneyfkRank, "pkstarFansServiceShowFansGetMoneyfkRank",
        &M::showList<FansGetMoneyfkList, StarFansGroupRankList>);

    hears(S::PKStarFansService_supportPlayer, "pkstarFansServiceSupportPlayer", &M::respondToSupportPlayer);
    hears(S::PKStarFansService_supportGroup, "pkstarFansServiceSupportGroup", &M::respondToSupportGroup);
    hears(S::PKStarFansService_donateMoney, "pkstarFansServiceDonateMoney", &M::respondToDonateMoney);

    hears(S::topicVS, "topicVS", &M::respondToTopicVS);
    hears(S::topicVSList, "topicVSList", &M::respondToTopicVSList);
    hears(S::topicVSListFinishRound, "topicVSListFinishRound", &M::respondToTopicVSListFinishRound);
    hears(S::topicStarFansGroupFansVSMT, "topicStarFansGroupFansVSMT", nobody);
}

// --- Coming and going -----------------------------------------------------------------------------------------------

void FansSupportFightMediator::bind()
{
    back->setM(
        this, Callback(this, [this] { stage_->ask(Service::PKStarFansService_showMain, {}, Overlay::none, patienceForStage); }));
}

void FansSupportFightMediator::respondToInit()
{
    bind();
    tell("Chat", "changeChannel", {{"chanel", Service::FansSupportPK}, {"op", 1}, {"isClear", 1}});
}

void FansSupportFightMediator::beRemove(const std::string& flag, std::function<void(Ref<Module>)> callback)
{
    leaveBattle();
    Mediator::beRemove(flag, std::move(callback));
}

void FansSupportFightMediator::leaveBattle()
{
    if (std::exchange(left_, true))
        return;
    tell("Chat", "changeChannel", {{"chanel", Service::FansSupportPK}, {"op", 0}});
    ask(Service::DELSERVICE, {{"key", pushesKey}}, Overlay::none);
}

void FansSupportFightMediator::respondToMsg(const std::string& line)
{
    Value where = back->chatPlace(bubbleAbove);
    where.set("word", line);
    tell("Chat", "createPopchat", where, std::to_string(Service::FansSupportPK));
}

// --- The stages, and their lists ------------------------------------------------------------------------------------

void FansSupportFightMediator::respondToShowSupportMain(Ref<StarFansSupportMain> stars)
{
    stage_->came(Service::PKStarFansService_showMain);
    back->showSelectMyFavoriteStar(*stars);
}

void FansSupportFightMediator::respondToShowGroupMain(Ref<StarFansGroupMain> groups)
{
    stage_->came(Service::PKStarFansService_showMain);
    back->showTobeTraitorMC(groups);
}

void FansSupportFightMediator::respondToShowGroupVSMain(Ref<StarFansVSMain> war)
{
    stage_->came(Service::PKStarFansService_showMain);
    warScreen().updateInfo(*war);
    back->showPage(warMc);
}

void FansSupportFightMediator::respondToShowGroupFansVSMain(Bytes payload)
{
    stage_->came(Service::PKStarFansService_showMain);
    const Ref<StarFansVSMain> table = make<StarFansVSMain>();
    try {
        table->readExternal(payload);
    } catch (const RecordError&) {
        // The matches before the fault are shown, and the manager can ask anew.
    }
    if (!fansVSTableListMC)
        fansVSTableListMC = make<FansVSTableList>();
    fansVSTableListMC->initData(table->vsList);
    back->showPage(fansVSTableListMC, true);
}

void FansSupportFightMediator::respondToShowEnd(Bytes payload)
{
    back->closeLists();
    back->closePage(fansVSTableListMC);
    back->closePage(result_.lock());
    const Ref<FansSupportWarResultMC> result = make<FansSupportWarResultMC>(*readRecord<DefaultData>(payload));
    stage_->came(Service::PKStarFansService_showMain);
    result_ = result;
    back->showPage(result);
    back->forgetContest();
}

template <class Shown, class Reply>
void FansSupportFightMediator::showList(Ref<Reply> reply)
{
    back->showList(make<Shown>(*reply));
}

// A push makes the screen when there is none; one that exists is not raised by it.
FansSupportWarMC& FansSupportFightMediator::warScreen()
{
    if (!warMc) {
        warMc = make<FansSupportWarMC>();
        back->showPage(warMc);
    }
    return *warMc;
}

// --- What the manager chose -----------------------------------------------------------------------------------------

void FansSupportFightMediator::respondToSupportPlayer(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    CommonUIGet::alertBox(w("supportSuccess"));
    back->markBacked(asked["playerId"].integer());
}

void FansSupportFightMediator::respondToSupportGroup(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    CommonUIGet::alertBox(w("supportSuccess2"));
    ask(Service::PKStarFansService_showMain);
}

void FansSupportFightMediator::respondToDonateMoney(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply))
        CommonUIGet::alertBox(w("donateSuccess"), thanksForDonation);
}

}
