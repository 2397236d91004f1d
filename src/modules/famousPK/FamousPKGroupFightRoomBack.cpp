#include "modules/famousPK/FamousPKGroupFightRoomBack.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/cards/UserTips.h"
#include "display/Stage.h"
#include "modules/famousPK/FamousPKConst.h"
#include "modules/famousPK/FamousRules.h"
#include "platform/Text.h"
#include "records/club.h"

namespace famousPK {

namespace {

constexpr double miniChatAbove = 250;

bool isOwnSlot(const PKDynastyUserData& member)
{
    return member.teamName == Global::myTeamInfo->teamName;
}

}

FamousPKGroupFightRoomBack::FamousPKGroupFightRoomBack()
    : BaseMC("FamousPK_GroupFightRoomBack", "FamousPK")
{
    name = "famousPKGroupFightRoomBack";
    addWindow(w("groupPK"));
    startGameBtn = addButton("startFightBtnTxt", w("readyBtn"), [this] { start(); });
    quitGameBtn = addButton(
        "quitBtnTxt", w("exitBtn"), [this] { quit(); }, GeneralBtn::quiet);
    onTap("chatBtn", [this] { tell("Chat", "createMinichat", chatPlace(miniChatAbove), std::to_string(Service::TEAMFAMOUS)); });
    for (int slot = 0; slot < FamousPKConst::slots; ++slot)
        addSlot(slot);
    Global::stage->on(events::release, this, [this] { pressOn(-1); });
}

void FamousPKGroupFightRoomBack::addSlot(int slot)
{
    const Ref<View> team = make<View>("NpcTemaCard"), card = make<View>("GroupFightMemberCard");
    showTeam(*team, slot, "nameTxt");
    for (const Ref<View>& one : {team, card})
        one->write("posTxt", slot + 1);
    put("team" + std::to_string(slot), team);

    card->write("free/txt", w("freeSlot"));
    card->write("readyMc/txt", w("isReady"));
    card->write("taken/bufferTitle", w("bufferTitle"));
    card->part("held")->visible(false);
    card->part("held")->deaf = true;
    const Ref<DisplayObject> place = part("member" + std::to_string(slot)),
                             kickBtn = card->onTap("kickBtn", [this, slot] { kick(slot); });
    add(card)->place(place->x(), place->y());
    card->on(events::press, [this, slot] { pressOn(isRoomOwner && !Global::isPkNow ? slot : -1); });
    card->on(events::release, [this, slot] { releaseOn(slot); });
    card->on(events::click, [this, slot, kickBtn = kickBtn.get()](Event& tap) {
        if (!tap.target->isInside(kickBtn))
            openMenu(slot);
    });
    mcardArr.push_back(card);
}

Value FamousPKGroupFightRoomBack::chatPlace(double aboveButton)
{
    return {{"parent", Ref(this)}, {"x", part("chatBtn")->x()}, {"y", part("chatBtn")->y() - aboveButton}};
}

// --- What it shows ----------------------------------------------------------------------------------------------------

Ref<PKDynastyUserData> FamousPKGroupFightRoomBack::memberAt(int slot) const
{
    const Ref<PKDynastyUserData> member = slot < myRoomData->userList.count() ? myRoomData->userList[std::size_t(slot)] : nullptr;
    return member && member->teamName.present() ? member : nullptr;
}

void FamousPKGroupFightRoomBack::showMember(const Ref<MyPKDynastyRoomData>& room)
{
    if (std::exchange(talkOf_, *room->roomId) != room->roomId)
        tell("Chat", "changeChannel", {{"chanel", Service::TEAMFAMOUS}, {"op", 0}});
    myRoomData = room;
    Ref<PKDynastyUserData> own = make<PKDynastyUserData>();
    for (int slot = 0; slot < FamousPKConst::slots; ++slot)
        if (memberAt(slot) && isOwnSlot(*memberAt(slot)))
            own = memberAt(slot);
    isRoomOwner = own->isRoomOwner == 1;
    isReady = own->status == FamousPKConst::ready;
    const bool playing = own->status == FamousPKConst::playing;

    write("roomIdTxt", w("roomIDtxt", *room->roomId));
    write("zhuPosTxt", isRoomOwner ? w("zhuPosTxt") : "");
    startGameBtn->text(w(playing ? "intoGameBtn" : isRoomOwner ? "startGameBtn" : isReady ? "cancelBtn" : "readyBtn"));
    quitGameBtn->visible(isRoomOwner || !playing);
    for (int slot = 0; slot < FamousPKConst::slots; ++slot)
        showCard(slot, isRoomOwner && !playing);
}

void FamousPKGroupFightRoomBack::showCard(int slot, bool mayRemove)
{
    View& card = *mcardArr[std::size_t(slot)];
    const Ref<PKDynastyUserData> member = memberAt(slot);
    const bool owner = member && member->isRoomOwner == 1, own = member && isOwnSlot(*member);
    card.name = "slot" + std::to_string(slot + 1);
    card.button = bool(member);
    card.part("free")->visible(!member);
    card.part("taken")->visible(bool(member));
    card.part("LeaderMC")->visible(owner);
    card.part("kickBtn")->visible(member && mayRemove && !own && !owner);
    card.part("readyMc")->visible(member && !owner && member->status == FamousPKConst::ready);
    for (const char* const field : {"teamName", "teamLvl", "lName", "bufferTxt", "bufferUnit"})
        card.write(field, "");
    card.put("logo", member ? CommonUIGet::getTeamLogo(member->teamLogo, {.w = 64, .h = 64}) : nullptr);
    if (!member)
        return;
    card.writeHtml("teamName", ObjUtil::swapColor(text::escaped(*member->teamName), own ? "#12ff00" : "#ffffff"));
    card.write("teamLvl", w("level", *member->grade));
    card.write("lName", "[" + *member->leagueName + "]");
    if (const std::optional<int> bonus = bonusOf(*member, slot)) {
        card.write("bufferTxt", *bonus);
        card.write("bufferUnit", w("bufferUnit"));
    }
}

// --- What the manager does --------------------------------------------------------------------------------------------

void FamousPKGroupFightRoomBack::start()
{
    if (Global::isPkNow)
        watchOwnMatch();
    else
        ask(isRoomOwner ? Service::FAMOUSPK_GROUPSTART : isReady ? Service::FAMOUSPK_READY_CANCLE : Service::FAMOUSPK_READY);
}

void FamousPKGroupFightRoomBack::quit()
{
    ask(Service::FAMOUSPK_QUITROOM, {}, Overlay::none);
    ask(Service::FAMOUSPK_GROUPLIST, {}, Overlay::none);
    beClose();
}

void FamousPKGroupFightRoomBack::beClose()
{
    closed = true;
    ask(Service::DELSERVICE, {{"key", FamousPKConst::roomService}}, Overlay::none);
    BaseMC::beClose();
}

void FamousPKGroupFightRoomBack::kick(int slot) const
{
    if (!Global::isPkNow && memberAt(slot))
        ask(Service::FAMOUSPK_KICK, {{"kickTeamId", ObjUtil::toNumber(memberAt(slot)->teamId)}});
}

void FamousPKGroupFightRoomBack::pressOn(int slot)
{
    tempClickPos = slot;
    for (int one = 0; one < FamousPKConst::slots; ++one)
        mcardArr[std::size_t(one)]->part("held")->visible(one == slot);
}

void FamousPKGroupFightRoomBack::releaseOn(int slot)
{
    if (tempClickPos >= 0 && tempClickPos != slot && isRoomOwner && !Global::isPkNow)
        ask(Service::FAMOUSPK_POSSWAP, {{"currUser", tempClickPos}, {"otherUser", slot}});
}

void FamousPKGroupFightRoomBack::openMenu(int slot) const
{
    if (const Ref<PKDynastyUserData> member = memberAt(slot))
        CommonUIGet::getUserTips(OtherClub::of(member->teamId, member->teamName), {}, {"msg", "viewInfo", "friend", "addBlack"});
}

}
