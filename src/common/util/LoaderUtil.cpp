#include "common/util/LoaderUtil.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/ModuleOf.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/util/RunTime.h"
#include "platform/Files.h"
#include "platform/Http.h"
#include "platform/Text.h"

namespace {

http::Done answer(LoaderUtil::Reply callBack, bool showsLoading, LoaderUtil::Failed failed)
{
    if (showsLoading)
        LoadingBar::showLoading(false);
    return [=](const http::Reply& reply) {
        if (reply.good || showsLoading)
            LoadingBar::closeLoading();
        if (reply.good && callBack)
            callBack(reply.body);
        else if (!reply.good && failed)
            failed(reply.problem);
    };
}

}

void LoaderUtil::loadModule(const std::string& name, const Ref<Container>& parent, Ready onComplete, bool noAdd)
{
    createModule(text::lowerFirst(name), [&](Ref<Module> module) {
        if (parent && !noAdd)
            parent->add(module);
        if (onComplete)
            onComplete(module);
    });
}

void LoaderUtil::createModule(const std::string& name, Ready callback)
{
    RunTime& open = RunTime::getInstance();
    const std::string key = text::upperFirst(name);
    Ref<Module> module = open.getMod(key);
    if (!module) {
        module = makeModule(key);
        if (!module)
            return;
        module->connect(Constants::applicationRouter, Constants::defaultRouteAddress);
        open.addModule(key, module);
    }
    if (callback)
        callback(module);
}

void LoaderUtil::httpReq(const std::string& name, Reply callBack, bool isrand, bool showLoading, Failed failed)
{
    const http::Done done = answer(std::move(callBack), showLoading, std::move(failed));
    if (name.find("://") != name.npos) {
        http::get(name, isrand ? Value {{"Random", Clock::date()}} : Value(), done);
        return;
    }
    Loop::post([=] {
        const std::optional<std::string> file = files::read(files::application(name));
        done({file.has_value(), 0, file.value_or(""), "the file " + name + " cannot be read"});
    });
}

void LoaderUtil::postReq(const std::string& url, Value params, Reply callBack, bool showLoading, Failed failed)
{
    params.set("flg", Global::flg);
    params.set("devicetype", Global::deviceType);
    http::post(url, params, answer(std::move(callBack), showLoading, std::move(failed)));
}
