#include "modules/buildTeam/Secty_Tips.h"

#include "common/kit/CommonUIGet.h"
#include "display/TextField.h"

namespace buildTeam {

namespace {

constexpr double ruleWidth = 120;

}

Secty_Tips::Secty_Tips(const Mediator& words, const Value& secretary)
    : Clip("BuildTeam_Secty_Tips")
{
    name = "sectyTips";
    child<TextField>("nm")->text(secretary["name"].text());
    child<TextField>("remark")->text(secretary["remark"].text());
    const std::pair<const char*, const char*> lines[] = {{"age", "age"}, {"hei", "height"}, {"three", "three"}};
    for (const auto& [field, key] : lines) {
        const Ref<TextField> line = child<TextField>(field);
        line->text(words.w(key) + secretary[key].text());
        CommonUIGet::getHorLine(ruleWidth, line->x(), line->bounds().bottom() + 2, this);
    }
}

}
