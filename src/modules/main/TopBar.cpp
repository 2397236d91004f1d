#include "modules/main/TopBar.h"

#include "common/kit/CommonUIGet.h"
#include "modules/main/CircleBar.h"
#include "modules/main/askToLeave.h"
#include "modules/main/showModule.h"

namespace hub {

namespace {

constexpr double growSeconds = 0.2;

}

TopBar::TopBar()
    : veil_(add(CommonUIGet::getNewModeBack(0x040a14, 0.55)))
    , ui_(add(make<View>("Main_TopBar", "Main")))
{
    name = "topBar";
    veil_->on(events::click, [this] { switchState(); });
    const Ref<Clip> back = ui_->onTap("back", [this] { switchState(); });
    const std::vector<Ref<DisplayObject>> buttons {
        ui_->onTap("exit", askToLeave),
        ui_->onTap("service", [] { showModule("GameServices"); }),
        ui_->onTap("sys", [] { showModule("GameManage"); }),
        ui_->onTap("money", [] { showModule("BuyTicket"); }),
    };
    for (const Ref<DisplayObject>& button : buttons)
        ui_->write(button->name + "/txt", ui_->w("menu_" + button->name));

    const Ref<CircleBar> circle = ui_->add(make<CircleBar>());
    circle->add(ui_->part("ring"));
    circle->setElement(buttons);
    circle->add(back);
}

void TopBar::switchState()
{
    if (growing_ && growing_->running())
        return;
    const bool opens = !parent();
    if (opens) {
        Global::main->add(Ref(this));
        grow(0);
    }
    growing_ = Tween::number(
        this, !opens, opens, growSeconds, [this](double share) { grow(share); }, opens ? Ease::backOut : Ease::quadIn,
        [this, opens] {
            if (!opens)
                leave();
        });
}

void TopBar::dismiss()
{
    if (growing_)
        growing_->stop();
    leave();
}

void TopBar::grow(double share)
{
    veil_->alpha(std::min(share, 1.0));
    ui_->scale(share);
    ui_->place(std::floor((Global::mainWidth - ui_->width()) / 2), std::floor((Global::mainHeight - ui_->height()) / 2));
}

}
