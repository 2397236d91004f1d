// The practice server's league as the client rates it.
#include "practice/League.h"
#include "common/stores/Player.h"
#include "platform/Text.h"
#include "records/all.h"

#include <gtest/gtest.h>

TEST(League, FitsTheClientsRules)
{
    for (const int later : {0, 1, 1000}) {
        SCOPED_TRACE(later);
        practice::league::turnTo(practice::league::firstDay + later);
        const Ref<PlayerList> catalogue = readRecord<PlayerList>(practice::league::catalogue());
        Player::initKXLPlayers(catalogue);
        for (const Ref<PlayerData>& player : catalogue->list) {
            const Player::Rating rating
                = Player::equPlayer(player->playerid, List<Ref<EquiData>>(), List<Ref<TeamTalentData>>(), 0);
            EXPECT_EQ(rating.attack, player->attrCap) << player->playerid;
            EXPECT_EQ(rating.defence, player->guaCap) << player->playerid;
            const int other = Player::getXOrStarPlayerId(player->playerid);
            EXPECT_TRUE(other == 0 || Player::getSingleKXLPlayer(other)) << other;
        }
        for (const auto& together : Player::vireoPlayer)
            for (const std::string& member : text::split(together.player, ","))
                EXPECT_TRUE(member.empty() || Player::getSingleKXLPlayer(text::toInt(member))) << member;
    }
}
