#include "modules/main/SystemMsgMc.h"

#include "common/Global.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/stores/RookieConst.h"
#include "display/Stage.h"

namespace hub {

namespace {

constexpr double readingTime = 4000;

}

SystemMsgMc::SystemMsgMc(const std::string& html)
    : View("Main_SystemMsgMc", "Main")
{
    name = NAME;
    write("title", w("systemMsgTitle"));
    const Ref<Close_Btn> cross = add(make<Close_Btn>());
    cross->name = "closeBtn";
    cross->init([this] { sink(); }, part("pos_close")->x(), part("pos_close")->y());

    const double top = Global::mainHeight - height();
    place(Global::mainWidth - width(), Global::mainHeight);
    scaleY(0);
    alpha(0);
    motion_ = Tween::to(this, 0.5, {.y = top, .scaleY = 1, .alpha = 1}, Ease::backOut,
        {this, [this, html] { writeHtml("sysmsg", "    " + html); }});
    later(readingTime, this, [this] { makeWay(); });
}

void SystemMsgMc::makeWay()
{
    if (stage())
        presses_ = stage()->onCapture(events::press, this, [this](Event& press) {
            if (RookieConst::rookieMask && !press.target->isInside(this) && !stage()->find("PopBox"))
                sink();
        });
}

void SystemMsgMc::sink()
{
    presses_.remove();
    motion_->stop();
    motion_ = Tween::to(this, 0.2, {.y = Global::mainHeight, .scaleY = 0, .alpha = 0}, Ease::backIn, {this, [this] { leave(); }});
}

}
