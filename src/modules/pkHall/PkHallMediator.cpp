#include "modules/pkHall/PkHallMediator.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/RookieConst.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/PKHallConst.h"

namespace pkHall {

PkHallMediator::PkHallMediator(const Ref<PkHallBack>& view)
    : Mediator("pkHallMediator", view, "PkHall")
    , pkHallBack(view)
{
    hears(Service::SHOWTABLE, "showRoom", &PkHallMediator::respondToShowRoom);
    hears(Service::CREATETABLE, "createTable", &PkHallMediator::respondToCreateTable);
    hears(Service::FLUSHUSER, "flushUser", nobody);
    hears(Service::FOCEPK, "focePK", nobody);
    on("showPkTableList", &PkHallMediator::respondToShowPkTableList);
    on("openTeamGroupPk", &PkHallMediator::respondToOpenTeamGroupPk);
    on("openCombinationRoom", &PkHallMediator::respondToOpenCombinationRoom);
    on("changeFriend", &PkHallMediator::respondToChangeFriend);
}

void PkHallMediator::onRegister()
{
    PkHallBack& back = *pkHallBack;
    back.tabs = back.add(CommonUIGet::getTabs({w("real_title"), w("room7")},
        {[this] { changeRooming(PkHallBack::ownRoom()); }, [this] { changeRooming(PKHallConst::friendRoom); }},
        {.x = back.bg->pos_top->x(), .y = back.bg->pos_top->y()}));
    back.tabs->name = "tabs";
    back.gradeBtn->callBack([this] { showGrades(); });
    back.createBtn->callBack([this] { createClick(); });
    back.quickBtn->callBack([this] { quickClick(); });
    back.refreshBtn->callBack([this] { flushPage(); });
    back.on(events::removed, this, [this] { leaving(); });
    buildChooser();
}

// --- Coming and going -------------------------------------------------------------------------------------------------

// The team rooms have no tables: from there it leads to the club's own room.
void PkHallMediator::respondToShowPkTableList()
{
    if (pkHallBack->roomType() != PKHallConst::teamRoom)
        return changeRooming(pkHallBack->roomType());
    pkHallBack->tabs->visible(true);
    pkHallBack->tabs->showTabs(0);
    changeRooming(PkHallBack::ownRoom());
}

void PkHallMediator::respondToOpenTeamGroupPk()
{
    pkHallBack->tabs->visible(false);
    changeRooming(PKHallConst::teamRoom);
}

// He may have thought for a while about leaving another seat, and heard nothing of the team meanwhile: the hall asks for the
// room as it is now, also when this record cannot be read.
void PkHallMediator::respondToOpenCombinationRoom(Bytes room)
{
    chosen_ = PKHallConst::teamRoom;
    sendNotification("showCombinationRoom", std::move(room));
    ask(Service::PKCONBINATIONSHOWROOM, {}, Overlay::none);
}

void PkHallMediator::respondToChangeFriend()
{
    changeRooming(PKHallConst::friendRoom);
    roomList->leave();
}

void PkHallMediator::leaving()
{
    ask(Service::SHUTPKHALL, {}, Overlay::none);
    guideGoesOn();
}

// --- From room to room ------------------------------------------------------------------------------------------------

void PkHallMediator::changeRooming(int room)
{
    chosen_ = room;
    pkHallBack->roomType(room);
    if (room == PKHallConst::teamRoom)
        ask(Service::PKCOMBINATIONTABLELIST);
    else
        ask(Service::SHOWTABLE, {{"type", room}});
}

// It marks the club's own room.
void PkHallMediator::buildChooser()
{
    ownRoom_ = PkHallBack::ownRoom();
    roomList = make<RoomList>(ownRoom_, [this](int room) { changeRooming(room); });
}

void PkHallMediator::showGrades()
{
    if (roomList->stage())
        return;
    if (ownRoom_ != PkHallBack::ownRoom()) // a match that he has not watched has brought it to the next one
        buildChooser();
    pkHallBack->add(roomList)->place((View::artWidth - roomList->width()) / 2, 140);
    veilBeneath(*roomList);
    CommonUIGet::autoClose(roomList);
}

void PkHallMediator::flushPage()
{
    if (pkHallBack->roomType() == PKHallConst::teamRoom)
        ask(Service::PKCOMBINATIONTABLELIST, {{"teamListFalg", 0}});
    else
        ask(Service::SHOWTABLE, {{"teamListFalg", 0}, {"type", pkHallBack->roomType()}});
}

void PkHallMediator::respondToShowRoom(Ref<PKTableList> tables, const Echo& asked)
{
    const int room = asked.unasked() ? chosen_ : asked.sent("type").integer();
    if (room != chosen_ || room == PKHallConst::teamRoom)
        return;
    pkHallBack->roomType(room); // news of the team rooms may have come between
    sendNotification("flushTableAll", tables);
}

// --- Sitting down -----------------------------------------------------------------------------------------------------

void PkHallMediator::createClick()
{
    const int room = pkHallBack->roomType();
    if (!maySit(room, "createPk"))
        return;
    if (room == PKHallConst::teamRoom)
        return askWithRatings(Service::PKCOMBINATIONCREATETABLE, {{"passwd", ""}});
    ask(Service::CREATETABLE, {{"type", room}});
    if (room != PKHallConst::friendRoom)
        guideGoesOn();
}

// The new table comes as a push, as everybody's does.
void PkHallMediator::respondToCreateTable(Ref<PKTableData> table)
{
    if (table->tableId == 0)
        CommonUIGet::alertBox(w("pking"));
}

void PkHallMediator::quickClick()
{
    const int room = pkHallBack->roomType();
    if (!maySit(room, "noJoinPk"))
        return;
    if (room == PKHallConst::teamRoom)
        askWithRatings(Service::PKCONBINATIONQUICKJOIN, {{"tableId", 0}});
    else
        ask(Service::JOINTABLE, {{"tableId", 0}, {"type", room}});
}

void PkHallMediator::guideGoesOn() const
{
    if (RookieConst::rookieMask)
        tell("Rookie", "go");
}

}
