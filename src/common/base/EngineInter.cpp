#include "common/base/EngineInter.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/ModuleOf.h"
#include "common/base/SocketVO.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/kit/windows/belowClubBar.h"
#include "common/util/LoaderUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "platform/Text.h"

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

}

// --- Requests -------------------------------------------------------------------------------------------------------

void EngineInter::send(const Ref<Facade>& facade, Value params, RequestType type, Answer callback, bool showLoading)
{
    if (!facade)
        return;
    if (showLoading)
        LoadingBar::showLoading(false, false);
    params.set("version", Global::versionCode);
    const Ref<SocketVO> asked = request(facade, params, type, std::move(callback),
        [](const std::string& value) { return text::replaced(text::replaced(value, Constants::KEY, ""), "=", "＝"); });
    asked->overlay = showLoading;
    asked->awaited = (showLoading || type.spends) && Constants::isQuestion(type.service);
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

// --- Panels ---------------------------------------------------------------------------------------------------------

bool EngineInter::canOpen(const std::string& module)
{
    if (moduleExists(module) || checkModule(module))
        return true;
    CommonUIGet::alertBox(Global::word("noSuchRoom"));
    return false;
}

bool EngineInter::openPanel(const std::string& name, const PanelOptions& options)
{
    if (!canOpen(name))
        return false;
    const bool belowClubBar = name == "Shop" || name == "Prop" || name == "Task";
    LoaderUtil::loadModule(name, nullptr, [&](const Ref<Module>& module) {
        ObjUtil::addMC(options.in ? Ref(options.in) : Global::main, module,
            {.sound = !options.silent, .x = 0, .y = belowClubBar ? clubBarStrip : 0});
    });
    return true;
}

void EngineInter::openPanelAndTell(
    const std::string& name, const std::string& notification, const Value& body, const PanelOptions& options)
{
    if (openPanel(name, options) && !notification.empty())
        tell(name, notification, body);
}

bool EngineInter::closeModule(const std::string& name)
{
    return RunTime::getInstance().removeModule(name);
}

bool EngineInter::checkModule(const std::string& name)
{
    return RunTime::getInstance().hasModule(name);
}
