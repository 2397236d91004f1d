#include "modules/gameManage/SysSettingMC.h"

#include "common/kit/buttons/CheckBox_Btn.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace gameManage {

SysSettingMC::SysSettingMC()
    : BaseMC("Sys_SysSettingMC", "GameManage")
{
    name = "SysSettingMC";
    addWindow(w("title"));
    write("clubHead", w("clubHead"));
    write("showHead", w("showHead"));

    for (const int setting : {1, 2, 3, 4, 5, 6, 7, 8, 9, 11}) {
        const std::string number = std::to_string(setting);
        const Ref<View> row = make<View>("GameConfigMC");
        row->name = "GameConfig_" + number;
        row->write("configname", w("s" + number));
        row->write("note", w("note" + number));
        row->put("sign", make<Clip>("Sys_Sign" + number));
        const Ref<CheckBox_Btn> box = make<CheckBox_Btn>();
        box->name = "CheckBox";
        box->init(ObjUtil::getMyGameConfig(setting));
        row->put("box", box);
        hooks_[setting] = box->hook;
        put("cb" + number, ObjUtil::partButton(row, [this, setting] { onRow(setting); }));
    }
}

bool SysSettingMC::isOn(int setting) const
{
    return hooks_.at(setting)->visible();
}

void SysSettingMC::tick(int setting, bool on)
{
    hooks_.at(setting)->visible(on);
}

std::string SysSettingMC::config() const
{
    std::vector<std::string> pairs;
    for (const auto& [setting, hook] : hooks_)
        pairs.push_back("\"s" + std::to_string(setting) + "\":" + (hook->visible() ? "1" : "0"));
    return "{" + text::join(pairs, ",") + "}";
}

}
