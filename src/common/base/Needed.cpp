#include "common/base/Needed.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/kit/windows/PopBox.h"
#include "engine/link/SocketProxy.h"

void Needed::ask(Value params, int service, double patience, bool showLoading)
{
    params_ = std::move(params);
    service_ = service;
    patience_ = patience;
    showLoading_ = showLoading;
    again();
}

void Needed::again()
{
    if (!waiting())
        return;
    cancel(timer_);
    offered_ = false;
    wait(patience_);
    // This runs before the answer's handler. What is still awaited after that could not be read.
    const Task answered = [self = Weak<Needed>(this), time = ++asked_] {
        Loop::post([self, time] {
            if (const Ref<Needed> here = self.lock(); here && here->asked_ == time)
                here->offerAgain();
        });
    };
    EngineInter::send(asker_.facade, params_, service_, answered, showLoading_);
}

// On a slow link the answer may take longer, as long as it comes.
void Needed::wait(double milliseconds)
{
    timer_ = later(milliseconds, [this] {
        const Ref<SocketProxy> link = SocketProxy::getInstance();
        const double left = patience_ - link->silence();
        link->amidAnswer() && left > 0 ? wait(left) : offerAgain();
    });
}

bool Needed::came(int service)
{
    if (service != service_)
        return false;
    if (offered_)
        PopBox::closePop();
    forget();
    return true;
}

void Needed::forget()
{
    cancel(timer_);
    timer_ = 0;
    service_ = 0;
    offered_ = false;
}

void Needed::offerAgain()
{
    cancel(timer_);
    if (!waiting() || !SocketProxy::getInstance()->connected())
        return;
    offered_ = true;
    const Weak<Needed> self(this);
    const Task retry = [self] {
        if (const Ref<Needed> here = self.lock())
            here->again();
    };
    const Task giveUp = [self] {
        const Ref<Needed> here = self.lock();
        if (!here || !here->waiting())
            return;
        here->forget();
        here->giveUp_();
    };
    CommonUIGet::alertPopBox(Global::word("netSilent"), 1, 2, retry, giveUp, Global::word("Retry"), giveUpText_, giveUp);
}
