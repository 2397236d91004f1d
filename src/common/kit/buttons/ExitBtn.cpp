#include "common/kit/buttons/ExitBtn.h"

#include "common/base/EngineInter.h"
#include "common/kit/buttons/Close_Btn.h"
#include "common/util/ObjUtil.h"

ExitBtn::ExitBtn(Ref<DisplayObject> skin)
    : u(skin ? std::move(skin) : make<Close_Btn>())
{
    add(u);
    ObjUtil::setButton(this);
    ObjUtil::sinkWhenPressed(*this, u);
    on(events::press, [this] { pressed(); });
}

void ExitBtn::init(Task act, double x, double y, const std::string&, const std::string& moduleName)
{
    if (x != -1 && y != -1)
        place(x, y);
    act_ = std::move(act);
    moduleName_ = moduleName;
}

void ExitBtn::pressed()
{
    if (!moduleName_.empty())
        EngineInter::closeBigModule(moduleName_, {this, act_});
    else if (act_)
        act_();
}
