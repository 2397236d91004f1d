// What the use of each item begins with, and in which order things are shown.
#include "common/util/StateUtil.h"
#include "game/common/Stores.h"
#include "modules/prop/PropRules.h"

namespace {

using prop::PropRules;
using prop::Use;
using Ids = std::vector<int>;

class ItemRules : public Stores {
protected:
    ItemRules()
    {
        Loop::takeClockInHand();
        readWords();
        StateUtil::init();
        Global::myTeamInfo = make<TeamData>();
    }
    ~ItemRules() override { StateUtil::init(); }

    static Ref<PropsData> item(int id, int type = 2, int coupons = 5)
    {
        const Ref<PropsData> row = make<PropsData>();
        row->id = id;
        row->type = type;
        row->fk = coupons;
        Prop::propList.push(row);
        return row;
    }
    static void own(int id)
    {
        const Ref<MyPropsData> stack = make<MyPropsData>();
        stack->id = id;
        stack->num = 1;
        Prop::myPropList.push(stack);
    }
};

}

TEST_F(ItemRules, TheFirstThatMatchesDecidesAUse)
{
    enum Moment { home, level8, injured, match, cooling, coolingInAPause };
    const struct {
        Ids items;
        Moment moment;
        Use use;
    } cases[] = {
        {{301, 305, 307}, level8, Use::levelTooLow},
        {{301, 306, 307}, home, Use::workshop},
        {{301}, cooling, Use::workshop},
        {{147}, home, Use::xPlayer},
        {{109}, cooling, Use::loudspeaker},
        {{110}, match, Use::rename},
        {{308}, home, Use::contractTalk},
        {{162}, injured, Use::needle},
        {{162}, home, Use::nobodyInjured},
        {{103}, match, Use::benchSeat},
        {{105}, home, Use::favouriteTeam},
        {{176}, home, Use::missions},
        {{200}, home, Use::grimace},
        {{240}, match, Use::coach},
        {{111, 112, 113, 114}, home, Use::onlyInMatch},
        {{125, 126, 127, 134, 135, 136}, match, Use::notInMatch},
        {{125, 134}, cooling, Use::notInMatch},
        {{111, 114, 128, 130, 131, 133}, cooling, Use::coolingDown},
        {{131, 133}, coolingInAPause, Use::onPlayer},
        {{131, 132, 133}, match, Use::onPlayer},
        {{131, 133, 134, 136}, home, Use::onPlayer},
        {{213}, home, Use::leagueReward},
        {{111, 114, 128, 130}, match, Use::request},
        {{111, 128}, coolingInAPause, Use::request},
        {{115, 117, 137}, cooling, Use::request},
        {{115, 125, 128, 137, 146, 300}, home, Use::request},
    };
    const Ref<PlayerData> row = player(7);
    signedUp(7);
    for (const auto& [items, moment, use] : cases) {
        StateUtil::init();
        Global::myTeamInfo->grade = moment == level8 ? 8 : 9;
        row->isHurt = moment == injured;
        Global::isPkNow = moment >= match;
        if (moment >= cooling)
            StateUtil::propTimer->start();
        if (moment == coolingInAPause)
            StateUtil::stopPkTimer->start();
        for (const int id : items)
            EXPECT_EQ(PropRules::useOf(id), use) << "item " << id << " at moment " << moment;
    }
}

TEST_F(ItemRules, WhatSuitsTheMomentComesFirst)
{
    for (const int id : {134, 131, 112, 117, 125, 128, 111, 900, 901}) {
        own(id);
        if (id != 901)
            item(id, id == 900 ? 4 : 2);
    }
    EXPECT_EQ(idsOf(PropRules::bagItems(), &PData::id), (Ids {117, 125, 134, 111, 112, 128, 131}));
    EXPECT_EQ(idsOf(PropRules::barItems("getMyWater"), &PData::id), (Ids {125, 134, 128, 131}));
    Global::isPkNow = true;
    EXPECT_EQ(idsOf(PropRules::bagItems(), &PData::id), (Ids {111, 112, 128, 131, 117, 125, 134}));
    EXPECT_EQ(idsOf(PropRules::barItems("getPKMyProp"), &PData::id), (Ids {128, 131, 111, 112}));
}

TEST_F(ItemRules, EachItemHasItsPlayers)
{
    for (const auto& [id, grade, price] : {std::tuple {1, "B", 900}, {2, "X", 100}, {3, "S", 500}, {4, "A", 700}}) {
        player(id, grade)->price = price;
        signedUp(id)->fromType = id == 4 ? 6 : 0;
    }
    signedUp(99); // whom the catalogue lacks
    Player::getSingleKXLPlayer(3)->isHurt = true;
    EXPECT_EQ(PropRules::barPlayers(), (Ids {2, 1, 4, 3}));
    EXPECT_EQ(PropRules::playersFor(308), (Ids {1, 3}));
    EXPECT_EQ(PropRules::playersFor(162), (Ids {3}));
    EXPECT_EQ(PropRules::playersFor(200), (Ids {1, 2, 3, 4}));
}
