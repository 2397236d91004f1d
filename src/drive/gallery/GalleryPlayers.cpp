#include "common/kit/CommonUIGet.h"
#include "common/kit/figures/FieldPos.h"
#include "common/stores/Player.h"
#include "drive/gallery/Gallery.h"
#include "drive/gallery/GallerySamples.h"

using samples::players;

namespace {

Ref<PlayerFigure> standing(int id)
{
    return CommonUIGet::getFiledPlayer(id, {.pos = true, .showPower = true});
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
    samples::load();
    const Ref<Row> court = make<Row>(), bench = make<Row>(), others = make<Row>();
    for (const samples::Someone& someone : players) {
        court->put(standing(someone.id));
        bench->put(CommonUIGet::getBenchPlayer(someone.id, {.showPower = true}));
    }
    bench->put(CommonUIGet::getBenchPlayer(-1));
    page.show("on court: the grades X, S, A, N, B, C, D", court);
    page.newLine();
    page.show("on the bench, and an empty seat", bench);
    page.newLine();
    others->put(CommonUIGet::getFiledPlayerForSel(players[1].id, {.pos = true, .lock = false, .showPower = true}));
    others->put(CommonUIGet::getBenchPlayerForIphone(players[2].id, {.lock = false, .showPower = true}));
    others->put(CommonUIGet::getBenchPlayerForIphone(-1));
    others->put(CommonUIGet::getPlayerImgForPlayerSel(players[1].id));
    others->put(CommonUIGet::getBigPlayer(players[0].id, {.pos = true, .lock = false, .showPower = true}));
    others->put(standing(samples::nobody));
    page.show("to choose, bench on the phone, its empty seat, bare, large, unknown", others);
}

void galleryMarks(Gallery& page)
{
    samples::load();
    const auto figure
        = [](int id, const std::string& toolTime = "", int salary = -1, const CommonUIGet::Equipment& worn = {}, int face = 0) {
              return CommonUIGet::getFiledPlayer(
                  id, {.pos = true, .showPower = true, .equArr = worn, .toolTime = toolTime, .salary = salary, .faceid = face});
          };
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(players[2].id);
    const auto honoured = [&](int honour) {
        player->playerType = honour;
        const auto shown = figure(player->playerid);
        player->playerType = 0;
        return shown;
    };
    const Ref<Row> marks = make<Row>(), more = make<Row>(), masks = make<Row>(), badges = make<Row>();
    marks->put(figure(players[1].id, "21:30"));
    player->isHurt = true;
    marks->put(figure(player->playerid));
    player->isHurt = false;
    for (int honour = 1; honour <= 4; ++honour)
        marks->put(honoured(honour));
    marks->put(figure(players[1].id, "", players[1].lowPrice));
    page.show("treated, injured, best of the week, of the month, newcomer, most valuable, lowest salary", marks);
    page.newLine();
    more->put(figure(players[6].id, "21:30"));
    more->put(figure(players[4].id, "", -1, samples::fullSet(4)));
    more->put(figure(players[1].id, "", -1, samples::fullSet(5)));
    for (int face = 1; face <= 4; ++face)
        more->put(figure(players[face].id, "", -1, {}, face));
    page.show("treated and without a team, a purple set, an orange set, masks", more);
    page.newLine();
    for (int face = 5; face <= 10; ++face)
        masks->put(CommonUIGet::getBenchPlayer(players[face - 4].id, {.showPower = true, .faceid = face}));
    page.show("masks on the bench", masks);
    for (int code = 1; code <= 5; ++code)
        badges->put(CommonUIGet::getFieldPosMc(CommonUIGet::getPos(code)));
    badges->put(CommonUIGet::getRiseDownMc(1));
    badges->put(CommonUIGet::getRiseDownMc(2));
    page.show("positions, a price's rise and fall", badges);
}
