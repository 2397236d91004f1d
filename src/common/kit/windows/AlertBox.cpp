#include "common/kit/windows/AlertBox.h"

#include "common/Global.h"
#include "common/stores/RookieConst.h"

AlertBox& AlertBox::getInstance()
{
    static const Ref<AlertBox> one = Ref<AlertBox>::adopt(new AlertBox);
    return *one;
}

void AlertBox::showBox(const std::string& html, double milliseconds)
{
    write(html);
    constexpr double aboveSecretary = 104; // in the guide she speaks in the middle
    const double top = RookieConst::rookieMask ? aboveSecretary : std::trunc((Global::mobileH - height()) / 2);
    appear(std::trunc((Global::mobileW - width()) / 2), top, 100, milliseconds);
    onShown(html);
}
