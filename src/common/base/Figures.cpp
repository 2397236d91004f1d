#include "common/base/Figures.h"

#include "platform/Uptime.h"

void Figures::came()
{
    cameAt_ = Uptime::now();
}

bool Figures::renew(int service, const Value& params, Task goOn)
{
    constexpr double fresh = 60'000;
    if (Uptime::now() - cameAt_ <= fresh)
        return false;
    came(); // when no answer comes, he goes on with what there is
    const auto heard = [room = &room_, goOn] { Loop::post(Callback(room, goOn)); };
    room_.ask(service, params, Answer(&room_, heard));
    return true;
}
