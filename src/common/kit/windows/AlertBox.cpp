#include "common/kit/windows/AlertBox.h"

#include "common/Global.h"

AlertBox& AlertBox::getInstance()
{
    static const Ref<AlertBox> one = Ref<AlertBox>::adopt(new AlertBox);
    return *one;
}

void AlertBox::showBox(const std::string& html, double milliseconds)
{
    write(html);
    appear(std::trunc((Global::mobileW - width()) / 2), std::trunc((Global::mobileH - height()) / 2), 100, milliseconds);
}
