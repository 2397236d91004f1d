#include "modules/aureole/RingData.h"

#include "common/kit/CommonUIGet.h"
#include "common/stores/Prop.h"
#include "common/util/ImageUtil.h"
#include "display/Filter.h"
#include "modules/aureole/RingRules.h"
#include "platform/Text.h"

namespace aureole {

namespace {

constexpr int salaryType = 8, benchType = 10, noType = -1;
const Ref<Filter> paleOutline = make<GlowFilter>(0xd6e4ff, 1, 2, 2, 8, 2); // or nobody could read dark blue on a dark ground

Ref<PlayerRingConfigData> kindOf(int ringId)
{
    if (const Ref<PlayerRingConfigData> known = Prop::ringConfigListObj[ringId])
        return known;
    const Ref<PlayerRingConfigData> unknown = make<PlayerRingConfigData>();
    unknown->ringType = noType;
    unknown->ringName = Words("Aureole")("unknown");
    return unknown;
}

}

RingData::RingData(Ref<PlayerRingData> record)
    : record(record)
    , kind(kindOf(record->ringId))
{
}

std::string RingData::description() const
{
    const Words w("Aureole");
    const int type = kind->ringType;
    const Value verb = w.raw("verbs")[type];
    if (verb.none())
        return "";
    const std::string effect = verb.text() + effectOf(type, *kind->baseVal + *kind->increVal * (record->ringGrade - 1.0));
    if (type == benchType)
        return w("desBench", effect);
    return w(type == salaryType ? "desSalary" : "des", text::escaped(kind->ringName), effect);
}

void dataSort(const Rings& rings)
{
    rings.sort([](const Ref<RingData>& a, const Ref<RingData>& b) {
        return std::pair(a->color(), *a->record->ringExp) > std::pair(b->color(), *b->record->ringExp);
    });
}

List<Ref<PlayerRingData>> recordsOf(const Rings& rings)
{
    List<Ref<PlayerRingData>> records;
    for (const Ref<RingData>& ring : rings)
        records.push(ring->record);
    return records;
}

std::string ringNumber(double value)
{
    std::string number = text::fixed(value, 2);
    for (const char idle : {'0', '0', '.'})
        if (number.ends_with(idle))
            number.pop_back();
    return number;
}

std::string effectOf(int type, double value)
{
    const bool share = type == salaryType || type == benchType;
    return Words("Aureole").raw("types")[type].text() + (share ? ringNumber(value * 100) + "%" : ringNumber(value));
}

void writeInColor(View& view, const std::string& field, const std::string& text, int color)
{
    view.writeHtml(field, CommonUIGet::getColorStr(text::escaped(text), color));
    view.part(field + "Plate")->visible(!text.empty());
    ImageUtil::setTextFilter(view.part<TextField>(field), color == rules::blue ? paleOutline : nullptr);
}

}
