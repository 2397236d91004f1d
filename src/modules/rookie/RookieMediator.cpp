#include "modules/rookie/RookieMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/RookieConst.h"
#include "common/util/Cookie.h"
#include "common/util/matchIsShown.h"
#include "modules/rookie/GuideScript.h"
#include "modules/rookie/RingGuide.h"
#include "platform/Text.h"
#include "records/club.h"

namespace rookie {

using R = RookieConst;

namespace {

constexpr int unguidedFromLevel = 3, lastGuidedLevel = 13, placesFromLevel = 6;

// The row that is left only from a club level on.
const std::map<int, int> gates = {{R::pk2, R::upGrade6}, {R::draft, R::upGrade7}, {R::level7, R::upGrade9},
    {R::change, R::upGrade11}, {R::level11, R::upGrade13}};

}

RookieMediator::RookieMediator(const Ref<View>& view)
    : Mediator("rookieMediator", view, "Rookie")
    , overlay(make<GuideOverlay>(GuideOverlay::Acts {.sayOk = Callback(this, [this] { respondToSayOk(); }),
          .answered = Callback(this, [this] { answered(); }),
          .giftTaken = Callback(this, [this] { advance(); }),
          .stuck = [this](const std::string& why) { passOver(why); },
          .unanswered = [this](const Counted* offer) { offerAgain(offer); },
          .astray = [this] { tryAgain(); }}))
{
    hears(Service::PASSNEW, "passNew", &RookieMediator::respondToPassNew);
    on("cityShows", &RookieMediator::respondToCityShows);
    on("go", &RookieMediator::respondToGo);
    on("clear", &RookieMediator::respondToClear);
    on("sayOk", &RookieMediator::respondToSayOk);
    on("place", &RookieMediator::respondToPlace);
    on("npc", &RookieMediator::respondToNpc);
    on("feed", &RookieMediator::respondToFeed);
    on("removeEff", &RookieMediator::respondToRemoveEff);
}

void RookieMediator::onRegister()
{
    const Ref<GuideScript> script = make<GuideScript>(*this);
    facade->registerMediator(script);
    facade->registerMediator(make<RingGuide>(*this));
    R::rookieStep = 100;
    TeamData& club = *Global::myTeamInfo;
    if (club.grade > lastGuidedLevel || (club.helpStep == 0 && club.grade >= unguidedFromLevel))
        club.helpStep = R::level13;
    if (club.helpStep < R::level13)
        rookieArr = script->rows();
}

void RookieMediator::onRemove()
{
    overlay->clearAll();
}

// --- From step to step ----------------------------------------------------------------------------------------------

// The hub says so each time. The first row after a login comes at once; what waits for a level is tried again.
void RookieMediator::respondToCityShows()
{
    tell("City", "openBtn"); // a new level may have brought a building
    const int step = R::step();
    if (Global::isPkNow) {
        if (step <= R::useProp)
            later(200, this, [] {
                if (Global::main != Global::pkMain) // or he sees it already
                    tell("Main", "viewPk", Global::myTeamId);
            });
        return;
    }
    const bool isFirst = !std::exchange(begun_, true);
    if (step >= R::pk && step <= R::useProp)
        later(500, this, [this] {
            const bool isAhead = R::step() == R::pk && R::rookieMask; // the way to his match is shown again after a table
            if (isAhead || R::step() > R::useProp)
                return;
            Global::myTeamInfo->helpStep = R::useProp; // it is over
            respondToGo({});
        });
    else if (isFirst)
        respondToGo({});
    else if (gates.contains(step))
        later(800, this, [this] { // a step that is on the screen waits at no gate, nor does the guide's draft
            if (!R::rookieMask && !EngineInter::checkModule("Draft"))
                respondToGo({});
        });
}

void RookieMediator::respondToGo(Value body)
{
    if (RingGuide::runs() || closing_ || waitsForCity() || isElsewhere())
        return;
    if (body["back"].truth() && curVO)
        goBack();
    else
        advance();
}

// A table, or a match before the guide's own, has called him away from a row. What begins and closes there concerns no lesson.
bool RookieMediator::isElsewhere() const
{
    return running_ && (matchIsShown() ? R::step() < R::question2 : overlay->isAway());
}

// What a new level has brought is shown when he comes to the city, and calls him away from no other room.
bool RookieMediator::waitsForCity() const
{
    return !running_ && gates.contains(R::step()) && EngineInter::curBigModule != "City";
}

void RookieMediator::advance()
{
    overlay->clearGuide();
    overlay->removeSalaryHint();
    if (rookieArr.empty())
        return;
    // A guided match that ends early takes the step along, and what was left of the row is void. So is the way to a match once
    // he plays one, also another club's.
    const bool hasMatch = R::step() == R::pk && matchIsShown();
    if (running_ && curVO->id == R::step() && !hasMatch && _curIndex < stepArr.size())
        return doGuide(stepArr[_curIndex++]);
    running_ = false;
    if (curVO)
        respondToSave();
    const bool wasFree = shown_.type == RookieVO::arrowOnly; // he waits at his table now, or is on his way to another room
    if (!(wasFree && waitsForCity()) && respondToNext())
        startGuide();
}

// A screen was closed before its step was done.
void RookieMediator::goBack()
{
    if (!running_ || !R::rookieMask)
        return;
    if (_curIndex > 1)
        doGuide(stepArr[_curIndex - 1]);
    else
        startGuide();
}

void RookieMediator::respondToSave()
{
    if (hasSend.insert(R::step()).second)
        ask(Service::GUIDE, {{"step", R::step()}}, Overlay::none);
}

// A step that is no row leads to the first one.
bool RookieMediator::respondToNext()
{
    if (!gateIsOpen())
        return false;
    leaveRow(R::step());
    const auto left = std::ranges::find(rookieArr, R::step(), &RookieVO::id);
    const auto next = left == rookieArr.end() ? rookieArr.begin() : left + 1;
    if (next == rookieArr.end())
        return false;
    curVO = &*next;
    Global::myTeamInfo->helpStep = next->id;
    return true;
}

bool RookieMediator::gateIsOpen()
{
    const int step = R::step();
    if (step >= R::pk && step < R::useProp)
        return matchIsShown() && Global::isPkNow;
    if (step == R::useProp)
        return !Global::isPkNow;
    if (step == R::question2 && Global::isPkNow)
        Global::myTeamInfo->helpStep = R::pk;
    return !gates.contains(step) || Global::myTeamInfo->grade >= gates.at(step);
}

// Sets the scene for the next row; also after a new login, which begins in the city.
void RookieMediator::leaveRow(int step)
{
    switch (step) {
    case R::openCourt:
    case R::hat:
    case R::playerLevel:
    case R::firePlayer:
        return EngineInter::openBigModule("Court");
    case R::scouts:
        return EngineInter::openBigModule("Court", Callback(this, [this] { overlay->showSalaryHint(); }));
    case R::useProp:
        if (EngineInter::checkModule("Pk")) {
            tell("Main", "closeAllBaseMc");
            tell("Friend", "closeChatPane");
            tell("Friend", "closeFriend");
        }
        EngineInter::closeModule("Task"); // its entry would close an open board
        return tell("Main", "showModule", {}, "Task");
    case R::taskAward5:
    case R::level5:
    case R::takeOnEqu:
        return tell("Main", "showModule", {}, "Office");
    case R::draft:
        tell("Main", "showFirstActivity"); // she points at it, and he may have pushed the row aside
        return backToCity();
    case R::changeTalent:
    case R::level7:
        return backToCity();
    case R::level6:
    case R::level9:
        return toTheStreet();
    case R::strong:
        return tell("Main", "showModule", {}, "Equ");
    default:
        return;
    }
}

void RookieMediator::startGuide()
{
    running_ = true;
    stepArr.clear();
    _curIndex = 0;
    resume_ = {};
    doGuide(*curVO);
}

void RookieMediator::doGuide(const RookieVO& step)
{
    shown_ = step;
    shown_.word = text::replaced(step.word, "#player", text::escaped(R::playerName));
    overlay->doGuide(shown_);
}

void RookieMediator::respondToSayOk()
{
    if (RingGuide::runs() || !R::rookieMask)
        return;
    const RookieVO said = shown_;
    if (said.hole.empty() && said.callBack)
        said.callBack();
    if (said.type == RookieVO::speech)
        advance();
}

void RookieMediator::answered()
{
    if (R::step() == R::question2) {
        EngineInter::closeModule("Tactical");
        EngineInter::openBigModule("City");
    }
    advance();
}

// The answer that would bring the control stays out.
void RookieMediator::offerAgain(const Counted* offer)
{
    const Task again = Callback(this, [this] { tryAgain(); });
    CommonUIGet::confirmBox(Global::word("netSilent"), offer, again,
        {.okText = Global::word("Retry"),
            .cancelText = w("goOn"),
            .cancel = Callback(this, [this] { passOver("no answer came"); }),
            .close = again});
}

// The whole row, from its scene on, so that its modules ask anew. But its last step does not need that when it is only her
// words, or what the guide does itself.
void RookieMediator::tryAgain()
{
    if (RingGuide::runs())
        return doGuide(RookieVO(shown_));
    const bool last = _curIndex > 0 && _curIndex == stepArr.size();
    if (last && shown_.callBack)
        return Task(shown_.callBack)();
    if (last && shown_.hole.empty())
        return;
    if (!running_ || (Global::isPkNow && R::step() <= R::useProp))
        return goBack();
    backToCity();
    if (resume_) {
        stepArr.resize(_curIndex);
        return Task(resume_)();
    }
    if (curVO != &rookieArr.front())
        leaveRow(std::prev(curVO)->id);
    startGuide();
}

// What is left of the row builds on this step, and goes with it.
void RookieMediator::passOver(const std::string& why)
{
    report("The guide passes over step " + std::to_string(R::step()) + ": " + why);
    if (RingGuide::runs())
        return RingGuide::end();
    overlay->removeHandEff();
    stepArr.clear();
    closeWindows();
    if (!EngineInter::checkModule(EngineInter::curBigModule)) // a draft may be the room that he was in
        EngineInter::openBigModule("City");
    advance();
}

void RookieMediator::closeWindows()
{
    closing_ = true;
    if (Global::main == Global::centerMain)
        tell("Main", "closeAllBaseMc");
    for (const char* const panel : {"Task", "NoviceBag", "Act", "ActiveInfo", "Scouts", "Draft", "Equ", "TrainingCamp"})
        EngineInter::closeModule(panel);
    tell("City", "closeGameHall");
    closing_ = false;
}

void RookieMediator::append(const Steps& steps)
{
    if (running_)
        stepArr.insert(stepArr.end(), steps.begin(), steps.end());
}

void RookieMediator::goOnWith(const Steps& steps)
{
    if (!running_ || isElsewhere())
        return;
    append(steps);
    advance();
}

void RookieMediator::resumesWith(Task scene)
{
    resume_ = std::move(scene);
}

void RookieMediator::respondToClear()
{
    if (!isElsewhere())
        overlay->clearGuide();
}

void RookieMediator::respondToPassNew()
{
    Global::myTeamInfo->helpStep = R::strong;
    curVO = nullptr;
    running_ = false;
    rookieArr.clear();
    overlay->clearAll();
}

// --- The other modules ----------------------------------------------------------------------------------------------

void RookieMediator::backToCity()
{
    closeWindows();
    EngineInter::openBigModule("City");
}

void RookieMediator::toTheStreet()
{
    overlay->moveHandEff();
    backToCity();
    tell("City", "openBtn"); // the level that brings the building may have come while the city showed
    tell("City", "setPos");
    later(1000, this, [] { tell("City", "closeGameHall"); });
}

// --- Beside the rows ------------------------------------------------------------------------------------------------

void RookieMediator::respondToPlace(Value, const std::string& module)
{
    const Ref<Cookie> cook = make<Cookie>();
    if (cook->isCookieExist("rookie_place_" + module) || Global::myTeamInfo->grade < placesFromLevel)
        return;
    if (!cook->isCookieExist(module))
        overlay->introduce(module, w(module + "Word"), [module] { make<Cookie>()->putCookies(module, "1"); });
    cook->putCookies("rookie_place_" + module, true);
}

void RookieMediator::respondToNpc()
{
    if (const Ref<Cookie> cook = make<Cookie>(); !cook->isCookieExist("rookie_npc"))
        cook->putCookies("rookie_npc", true);
}

void RookieMediator::respondToFeed(Value, const std::string& opponent)
{
    if (Global::flg == channel::nd91 && Global::deviceType == device::ios)
        tell("Engine", "requestANE", List<Value> {Global::share, w("pkFeed", opponent)});
}

// After a drag that did not reach the building the hand shows once more how.
void RookieMediator::respondToRemoveEff()
{
    constexpr double toSeeWhereHeIs = 2500;
    overlay->removeHandEff();
    later(toSeeWhereHeIs, this, [this] {
        if (R::rookieMask && shown_.drag)
            overlay->moveHandEff();
    });
}

}
