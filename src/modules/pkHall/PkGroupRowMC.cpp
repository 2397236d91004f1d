#include "modules/pkHall/PkGroupRowMC.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/UserTips.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/JoinPkRoomMC.h"
#include "modules/pkHall/PKHallConst.h"
#include "modules/pkHall/clubLines.h"
#include "records/club.h"

namespace pkHall {

namespace {

constexpr int seatsALine = 3;
constexpr double seatStep = 202, lineStep = 64, rowMargin = 9;

// The list scrolls, so a button in it waits until the finger is lifted.
void onLift(const Ref<GeneralBtn>& button, Task act)
{
    button->on(events::click, std::move(act));
}

}

PkGroupRowMC::PkGroupRowMC(const PKCombinationTable& room)
    : RowMC("PkHall_PkGroupRowMC", "PkHall")
    , roomId_(room.roomId)
    , locked_(isLocked(room))
{
    const bool playing = room.status == PKHallConst::playing;
    const bool gathering = room.status >= PKHallConst::open && room.status < PKHallConst::playing;
    const Slots home = playing || gathering ? homeOf(room) : Slots(), away = playing ? awayOf(room) : Slots();
    const auto own = [](const Ref<PKCombinationUser>& slot) { return OtherClub::isOwn(slot->teamId); };
    const auto taken = std::ranges::count_if(home, [](const Ref<PKCombinationUser>& slot) { return !isNobody(slot->teamId); });
    isme = home.find(own) || away.find(own);
    name = "room" + std::to_string(roomId_);

    writeHtml("roomId", coloured(std::to_string(roomId_), isme ? ownColour : "#ffc845"));
    if (playing || gathering)
        writeHtml("occupancy",
            coloured(std::to_string(playing ? *room.roomUserCount : taken) + "/" + std::to_string(room.roomUserCount),
                isme ? ownColour : "#ffffff"));
    part("PkLockMC")->visible(locked_);
    part("PkGroupQuesMC")->visible(gathering);
    part("PkReadyStateMC")->visible(false);

    const Ref<Clip> ground = part<Clip>("ground");
    ground->stopAt(isme ? 2 : 1);
    ground->height(std::max(ground->height(), (playing ? showPairs(home, away) : showSlots(home)) + rowMargin));
    if (gathering)
        addAction(room);
}

double PkGroupRowMC::showSlots(const Slots& slots)
{
    const Rect first = part("seats")->bounds();
    double bottom = 0;
    for (int at = 0; at < slots.count(); ++at) {
        const PKCombinationUser& club = *slots[std::size_t(at)];
        const Ref<View> seat = add(isNobody(club.teamId) ? make<View>("PkHall_FreeSeat") : seatOf(club, false, false));
        seat->place(first.x + at % seatsALine * seatStep, first.y + at / seatsALine * lineStep);
        bottom = seat->y() + lineStep;
    }
    return bottom;
}

double PkGroupRowMC::showPairs(const Slots& home, const Slots& away)
{
    const Rect first = part("seats")->bounds();
    for (std::size_t at = 0; at < home.size(); ++at) {
        const Ref<PKCombinationUser> one = home[at], other = at < away.size() ? away[at] : make<PKCombinationUser>();
        const Ref<View> pair = add(make<View>("PkHall_Pair"));
        pair->name = "pair";
        pair->place(first.x, first.y + double(at) * lineStep);
        for (const auto& [side, club] : {std::pair {"home", one}, {"away", other}})
            if (!isNobody(club->teamId))
                pair->put(side, seatOf(*club, club == other, club->isPking));
        pair->part("playing")->visible(one->isPking);
        const bool own = OtherClub::isOwn(one->teamId) || OtherClub::isOwn(other->teamId);
        if (one->isPking)
            onLift(pair->addButton("watch", w(own ? "goPK" : "watchPK"), {}, own ? "Source_GeneralBtn" : GeneralBtn::quiet),
                [one] { OtherClub::watchMatch(one->teamId); });
        else
            pair->write("score", std::to_string(one->pkScore) + "-" + std::to_string(other->pkScore));
    }
    return first.y + double(home.size()) * lineStep;
}

Ref<View> PkGroupRowMC::seatOf(const PKCombinationUser& club, bool away, bool inMatch) const
{
    const bool own = OtherClub::isOwn(club.teamId);
    const Ref<View> seat = make<View>("PkHall_Seat");
    seat->name = "seat";
    seat->part("own")->visible(own);
    seat->put("logo", CommonUIGet::getTeamLogo(club.teamLogo, {.w = 46, .h = 46}));
    const char* const tagColour = *club.leagerId == *Global::myTeamInfo->leagerID ? ownLeagueColour : "#888888";
    const std::string tag = club.leagerId == 0 ? "" : leagueTag(club.leagerName, own ? ownColour : tagColour);
    const std::string title = coloured(club.teamName, own ? ownColour : "#00c5ff");
    writeLines(*seat, "", away ? title : tag, away ? tag : title);
    if (!own)
        ObjUtil::partButton(seat, [other = OtherClub::of(club.teamId, club.teamName), inMatch] {
            CommonUIGet::getUserTips(other, {}, {"msg", "viewInfo", inMatch ? "viewPk" : "pk", "trade", "friend", "addBlack"});
        });
    return seat;
}

void PkGroupRowMC::addAction(const PKCombinationTable& room)
{
    if (isme) {
        onLift(addButton("action", w("goPK"), {}), [this] { ask(Service::PKCONBINATIONSHOWROOM, {{"tableId", roomId_}}); });
    } else if (room.status == PKHallConst::open) {
        onLift(addButton("action", w("joinPK"), {}), [this] { join(); });
    } else {
        part("PkReadyStateMC")->visible(true);
        write("PkReadyStateMC/txt", w(room.status == PKHallConst::closed ? "preparing" : "matching"));
    }
}

void PkGroupRowMC::join()
{
    if (!maySit(PKHallConst::teamRoom, "noJoinPk"))
        return;
    const auto enter = [room = roomId_](const std::string& password) {
        askWithRatings(Service::PKCONBINATIONJOINROOM, {{"tableId", room}, {"passwd", password}});
    };
    if (locked_)
        make<JoinPkRoomMC>(enter)->ask();
    else
        enter("");
}

}
