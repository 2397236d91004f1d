/*
 * Makes the marks laid over pictures of players: injury, treatment and waiting signs, honours,
 * locks, equipment glows and position tags. A status mark gets fixed coordinates, is moved by
 * toCorner when its anchor has a rectangle, and then receives a hover text from explain. Locks and
 * equipment effects are added straight to a target, while the other methods hand back a clip for
 * the caller to add. A status number outside its table gives null instead of a mark.
 */
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/FieldPos.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/places.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace {

constexpr int big = 1;

void toCorner(const Ref<Clip>& mark, const CommonUIGet::Anchor& anchor)
{
    // Lines up the mark's bottom right corner with that of the rectangle; without one, the
    // coordinates set by the caller stand.
    if (anchor.rect)
        mark->place(anchor.rect->right() - mark->width(), anchor.rect->bottom() - mark->height());
}

// --- What a mark says while the pointer is on it ---

using TipPlace = Point (*)(const Point& pointer, const DisplayObject& tip);

Point aboveFinger(const Point& pointer, const DisplayObject& tip)
{
    constexpr double middle = 480;
    // The text opens towards the middle: with a tip of 210 by 50, a pointer at (500, 300) gives
    // (280, 210), and a pointer at y 60 would give -30, which is held at 0.
    return {pointer.x > middle ? pointer.x - tip.width() - 10 : pointer.x + 10, std::max(0.0, pointer.y - tip.height() - 40)};
}

Point besideFinger(const Point& pointer, const DisplayObject& tip)
{
    const bool tooFar = pointer.x + tip.width() > Global::mainWidth;
    // With a main width of 960, say, and the pointer at x 800, a tip 220 wide would end at 1020,
    // so it goes to 579 instead.
    return {tooFar ? pointer.x - tip.width() - 1 : pointer.x + 1, pointer.y + 1};
}

void explain(const Ref<Clip>& mark, const char* tipName, double width, double height, const std::string& html, TipPlace place)
{
    // This runs long after explain has returned, so it works on copies. Of tipName only the
    // pointer is copied, so callers must pass a literal or other text that outlives the mark.
    const auto open = [=] {
        const Ref<Common_Tip> tip = CommonUIGet::getTips(width, height, html);
        tip->name = tipName;
        const Point at = place(Global::main->pointer(), *tip);
        tip->place(at.x, at.y);
        Global::main->add(tip);
    };
    for (const events::Type type : {events::over, events::click}) // nor does the card open over the text
        mark->on(type, [](Event& event) { event.stop(); });
    HoverTip::on(mark, open, [tipName] { ObjUtil::closeMC(Global::main, tipName, false); });
}

}

Ref<Clip> CommonUIGet::getHurtMc(int type, const std::string& ttime, const Anchor& anchor)
{
    struct Kind {
        const char* art;
        double x, y;
        const char* word;
    };
    static constexpr Kind kinds[] {
        {"BigHurt", 80, 16, "illTips"},
        {"SmallHurt", 72, 10, "illTips"},
        {"BigNeedle", 98, 16, "needleTips"},
        {"SmallNeedle", 88, 16, "needleTips"},
        {"WaitSmallMC", 60, 36, "waitTips"},
        {"WaitSmallMC", 52, 30, "waitTips"},
    };
    if (type < 1 || type > int(std::size(kinds)))
        return nullptr;
    // Types start at 1: type 3 takes kinds[2], the big needle at (98, 16).
    const Kind& kind = kinds[type - 1];
    const Ref<Clip> mark = art::make(kind.art);
    mark->name = "hurtMc";
    mark->place(kind.x, kind.y);
    toCorner(mark, anchor);
    const std::string time = ObjUtil::swapColor(text::escaped(ttime), "#ff0000");
    explain(mark, "hurtTips", 210, 50, text::replacedOnce(Global::word(kind.word), "{1}", time), aboveFinger);
    return mark;
}

Ref<Clip> CommonUIGet::getWMBest(int flag, int type, const Anchor& anchor)
{
    struct Kind {
        const char* art;
        const char* word;
    };
    static constexpr Kind kinds[] {
        {"WeekBest", "weekGood"},
        {"MonthBest", "monthGood"},
        {"MonthNewBest", "monthnewGood"},
        {"MvpBestMC", "mvpGood"},
        {"MonthNewBest", "newGood"},
    };
    constexpr int mvp = 4;
    if (flag < 1 || flag > int(std::size(kinds)))
        return nullptr;
    const Ref<Clip> mark = art::make(kinds[flag - 1].art);
    mark->name = "WMBestMc";
    mark->place(type == big ? 64 : 45, type == big ? 22 : 14);
    toCorner(mark, anchor);
    // Coming after toCorner, this y holds even with an anchor, and only the x then follows the
    // rectangle.
    if (flag == mvp && type == big)
        mark->y(20);
    explain(mark, "WMBestTips", 220, 30, Global::word(kinds[flag - 1].word), besideFinger);
    return mark;
}

Ref<Clip> CommonUIGet::getLowerPriceBest(int type, const Anchor& anchor)
{
    const Ref<Clip> mark = art::make("LowerPriceBest");
    mark->name = "WMBestMc";
    mark->place(type == big ? 90 : 67, type == big ? 22 : 14);
    toCorner(mark, anchor);
    explain(mark, "WMBestTips", 180, 30, Global::word("lowPricePlayer"), besideFinger);
    return mark;
}

void CommonUIGet::addOrDelSmallLock(int playerId, const Ref<Container>& target, const Anchor& anchor)
{
    // Removing the old lock first keeps repeated calls from stacking locks, and takes the lock off
    // a player who is no longer locked.
    ObjUtil::closeMC(target, "LockMc", false);
    if (!Player::getPlayerIsLock(playerId))
        return;
    const Ref<Clip> lock = art::make("CloseLockMC");
    lock->name = "LockMc";
    // Without a rectangle the lock sits 5 from the right edge: on a target 100 wide, a lock 12
    // wide goes to x 83.
    if (anchor.rect)
        lock->place(anchor.rect->x, anchor.rect->y);
    else
        lock->place(target->width() - (lock->width() + 5), 5);
    target->add(lock);
}

void CommonUIGet::addEquEffect(const Ref<Container>& target, const Equipment& equArr, double x, double y, double w, double h)
{
    constexpr int fullSet = 5, purple = 4, orange = 5;
    if (int(equArr.size()) != fullSet)
        return;
    int lowest = orange;
    // The weakest piece decides: qualities 5, 5, 4, 5, 5 give the purple glow, while an article
    // missing from Equ::list counts as 0 and rules out both glows. The entries themselves must not
    // be null.
    for (const Ref<EquiData>& article : equArr) {
        const Ref<EquConfig> known = Equ::list[article->equiId];
        lowest = std::min(lowest, known ? known->quality : 0);
    }
    if (lowest < purple)
        return;
    const Ref<Clip> glow = art::make(lowest == orange ? "PEOrangeMC" : "PEPurpleMC");
    glow->name = "EquEffectMc";
    glow->place(x, y);
    glow->size(w, h);
    target->add(glow);
}

void CommonUIGet::addEquFluxay(int equiId, const Ref<Container>& target, double x, double y, double w, double h)
{
    constexpr int precious = 4;
    const Ref<EquConfig> known = Equ::list[equiId];
    if (!known || known->quality < precious)
        return;
    // Sheen and mask share a container so that one call to place moves both together.
    const Ref<Container> group = target->add(make<Container>());
    const Ref<Clip> sheen = group->add(art::make("EquPurpleFluxay")), mask = group->add(art::make("EquFluxayMaskMc"));
    sheen->size(w, h);
    sheen->mask(mask);
    group->place(x, y);
    group->deaf = true;
}

Ref<Clip> CommonUIGet::getRiseDownMc(int frame, Ref<Clip> clip)
{
    if (!clip)
        clip = art::make("Source_down_rise");
    clip->stopAt(frame);
    return clip;
}

// --- Positions ------------------------------------------------------------------------------------------------------

Ref<Clip> CommonUIGet::getCanPlayerPos(const std::string& positions, double)
{
    const Ref<Clip> tag = art::make("Player_Pos");
    const Ref<TextField> pos = tag->child<TextField>("pos");
    pos->text(positions);
    // The width is rounded up with 5 to spare, and the background follows the field: text 30.2
    // wide makes the field 36 and "bg" 46.
    pos->width(std::ceil(pos->textWidth()) + 5);
    tag->child<DisplayObject>("bg")->width(pos->width() + 10);
    ImageUtil::setTextFilter(pos, StateUtil::glow_black);
    return tag;
}

std::string CommonUIGet::getPos(int code)
{
    return code >= 1 && code <= 5 ? placeCodes[code] : "";
}

Ref<Clip> CommonUIGet::getPosMc(int code)
{
    return art::find("Pos_" + getPos(code));
}

Ref<FieldPos> CommonUIGet::getFieldPosMc(const std::string& name, double x, double y)
{
    const Ref<FieldPos> badge = make<FieldPos>();
    badge->init(name, x, y);
    return badge;
}
