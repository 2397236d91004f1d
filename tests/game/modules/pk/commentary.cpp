#include "modules/pk/commentary.h"

#include "game/common/Stores.h"
#include "modules/pk/commentaryTables.h"
#include "platform/Text.h"
#include "records/club.h"

#include <regex>

using namespace pk;

namespace {

Int64 clubId(unsigned id)
{
    return {id, 0};
}

std::string plain(const std::string& html)
{
    static const std::regex tag("<[^>]*>");
    return std::regex_replace(html, tag, "");
}

// Club 90 at home against the manager's club 9001.
struct Commentary : Stores {
    Commentary()
    {
        readWords();
        Global::myTeamId = 9001;
        for (const auto& [id, name] : {std::pair {1, "甲"}, {2, "乙"}, {3, "丙"}})
            player(id)->shortName = name;
        match->homeTeamId = word->homeTeamId = clubId(90);
        match->awayTeamId = word->awayTeamId = clubId(9001);
        match->homeTeamInfo = make<PKTeamInfoData>();
        match->awayTeamInfo = make<PKTeamInfoData>();
        match->homeTeamInfo->teamName = "<9001>";
        match->awayTeamInfo->teamName = "{比分}";
        word->stepRound = make<PKStepRoundData>();
        word->stepRound->homeScore = 88;
        word->stepRound->awayScore = 90;
    }
    ~Commentary() override { Global::lang = "zh-cn"; }

    std::string told(int id, int kind, int phrase = 1, bool defender = true)
    {
        PKRoundData& play = *(word->round = make<PKRoundData>());
        play.id = id;
        play.caseId = kind;
        play.jgPlayerId = play.fqPlayerId = play.lbPlayerId = 1;
        play.fsPlayerId = 2;
        play.zgPlayerId = 3;
        play.jgCaseId = play.zgCaseId = phrase;
        play.fsCaseId = defender ? phrase : 0;
        play.fqNum = 3;
        play.fqScore = 2;
        return commentary(*word, Sides(*match));
    }

    const Ref<PKMainData> match = make<PKMainData>();
    const Ref<PKWordData> word = make<PKWordData>();
};

}

TEST_F(Commentary, HasAWholeSentenceForEveryKeyInEveryLanguage)
{
    match->awayTeamInfo->teamName = "澜星";
    constexpr int phrases[] {10, 10, 11, 9, 10, 10, 10, 10, 10, 10, 10, 10, 10, 10, 10, 13, 10, 10};
    std::set<std::string> tipOffs;
    for (const char* const language : {"zh-cn", "zh-tw", "zh-de"}) {
        Global::lang = language;
        tipOffs.insert(told(1, 18));
        for (const PKLiveRulesConfig& row : CnRulesConfig::list) {
            std::set<std::string> sentences;
            const int count = row.caseid < 18 ? phrases[row.caseid] : 1;
            for (int phrase = 1; phrase <= count; ++phrase) {
                const std::string sentence = told(row.id, row.caseid, phrase);
                EXPECT_FALSE(sentence.empty() || sentence.find_first_of("{}") != sentence.npos || sentence.starts_with("，")
                    || sentence.ends_with("，"))
                    << language << " " << row.id << " " << row.caseid << ": " << sentence;
                sentences.insert(sentence);
            }
            EXPECT_EQ(sentences.size(), count);
            EXPECT_FALSE(PKLiveWordsConfig::getWordByCaseId(count + 1, row.caseid));
        }
    }
    EXPECT_EQ(tipOffs.size(), 3);
    Global::lang = "de";
    EXPECT_EQ(PKLiveRulesConfig::getRuleByCaseId(1, 18), &CnRulesConfig::list[37]);
}

TEST_F(Commentary, TellsRolesClubsAndScores)
{
    EXPECT_EQ(plain(told(5, 2)), "甲变向过人，轻松上篮得分，乙被晃得差点坐在地上");
    EXPECT_EQ(plain(told(5, 2, 1, false)), "甲变向过人，轻松上篮得分");
    EXPECT_EQ(plain(told(15, 6, 1, false)), "甲中投偏出");
    EXPECT_EQ(plain(told(1, 25)), "甲站上罚球线，3罚2中");
    EXPECT_EQ(plain(told(1, 24)), "终场哨响！{比分}以90:88战胜&lt;9001&gt;");
    EXPECT_EQ(told(3, 0), "") << "template 3 is of another kind";

    for (int i = 0; i < 2; ++i) {
        word->playerScoreList.push(make<PKTopicPlayerMsgDate>());
        word->playerScoreList.last()->attr = "PTS";
    }
    EXPECT_EQ(plain(told(6, 2)), "甲变向过人，轻松上篮得分 90:88");
    Global::myTeamId = 7;
    EXPECT_EQ(plain(told(6, 2)), "甲变向过人，轻松上篮得分 88:90") << "a spectator reads the home club first";
}

TEST_F(Commentary, NamesClubsByTheirWholeIds)
{
    EXPECT_EQ(
        Sides(*match).named("<font color='#90'>90对9001</font>，190分", "90", "客"), "<font color='#90'>客对90</font>，190分");
}
