#include "modules/draft/ClubSlots.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/DateFormatUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "modules/draft/DraftConst.h"
#include "platform/Text.h"

namespace draft {

namespace {

struct Seating {
    const char* art;
    int columns;
    Point first, step;
    Point notice; // where one of the server may run
};
constexpr Seating seatGrid {"BigTeamLogoMc", 5, {96, 176}, {156, 188}, {280, 139}},
    seatRow {"TeamLogoMc", 10, {80, 72}, {87, 0}, {546, 163}};
constexpr double noticeOnLeft = 24, middleOfRow = 480;

std::string slotName(double teamId)
{
    return "TeamLogo_" + text::ofNumber(teamId);
}

}

ClubSlots::ClubSlots()
    : View("Draft_Clubs", "Draft")
    , slots_(add(make<Container>()))
    , focusMc(make<View>("FoucsMc"))
{
    name = "clubs";
    focusMc->name = "focus";
    focusMc->deaf = true;
    focusMc->part("times")->filters({StateUtil::glow_black});
}

void ClubSlots::show(const std::vector<Ref<DraftUserData>>& clubs, bool waiting)
{
    const Seating& seating = waiting ? seatGrid : seatRow;
    turnLasts_ = false;
    slots_->clear();
    focusMc->visible(!waiting);
    part("noticePos")->place(seating.notice.x, seating.notice.y);
    for (int seat = 0; seat < DraftConst::seats; ++seat) {
        const Ref<View> slot = slots_->add(make<View>(seating.art));
        slot->place(
            seating.first.x + seat % seating.columns * seating.step.x, seating.first.y + seat / seating.columns * seating.step.y);
        const Ref<DraftUserData> club = seat < int(clubs.size()) ? clubs[seat] : nullptr;
        slot->part("NoTeam")->visible(!club);
        if (!club)
            continue;
        const double id = ObjUtil::toNumber(club->teamId);
        const Rect logo = slot->part("pos_logo")->bounds();
        slot->name = slotName(id);
        slot->add(CommonUIGet::getTeamLogo(club->teamLogo, {.w = logo.width, .h = logo.height, .x = logo.x, .y = logo.y}));
        slot->writeHtml(
            "tname", ObjUtil::swapColor(text::escaped(club->teamName), id == Global::myTeamId ? "#ff0000" : "#ffffff"));
        slot->part("tname")->filters({StateUtil::glow_black});
        if (id != Global::myTeamId && tapped)
            ObjUtil::partButton(slot, [this, club] { tapped(*club); });
    }
}

Ref<View> ClubSlots::slotOf(double teamId) const
{
    return slots_->find(slotName(teamId)).as<View>();
}

void ClubSlots::showTurn(double teamId, double milliseconds)
{
    countTimer.stop();
    focusMc->write("times", "");
    const Ref<View> slot = slotOf(teamId);
    if (!slot)
        return focusMc->leave();
    if (focusMc->parent())
        Tween::to(focusMc, 0.5, {.x = slot->x()});
    else
        add(focusMc)->place(slot->x(), slot->y());
    part("noticePos")->x(slot->x() < middleOfRow ? seatRow.notice.x : noticeOnLeft); // beside the countdown
    turnLasts_ = true;
    countTimer.start(
        this, std::round(milliseconds / 1000),
        [this, milliseconds](int passed) {
            const double left = std::max(0.0, milliseconds - 1000.0 * passed);
            focusMc->write("times", w("LessTime") + DateFormatUtil::getTimeLeft(left));
        },
        [this, teamId] {
            if (turnLasts_)
                markGiveUp(teamId, true);
        });
}

void ClubSlots::markGiveUp(double teamId, bool slides)
{
    const Ref<View> slot = slotOf(teamId);
    if (!slot || slot->find("GiveUp"))
        return;
    const Ref<View> mark = slot->add(make<View>("GiveUp"));
    mark->name = "GiveUp";
    mark->write("txt", w("giveUp"));
    if (!slides)
        return;
    mark->y(-30);
    Tween::to(mark, 0.5, {.y = 0}, Ease::bounceOut);
}

}
