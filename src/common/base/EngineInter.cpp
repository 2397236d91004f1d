#include "common/base/EngineInter.h"

#include "common/ConstantNames.h"
#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/ModuleOf.h"
#include "common/base/SocketVO.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/RookieConst.h"
#include "common/util/LoaderUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "display/Art.h"
#include "display/Letters.h"
#include "engine/PadTest.h"
#include "platform/Text.h"
#include "records/club.h"

namespace {

using Clean = std::string (*)(const std::string& value);

Ref<SocketVO> request(const Ref<Facade>& facade, const Value& params, RequestType type, Answer callback, Clean clean)
{
    std::vector<std::string> pairs;
    const Ref<Table> fields = params.table();
    for (const auto& [key, value] : *fields)
        pairs.push_back(key + "=" + clean(value.text()));
    const Ref<SocketVO> asked = make<SocketVO>();
    asked->str = text::join(pairs, Constants::KEY);
    asked->service = type.service;
    asked->spends = type.spends;
    asked->callBack = std::move(callback);
    asked->moduleName = facade->applicationName();
    asked->params = params;
    return asked;
}

// A server may name a module that this client does not have: the manager is told, and stays where he is.
bool isThere(const std::string& module)
{
    if (moduleExists(module) || EngineInter::checkModule(module))
        return true;
    CommonUIGet::alertBox(Global::word("noSuchRoom"));
    return false;
}

// Only a swap is taken to where the manager is: the other club waits for him.
void place(const Ref<Module>& module, const std::string& name)
{
    if (name == "City" || name == "Office" || name == "Court")
        Global::centerMain->insert(module, 0);
    else
        (name == "Swap" ? Global::main : Global::centerMain)->add(module);
}

void openMatch(const Ref<Module>& match, Callback callback, bool preoPK)
{
    if (EngineInter::curBigModule == "Npc" && Global::myTeamInfo && Global::myTeamInfo->helpStep > RookieConst::useProp)
        EngineInter::closeBigModule("Npc");
    RookieConst::inPkModule = true;
    PadTest::addPK(match, callback ? Task(callback) : Task(), preoPK);
}

bool isOpen(const std::string& name, const Weak<Module>& module)
{
    const Ref<Module> open = RunTime::getInstance().getMod(name);
    return open && open == module.lock();
}

// Modules that lie over the match close with it. A swap goes on, and a window that its module keeps must stay whole.
void clearMatchPanel()
{
    const Ref<Module> match = RunTime::getInstance().getMod("Pk");
    if (!match)
        return;
    for (const Ref<DisplayObject>& window : match->children()) {
        const Ref<Module> module = window.as<Module>();
        if (module && module->moduleName() == "Swap")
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
        if (callback)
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

// In a draft, at a swap, or in a team room whose match is still to come: leaving for the city would cost him the seat.
bool holdsSeat()
{
    if (EngineInter::curBigModule != "PkHall")
        return EngineInter::curBigModule == "Swap" || EngineInter::curBigModule == "Draft";
    const Ref<Module> hall = RunTime::getInstance().getMod("PkHall");
    const Ref<Container> back = hall ? hall->find("pkHallBack").as<Container>() : nullptr;
    return back && back->find("CombinationRoom") && !(Global::isPkNow && Global::pkType == ConstantNames::Group_Pk);
}

// Where the manager goes when the trading room closes.
void leaveSwap()
{
    const std::string back = EngineInter::preBigModule;
    if (back == "Draft" || back == "VireoTeam" || back == "Swap")
        EngineInter::tell("Main", "showModule", {}, "City");
    else if (back == "WpGame")
        EngineInter::openAndTell(back, "initWpGameHall");
    else if (back == "PkHall")
        EngineInter::openAndTell(back, "showPkTableList");
    else
        EngineInter::openBigModule(back);
}

}

// --- Requests -------------------------------------------------------------------------------------------------------

void EngineInter::send(const Ref<Facade>& facade, Value params, RequestType type, Answer callback, bool showLoading)
{
    if (!facade)
        return;
    if (showLoading)
        LoadingBar::showLoading(false, false);
    params.set("version", Global::versionCode);
    const Ref<SocketVO> asked = request(facade, params, type, std::move(callback), [](const std::string& value) {
        return text::replaced(text::replaced(value, Constants::KEY, ""), "=", "＝");
    });
    asked->awaited = showLoading || type.spends;
    std::erase_if(asked->str, [](char character) { return character == '\r' || character == '\n'; });
    facade->routeNotification(Global::SOCKETEVENT, asked, {}, "Engine/*");
}

void EngineInter::sendEngine(const Ref<Facade>& facade, Value params, int service, Answer callback, bool showLoading)
{
    if (showLoading)
        LoadingBar::showLoading();
    const Clean asItIs = [](const std::string& value) { return value; };
    facade->sendNotification(Global::SOCKETEVENT, request(facade, params, service, std::move(callback), asItIs));
}

void EngineInter::sendAs(const std::string& module, Value params, RequestType type, Answer callback, bool showLoading)
{
    if (const Ref<Module> open = RunTime::getInstance().getMod(module))
        send(open->facade(), std::move(params), type, std::move(callback), showLoading);
}

void EngineInter::tell(const std::string& module, const std::string& notification, const Value& body, const std::string& type)
{
    ::tell(module, notification, body, type);
}

// --- Panels ---------------------------------------------------------------------------------------------------------

bool EngineInter::openPanel(const std::string& name, const PanelOptions& options)
{
    if (!isThere(name))
        return false;
    LoaderUtil::loadModule(name, nullptr, [&](const Ref<Module>& module) {
        ObjUtil::addMC(options.in ? Ref(options.in) : Global::main, module, false, !options.silent, 0, options.y);
    });
    return true;
}

// --- Big modules ----------------------------------------------------------------------------------------------------

void EngineInter::openBigModule(const std::string& name, Callback callback, bool preoPK)
{
    if (!isThere(text::upperFirst(name)))
        return;
    auto& libraries = RunTime::getInstance().artLibraryMap;
    if (name != "Office" || libraries.contains("Office"))
        return openBigModule2(name, std::move(callback), preoPK);
    art::load("office", [=, &libraries](bool good) {
        if (!good)
            return;
        libraries["Office"] = "Office";
        openBigModule2(name, callback, preoPK);
    });
}

void EngineInter::openBigModule2(const std::string& anyName, Callback callback, bool preoPK)
{
    const std::string name = text::upperFirst(anyName);
    LoaderUtil::loadModule(name, nullptr, [&](const Ref<Module>& module) {
        if (name == "Pk")
            return openMatch(module, callback, preoPK);
        for (const std::string& other : Constants::bigModule)
            if (other != name && other != "Pk")
                closeModule(other);
        RookieConst::inPkModule = false;
        preBigModule = std::exchange(curBigModule, name);
        place(module, name);
        tell("Main", "changeBigModule", name);
        if (callback)
            callback();
    }, true);
}

void EngineInter::openAndTell(const std::string& bigModule, const std::string& notification, const Value& body)
{
    openBigModule(bigModule, {nullptr, [=] { tell(bigModule, notification, body); }});
}

void EngineInter::closeBigModule(const std::string& name, Callback callback, bool nextPK)
{
    // A look at a match costs no seat. What he opened from the city brings up no menu for a room that he left before.
    const bool match = name == "Pk", seated = holdsSeat();
    const bool stays = (match && seated) || curBigModule == "City";
    if (!match && curBigModule == "Swap")
        leaveSwap();
    else if (!match || !seated)
        tell("Main", "showModule", {}, "City");
    if (!stays && (preBigModule == "WpGame" || preBigModule == "Npc"))
        tell("City", "openGameHall");
    if (callback)
        callback();
    laterAnyway(100, [=, left = Weak<Module>(RunTime::getInstance().getMod(name))] {
        if (name == "Pk")
            closeMatch(left, callback, nextPK);
        else if (isOpen(name, left)) // not one that has opened since
            closeModule(name);
    });
}

bool EngineInter::closeModule(const std::string& name)
{
    return RunTime::getInstance().removeModule(name);
}

bool EngineInter::checkModule(const std::string& name)
{
    return RunTime::getInstance().hasModule(name);
}

void EngineInter::init()
{
    preBigModule.clear();
    curBigModule.clear();
}
