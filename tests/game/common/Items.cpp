/*
 * Checks the stores of items and equipment, which keep a catalogue apart from what the club owns.
 * Names, texts and types are looked up in the catalogue by id, so a test may own something the
 * catalogue does not know. Most results are reduced to their ids by idsOf, so that both the choice
 * and the order of the rows are compared.
 */
#include "Stores.h"

#include "common/ConstantNames.h"

namespace {

using Ids = std::vector<int>;

class Items : public Stores {
protected:
    // The row is already in the catalogue when it is returned, and a test sets further fields on
    // it there, such as jf or isHot.
    static Ref<PropsData> item(int id, int type, const char* name, const char* info, int coupons = 1)
    {
        const Ref<PropsData> row = make<PropsData>();
        row->id = id;
        row->type = type;
        row->name = name;
        row->info = info;
        row->fk = coupons;
        Prop::propList.push(row);
        return row;
    }
    static Ref<MyPropsData> stack(int id, int num)
    {
        const Ref<MyPropsData> stack = make<MyPropsData>();
        stack->id = id;
        stack->num = num;
        return stack;
    }
};

}

TEST_F(Items, ComeAndGoInStacks)
{
    Prop::updateProp({stack(130, 2), stack(303, 0), stack(126, -1), stack(301, 5), stack(9, 1)});
    // Counts are added: 130 comes to 2 + 1 = 3, while 9 falls to 1 - 1 = 0 and leaves the list.
    Prop::updateProp({stack(130, 1), stack(9, -1)});
    EXPECT_EQ(idsOf(Prop::myPropList, &MyPropsData::id), (Ids {130, 303, 126, 301}));
    EXPECT_EQ(Prop::getMyProp(130)->num, 3);
    // What came with a count of 0 or less is listed, but the club does not have it.
    EXPECT_FALSE(Prop::getMyProp(303));
    EXPECT_EQ(idsOf(Prop::getEquProp(), &MyPropsData::id), (Ids {301, 303}));
    EXPECT_EQ(idsOf(Prop::getMyWater(), &PData::id), (Ids {130, 126}));
    Prop::upPropNum(303, 4);
    Prop::upPropNum(301, -5);
    EXPECT_EQ(idsOf(Prop::getEquProp(), &MyPropsData::id), Ids {303});

    item(130, 1, "能量饮料", "恢复体力");
    const Ref<PData> bar = Prop::getPKMyProp().first(); // both a drink and for matches
    EXPECT_EQ(std::tuple(bar->id, bar->num, bar->name, bar->info), std::tuple(130, 3, "能量饮料", "恢复体力"));
    EXPECT_EQ(Prop::getMyWater()[1]->name, ""); // not in the catalogue
}

TEST_F(Items, AreSoldAndFoundInTheShop)
{
    item(1, 1, "喇叭", "喊话")->jf = 5;
    item(2, 2, "改名卡", "像喇叭一样响")->fp = 3;
    item(3, 3, "小喇叭", "")->isHot = true;
    item(4, 2, "喇叭", "", 0);
    item(5, 7, "喇叭", "");
    item(160, 1, "喇叭", "");
    item(200, 1, "", "喇叭");
    const auto ids = [](const List<Ref<PropsData>>& rows) { return idsOf(rows, &PropsData::id); };
    // Matches in the name come before those in the text, so 2 stands last. 4 has a coupon price of
    // 0, 5 has type 7, and 160 and 200 are found only once the two activities below run.
    EXPECT_EQ(ids(Prop::searchPropByName("喇叭")), (Ids {1, 3, 2}));
    EXPECT_EQ(ids(Prop::searchPropByName("")), Ids {});
    for (const int running : {ConstantNames::Act_LotteryDraw, ConstantNames::ACT_HALLOWEEN}) {
        Global::activityArr.push(make<SysAtvData>());
        Global::activityArr.last()->sysAtvId = running;
    }
    EXPECT_EQ(ids(Prop::searchPropByName("喇叭")), (Ids {1, 3, 160, 2, 200}));
    EXPECT_EQ(ids(Prop::getPropList(2)), (Ids {2, 4}));
    // 4, 5 and 8 do not pick by type here: they give the row with fp set, the hot one and the one
    // with jf set.
    EXPECT_EQ(ids(Prop::getPropList(4)), Ids {2});
    EXPECT_EQ(ids(Prop::getPropList(5)), Ids {3});
    EXPECT_EQ(ids(Prop::getPropList(8)), Ids {1});
}

TEST_F(Items, APlayerWearsOneArticleOfEachType)
{
    equipment(10, 1, "pts=+5");
    equipment(11, 1, "pts=+9;reb=+3%");
    equipment(20, 2, "ast=+5");
    article(1, 10, 7);
    article(2, 20, 7);
    article(3, 11);
    article(4, 99, 7); // not in the catalogue
    // Article 3 has type 1 like article 1, which therefore goes back to the bag. There is no
    // article 77, so the next call changes nothing.
    Equ::upMyEqu(3, 7);
    Equ::upMyEqu(77, 7);
    const auto ids = [](const List<Ref<EquiData>>& articles) { return idsOf(articles, &EquiData::id); };
    EXPECT_EQ(ids(Equ::getMyEqu(Equ::allTypes, 7)), (Ids {2, 3, 4}));
    EXPECT_EQ(ids(Equ::getMyEqu(1, 7)), Ids {3});
    EXPECT_EQ(ids(Equ::getMyEqu(Equ::allTypes, Equ::bag)), Ids {1});
    EXPECT_EQ(Equ::getEquById(1)->quality, 3);
    EXPECT_EQ(Equ::getEffect(11), (std::vector<std::string> {"pts=+9", "reb=+3%"}));
    EXPECT_TRUE(Equ::getEffect(99).empty());
    Equ::upMyEqu(3, Equ::bag);
    EXPECT_EQ(ids(Equ::getMyEqu(1, Equ::bag)), (Ids {1, 3}));
    // Puts 2 and 4 into the bag beside 1 and 3; 2 is then deleted.
    Equ::takeOffEqu(7);
    Equ::delMyEqu(2);
    Equ::upEquGrade(1, 12);
    EXPECT_EQ(ids(Equ::getMyEqu(Equ::allTypes, Equ::bag)), (Ids {1, 3, 4}));
    EXPECT_EQ(Equ::getEquById(1)->grade, 12);
}

TEST_F(Items, EquipmentHasColoursStepsAndPrices)
{
    const char* const colours[] {"", "#1eff00", "#1eff00", "#1eff00", "#0070dd", "#0070dd", "#0070dd", "#a335ee", "#a335ee",
        "#a335ee", "#a335ee", "#ff8000"};
    for (int level = 0; level < 12; ++level)
        EXPECT_EQ(Equ::getColor(level), colours[level]) << level;
    // With a second argument of 1 the first counts as a quality from 1 to 6, hence the index one
    // lower.
    const char* const qualities[] {"#1eff00", "#1eff00", "#0070dd", "#a335ee", "#ff8000", "#0070dd"};
    for (int quality = 1; quality <= 6; ++quality)
        EXPECT_EQ(Equ::getColor(quality, 1), qualities[quality - 1]) << quality;
    EXPECT_EQ(Equ::gList[12].addVal, 390);
    EXPECT_EQ(Equ::gList[13].moneyFP, 0);

    equipment(30, 1, "", 5);
    equipment(10, 1, "", 5, 6);
    equipment(20, 1, "", 0, 0, 7);
    // 6, 7 and 9 choose by the fourth, fifth and sixth argument of equipment. 10 has both of the
    // first two and is listed under each.
    const auto sold = [](int money) { return idsOf(Equ::getSellEqu(money), &EquiData::equiId); };
    EXPECT_EQ(sold(6), (Ids {10, 30}));
    EXPECT_EQ(sold(7), Ids {10});
    EXPECT_EQ(sold(9), Ids {20});
    EXPECT_EQ(sold(8), Ids {});
    EXPECT_EQ(Equ::getSellEqu(9).first()->id, -1);
}
