#include "common/kit/windows/MSGalertBox.h"

#include "common/Global.h"

MSGalertBox& MSGalertBox::getInstance()
{
    static const Ref<MSGalertBox> one = Ref<MSGalertBox>::adopt(new MSGalertBox);
    return *one;
}

void MSGalertBox::showBox(const std::string& html, double milliseconds, double y)
{
    write(html);
    appear(std::trunc((Global::mobileW - width()) / 2), y, 0, milliseconds);
}
