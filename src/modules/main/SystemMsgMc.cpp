#include "modules/main/SystemMsgMc.h"

#include "common/Global.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/stores/RookieConst.h"

namespace hub {

SystemMsgMc::SystemMsgMc(const std::string& html)
    : View("Main_SystemMsgMc", "Main")
{
    name = "SystemMsgMc";
    write("title", w("systemMsgTitle"));
    const Ref<Close_Btn> cross = add(make<Close_Btn>());
    cross->name = "closeBtn";
    cross->init([this] { sink(); }, part("pos_close")->x(), part("pos_close")->y());

    const std::string message = "    " + html;
    fit(message);
    const double top = Global::mainHeight - height();
    place(Global::mainWidth - width(), Global::mainHeight);
    scaleY(0);
    alpha(0);
    motion_ = Tween::to(
        this, 0.5, {.y = top, .scaleY = 1, .alpha = 1}, Ease::backOut, {this, [this, message] { writeHtml("sysmsg", message); }});
    on(events::frame, [this] { visible(!RookieConst::rookieMask); });
}

// It covers no more of the screen than its text needs.
void SystemMsgMc::fit(const std::string& message)
{
    constexpr double margin = 20, highest = 500;
    const Ref<TextField> text = part<TextField>("sysmsg");
    text->html(message);
    text->height(std::min(highest, std::ceil(text->textHeight()) + 4));
    part("dialog")->height(text->bounds().bottom() + margin);
    text->html("");
}

void SystemMsgMc::sink()
{
    motion_->stop();
    motion_ = Tween::to(this, 0.2, {.y = Global::mainHeight, .scaleY = 0, .alpha = 0}, Ease::backIn, {this, [this] { leave(); }});
}

}
