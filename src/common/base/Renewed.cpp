#include "common/base/Renewed.h"

#include "common/base/EngineInter.h"
#include "common/kit/windows/LoadingBar.h"
#include "platform/Uptime.h"

void Renewed::came()
{
    cameAt_ = Uptime::now();
}

bool Renewed::justCame() const
{
    constexpr double moment = 2000;
    return cameAt_ && Uptime::now() - *cameAt_ <= moment;
}

bool Renewed::renew(int service, const Value& params, Task goOn)
{
    if (justCame())
        return false;
    waiting_ = make<Counted>();
    const Task answered = [this, goOn] {
        waiting_ = nullptr;
        if (justCame())
            goOn();
    };
    EngineInter::afterSilence(LoadingBar::patience, waiting_.get(), [this] { waiting_ = nullptr; });
    // This runs before the answer's handler.
    ask_(service, params, {waiting_.get(), [this, answered] { Loop::post(Callback(waiting_.get(), answered)); }});
    return true;
}
