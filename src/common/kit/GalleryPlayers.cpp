#include "common/Equ.h"
#include "common/Player.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/FieldPos.h"
#include "common/kit/Gallery.h"

namespace {

struct Sample {
    int id, team;
    const char *shortName, *position, *grade;
    int price, lowPrice, stamina;
};
constexpr Sample samples[] {
    { 9000108, 0, "雷神", "SF", "X", 2100, 0, 100 },
    { 2798, 128, "追雷", "PG", "S+", 1672, 1510, 86 },
    { 5110, 110, "飞舟", "C", "A", 940, 862, 74 },
    { 5099, 109, "越沙", "PG/SG", "N", 814, 634, 62 },
    { 194, 105, "临川", "SF/PF", "B", 520, 480, 45 },
    { 110, 118, "听雨", "SG", "C", 260, 240, 20 },
    { 136, 0, "远山", "PF/C", "D", 90, 80, 0 },
};
constexpr int nobody = 1;

void fillStores()
{
    if (Player::getSingleKXLPlayer(samples[0].id))
        return;
    const Ref<PlayerList> catalogue = make<PlayerList>();
    Player::myPlayers = {};
    for (const Sample& sample : samples) {
        const Ref<PlayerData> row = make<PlayerData>();
        row->playerid = sample.id;
        row->teamid = sample.team;
        row->name = row->shortName = sample.shortName;
        row->position = sample.position;
        row->grade = sample.grade;
        row->price = sample.price;
        row->lowPrice = sample.lowPrice;
        catalogue->list.push(row);
        const Ref<TeamPlayerData> entry = make<TeamPlayerData>();
        entry->playerId = sample.id;
        entry->power = sample.stamina;
        Player::myPlayers.push(entry);
    }
    Player::initKXLPlayers(catalogue);
    // A full set of each colour.
    for (int id = 1; id <= 10; ++id)
        Equ::list.set(-id, make<EquConfig>(-id, id % 5, "", id > 5 ? 5 : 4, 1, "", "", "", "", 0, 0, 0, 0));
}

CommonUIGet::Equipment fullSet(int quality)
{
    CommonUIGet::Equipment worn;
    for (int id = 1; id <= 5; ++id) {
        const Ref<EquiData> article = make<EquiData>();
        article->equiId = -(quality == 5 ? id + 5 : id);
        worn.push(article);
    }
    return worn;
}

Ref<PlayerFigure> standing(int id)
{
    return CommonUIGet::getFiledPlayer(id, 1, 0, 1);
}

// One piece of the page, with all of them side by side.
class Row final : public Container {
public:
    void put(const Ref<DisplayObject>& piece)
    {
        const double end = count() ? width() + 6 : 0;
        piece->x(end);
        add(piece);
    }
};

}

void galleryFigures(Gallery& page)
{
    fillStores();
    const Ref<Row> court = make<Row>(), bench = make<Row>(), others = make<Row>();
    for (const Sample& sample : samples) {
        court->put(standing(sample.id));
        bench->put(CommonUIGet::getBenchPlayer(sample.id, 0, 1));
    }
    bench->put(CommonUIGet::getBenchPlayer(-1));
    page.show("on court: the grades X, S, A, N, B, C, D", court);
    page.newLine();
    page.show("on the bench, and an empty seat", bench);
    page.newLine();
    others->put(CommonUIGet::getFiledPlayerForSel(samples[1].id, 1, 1, 1));
    others->put(CommonUIGet::getBenchPlayerForIphone(samples[2].id, 1, 1));
    others->put(CommonUIGet::getBenchPlayerForIphone(-1));
    others->put(CommonUIGet::getPlayerImgForPlayerSel(samples[1].id));
    others->put(CommonUIGet::getBigPlayer(samples[0].id, 1, 1, 1));
    others->put(standing(nobody));
    page.show("to choose, bench on the phone, its empty seat, bare, large, unknown", others);
}

void galleryMarks(Gallery& page)
{
    fillStores();
    const auto figure = [](int id, const std::string& toolTime = "", int salary = -1, const CommonUIGet::Equipment& worn = {}, int face = 0) {
        return CommonUIGet::getFiledPlayer(id, 1, 0, 1, 0, worn, toolTime, salary, -1, 0, 0, face);
    };
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(samples[2].id);
    const auto honoured = [&](int honour) {
        player->playerType = honour;
        const auto shown = figure(player->playerid);
        player->playerType = 0;
        return shown;
    };
    const Ref<Row> marks = make<Row>(), more = make<Row>(), masks = make<Row>(), badges = make<Row>();
    marks->put(figure(samples[1].id, "21:30"));
    player->isHurt = true;
    marks->put(figure(player->playerid));
    player->isHurt = false;
    for (int honour = 1; honour <= 4; ++honour)
        marks->put(honoured(honour));
    marks->put(figure(samples[1].id, "", samples[1].lowPrice));
    page.show("treated, injured, best of the week, of the month, newcomer, most valuable, lowest salary", marks);
    page.newLine();
    more->put(figure(samples[6].id, "21:30"));
    more->put(figure(samples[4].id, "", -1, fullSet(4)));
    more->put(figure(samples[1].id, "", -1, fullSet(5)));
    for (int face = 1; face <= 4; ++face)
        more->put(figure(samples[face].id, "", -1, {}, face));
    page.show("treated and without a team, a purple set, an orange set, masks", more);
    page.newLine();
    for (int face = 5; face <= 10; ++face)
        masks->put(CommonUIGet::getBenchPlayer(samples[face - 4].id, 0, 1, 0, {}, "", -1, face));
    page.show("masks on the bench", masks);
    for (int code = 1; code <= 5; ++code)
        badges->put(CommonUIGet::getFieldPosMc(CommonUIGet::getPos(code)));
    badges->put(CommonUIGet::getRiseDownMc(1));
    badges->put(CommonUIGet::getRiseDownMc(2));
    page.show("positions, a price's rise and fall", badges);
}
