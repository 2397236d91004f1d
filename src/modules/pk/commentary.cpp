#include "modules/pk/commentary.h"

#include "common/base/Words.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "modules/pk/commentaryTables.h"
#include "platform/Text.h"

namespace pk {

namespace {

using Slots = std::map<std::string, std::string, std::less<>>;

// In one pass, so that a name is never taken for a slot.
std::string withSlotsFilled(std::string_view sentence, const Slots& slots)
{
    std::string filled;
    for (std::size_t open; (open = sentence.find('{')) != sentence.npos;) {
        const std::size_t close = std::min(sentence.find('}', open), sentence.size() - 1);
        filled += sentence.substr(0, open);
        if (const auto slot = slots.find(sentence.substr(open + 1, close - open - 1)); slot != slots.end())
            filled += slot->second;
        sentence.remove_prefix(close + 1);
    }
    return filled += sentence;
}

Slots roleSlots(const PKRoundData& play, const Sides& sides)
{
    const auto player = [&](int id, const Int64& club) {
        const Ref<PlayerData> known = Player::getSingleKXLPlayer(id);
        return ObjUtil::swapColor(
            known ? text::escaped(known->shortName) : Words("Pk")("somePlayer"), sides.colorOf(ObjUtil::toNumber(club)));
    };
    const auto phrase = [&](int id, std::string_view PKLiveWordsConfig::*column) {
        const PKLiveWordsConfig* const row = PKLiveWordsConfig::getWordByCaseId(id, play.caseId);
        return row ? std::string(row->*column) : "";
    };
    return {{"Attackers", player(play.jgPlayerId, play.jgTeamId)},
        {"AttackAction", phrase(play.jgCaseId, &PKLiveWordsConfig::attackact)},
        {"Defender", player(play.fsPlayerId, play.fsTeamId)},
        {"DefendAction", phrase(play.fsCaseId, &PKLiveWordsConfig::defendact)},
        {"Provider", player(play.zgPlayerId, play.zgTeamId)},
        {"ProviderAction", phrase(play.zgCaseId, &PKLiveWordsConfig::assistact)},
        {"Shooter", player(play.fqPlayerId, play.fqTeamId)}, {"X", std::to_string(play.fqNum)},
        {"Y", std::to_string(play.fqScore)}, {"Rebounder", player(play.lbPlayerId, play.lbTeamId)}};
}

// Nobody tells who won the tip-off: it is the home club, unless the play names an attacking one.
Slots clubSlots(const PKWordData& word, const Sides& sides)
{
    const auto named = [&](const Side& side) { return ObjUtil::swapColor(side.name(), sides.colorOf(side.id)); };
    const Side* const attacking = sides.of(ObjUtil::toNumber(word.round->jgTeamId));
    const std::string first = named(attacking ? *attacking : sides.away ? sides.opp : sides.me);
    const auto [own, other] = sides.ownFirst<int>(word.stepRound->homeScore, word.stepRound->awayScore);
    const std::string winner = named(own > other ? sides.me : sides.opp), loser = named(own > other ? sides.opp : sides.me);
    return {{"球队名", first}, {"球隊名", first}, {"胜球队名", winner}, {"勝球隊名", winner}, {"负球队名", loser},
        {"負球隊名", loser}, {"比分", std::to_string(std::max(own, other)) + ":" + std::to_string(std::min(own, other))}};
}

std::string scoreAfter(const PKWordData& word, const Sides& sides)
{
    if (!word.playerScoreList.find([](const Ref<PKTopicPlayerMsgDate>& change) { return change->attr == "PTS"; }))
        return "";
    const auto [own, other] = sides.ownFirst<int>(word.stepRound->homeScore, word.stepRound->awayScore);
    return " " + ObjUtil::swapColor(own, Sides::ownColor) + ":" + ObjUtil::swapColor(other, Sides::otherColor);
}

}

std::string commentary(const PKWordData& word, const Sides& sides)
{
    const PKRoundData& play = *word.round;
    const PKLiveRulesConfig* const row = PKLiveRulesConfig::getRuleByCaseId(play.id, play.caseId);
    if (!row)
        return "";
    std::string sentence = text::replaced(text::replaced(std::string(row->rules), "{LookUp}，", ""), "，{Expand}", "");
    if (play.fsCaseId == 0)
        for (const char* const clause : {"{Defender}{DefendAction}，", "，{Defender}{DefendAction}", "{Defender}{DefendAction}"})
            sentence = text::replaced(sentence, clause, "");
    Slots slots = roleSlots(play, sides);
    slots.merge(clubSlots(word, sides));
    return withSlotsFilled(sentence, slots) + scoreAfter(word, sides);
}

}
