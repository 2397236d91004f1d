#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/kit/cards/UserTips.h"
#include "common/kit/figures/CollectHead.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/stores/Equ.h"
#include "common/stores/Friend.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/util/RunTime.h"
#include "common/util/StateUtil.h"
#include "game/screen.h"
#include "records/club.h"

namespace {

class Cards : public OnScreen {
protected:
    Cards()
    {
        for (const char* word : {"Grade", "Power", "Salay", "Money", "Att", "Def", "Df", "Zg", "Lb", "Gm", "Qd", "Sw", "Fg",
                 "lessTime", "pts", "reb"})
            Global::publicWord.set(word, word);
        Global::langObject = {{"EquWord", {{"null", "-"}}}};
        Global::myTeamInfo = make<TeamData>();
        Player::initKXLPlayers(make<PlayerList>());
        Player::myPlayers = {};
        Player::myPlayersCard = {};
        Friend::friendArr = {};
        player->playerid = 1;
        player->teamid = 101;
        player->name = "A<b>";
        player->position = "C";
        player->grade = "S";
        player->price = 900;
        player->beforePrice = 800;
        player->attrCap = 200;
        player->guaCap = 90;
        player->reb = 9.25;
        player->to = 1;
        Player::players->list.push(player);
    }
    ~Cards() override
    {
        PlayerTips::removePlayerTips();
        PropTips::getInstance()->removePlayerTips();
        UserTips::getInstance();
        RookieConst::rookieMask = false;
        Global::myTeamInfo = nullptr;
    }

    static std::string textOf(const Ref<Clip>& card, const char* field) { return card->child<TextField>(field)->text(); }
    static Ref<EquiData> article(int id, int level)
    {
        const Ref<EquiData> article = make<EquiData>();
        article->equiId = id;
        article->grade = level;
        return article;
    }
    static List<Ref<PlayerRingData>> rings(int type, const std::vector<int>& grades)
    {
        const Ref<PlayerRingConfigData> kind = make<PlayerRingConfigData>();
        kind->ringId = 1;
        kind->ringType = type;
        kind->baseVal = kind->increVal = 1;
        Prop::ringConfigListObj.set(1, kind);
        List<Ref<PlayerRingData>> rings;
        for (const int grade : grades) {
            rings.push(make<PlayerRingData>());
            rings.last()->ringId = 1;
            rings.last()->ringGrade = grade;
        }
        return rings;
    }

    const Ref<PlayerData> player = make<PlayerData>();
};

}

// --- Players --------------------------------------------------------------------------------------------------------

TEST_F(Cards, OfAPlayerSayWhoHeIsWhatHeCostsAndHowGoodHeIs)
{
    const Ref<TeamPlayerData> own = make<TeamPlayerData>();
    own->playerId = 1;
    own->power = 70;
    own->buyPrice = 850;
    Player::myPlayers.push(own);

    const Ref<Clip> card = CommonUIGet::getPlayerTips(1);
    EXPECT_EQ(textOf(card, "pname"), "A<b>(C)");
    EXPECT_EQ(textOf(card, "power"), "Power：70");
    EXPECT_EQ(textOf(card, "salay"), "Salay：850");
    EXPECT_EQ(textOf(card, "att"), "Att：200");
    EXPECT_EQ(textOf(card, "lb"), "Lb：9.3");
    EXPECT_EQ(card->child<Clip>("Rise_Mc_Down_Mc")->frame(), 1);
    EXPECT_TRUE(card->find("fireBtn")->visible());
    EXPECT_TRUE(card->child<CollectHead>("chead"));

    // The same card for somebody seen elsewhere, with what he wears.
    const auto twoRings = rings(2, {1, 2});
    player->beforePrice = 900;
    player->teamid = 0;
    EXPECT_EQ(CommonUIGet::getPlayerTips(1,
                  {.kind = 1,
                      .buttons = 1,
                      .salary = 77,
                      .equipment = {article(5, 3)},
                      .lessTime = "2h",
                      .rings = &twoRings,
                      .card = card}),
        card);
    EXPECT_EQ(textOf(card, "power"), "Power：100");
    EXPECT_EQ(textOf(card, "salay"), "Salay：77");
    EXPECT_EQ(textOf(card, "lb"), "Lb：12.3");
    EXPECT_FALSE(card->find("Rise_Mc_Down_Mc"));
    EXPECT_FALSE(card->find("chead"));
    EXPECT_FALSE(card->find("fireBtn")->visible());
    EXPECT_TRUE(card->find("moreBtn")->visible());
    EXPECT_EQ(textOf(card->child<Clip>("mc_lessTime"), "lessTime"), "lessTime2h");
    EXPECT_EQ(card->child<Clip>("mc_ring")->count(), 4);
}

TEST_F(Cards, OfAPlayerHaveNoGapsForWhatHeLacks)
{
    const Ref<Clip> card = CommonUIGet::getPlayerTips(
        1, {.kind = 1, .buttons = 1, .equipment = {article(5, 0)}, .lessTime = "2h", .position = "x", .show = false});
    const double full = card->find("Player_Tip_Common_Tip")->height(), stripsTop = card->find("mc_equs")->y();
    const double width = card->find("Player_Tip_Common_Tip")->width();
    CommonUIGet::getPlayerTips(1, {.kind = 1, .buttons = 1, .card = card, .show = false});
    EXPECT_FALSE(card->find("mc_equs"));
    EXPECT_EQ(card->find("moreBtn")->y(), stripsTop + 5);
    const double little = card->find("Player_Tip_Common_Tip")->height();
    EXPECT_LT(little, full - 100);
    EXPECT_EQ(card->find("Player_Tip_Common_Tip")->width(), width);
    CommonUIGet::getPlayerTips(1, {.kind = 2, .card = card, .show = false});
    EXPECT_FALSE(card->find("moreBtn")->visible());
    EXPECT_LT(card->find("Player_Tip_Common_Tip")->height(), little);
    EXPECT_FALSE(card->parent());
}

TEST_F(Cards, OfAPlayerWhomTheCatalogueLacksAreEmpty)
{
    List<Ref<PlayerRingData>> unknownRing = rings(0, {1});
    unknownRing[0]->ringId = 99;
    const Ref<Clip> card = CommonUIGet::getPlayerTips(9, {.equipment = {article(99, 2)}, .room = true, .rings = &unknownRing});
    EXPECT_EQ(textOf(card, "pname"), "");
    EXPECT_EQ(textOf(card, "df"), "Df：0.0");
}

TEST_F(Cards, OnlyOnePlayerCardIsOpenAndAPressOutsideClosesIt)
{
    int more = 0;
    const auto press = [&](const Ref<DisplayObject>& object) {
        const Rect box = object->boundsIn(stage.get());
        tap(box.x + box.width / 2, box.y + box.height / 2);
    };
    const Ref<Clip> first = CommonUIGet::getPlayerTips(1),
                    second = CommonUIGet::getPlayerTips(1, {.more = [&] { ++more; }, .fire = [] {}});
    EXPECT_FALSE(first->parent());
    press(second->find("att"));
    press(second->find("moreBtn"));
    EXPECT_TRUE(second->parent());
    CommonUIGet::getPlayerTips(1, {.more = [&] { ++more; }, .card = second});
    press(second->find("moreBtn"));
    EXPECT_EQ(more, 2) << "a card that is filled anew acts once";
    tap(1, 1);
    EXPECT_FALSE(second->parent());
    EXPECT_FALSE(PlayerTips::playerTip);

    // The guide waits for the button that releases him.
    Global::myTeamInfo->helpStep = RookieConst::firePlayer;
    int fired = 0;
    const Ref<Clip> guided = CommonUIGet::getPlayerTips(1, {.fire = [&] { ++fired; }});
    tap(1, 1);
    EXPECT_TRUE(guided->parent());
    press(guided->find("fireBtn"));
    EXPECT_EQ(fired, 1);
    EXPECT_FALSE(guided->parent());
}

TEST_F(Cards, StayOnThePanelWhereverTheFingerIs)
{
    const Ref<ChatData> club = make<ChatData>();
    club->teamId = {5, 0};
    for (const double x : {0.0, 480.0, 481.0, 959.0})
        for (const double y : {0.0, 639.0}) {
            stage->pointerMoved(x, y);
            const Rect card = CommonUIGet::getPlayerTips(1, {.equipment = {article(5, 1)}})->bounds();
            const Rect menu = CommonUIGet::getUserTips(club, {1, 1, 1, 1, 1})->usertips->bounds();
            for (const Rect& box : {card, menu}) {
                EXPECT_GE(box.x, 0) << x;
                EXPECT_LE(box.right(), 960) << x;
                EXPECT_GE(box.y, 0) << y;
                EXPECT_LE(box.bottom(), 640) << y;
            }
        }
}

TEST_F(Cards, ShowALongNameWholeAndTheNextOneAtItsFullSize)
{
    const Ref<Clip> card = CommonUIGet::getPlayerTips(1), back = CommonUIGet::getFiledPlayer(1)->child<Clip>("bg");
    const auto names = [&](const std::string& name, const std::string& shortName) {
        player->name = name;
        player->shortName = shortName;
        CommonUIGet::getPlayerTips(1, {.card = card});
        CommonUIGet::setPlayerBack(back, 1);
        return std::pair(card->child<TextField>("pname")->textWidth(), back->child<TextField>("pname")->textWidth());
    };
    const auto usual = names("上官远山", "远山");
    const auto [onCard, onBack] = names("来自北方草原的牧星人·上官远山", "草原牧星人");
    EXPECT_LE(onCard, card->find("pname")->width());
    EXPECT_LE(onBack, back->find("pname")->width());
    EXPECT_EQ(names("上官远山", "远山"), usual);
}

// As when the link breaks while one of them is open.
TEST_F(Cards, ThatAllScreensShareOutliveThePanelTheyAreOpenOn)
{
    Prop::propList = {make<PropsData>()};
    Prop::propList[0]->id = 3;
    const Ref<ChatData> club = make<ChatData>();
    club->teamId = {5, 0};
    const auto openAll = [&] {
        DigitKeyboard::getInstance()->init(nullptr, {});
        std::vector<int> parts;
        for (const Ref<Container>& shared : std::vector<Ref<Container>> {CommonUIGet::getEquTips(article(7, 0)),
                 CommonUIGet::getPropTips(3), CommonUIGet::getUserTips(club, {1})->usertips, CommonUIGet::getTips(100, 30, "tip"),
                 DigitKeyboard::getInstance()})
            parts.push_back(shared->count());
        return parts;
    };
    const std::vector<int> whole = openAll();
    RunTime::getInstance().removeAllChildFormMc(Global::main);
    Global::main = stage->add(make<Container>());
    EXPECT_EQ(openAll(), whole);
    tap(1, 639);
    EXPECT_EQ(Global::main->count(), 0);
}

TEST_F(Cards, RingsRaiseRatingsByTheirType)
{
    const auto added = PlayerTips::getRingAdd(rings(2, {1, 2}));
    EXPECT_EQ(added[2], 3);
    EXPECT_EQ(added[PlayerTips::attack], 5);
    EXPECT_EQ(added[PlayerTips::defence], 11);
    EXPECT_EQ(PlayerTips::getRingAdd(rings(7, {1}))[PlayerTips::attack], 0);
    EXPECT_EQ(PlayerTips::getRingAdd(rings(11, {1})), PlayerTips::RingAdd());
}

// --- Equipment and items --------------------------------------------------------------------------------------------

TEST_F(Cards, OfEquipmentTellItsEffectsAndWhatItAsksFor)
{
    Equ::list.set(7, make<EquConfig>(7, 1, "Band", 5, 30, "B", "pts=+5;reb=+8", "info", "", 0, 0, 0, 0));
    Global::myTeamInfo->grade = 10;
    const Ref<EquTips> card = CommonUIGet::getEquTips(article(7, 12));
    EXPECT_EQ(textOf(card->ui, "shuxing1Txt"), "pts+5%");
    EXPECT_EQ(textOf(card->ui, "strong1Txt"), "pts+19.5%");
    EXPECT_EQ(textOf(card->ui, "strong2Txt"), "reb+31.2%");
    EXPECT_EQ(textOf(card->ui, "gradeTxt"), "+12");
    const double strengthened = card->sy;
    CommonUIGet::getEquTips(nullptr);
    EXPECT_EQ(card->sy, strengthened);

    CommonUIGet::getEquTips(article(7, 0));
    EXPECT_EQ(textOf(card->ui, "gradeTxt"), "");
    EXPECT_EQ(textOf(card->ui, "strong1Txt"), "");
    EXPECT_LT(card->sy, strengthened);
    Equ::list.set(8, make<EquConfig>(8, 1, "", 1, 1, "B", "pts=+5", "", "1,2", 0, 0, 0, 0));
    CommonUIGet::getEquTips(article(8, 0));
    EXPECT_EQ(textOf(card->ui, "playerNeedTxt"), " A<b>");
    EXPECT_EQ(textOf(card->ui, "shuxing2Txt"), "");
    CommonUIGet::getEquTips(article(99, 5));
    EXPECT_EQ(textOf(card->ui, "nameTxt"), "");
    tap(1, 639);
    EXPECT_FALSE(card->parent());
}

TEST_F(Cards, OfEquipmentAreChosenFromARowAndStayWhereTheGuideNeedsThem)
{
    const Ref<Container> row = Global::main->add(make<Container>());
    EquTips::getInstance()->init(article(7, 0), row);
    EquTips::getInstance()->leave(); // its caller closes it, not a press
    RookieConst::rookieMask = true;
    int chosen = 0;
    row->on("zidingshi", [&] { ++chosen; });
    const Ref<EquTips> card = EquTips::getInstance();
    card->place(200, 20);
    card->init(article(7, 0), row);
    tap(1, 639);
    EXPECT_EQ(card->x(), 200);
    ASSERT_TRUE(card->parent());
    const Rect button = card->okBtn->boundsIn(stage.get());
    EXPECT_LE(button.bottom(), card->bg->boundsIn(stage.get()).bottom());
    tap(button.x + 5, button.y + 20);
    EXPECT_EQ(chosen, 1);
    EXPECT_FALSE(card->parent());
    EXPECT_FALSE(EquTips::getInstance(article(7, 0), row)->find("OkBtn"));
}

TEST_F(Cards, OfItemsTellWhatTheyDo)
{
    Prop::propList = {make<PropsData>()};
    Prop::propList[0]->id = 3;
    Prop::propList[0]->name = "Drink";
    const Ref<PropTips> card = CommonUIGet::getPropTips(3);
    EXPECT_EQ(textOf(card->tips, "nameTxt"), "Drink");
    const double height = card->bg->height();
    card->add(make<Container>())->name = "OkBtn";
    CommonUIGet::getPropTips(3, 40);
    EXPECT_EQ(card->bg->height(), height + 40);
    EXPECT_FALSE(card->find("OkBtn"));
    tap(1, 639);
    EXPECT_FALSE(card->parent());
    CommonUIGet::getPropTips(4);
    EXPECT_FALSE(card->parent()) << "the catalogue lacks it";

    const Ref<Clip> icon = CommonUIGet::getProp(3, {.parent = Global::main, .num = 1});
    EXPECT_EQ(textOf(icon, "txt"), "1");
    EXPECT_EQ(textOf(CommonUIGet::getProp(3, {.num = 0}), "txt"), "");
    EXPECT_EQ(textOf(CommonUIGet::getEqu(3, {.grade = 11}), "txt"), "+11");
    EXPECT_EQ(icon->at(2)->name, "img");
    tap(30, 30);
    EXPECT_TRUE(card->parent());
}

// --- Clubs ----------------------------------------------------------------------------------------------------------

TEST_F(Cards, OfAClubOfferWhatTheManagerCanDoWithIt)
{
    const Ref<ChatData> club = make<ChatData>();
    club->teamId = {5, 0};
    club->teamName = "<b>x</b>";
    const auto offered = [&](const std::vector<std::string>& names, const std::vector<int>& flags = {}) {
        const Ref<UserTips> menu = CommonUIGet::getUserTips(club, flags, names);
        std::map<std::pair<double, double>, std::string> byPlace; // rows, then columns
        for (const Ref<UserItem>& item : menu->arr)
            if (item->visible())
                byPlace[{item->y(), item->x()}] = item->name;
        std::string all;
        for (const auto& [place, name] : byPlace)
            all += name + " ";
        return all;
    };
    const std::vector<std::string> usual {"report", "msg", "viewInfo", "pk", "trade", "friend", "addBlack", "?"};
    EXPECT_EQ(offered(usual), "msg viewInfo pk friend addBlack trade report ");
    EXPECT_EQ(offered({}, {1, 1, 0, 1}), "viewInfo trade pk ");

    const Ref<FriendUserData> known = make<FriendUserData>();
    known->teamId = club->teamId;
    Friend::friendArr.push(known);
    EXPECT_EQ(offered(usual), "msg viewInfo pk friend addBlack trade report ") << "on the black list";
    known->type = FriendUserData::FRIEND_TYPE_ONE_WAY;
    Global::myTeamInfo->leagerType = 2;
    Global::myTeamInfo->honorId = 181;
    EXPECT_EQ(offered(usual), "msg viewInfo pk addBlack trade addLeague viewScout unSay report ");
    Global::myTeamInfo->honorId = 182;
    EXPECT_EQ(offered({"msg"}), "msg addLeague viewScout unSay noSay ");

    const Ref<UserTips> menu = CommonUIGet::getUserTips(club, {}, usual);
    EXPECT_DOUBLE_EQ(menu->usertips->width(), menu->userMC->width() + 15);
    EXPECT_EQ(menu->userMC->at(0).as<TextField>()->text(), "<b>x</b>");
    EXPECT_TRUE(menu->usertips->parent());
    tap(1, 1);
    EXPECT_FALSE(menu->usertips->parent());
    Global::myTeamId = 5;
    CommonUIGet::getUserTips(club, {}, usual);
    EXPECT_FALSE(menu->usertips->parent()) << "the own club";
    Global::myTeamId = -1;
}

TEST_F(Cards, OfAClubAskTheHubToAct)
{
    struct Hub final : BaseMediator {
        explicit Hub(std::string& heard)
            : BaseMediator("hub", nullptr)
            , heard(heard)
        {
            on("wantSay", &Hub::respondToClub);
            on("viewPk", &Hub::respondToViewPk);
        }
        void respondToClub(Ref<ChatData> club, const std::string& type) { heard += club->teamName + type + " "; }
        void respondToViewPk(double teamId, const std::string& type) { heard += std::to_string(int(teamId)) + ":" + type; }
        std::string& heard;
    };
    std::string heard;
    const Ref<Facade> main = make<Facade>("Main");
    const Ref<Router> router = make<Router>();
    main->connect(router, "");
    main->registerMediator(make<Hub>(heard));
    Global::facade->connect(router, "Engine/*");
    const Ref<ChatData> club = make<ChatData>();
    club->teamId = {5, 0};
    club->teamName = "club";
    const Ref<UserItem> item = Global::main->add(make<UserItem>());
    for (const int type : std::initializer_list<int> {UserItem::UNSAY, UserItem::NOSAY, UserItem::VIEWPK, 15}) {
        item->setType(type, club);
        tap(60, 30);
    }
    EXPECT_EQ(heard, "club0 club1 5:1");
    main->dispose();
}

TEST_F(Cards, OfTheAlbumShowStarsAndGreyWhatIsNotCollected)
{
    const Ref<CollectHead> head = make<CollectHead>();
    head->setHead(1, 3, 4);
    const Ref<Clip> art = head->at(0).as<Clip>();
    int lit = 0;
    for (const Ref<DisplayObject>& part : art->children())
        lit += part.as<Clip>() && part.as<Clip>()->symbol == "Collect_Star" && part->filters().empty();
    EXPECT_EQ(lit, 3);
    EXPECT_EQ(textOf(art, "cardNum"), "4");
    head->updateInfo(9, 0, 0);
    EXPECT_EQ(textOf(art, "pName") + textOf(art, "cardNum"), "");
    head->filter(StateUtil::grayFilter);
    EXPECT_FALSE(art->filters().empty());
    head->filter(nullptr);
    EXPECT_TRUE(art->filters().empty());
}
