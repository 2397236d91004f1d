#include "modules/main/SubMediator.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"

namespace hub {

SubMediator::SubMediator(std::string name, const Ref<MainBack>& view)
    : Mediator(std::move(name), view, "Main")
    , mainBack(view)
{
}

void SubMediator::play(Sound sound) const
{
    tell("Engine", "playPartSound", int(sound));
}

void SubMediator::offerToShare(const std::string& text) const
{
    if (Global::flg == channel::nd91 && Global::deviceType == device::ios)
        tell("Engine", "requestANE", List<Value> {Global::share, text});
}

void SubMediator::notice(const std::string& html, const std::string& okText) const
{
    CommonUIGet::alertPopBox(html, this, [] {}, {.okText = okText});
}

}
