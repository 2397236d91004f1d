/*
 * Runs the checks in a fixed order and reports the first that fails, so a name made of blanks
 * alone is told as inputNull whatever its length.
 */
#include "common/util/ClubName.h"

#include "common/util/ObjUtil.h"
#include "platform/Text.h"

std::string ClubName::problem(const std::string& name, const Words& w, std::string_view keywordText)
{
    if (text::replaced(name, " ", "").empty())
        return w("inputNull");
    if (const int length = ObjUtil::getStrLen(name); length < shortest || length > longest)
        return w("teamLen");
    if (!ObjUtil::isChOrCharOrNum(name))
        return w("inputError");
    const std::string refused = ObjUtil::filterKeyWord(name);
    return refused.empty() ? "" : w(keywordText, refused);
}
