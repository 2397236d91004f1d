#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/RookieConst.h"
#include "common/util/LoaderUtil.h"
#include "common/util/RunTime.h"
#include "display/Art.h"
#include "display/Letters.h"
#include "engine/PadTest.h"
#include "platform/Text.h"
#include "records/club.h"

namespace {

const BigModule& current()
{
    return Constants::bigModuleOf(EngineInter::curBigModule);
}

void place(const Ref<Module>& module, BigModule::Place where)
{
    if (where == BigModule::scenery)
        Global::centerMain->insert(module, 0);
    else
        (where == BigModule::inView ? Global::main : Global::centerMain)->add(module);
}

void openMatch(const Ref<Module>& match, Callback callback, bool preoPK)
{
    if (current().yieldsToMatch && Global::myTeamInfo && Global::myTeamInfo->helpStep > RookieConst::useProp)
        EngineInter::closeBigModule(EngineInter::curBigModule);
    RookieConst::inPkModule = true;
    PadTest::addPK(match, callback, preoPK);
}

bool isOpen(const std::string& name, const Weak<Module>& module)
{
    const Ref<Module> open = RunTime::getInstance().getMod(name);
    return open && open == module.lock();
}

// Modules that lie over the match close with it, but for one that outlasts it. A window that its module keeps must stay whole.
void clearMatchPanel()
{
    const Ref<Module> match = RunTime::getInstance().getMod("Pk");
    if (!match)
        return;
    for (const Ref<DisplayObject>& window : match->children()) {
        const Ref<Module> module = window.as<Module>();
        if (module && Constants::bigModuleOf(module->moduleName()).place == BigModule::inView)
            Global::centerMain->add(module);
        else if (!module && window->name != "pkBack")
            window->leave();
    }
}

// Another closing may have been under way, and the next match be there already: that one stays.
void closeMatch(const Weak<Module>& left, Callback callback, bool nextPK)
{
    const Task close = [left, callback] {
        if (isOpen("Pk", left))
            EngineInter::closeModule("Pk");
        callback();
    };
    if (!isOpen("Pk", left))
        return close();
    Global::RFightPk = false;
    clearMatchPanel();
    if (nextPK)
        close();
    else
        PadTest::exitPK([close] {
            PadTest::whenStill([close] {
                RookieConst::inPkModule = false;
                close();
                laterAnyway(0, letters::forget);
            });
        });
}

Ref<Module> currentRoom()
{
    return RunTime::getInstance().getMod(EngineInter::curBigModule);
}

Weak<Module> leaving; // by its own exit: it closes in a moment

// What the manager is asked before that module takes the place of his room; "" when he may go.
std::string questionBefore(const std::string& next)
{
    const Ref<Module> room = currentRoom();
    const bool free = !room || room == leaving.lock() || next == "Pk" || next == EngineInter::curBigModule;
    return free ? "" : room->leavingAsks().value_or("");
}

// A room that closes before he has answered keeps him no longer.
void askToLeave(const std::string& question, const Task& open, const Invitation& by)
{
    const Ref<Module> room = currentRoom();
    const auto answered = std::make_shared<bool>(false);
    const Callback declined(by.host, by.declined);
    const Task go = [=] {
        *answered = true;
        open();
    };
    const Task stay = [=] {
        *answered = true;
        declined();
    };
    CommonUIGet::confirmBox(by.reason + question, by.host ? by.host : room.get(), go, {.cancel = stay, .close = stay});
    room->on(events::removed, [=, name = room->moduleName()] {
        later(0, nullptr, [=] {
            const bool over = *answered || declined.orphaned(), loggedOut = EngineInter::curBigModule.empty();
            if (!over && !loggedOut && !EngineInter::checkModule(name))
                EngineInter::hasSeat() ? stay() : go();
        });
    });
}

void openWithArt(const std::string& name, const Callback& callback, bool preoPK)
{
    auto& libraries = RunTime::getInstance().artLibraryMap;
    if (!Constants::bigModuleOf(name).artFirst || libraries.contains(name))
        return EngineInter::openBigModule2(name, callback, preoPK);
    art::load(text::lowerFirst(name), [=, &libraries](bool good) {
        if (!good)
            return;
        libraries[name] = name;
        EngineInter::openBigModule2(name, callback, preoPK);
    });
}

void toCity()
{
    tell("Main", "showModule", {}, "City");
}

void toRoomBefore()
{
    const BigModule& back = Constants::bigModuleOf(EngineInter::preBigModule);
    if (!back.opensAgain)
        toCity();
    else if (!back.firstPage.empty())
        EngineInter::openAndTell(back.name, back.firstPage);
    else
        EngineInter::openBigModule(EngineInter::preBigModule);
}

}

void EngineInter::openBigModule(const std::string& name, Callback callback, bool preoPK, const Invitation& by)
{
    if (!canOpen(text::upperFirst(name)))
        return;
    const Task open = [=] { openWithArt(name, callback, preoPK); };
    const std::string question = questionBefore(text::upperFirst(name));
    question.empty() ? open() : askToLeave(question, open, by);
}

void EngineInter::openBigModule2(const std::string& anyName, Callback callback, bool preoPK)
{
    const std::string name = text::upperFirst(anyName);
    LoaderUtil::loadModule(name, nullptr, [&](const Ref<Module>& module) {
        if (name == "Pk")
            return openMatch(module, callback, preoPK);
        for (const BigModule& other : Constants::bigModule)
            if (other.name != name && other.name != "Pk")
                closeModule(other.name);
        RookieConst::inPkModule = false;
        preBigModule = std::exchange(curBigModule, name);
        place(module, current().place);
        tell("Main", "changeBigModule", name);
        callback();
    });
}

void EngineInter::openAndTell(const std::string& bigModule, const std::string& notification, const Value& body)
{
    openBigModule(bigModule, {nullptr, [=] { tell(bigModule, notification, body); }});
}

void EngineInter::closeBigModule(const std::string& anyName, Callback callback, bool nextPK)
{
    const std::string name = anyName; // it may be curBigModule itself, which changes here
    leaving = RunTime::getInstance().getMod(name);
    // A look at a match costs no seat. What he opened from the city brings up no menu for a room that he left before.
    const bool match = name == "Pk", seated = holdsSeat();
    const bool stays = (match && seated) || curBigModule == "City";
    if (!match && current().leadsBack)
        toRoomBefore();
    else if (!match || !seated)
        toCity();
    if (!stays && Constants::bigModuleOf(preBigModule).modesMenu == BigModule::returns)
        tell("City", "openGameHall");
    callback();
    laterAnyway(100, [=, left = leaving] {
        if (name == "Pk")
            closeMatch(left, callback, nextPK);
        else if (isOpen(name, left)) // not one that has opened since
            closeModule(name);
    });
}

bool EngineInter::hasSeat()
{
    const Ref<Module> room = currentRoom();
    return room && room->leavingAsks();
}

bool EngineInter::holdsSeat()
{
    const Ref<Module> room = currentRoom();
    return room && room->holdsSeat();
}

void EngineInter::init()
{
    preBigModule.clear();
    curBigModule.clear();
}
