#include "modules/draft/DraftRoomMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/Signing.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/inReach.h"
#include "modules/draft/DraftRules.h"
#include "platform/Text.h"

namespace draft {

namespace {

constexpr double bubbleAbove = 50;
constexpr int orderWithoutMarks = 10;

}

DraftRoomMediator::DraftRoomMediator(const Ref<View>& root)
    : RoomMediator("draftRoomMediator", root)
{
    on("msg", &DraftRoomMediator::respondToMsg);
    on("playerPriceUpdate", &DraftRoomMediator::respondToRefreshPlayers);
    on("refreshPlayers", &DraftRoomMediator::respondToRefreshPlayers);
    hears(Service::DRAFTROOMCHANGE, "roomChange", &DraftRoomMediator::beginShow);
    hears(Service::DRAFTSELECTCARD, "selectCard", &DraftRoomMediator::respondToSelectCard);
    hears(Service::DRAFTCARDCHANGE, "cardChange", &DraftRoomMediator::updateAllCardState);
    hears(Service::DRAFTSELECTPLAYER, "selectPlayer", &DraftRoomMediator::respondToSelectPlayer);
}

void DraftRoomMediator::tellChat(const std::string& notification, const Value& body) const
{
    tell("Chat", notification, body, std::to_string(Service::DRAFT));
}

// --- Coming in ------------------------------------------------------------------------------------------------------

void DraftRoomMediator::showDraftRoom(const Ref<DraftOneData>& room)
{
    if (draftOnedata && draftOnedata->roomId == room->roomId) // the answer came twice
        return beginShow(room);
    roomLeft();
    tell("Main", "hidePart", {{"hd", false}, {"bt", false}, {"sta", false}});
    tellChat("changeChannel", {{"chanel", Service::DRAFT}, {"op", 1}, {"isClear", 1}});
    buildRoom(Candidates::Pool::ofRoom);
    back_->clubs->tapped = [](const DraftUserData& club) {
        OtherClub::showProfile(OtherClub::of(club.teamId, club.teamName, club.teamLogo, club.grade));
    };
    draftOnedata = room;
    selPlayerTeamList = room->selList.copy();
    beginShow(room);
    if (room->roomId == DraftConst::clockedRoom && *room->state == DraftConst::waiting)
        back_->startWaitingClock();
}

// --- Each change of the room ----------------------------------------------------------------------------------------

void DraftRoomMediator::beginShow(Ref<DraftOneData> room)
{
    if (!draftOnedata || draftOnedata->roomId != room->roomId)
        return;
    draftOnedata = room;
    const int state = room->state;
    const std::vector<Ref<DraftUserData>> clubs = clubsOf(*room);
    for (const Ref<DraftUserData>& club : clubs)
        isStandBy = isStandBy && !OtherClub::isOwn(club->teamId);
    Candidates& candidates = *back_->candidates;
    for (const double id : Signing::ids(*room->selPlayer))
        candidates.markTaken(text::toInt(id), id == ownPickOf(*room));
    candidates.startTurn(ownTurn());
    back_->clubs->show(clubs, state == DraftConst::waiting);
    announcePicks(clubs);
    if (!candidates.hasPool() && !room->allPlayer->empty())
        candidates.showAllPlayer(room->allPlayer);
    back_->showStage(state);
    back_->updateMyTeamInfo();

    if (state == DraftConst::drawing)
        showDraw();
    if (state == DraftConst::picking)
        showTurn();
    if (std::exchange(oldState, state) == DraftConst::picking && state == DraftConst::ended)
        CommonUIGet::confirmBox(w("DraftEndExitRoom"), this, [this] { exitDraftRoom(); });
}

void DraftRoomMediator::announcePicks(const std::vector<Ref<DraftUserData>>& clubs)
{
    for (const Ref<DraftSelData>& pick : draftOnedata->selList) {
        const auto ofClub = [&](const auto& other) { return other->teamId == pick->teamId; };
        Ref<DraftSelData> news
            = selPlayerTeamList.find([&](const Ref<DraftSelData>& known) { return ofClub(known) && !*known->flag; });
        if (std::ranges::none_of(selPlayerTeamList, ofClub))
            selPlayerTeamList.push(news = pick);
        if (!news)
            continue;
        news->flag = true;
        const auto club = std::ranges::find_if(clubs, ofClub);
        if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(pick->playerId))
            tellChat("sysMsg",
                w("TeamSignPlayer", club == clubs.end() ? "" : text::escaped((*club)->teamName),
                    Player::getColorByGrade(player->grade), text::escaped(player->shortName)));
    }
}

// --- The order cards ------------------------------------------------------------------------------------------------

void DraftRoomMediator::showDraw()
{
    back_->cards->startClock(ObjUtil::toNumber(draftOnedata->currOrdertime));
    if (!isStandBy)
        back_->cards->allowDraw([this](int number) {
            ask(Service::DRAFTSELECTCARD, {{"num", number}, {"roomId", draftOnedata->roomId}});
        });
}

void DraftRoomMediator::respondToSelectCard(Ref<DefaultData> reply)
{
    if (refused(*reply) || !draftOnedata)
        return;
    if (back_->cards)
        back_->cards->endDraw();
    back_->showMyOrder(positionOf(*draftOnedata, Global::myTeamId));
}

void DraftRoomMediator::updateAllCardState(Ref<DraftCarList> drawn)
{
    if (!draftOnedata || !back_->cards)
        return;
    for (const Ref<DraftCarData>& card : drawn->carList) {
        const double club = ObjUtil::toNumber(card->teamId);
        const int position = positionOf(*draftOnedata, club);
        const bool own = club == Global::myTeamId;
        if (back_->cards->overTurn(card->num, club, position) && own && card->num == 0)
            back_->showMyOrder(position);
    }
}

// --- The picks ------------------------------------------------------------------------------------------------------

bool DraftRoomMediator::ownTurn() const
{
    return *draftOnedata->state == DraftConst::picking && !isStandBy && OtherClub::isOwn(draftOnedata->currTeamId);
}

void DraftRoomMediator::showTurn()
{
    if (*draftOnedata->currOrder != orderWithoutMarks)
        for (const double club : Signing::ids(*draftOnedata->cancelTeam))
            back_->clubs->markGiveUp(club, false);
    back_->clubs->showTurn(ObjUtil::toNumber(draftOnedata->currTeamId), ObjUtil::toNumber(draftOnedata->currOrdertime));
    if (!ownTurn())
        return;
    back_->candidates->showSomebodyFree();
    back_->showOwnTurn();
    callHimBack();
}

// While the others pick he may be clearing a seat in his squad, reading a club's profile, or chatting.
void DraftRoomMediator::callHimBack()
{
    constexpr double notice = 3000, pause = 7000;
    cancel(call_);
    if (!draftOnedata || !ownTurn() || inReach(*back_->part("manageBtn"))) // he sees the room
        return;
    CommonUIGet::alertBox(w("comeBack"), notice);
    call_ = later(pause, this, [this] { callHimBack(); });
}

void DraftRoomMediator::choosePlayer(const Ref<PlayerData>& player, bool free)
{
    if (*draftOnedata->state != DraftConst::picking)
        return CommonUIGet::alertBox(w("DraftEnd"));
    if (!player)
        return;
    if (!ownTurn())
        return CommonUIGet::alertBox(w("NoYouSelect"));
    if (!free)
        return;
    if (const Signing::Lack lack = Signing::lack(player->price); lack != Signing::Lack::nothing)
        return CommonUIGet::alertBox(Global::error(lack == Signing::Lack::seat ? "100017" : "100015"));
    ask(spends(Service::DRAFTSELECTPLAYER),
        {{"roomId", draftOnedata->roomId}, {"playerId", player->playerid}, {"todayPrice", player->price}});
}

void DraftRoomMediator::respondToSelectPlayer(Ref<DefaultData> reply)
{
    if (reply->val == ConstantNames::ErrorCode_101701)
        tell("Main", "triggerPriceChange");
    refused(*reply);
}

// --- Beside the draft -----------------------------------------------------------------------------------------------

void DraftRoomMediator::respondToMsg(const std::string& line)
{
    if (!back_)
        return;
    Value where = back_->chatPlace(bubbleAbove);
    where.set("word", line);
    tellChat("createPopchat", where);
}

void DraftRoomMediator::respondToRefreshPlayers()
{
    respondToMoneyChange();
    if (draftOnedata)
        back_->candidates->showAllPlayer(draftOnedata->allPlayer);
}

// --- Leaving --------------------------------------------------------------------------------------------------------

std::optional<std::string> DraftRoomMediator::leavingAsks() const
{
    if (!draftOnedata || isStandBy || *draftOnedata->state == DraftConst::ended)
        return std::nullopt;
    return w("ConfirmExitRoom");
}

void DraftRoomMediator::exitDraftRoom()
{
    back_->stopWaitingClock();
    const auto close = [this] { EngineInter::closeBigModule(moduleName); };
    const std::optional<std::string> question = leavingAsks();
    if (!question)
        return close();
    CommonUIGet::confirmBox(*question, this, close);
}

void DraftRoomMediator::roomLeft()
{
    if (!draftOnedata)
        return;
    const int roomId = std::exchange(draftOnedata, nullptr)->roomId;
    tellChat("changeChannel", {{"chanel", Service::DRAFT}, {"op", 0}});
    ask(Service::EXITDRAFTROOM, {{"roomId", roomId}}, Overlay::none);
}

}
