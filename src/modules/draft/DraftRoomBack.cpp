#include "modules/draft/DraftRoomBack.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Signing.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/CommonRuleBack.h"
#include "common/stores/RookieConst.h"
#include "common/util/DateFormatUtil.h"
#include "modules/draft/DraftConst.h"

namespace draft {

namespace {

constexpr double miniChatAbove = 250;
}

DraftRoomBack::DraftRoomBack(Candidates::Pool pool)
    : View("Draft_DraftRoomBack", "Draft")
    , clubs(add(make<ClubSlots>()))
    , candidates(add(make<Candidates>(pool)))
{
    name = "DraftRoom";
    fillScreen("draftRoomBack");
    write("funds/fpMsg", Global::word("FP"));
    write("cap/spaceMsg", w("capRoom"));
    write("pcountMsg", w("squad"));
    write("WaitMsg/txt", w("waiting"));
    onTap("funds", [] { tell("Main", "addMoney"); });
    onTap("cap", [] {
        if (Signing::canRaiseCap())
            tell("Main", "addMoneyTop");
    });
    addButton(
        "manageBtn", w("ManagePlayer"), [this] { managePlayers(); }, GeneralBtn::quiet);
    addRules("ruleBtn", w("xuanxiuRule"), w("rules"));
    const Ref<ExitBtn> exit = CommonUIGet::getExitBtn([this] { onExit(); });
    exit->name = "exitBtn";
    put("pos_close", exit);
    add(onTap("chatBtn", [this] { tell("Chat", "createMinichat", chatPlace(miniChatAbove), std::to_string(Service::DRAFT)); }));
    updateMyTeamInfo();
}

void DraftRoomBack::updateMyTeamInfo()
{
    write("funds/fp", Signing::funds());
    writeHtml("cap/space", Signing::capRoom());
    part("cap/addSpaceBtn")->visible(Signing::canRaiseCap());
    write("pcount", Signing::squad());
}

void DraftRoomBack::managePlayers()
{
    RookieConst::myteamType = 0;
    EngineInter::openPanelAndTell("MyTeamPlayer", "viewTeamPlayer");
}

Value DraftRoomBack::chatPlace(double above)
{
    const Rect button = part("chatBtn")->bounds();
    return {{"parent", Ref(this)}, {"x", button.x}, {"y", button.y - above}};
}

void DraftRoomBack::showStage(int stage)
{
    const bool waiting = stage == DraftConst::waiting, drawing = stage == DraftConst::drawing;
    CommonRuleBack::closeFor(*part("ruleBtn"));
    part("WaitMsg")->visible(waiting);
    if (!waiting) {
        part("ruleBtn")->visible(false);
        stopWaitingClock();
    }
    clubs->visible(!drawing);
    candidates->visible(!waiting && !drawing);
    remove(std::exchange(cards, nullptr).get());
    if (drawing)
        insert(cards = make<FlopBack>(), indexOf(clubs.get()));
}

void DraftRoomBack::startWaitingClock()
{
    time.start(
        this, DraftConst::clockedSeconds, [this](int) { write("timetxt", DateFormatUtil::getLessTime(1000.0 * time.left())); });
}

void DraftRoomBack::stopWaitingClock()
{
    time.stop();
    write("timetxt", "");
}

// --- Notices; their art moves them and takes them away --------------------------------------------------------------

Ref<View> DraftRoomBack::notice(std::string_view symbol)
{
    remove(find(symbol).get());
    const Ref<View> made = add(make<View>(symbol));
    made->name = symbol;
    made->deaf = true;
    made->place(artWidth / 2, Global::mainHeight / 2);
    return made;
}

void DraftRoomBack::showMyOrder(int position)
{
    if (position == 0)
        return;
    const Ref<View> shown = notice("PickMsg");
    shown->write("body/txt", w("yourOrder"));
    shown->write("body/numtxt", position);
}

void DraftRoomBack::showOwnTurn()
{
    notice("RoundOwer")->write("body/txt", w("yourTurn"));
}

}
