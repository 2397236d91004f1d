#include "modules/rookie/GuideOverlay.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/PanelState.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "display/Art.h"
#include "engine/PadTest.h"
#include "modules/main/MainConst.h"
#include "modules/rookie/AskForm.h"
#include "modules/rookie/GiftPane.h"
#include "modules/rookie/SayForm.h"
#include "modules/rookie/TapHint.h"
#include "modules/rookie/TouchBtn.h"
#include "records/club.h"

namespace rookie {

namespace {

constexpr double giftHeight = 132, giftSize = 120;
constexpr double demonstrationMilliseconds = 5000, firstTapMilliseconds = 1000;
constexpr double unreadMilliseconds = 500;
constexpr double handFrom = 190, handTo = -240, handHeight = 250; // from the middle of the screen

void takeOff(Ref<Container>& hint)
{
    if (hint)
        std::exchange(hint, nullptr)->leave();
}

void showChatTag()
{
    if (Global::myTeamInfo && Global::myTeamInfo->grade > MainConst::lastLevelWithoutChat)
        PadTest::ShowChatTag();
}

}

GuideOverlay::GuideOverlay(Acts acts)
    : acts_(std::move(acts))
{
}

template <class T>
Ref<T> GuideOverlay::show(Ref<T> element)
{
    shown_.push_back(element);
    element->onCapture(events::click, this, [this](Event& tap) {
        if (isAway()) // a table has opened beneath his finger
            tap.stopAtOnce();
    });
    return Global::engine->add(element);
}

// --- Steps ----------------------------------------------------------------------------------------------------------

void GuideOverlay::cover(const RookieVO& step)
{
    clearGuide();
    PadTest::hideChatTag();
    RookieConst::rookieMask = true;
    spotlight_ = show(make<Spotlight>(step));
    spotlight_->onStuck = acts_.stuck;
    spotlight_->onUnanswered = acts_.unanswered;
    spotlight_->onAstray = acts_.astray;
    spotlight_->on(events::frame, this, [this] {
        stayOnTop();
        showOrWait();
    });
}

void GuideOverlay::doGuide(const RookieVO& step)
{
    cover(step);
    for (const Ref<Container>& hint : {hatEff, handEff})
        if (hint)
            Global::engine->add(hint);

    if (step.type == RookieVO::gift) {
        flyGift(step);
    } else if (step.type == RookieVO::question) {
        show(make<AskForm>(step.word, acts_.answered));
    } else if (step.type == RookieVO::speech || step.type == RookieVO::speechAndOperate) {
        // Where a control is to be used, her words take no tap.
        const bool spik = step.hole.empty() || (step.type == RookieVO::speech && step.id != 0);
        SayForm* const box = show(make<SayForm>(step.word, spik ? acts_.sayOk : Task())).get();
        spotlight_->onMove = [box](const Rect& taken) { box->keepClearOf(taken); };
    }
    spotlight_->follow();
    showOrWait();
}

// While a new level is celebrated, only the mask is there; also while a question is open that she has nothing to say to.
void GuideOverlay::showOrWait()
{
    if (!spotlight_) // the step has just gone
        return;
    const bool away = isAway(), later = Spotlight::levelUpPlays() || (spotlight_->speaksOnly() && PanelState::masking);
    if (RookieConst::rookieMask == away)
        leaveInPeace(away);
    for (const Ref<DisplayObject>& element : shown_) {
        const bool shows = !away && (element == spotlight_ || !later);
        if (shows && !element->visible())
            ignoreTheFirstTap(*element);
        element->visible(shows);
    }
}

bool GuideOverlay::isAway() const
{
    return spotlight_ ? spotlight_->isAway() : EngineInter::holdsSeat();
}

void GuideOverlay::leaveInPeace(bool away)
{
    if (hatEff)
        hatEff->visible(!away);
    RookieConst::rookieMask = !away;
    away ? showChatTag() : PadTest::hideChatTag();
}

// What comes up by itself under a finger was not meant by it.
void GuideOverlay::ignoreTheFirstTap(DisplayObject& element)
{
    element.onCapture(events::click, this, [cameAt = Clock::now()](Event& tap) {
        if (Clock::now() - cameAt < unreadMilliseconds)
            tap.stopAtOnce();
    });
}

// A panel that slides in lies over everything. A step waits behind the match, and comes back with the home screen.
void GuideOverlay::stayOnTop()
{
    Container& top = *Global::engine;
    if (shown_.empty() || PadTest::changeing || Global::main != Global::centerMain
        || top.indexOf(Global::main.get()) < top.indexOf(shown_.front().get()))
        return;
    for (const Ref<DisplayObject>& element : shown_)
        top.add(element);
    if (handEff)
        top.add(handEff);
}

void GuideOverlay::clearGuide()
{
    spotlight_ = nullptr;
    if (tmax)
        tmax->stop();
    for (const Ref<DisplayObject>& element : std::exchange(shown_, {}))
        element->leave();
    if (std::exchange(RookieConst::rookieMask, false))
        showChatTag();
}

void GuideOverlay::clearAll()
{
    clearGuide();
    removeSalaryHint();
    removeHandEff();
    takeOff(placePane);
}

// --- Gifts ----------------------------------------------------------------------------------------------------------

void GuideOverlay::flyGift(const RookieVO& step)
{
    const Task open = [this, row = step.id] { showGiftPane(row); };
    show(make<SayForm>(step.word, open));
    const Ref<Clip> gift = show(art::make("Rookie_GiftBtn"));
    gift->name = "giftBtn";
    ObjUtil::setButton(gift);
    gift->on(events::click, open);
    gift->scale(0.3);
    const double middle = Global::screeWidth / 2;
    tmax = Tween::to(
        gift, 1, {.x = middle, .y = giftHeight, .scaleX = 1, .scaleY = 1}, Ease::backOut, Callback(this, [this, middle] {
            const Ref<Clip> arrow = show(Spotlight::arrowAt({}));
            arrow->place(middle - giftSize / 2 - 8, giftHeight);
            arrow->rotation(90);
            show(make<TapHint>())->place(middle + 16, giftHeight + 24);
        }));
}

void GuideOverlay::showGiftPane(int row)
{
    cover({});
    const Ref<GiftPane> pane = show(make<GiftPane>(
        row == RookieConst::guideGift ? std::array {128, 111, 114} : std::array {113, GiftPane::money, GiftPane::shoes},
        acts_.giftTaken));
    const Ref<Clip> opened = show(art::make("Rookie_GiftBtnOpen"));
    opened->name = "giftBtn";
    opened->deaf = true;
    opened->place(Global::screeWidth / 2, pane->y());

    const Rect take = pane->part("getBtn")->boundsIn(Global::engine.get());
    const Ref<Clip> arrow = show(Spotlight::arrowAt({}));
    arrow->place(take.x - 8, take.y + take.height / 2);
    arrow->rotation(90);
    show(make<TapHint>())->place(take.right() - 16, take.bottom() - 16);
}

// --- Hints ----------------------------------------------------------------------------------------------------------

void GuideOverlay::demonstrate(const std::string& first, const std::string& second, Task then)
{
    clearGuide();
    const Ref<TouchBtn> glass = show(make<TouchBtn>());
    glass->size(Global::screeWidth, Global::screeHeight);
    Clip* const hand = show(art::make("Rookie_clickEffect")).get();
    hand->name = "Rookie_clickEffect";
    hand->deaf = true;
    hand->visible(false);
    glass->on(events::frame, [=, began = Clock::now()] {
        const double passed = Clock::now() - began;
        if (passed >= demonstrationMilliseconds)
            return then();
        const bool atFirst = std::fmod(passed, demonstrationMilliseconds / 2) < firstTapMilliseconds;
        const std::optional<Rect> place = Spotlight::placeOf(atFirst ? first : second);
        hand->visible(place.has_value());
        if (place)
            hand->place(place->x + place->width / 2, place->y + place->height / 2);
    });
}

void GuideOverlay::showSalaryHint()
{
    removeSalaryHint();
    hatEff = Global::engine->add(make<Container>());
    hatEff->name = "hatEff";
    hatEff->deaf = true;
    for (const char* const figure : {"courtBack/gztiptxt", "courtBack/gzmtiptxt"})
        if (const std::optional<Rect> place = Spotlight::placeOf(figure))
            hatEff->add(Spotlight::frameAround(*place));
    if (hatEff->count() > 0)
        hatEff->add(Spotlight::arrowAt(hatEff->extent()));
    PadTest::hideChatTag();
}

void GuideOverlay::removeSalaryHint()
{
    takeOff(hatEff);
}

void GuideOverlay::moveHandEff()
{
    removeHandEff();
    handEff = Global::engine->add(art::make("RookieHand"));
    handEff->name = "hand";
    handEff->deaf = true;
    handEff->on(events::frame, this, [this, hand = handEff.get()] {
        hand->visible(Global::main == Global::centerMain && !Spotlight::levelUpPlays() && !isAway());
    });
    sweep();
    handEffId = every(3200, this, [this] { sweep(); });
}

void GuideOverlay::sweep()
{
    const double middle = Global::screeWidth / 2;
    handEff->place(middle + handFrom, handHeight);
    Tween::to(handEff, 3, {.x = middle + handTo}, Ease::sineInOut);
}

void GuideOverlay::removeHandEff()
{
    cancel(handEffId);
    takeOff(handEff);
}

void GuideOverlay::introduce(const std::string& module, const std::string& html, Task dismissed)
{
    takeOff(placePane);
    const Ref<Module> place = RunTime::getInstance().getMod(module);
    if (!place)
        return;
    placePane = place->add(make<SayForm>(html, [this, dismissed] {
        dismissed();
        takeOff(placePane);
    }));
    placePane->name = "placePane";
}

}
