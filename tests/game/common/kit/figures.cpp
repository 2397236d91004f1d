/*
 * Checks the player figures that CommonUIGet builds from the static stores: their parts and
 * measures, stamina bar, state marks, equipment glow, masks, tips, locks and position badges. The
 * fixture puts one known player into fresh stores. Each test then adds what it needs (a signed-up
 * player, a lock list, a changed field), asks for a figure and looks its parts up by name.
 * Builders are called again after a change of the data, and the new figure is judged, not the
 * earlier one. Names such as "bg", "PlayerImg" and "blood" are therefore part of what is tested.
 */
#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/FieldPos.h"
#include "common/kit/figures/PlayerBlood.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "game/screen.h"

namespace {

// The Player stores are static and outlive a test, so the constructor replaces the catalogue, the
// own players and the team info each time. Equ::list is not reset here: what worn() enters stays
// there for later tests.
class Figures : public OnScreen {
protected:
    Figures()
    {
        Player::initKXLPlayers(make<PlayerList>());
        Player::myPlayers = {};
        Player::teamInfo = make<TeamPlayerList>();
        // Has to come after initKXLPlayers, because add() pushes into the list of Player::players.
        player = add(1, "S+");
    }
    // Enters a player and returns the very object that the store holds, so a test can alter grade,
    // type or injury later and the next figure shows it. The lowest price of 500 is what the tests
    // of the marks pass as salary.
    static Ref<PlayerData> add(int id, const std::string& grade)
    {
        const Ref<PlayerData> row = make<PlayerData>();
        row->playerid = id;
        row->teamid = 101;
        // The name contains markup characters on purpose: a label that read it as HTML would lose
        // the "<b>".
        row->shortName = "A<b>";
        row->position = "PG/SG";
        row->grade = grade;
        row->lowPrice = 500;
        Player::players->list.push(row);
        return row;
    }
    // Makes a player one of the own club with the given stamina. The catalogue is not touched, so
    // the id should have been entered with add() if a full figure is wanted.
    static void signedUp(int id, int stamina)
    {
        const Ref<TeamPlayerData> entry = make<TeamPlayerData>();
        entry->playerId = id;
        entry->power = stamina;
        Player::myPlayers.push(entry);
    }
    // Replaces the whole lock list. Ids are each followed by a comma, as in "1,", and teamInfo
    // must exist, which the constructor sees to.
    static void lock(const std::string& ids)
    {
        Player::teamInfo->teamPwd = make<TeamPwdData>();
        Player::teamInfo->teamPwd->lockPlayers = ids;
    }
    // The art of the marks on a figure, in their order.
    static std::string marksOf(const Ref<PlayerFigure>& figure)
    {
        // Only direct children are looked at, and each symbol is followed by a space, so a needle
        // and a waiting mark read "BigNeedle WaitSmallMC ".
        std::string all;
        for (const Ref<DisplayObject>& part : figure->children())
            if (part->name == "hurtMc" || part->name == "WMBestMc")
                all += part.as<Clip>()->symbol + " ";
        return all;
    }
    // What the stamina bar shows, in percent; -1: nothing.
    static long filled(const Ref<PlayerFigure>& figure)
    {
        // The figure must have a bar, shown or hidden, since it is used unchecked. A hidden bar
        // gives -1, which keeps it apart from an empty one, 0. Otherwise the red part is measured
        // against the full width: 42 of 104 is 40.4 and gives 40.
        const Ref<PlayerBlood> bar = figure->child<PlayerBlood>("blood");
        return bar->visible() ? std::lround(bar->find("redblood")->width() / bar->w * 100) : -1;
    }
    // Uses one number as catalogue key, article id and quality, so that {5, 4} means two articles
    // of these qualities. A repeated number just enters the same key again.
    static CommonUIGet::Equipment worn(const std::vector<int>& qualities)
    {
        CommonUIGet::Equipment all;
        for (const int quality : qualities) {
            Equ::list.set(quality, make<EquConfig>(quality, 1, "", quality, 1, "", "", "", "", 0, 0, 0, 0));
            const Ref<EquiData> article = make<EquiData>();
            article->equiId = quality;
            all.push(article);
        }
        return all;
    }

    Ref<PlayerData> player;
};

}

TEST_F(Figures, AreMadeOfPartsThatScreensFindAgain)
{
    signedUp(1, 150);
    lock("1,");
    const auto figure = CommonUIGet::getFiledPlayer(1, {.pos = true, .showPower = true});
    EXPECT_EQ(figure->at(0)->name, "bg");
    EXPECT_EQ(figure->at(1)->name, "PlayerImg");
    const Ref<Container> back = figure->child<Container>("bg");
    EXPECT_EQ(back->child<TextField>("pname")->text(), "A<b>");
    EXPECT_EQ(back->child<TextField>("grade")->text(), "S+");
    EXPECT_TRUE(back->find("LockMc"));
    EXPECT_TRUE(back->find("gradeMc"));
    EXPECT_EQ(figure->bg->width(), 122);
    const Ref<PlayerBlood> bar = figure->child<PlayerBlood>("blood");
    const Rect area = back->find("pos_img")->bounds(), picture = figure->find("PlayerImg")->bounds();
    EXPECT_EQ(bar->w, area.width - 2);
    // The stamina of 150 is over the top, and the bar must stop at its full width.
    EXPECT_EQ(filled(figure), 100);
    EXPECT_EQ(bar->bounds().bottom(), area.bottom());
    // The strip with the positions reaches 2 into the bar, so it moves whenever the bar does.
    EXPECT_EQ(figure->find("CanPlay_Pos")->bounds().bottom(), bar->y() + 2);
    EXPECT_DOUBLE_EQ(picture.width, area.width);
    EXPECT_DOUBLE_EQ(picture.bottom(), area.bottom());

    // For another screen it is larger, and all of it.
    const auto large = CommonUIGet::getFiledPlayer(1, {.lock = false, .w = 158, .h = 120});
    // The photo is 8 narrower than the card of 158. The lock list still names player 1, so the
    // lock is absent here because of the option alone.
    EXPECT_DOUBLE_EQ(large->find("PlayerImg")->width(), 150);
    EXPECT_DOUBLE_EQ(large->find("bg")->width(), 158);
    EXPECT_FALSE(large->child<Container>("bg")->find("LockMc"));
}

TEST_F(Figures, ShowTheStaminaTheyAreGivenOrThatOfTheOwnPlayer)
{
    signedUp(1, 40);
    const auto court
        = [](int id, int power) { return filled(CommonUIGet::getFiledPlayer(id, {.showPower = true, .power = power})); };
    // For this figure a power of 0 counts as not given, and the 40 of the own player is shown; 70
    // takes precedence over it.
    EXPECT_EQ(court(1, 0), 40);
    EXPECT_EQ(court(1, 70), 70);
    add(2, "B");
    EXPECT_EQ(court(2, -1), -1) << "the own club lacks him: no bar";
    // Here 0 is a real value and empties the bar, unlike in getFiledPlayer.
    EXPECT_EQ(filled(CommonUIGet::getBigPlayer(1, {.showPower = true, .power = 0})), 0);
    EXPECT_EQ(filled(CommonUIGet::getFiledPlayerForSel(1, {.showPower = true})), 40);
    // On the bench the order is reversed: with showPower the own player's 40 beats the given 90,
    // which counts only without showPower. With neither there is no bar at all, hence find()
    // instead of filled().
    EXPECT_EQ(filled(CommonUIGet::getBenchPlayer(1, {.showPower = true, .power = 90})), 40);
    EXPECT_EQ(filled(CommonUIGet::getBenchPlayer(1, {.power = 90})), 90);
    EXPECT_FALSE(CommonUIGet::getBenchPlayer(1)->find("blood"));
}

TEST_F(Figures, CarryOneMarkOfTheirStateAndOneOfWhoWaits)
{
    // Builds a new figure per call from the current state of the player. The changes below add up,
    // so the order of the steps matters.
    const auto marks = [](const std::string& toolTime = "", int salary = -1) {
        return marksOf(CommonUIGet::getFiledPlayer(1, {.toolTime = toolTime, .salary = salary}));
    };
    EXPECT_EQ(marks(), "");
    // The salary equals the lowest price of 500 and the grade is S+. With B+ the same price earns
    // no mark.
    EXPECT_EQ(marks("", 500), "LowerPriceBest ");
    player->grade = "B+";
    EXPECT_EQ(marks("", 500), "");
    // This type brings its mark even for the grade B+, which got none for the price.
    player->playerType = 5;
    EXPECT_EQ(marks("", 500), "MonthNewBest ");
    // An injury displaces the mark of the best: only one mark of state is carried at a time.
    player->isHurt = true;
    EXPECT_EQ(marks("", 500), "BigHurt ");
    player->teamid = 0;
    EXPECT_EQ(marks("21:30", 500), "BigNeedle WaitSmallMC ");
    EXPECT_EQ(marksOf(CommonUIGet::getBenchPlayer(1, {.toolTime = "21:30"})), "SmallNeedle WaitSmallMC ");
    // Numbers without a mark give null, not an empty clip. In an area 200 high, kind 4 starts 20
    // from the top, whereas kind 3 stands on the lower edge.
    EXPECT_EQ(CommonUIGet::getHurtMc(7), nullptr);
    EXPECT_EQ(CommonUIGet::getWMBest(6), nullptr);
    EXPECT_EQ(CommonUIGet::getWMBest(4, 1, Rect {0, 0, 200, 200})->y(), 20);
    EXPECT_EQ(CommonUIGet::getWMBest(3, 1, Rect {0, 0, 200, 200})->bounds().bottom(), 200);
}

TEST_F(Figures, GlowInAFullSetOfPreciousEquipmentOnly)
{
    const auto glow = [](const std::vector<int>& qualities) {
        const Ref<Container> back = make<Container>();
        CommonUIGet::addEquEffect(back, worn(qualities));
        return back->count() ? back->at(0).as<Clip>()->symbol : "";
    };
    // The lowest of five articles decides: all 5 glow orange, one 4 turns it purple, one 3 ends
    // it. Four articles are no full set, however precious.
    EXPECT_EQ(glow({5, 5, 5, 5, 5}), "PEOrangeMC");
    EXPECT_EQ(glow({5, 5, 5, 5, 4}), "PEPurpleMC");
    EXPECT_EQ(glow({5, 5, 5, 5, 3}), "");
    EXPECT_EQ(glow({5, 5, 5, 5}), "");
    // Looks the article up in the catalogue, so it depends on the calls of glow above, which
    // entered 3, 4 and 5.
    const auto sheen = [](int quality) {
        const Ref<Container> icon = make<Container>();
        CommonUIGet::addEquFluxay(quality, icon);
        return icon->count();
    };
    EXPECT_EQ(sheen(3), 0);
    EXPECT_EQ(sheen(4), 1);
    EXPECT_EQ(sheen(77), 0) << "the catalogue lacks it";
}

TEST_F(Figures, StayNeutralForPlayersWhomTheCatalogueLacks)
{
    lock("9,");
    for (const auto& figure : {CommonUIGet::getFiledPlayer(9, {.pos = true, .showPower = true, .salary = 0}),
             CommonUIGet::getBigPlayer(9, {.pos = true, .showPower = true}),
             CommonUIGet::getFiledPlayerForSel(9, {.pos = true, .showPower = true}),
             CommonUIGet::getBenchPlayer(9, {.showPower = true}), CommonUIGet::getBenchPlayerForIphone(9, {.showPower = true})}) {
        EXPECT_EQ(marksOf(figure), "");
        EXPECT_EQ(filled(figure), -1);
        // An unknown id still gets a picture, but no mark of a grade.
        EXPECT_TRUE(figure->child<Container>("PlayerImg")->find("img"));
        EXPECT_FALSE(figure->child<Container>("bg")->find("gradeMc"));
    }
    // The id -1 stands for an empty place: background and picture holder are there, so both can be
    // found, but the holder is empty, unlike for the unknown 9.
    EXPECT_EQ(CommonUIGet::getBenchPlayer(-1)->count(), 2);
    EXPECT_EQ(CommonUIGet::getBenchPlayer(-1)->child<Container>("PlayerImg")->count(), 0);
    EXPECT_EQ(CommonUIGet::getPlayerImgForPlayerSel(-1)->child<Container>("PlayerImg")->count(), 0);
}

TEST_F(Figures, WearEachMaskAndThePhotoWhereThereIsNone)
{
    for (int face = 1; face <= 10; ++face)
        EXPECT_EQ(CommonUIGet::getDiyPic(face, 83, 74)->width(), 83) << face;
    // Null for a face beyond 10 is the signal on which the figure falls back to the photo.
    EXPECT_EQ(CommonUIGet::getDiyPic(11, 83, 74), nullptr);
    const auto photo = CommonUIGet::getFiledPlayer(1, {.faceid = 11});
    EXPECT_EQ(photo->child<Container>("PlayerImg")->child<Clip>("img")->symbol, "DefaultPlayerMC");
}

TEST_F(Figures, StandOnTheirCardWithoutTheGroundOfThePhoto)
{
    // Goes down to the ground inside the picture. This works only where "img" is a container with
    // such a part, as for the player entered below.
    const auto groundOf = [](const Ref<PlayerFigure>& figure) {
        return figure->child<Container>("PlayerImg")->child<Container>("img")->child<DisplayObject>("ground");
    };
    const int drawn = add(2798, "S+")->playerid;
    EXPECT_FALSE(groundOf(CommonUIGet::getFiledPlayer(drawn))->visible());
    // The same player keeps the ground here, so hiding it belongs to the figure on the card and
    // not to the picture itself.
    EXPECT_TRUE(groundOf(CommonUIGet::getPlayerImgForPlayerSel(drawn))->visible());
    EXPECT_EQ(CommonUIGet::getFiledPlayer(drawn)->child<Container>("PlayerImg")->at(0)->width(), 106);
}

TEST_F(Figures, ExplainTheirMarksBesideThePointer)
{
    Global::publicWord.set("needleTips", "到 {1}");
    const Ref<Clip> mark = Global::main->add(CommonUIGet::getHurtMc(3, "<b>21:30</b>"));
    const auto pointAt = [&](double x) {
        // The mark moves along, so the pointer always meets it 10 from its left edge and only the
        // place on the stage differs.
        mark->place(x - 10, 300);
        stage->pointerMoved(x, 310);
        Loop::pass(50);
        const Ref<DisplayObject> tip = Global::main->find("hurtTips");
        // Measured before the pointer leaves, because the tip is taken away then.
        const Rect box = tip ? tip->bounds() : Rect();
        stage->pointerMoved(10, 10);
        Loop::pass(50);
        EXPECT_FALSE(Global::main->find("hurtTips"));
        return box;
    };
    // The side changes at the middle of the stage, 960 / 2 = 480. Up to there the tip begins 10
    // right of the pointer, at 490; from 481 on it ends 10 left of it, at 471.
    EXPECT_EQ(pointAt(480).x, 490);
    EXPECT_EQ(pointAt(481).right(), 471);
    // A tap shows the tip as well, and a tap elsewhere removes it.
    tap(mark->x() + 10, 310);
    EXPECT_TRUE(Global::main->find("hurtTips"));
    tap(10, 10);
    EXPECT_FALSE(Global::main->find("hurtTips"));
}

TEST_F(Figures, LocksAndPositionsStandWhereTheyBelong)
{
    lock("1,");
    const Ref<Clip> back = art::make("PlayerlBackSmal");
    CommonUIGet::addOrDelSmallLock(1, back);
    // The repeated call must not stack a second lock: after one lock leaves, none may be found.
    CommonUIGet::addOrDelSmallLock(1, back);
    const Ref<DisplayObject> lock = back->at(back->count() - 1);
    EXPECT_EQ(lock->name, "LockMc");
    EXPECT_EQ(lock->bounds().right(), 89);
    lock->leave();
    EXPECT_FALSE(back->find("LockMc"));

    // The index is the code. The ends 0 and 6 lie outside the positions 1 to 5 and have no badge.
    const char* const codes[] {"", "PG", "SF", "C", "SG", "PF", ""};
    for (int code = 0; code <= 6; ++code) {
        EXPECT_EQ(CommonUIGet::getPos(code), codes[code]);
        EXPECT_EQ(bool(CommonUIGet::getPosMc(code)), code >= 1 && code <= 5);
    }
    const Ref<FieldPos> badge = CommonUIGet::getFieldPosMc("SG", 5, 6);
    badge->init("C", 7, 8);
    // An unknown position leaves the badge as it was, so the C of the call before must still be
    // there.
    badge->init("?", 7, 8);
    EXPECT_EQ(badge->x(), 7);
    EXPECT_EQ(badge->u->find("position").as<Clip>()->symbol, "Pos_C");
}
