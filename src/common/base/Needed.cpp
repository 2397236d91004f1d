#include "common/base/Needed.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/underWay.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/LoadingBar.h"

Needed::Needed(const Mediator& asker, Task giveUp, std::string giveUpText)
    : asker_(asker)
    , giveUpText_(std::move(giveUpText))
    , giveUp_(std::move(giveUp))
{
    EngineInter::onLost.add(this, [this] { turn_ = nullptr; });
}

void Needed::ask(int service, Value params, Overlay overlay, double patience)
{
    params_ = std::move(params);
    service_ = service;
    patience_ = patience;
    overlay_ = overlay;
    again();
}

void Needed::again()
{
    if (!waiting())
        return;
    turn_ = make<Counted>();
    EngineInter::afterSilence(patience_, turn_.get(), [this] { offerAgain(); });
    // This runs before the answer's handler. What is still awaited after that could not be read.
    const Task answered = [this, time = ++asked_] {
        Loop::post(Callback(this, [this, time] {
            if (asked_ == time)
                offerAgain();
        }));
    };
    if (overlay_ == Overlay::shown)
        LoadingBar::showLoading(false, false);
    asker_.ask(service_, params_, Overlay::none, {this, answered}); // the shell's word about silence would be a second
}

bool Needed::came(int service)
{
    if (service != service_)
        return false;
    forget();
    return true;
}

void Needed::forget()
{
    turn_ = nullptr;
    service_ = 0;
}

void Needed::offerAgain()
{
    turn_ = make<Counted>();
    if (!waiting() || !asker_.facade || !EngineInter::connected())
        return;
    const Task giveUp = [this] {
        const Ref<Needed> alive(this);
        if (!waiting())
            return;
        forget();
        if (giveUp_)
            giveUp_();
    };
    const std::string refusal = refusalOf(service_);
    CommonUIGet::confirmBox(refusal.empty() ? Global::word("netSilent") : refusal, turn_.get(), [this] { again(); },
        {.okText = Global::word("Retry"),
            .cancelText = giveUpText_.empty() ? Global::word("Canel") : giveUpText_,
            .cancel = giveUp,
            .close = giveUp});
}
