#include "modules/pk/commentaryTables.h"

#include "common/Global.h"

namespace pk {

namespace {

template <class Cn, class Tw, class De>
auto rowOfLanguage(int id, int caseId)
{
    const auto& list = Global::lang == "zh-tw" ? Tw::list : Global::lang == "zh-de" ? De::list : Cn::list;
    const auto found = std::ranges::find_if(list, [=](const auto& row) { return row.id == id && row.caseid == caseId; });
    return found == std::end(list) ? nullptr : found;
}

}

const PKLiveRulesConfig* PKLiveRulesConfig::getRuleByCaseId(int id, int caseId)
{
    return rowOfLanguage<CnRulesConfig, TwRulesConfig, DeRulesConfig>(id, caseId);
}

const PKLiveWordsConfig* PKLiveWordsConfig::getWordByCaseId(int id, int caseId)
{
    return rowOfLanguage<CnWordsConfig, TwWordsConfig, DeWordsConfig>(id, caseId);
}

}
