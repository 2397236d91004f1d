#include "game/common/Stores.h"
#include "modules/wpGame/Tournaments.h"

namespace {

class TournamentRules : public Stores {
protected:
    TournamentRules()
    {
        readWords();
        for (const auto& [id, rule] : PKGroupConstants::gameRuleArr) {
            rule->config = make<PKGroupConfigData>();
            rule->config->minGrade = 10;
            rule->config->maxGrade = 20;
        }
    }
    ~TournamentRules() override
    {
        for (const auto& [id, rule] : PKGroupConstants::gameRuleArr)
            rule->config = nullptr;
    }
    static Ref<PKGroupData> tournament(int id, int clubs = 0)
    {
        const Ref<PKGroupData> made = make<PKGroupData>();
        made->pkId = id;
        made->currSize = clubs;
        return made;
    }
    static std::vector<wpGame::Reward> rewards(std::initializer_list<std::pair<const char*, const char*>> lines)
    {
        const Ref<PKGroupConfigData> config = make<PKGroupConfigData>();
        for (const auto& [key, val] : lines) {
            config->giftList.push(make<PKGroupGiftData>());
            config->giftList.last()->key = key;
            config->giftList.last()->val = val;
        }
        return wpGame::rewardsOf(*config, "WpGame");
    }
};

TEST_F(TournamentRules, AClubSeesWhatItsLevelAllows)
{
    const struct {
        int id, level, honour, signedUp;
        bool listed;
    } cases[] {{101, 14, 0, 0, true}, {117, 14, 0, 0, false}, {117, 15, 0, 0, true}, {117, 20, 0, 0, true},
        {117, 21, 0, 0, false}, {117, 21, 0, 1, true}, {117, 14, 0, 1, false}, {141, 40, 182, 0, true}, {141, 35, 182, 0, false},
        {127, 30, 0, 0, true}, {127, 29, 0, 0, false}, {150, 15, 182, 1, false}, {102, 15, 0, 0, false}};
    PKGroupConstants::gameRuleArr[102]->config = nullptr;
    for (const auto& one : cases) {
        const Ref<TeamData> club = make<TeamData>();
        club->grade = one.level;
        club->honorId = one.honour;
        const Ref<PKGroupData> shown = tournament(one.id);
        shown->exitsMe = one.signedUp;
        EXPECT_EQ(wpGame::isListed(*shown, *club), one.listed) << one.id << " at level " << one.level;
    }
}

TEST_F(TournamentRules, TheFullestComesFirstThenTheLowestId)
{
    const List<Ref<PKGroupData>> hall {tournament(130, 2), tournament(101, 2), tournament(141, 10)};
    wpGame::sortForHall(hall);
    EXPECT_EQ((std::vector {hall[0]->pkId, hall[1]->pkId, hall[2]->pkId}), (std::vector {141, 101, 130}));
}

TEST_F(TournamentRules, RewardsAreReadByPlace)
{
    const auto five = rewards({{"1", "moneyFK=100;propId=501:3|502:0;what=1;p=free;p=unknown;broken"}, {"2", "equi=105|205"},
        {"3", ""}, {"4", "moneyFP=5"}, {"5-8", "moneyFP=5"}});
    ASSERT_EQ(five.size(), 4u);
    EXPECT_EQ(five[0].text, "100球券 免费 ");
    ASSERT_EQ(five[0].items.size(), 1u);
    EXPECT_EQ(five[0].items[0].count, 3);
    EXPECT_EQ(five[1].equipment.size(), 2u);
    EXPECT_EQ(five[3].picture, 48);
    EXPECT_EQ(rewards({{"3", ""}, {"4", ""}}).back().picture, 4);
}

}
