#include "modules/famousPK/FamousPKMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "modules/famousPK/FamousPKConst.h"

namespace famousPK {

FamousPKMediator::FamousPKMediator(const Ref<View>& view)
    : Mediator("famousPKMediator", view, "FamousPK")
    , back(view)
{
    using M = FamousPKMediator;
    on("initWarmUp", &M::respondToInitWarmUp);
    hears(Service::FAMOUSPK_WARMUP_ENTRY, "warmupEntry", &M::respondToWarmupEntry);
    hears(Service::FAMOUSPK_WARMUP_START, "warmupStart", &M::respondToWarmupStart);

    on("initGroup", &M::respondToInitGroup);
    hears(Service::FAMOUSPK_GROUPLIST, "grouplist", &M::respondToGrouplist);
    hears(Service::FAMOUSPK_SHOW_GROUPLIST, "showGrouplist", &M::respondToTableMsg);
    hears(Service::FAMOUSPK_TABLE_MSG, "tableMsg", &M::respondToTableMsg);
    hears(Service::FAMOUSPK_ROOM_MSG, "roomMsg", &M::respondToRoomMsg);
    hears(Service::FAMOUSPK_KICKED, "kicked", &M::respondToKicked);
    hears(Service::FAMOUSPK_CREATEROOM, "createRoom", &M::respondToWish);
    hears(Service::FAMOUSPK_JOINROOM, "joinRoom", &M::respondToWish);
    hears(Service::FAMOUSPK_QUITROOM, "exitRoom", &M::respondToWish);
    hears(Service::FAMOUSPK_KICK, "kick", &M::respondToSeatWish);
    hears(Service::FAMOUSPK_READY, "ready", &M::respondToSeatWish);
    hears(Service::FAMOUSPK_READY_CANCLE, "readyCancle", &M::respondToSeatWish);
    hears(Service::FAMOUSPK_POSSWAP, "posSwap", &M::respondToSeatWish);
    hears(Service::FAMOUSPK_GROUPSTART, "groupStart", &M::respondToWish);
    hears(Service::FAMOUSPK_INVITE_FRIENT, "inviteFrient", nobody);
    hears(Service::FAMOUSPK_BEEN_INVITED, "beenInvited", nobody);
    on("msg", &M::respondToMsg);

    on("initShowRewrad", &M::respondToInitShowRewrad);
    hears(Service::FAMOUSPK_SHOW_REWARD, "showReward", &M::respondToShowReward);
    hears(Service::FAMOUSPK_GET_REWARD, "getReward", &M::respondToGetReward);
    hears(Service::FAMOUSPK_REWARD_MSG, "rewardMsg", &M::respondToPicks);
}

FamousPKFaceBack& FamousPKMediator::face()
{
    if (!face_back) {
        face_back = make<FamousPKFaceBack>([this] { beenKicked = false; });
        face_back->closesModule(this);
    }
    const bool turnsCards = showsCards();
    back->add(face_back);
    if (turnsCards)
        back->add(reward_back);
    return *face_back;
}

// --- Warming up -------------------------------------------------------------------------------------------------------

void FamousPKMediator::respondToInitWarmUp()
{
    ask(Service::FAMOUSPK_WARMUP_ENTRY);
}

void FamousPKMediator::respondToWarmupEntry(Ref<PKDynastyWarmUpList> results)
{
    face().showWarmUp(*results);
    face_back->tab->showTabs(0);
}

// The module waits for this answer, or a refusal would reach nobody.
void FamousPKMediator::respondToWarmupStart(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        beRemove();
}

// --- The group fight --------------------------------------------------------------------------------------------------

void FamousPKMediator::respondToInitGroup()
{
    ask(Service::FAMOUSPK_GROUPLIST);
}

void FamousPKMediator::respondToGrouplist(Ref<PKDynastyData> rooms)
{
    face().showGroupFightList(*rooms);
    face_back->tab->showTabs(1);
}

void FamousPKMediator::respondToTableMsg(Ref<PKDynastyData> rooms)
{
    if (face_back || !showsCards())
        face().showGroupFightList(*rooms);
}

void FamousPKMediator::respondToRoomMsg(Bytes bytes)
{
    if (std::exchange(beenKicked, false))
        return;
    const Ref<MyPKDynastyRoomData> room = readRecord<MyPKDynastyRoomData>(bytes);
    if (room->roomId > 0 && Global::isPkNow)
        return beRemove();
    FamousPKFaceBack& main = face();
    if (room->roomId > 0)
        main.showRoom(room);
    if (room->roomId == FamousPKConst::leftTheRoom || room->status == FamousPKConst::roomIsOver)
        main.removeRoom();
    if (room->status == FamousPKConst::roomIsOver)
        respondToInitGroup();
}

void FamousPKMediator::respondToKicked(Ref<DefaultData> push)
{
    beenKicked = true;
    CommonUIGet::alertBox(push->gamedatetime);
    face().removeRoom();
    respondToInitGroup();
}

// No record is agreed for these answers: the room's push tells what came of the wish.
void FamousPKMediator::respondToSeatWish(Bytes answer)
{
    try {
        refused(*readRecord<DefaultData>(answer));
    } catch (const RecordError&) {
        // Then it is no refusal.
    }
}

void FamousPKMediator::respondToMsg(std::string line)
{
    constexpr double bubbleAbove = 50;
    if (!face_back || !face_back->roomBackMc || !face_back->roomBackMc->stage())
        return;
    Value where = face_back->roomBackMc->chatPlace(bubbleAbove);
    where.set("word", line);
    tell("Chat", "createPopchat", where, std::to_string(Service::TEAMFAMOUS));
}

// --- The reward cards -------------------------------------------------------------------------------------------------

void FamousPKMediator::respondToInitShowRewrad()
{
    ask(Service::FAMOUSPK_SHOW_REWARD);
}

void FamousPKMediator::respondToShowReward(Ref<PKDynastyGiftListData> picks)
{
    if (picks->code != FamousPKConst::noCards)
        respondToPicks(picks);
}

// Cards that he has closed since stay closed.
void FamousPKMediator::respondToGetReward(Ref<PKDynastyGiftListData> picks)
{
    const bool isRefused = refused(picks->code);
    if (reward_back)
        isRefused ? reward_back->pickRefused() : reward_back->init(*picks);
}

void FamousPKMediator::respondToPicks(Ref<PKDynastyGiftListData> picks)
{
    if (refused(picks->code))
        return;
    if (!reward_back)
        reward_back = make<FamousPKRewardBack>();
    back->add(reward_back)->init(*picks);
}

}
