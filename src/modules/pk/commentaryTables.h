#pragma once

#include <string_view>

// The server tells a play in numbers; these tables make a sentence of them. Every language has the same keys.
namespace pk {

// A sentence with slots. `caseid` is the kind of play.
struct PKLiveRulesConfig {
    int id, caseid;
    std::string_view rules;

    static const PKLiveRulesConfig* getRuleByCaseId(int id, int caseId); // in the language of the run; none for a strange key
};

// What goes into the slots, each behind a player's name. A column that no sentence of the kind has holds the name of its slot.
struct PKLiveWordsConfig {
    int id, caseid;
    std::string_view beginning, attackact, assistact, defendact, finis;

    static const PKLiveWordsConfig* getWordByCaseId(int id, int caseId);
};

inline constexpr int templateRows = 112, phraseRows = 183;

// clang-format off
struct CnRulesConfig { static const PKLiveRulesConfig list[templateRows]; };
struct TwRulesConfig { static const PKLiveRulesConfig list[templateRows]; };
struct DeRulesConfig { static const PKLiveRulesConfig list[templateRows]; };
struct CnWordsConfig { static const PKLiveWordsConfig list[phraseRows]; };
struct TwWordsConfig { static const PKLiveWordsConfig list[phraseRows]; };
struct DeWordsConfig { static const PKLiveWordsConfig list[phraseRows]; };
// clang-format on

}
