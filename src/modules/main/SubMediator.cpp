#include "modules/main/SubMediator.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"

namespace hub {

SubMediator::SubMediator(std::string name, const Ref<MainBack>& view)
    : BaseMediator(std::move(name), view)
    , mainBack(view)
{
}

void SubMediator::ask(int service, Value params, Overlay overlay) const
{
    EngineInter::send(facade, std::move(params), service, {}, overlay == Overlay::shown);
}

void SubMediator::tell(const std::string& module, const std::string& notification, Value body, const std::string& type) const
{
    routeNotification(notification, std::move(body), type, module == "*" ? module : module + "/*");
}

void SubMediator::play(Sound sound) const
{
    tell("Engine", "playPartSound", int(sound));
}

void SubMediator::offerToShare(const std::string& text) const
{
    if (Global::flg == 2 && Global::deviceType == 1)
        tell("Engine", "requestANE", List<Value> {Global::share, text});
}

void SubMediator::notice(const std::string& html, const std::string& okText) const
{
    CommonUIGet::alertPopBox(html, this, [] {}, {.okText = okText});
}

}
