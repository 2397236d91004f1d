#include "engine/Language.h"

#include "common/Global.h"
#include "common/stores/NpcConst.h"
#include "common/stores/TaskConfig.h"
#include "common/util/ObjUtil.h"
#include "platform/Json.h"
#include "platform/Text.h"

#include <stdexcept>

void readLanguage(const std::string& file)
{
    const Value words = json::read(file);
    if (!words["PublicWord"].isTable())
        throw std::runtime_error("it has no PublicWord");
    const Value versions = words["versionWord"].isTable() ? words["versionWord"] : Value::emptyTable();

    Global::langObject = words;
    Global::publicWord = words["PublicWord"];
    Global::yuanVersion = versions;
    Global::versionConfig = versions;
    Global::ErrorCode = words["ErrorCode"];
    ObjUtil::filter = words["ChatWord"]["chatWord"].list();
    KeyWords::keywords.clear();
    if (const Value refused = words["KeyWord"]["keyWords"]; !refused.none())
        KeyWords::keywords = text::split(refused.text(), ",");

    TaskConfig::init();
    NpcConst::init();
    NpcConst::init2();
}
