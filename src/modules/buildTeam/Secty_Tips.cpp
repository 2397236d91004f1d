/*
 * Fills the card's art from one secretary's record and draws a thin line under each of the three
 * data rows.
 */
#include "modules/buildTeam/Secty_Tips.h"

#include "common/kit/CommonUIGet.h"

namespace buildTeam {

namespace {

constexpr double ruleWidth = 120;

}

Secty_Tips::Secty_Tips(const Value& secretary)
    : View("BuildTeam_Secty_Tips", "BuildTeam")
{
    name = "sectyTips";
    child<TextField>("nm")->text(secretary["name"].text());
    child<TextField>("remark")->text(secretary["remark"].text());
    // Each pair is the field in the art and the key of both the caption and the value: "hei" shows
    // the word and the number for "height".
    const std::pair<const char*, const char*> lines[] = {{"age", "age"}, {"hei", "height"}, {"three", "three"}};
    for (const auto& [field, key] : lines) {
        const Ref<TextField> line = child<TextField>(field);
        line->text(w(key) + secretary[key].text());
        CommonUIGet::getHorLine(ruleWidth, line->x(), line->bounds().bottom() + 2, this);
    }
}

}
