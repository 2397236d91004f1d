#include "common/base/Figures.h"

#include "common/kit/windows/LoadingBar.h"
#include "platform/Uptime.h"

void Figures::came()
{
    cameAt_ = Uptime::now();
}

void Figures::silence()
{
    silentAt_ = Uptime::now();
}

bool Figures::fresh() const
{
    constexpr double minute = 60'000;
    return cameAt_ > silentAt_ && Uptime::now() - cameAt_ <= minute;
}

bool Figures::renew(int service, const Value& params, Task goOn)
{
    if (fresh())
        return false;
    waiting_ = make<Counted>();
    const Task answered = [this, goOn] {
        waiting_ = nullptr;
        if (fresh())
            goOn();
    };
    later(LoadingBar::patience, waiting_.get(), [this] { waiting_ = nullptr; });
    // This runs before the answer's handler.
    ask_(service, params, {waiting_.get(), [this, answered] { Loop::post(Callback(waiting_.get(), answered)); }});
    return true;
}
