/*
 * Gives a panel its background picture and its ways to close. The button and the crosses of both
 * windows lead to beClose, which is virtual, so an override catches them all. What goes depends on
 * cm: the mediator's module while the mediator lives, otherwise the panel alone.
 */
#include "common/base/BaseMC.h"

#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"

void BaseMC::setPic(const std::string& picture, const Ref<Container>& target)
{
    if (!backName.empty())
        remove(find(backName).get());
    backName = picture;
    const Ref<DisplayObject> back = RunTime::getInstance().getPic(picture);
    if (!back)
        return;
    back->name = picture;
    back->deaf = true;
    back->place(x(), y());
    target->insert(back, 0);
}

void BaseMC::setClose(const Ref<Mediator>& mediator, const std::string& closeText, int soundFlag, double x, double y,
    bool withButton, bool deleteStyle)
{
    // Without a mediator this clears one that closesModule has set, so closesModule comes after
    // it.
    cm = mediator;
    beR = closeText;
    cf = soundFlag;
    if (!withButton)
        return;
    const auto button = make<Close_Btn>(deleteStyle ? "Source_Delete_Btn" : "Source_Close_Btn");
    button->name = "closeBtn";
    button->init([this] { beClose(); }, x, y);
    add(button);
}

void BaseMC::addCross(const Ref<Mediator>& mediator)
{
    setClose(mediator, "0", 0, part("pos_close")->x(), part("pos_close")->y());
}

void BaseMC::addWindow(const Value& title)
{
    centre();
    bg = CommonUIGet::addCommBg(
        this, [this] { beClose(); }, title);
}

void BaseMC::addMarketWindow(const std::string& title)
{
    centre();
    bg = CommonUIGet::addCommBgSF(
        this, [this] { beClose(); }, title);
}

void BaseMC::beClose()
{
    // Copied into the callback below, which thus needs nothing of the panel.
    const bool sound = cf == 0;
    const Ref<Mediator> mediator = cm.lock();
    // Held weakly, a mediator that is gone counts like none.
    if (mediator)
        mediator->beRemove(beR, [sound](const Ref<Module>& module) { ObjUtil::closeMC(nullptr, module, sound); });
    else
        ObjUtil::closeMC(nullptr, Ref<DisplayObject>(this), sound);
}
