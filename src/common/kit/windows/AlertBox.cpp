#include "common/kit/windows/AlertBox.h"

#include "common/Global.h"
#include "common/base/Module.h"
#include "common/stores/RookieConst.h"
#include "display/Stage.h"

AlertBox& AlertBox::getInstance()
{
    static const Ref<AlertBox> one = Ref<AlertBox>::adopt(new AlertBox);
    return *one;
}

void AlertBox::showBox(const std::string& html, double milliseconds)
{
    write(html);
    double top = std::trunc((Global::mobileH - height()) / 2);
    if (RookieConst::rookieMask)
        top = 104; // above the secretary, who speaks in the middle
    else if (Global::stage->find("PopBox") || (Global::engine && Global::engine->find("UpGradeEffectMc")))
        top = 524; // below the question, or the new level
    else if (Global::pkMain && Global::main == Global::pkMain)
        top = 104; // above the players, who speak in the middle
    appear(std::trunc((Global::mobileW - width()) / 2), top, 100, milliseconds);
    onShown(html);
}
