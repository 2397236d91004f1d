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
    wait(LoadingBar::patience);
    // This runs before the answer's handler.
    ask_(service, params, {waiting_.get(), [this, answered] { Loop::post(Callback(waiting_.get(), answered)); }});
    return true;
}

// On a slow link the answer may take longer, as long as it comes.
void Renewed::wait(double milliseconds)
{
    later(milliseconds, waiting_.get(), [this] {
        const double left = EngineInter::patienceLeft(LoadingBar::patience);
        left > 0 ? wait(left) : void(waiting_ = nullptr);
    });
}
