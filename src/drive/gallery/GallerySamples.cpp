#include "drive/gallery/GallerySamples.h"

#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"

namespace {

constexpr int slots[] {1, 2, 4, 5, 6};

int articleOf(int slot, int quality)
{
    return slot * 100 + (quality == 5 ? 10 : 8);
}

void loadPlayers()
{
    const Ref<PlayerList> catalogue = make<PlayerList>();
    Player::myPlayers = {};
    for (const samples::Someone& someone : samples::players) {
        const Ref<PlayerData> row = make<PlayerData>();
        row->playerid = someone.id;
        row->teamid = someone.team;
        row->name = row->shortName = someone.name;
        row->position = someone.position;
        row->grade = someone.grade;
        row->price = someone.price;
        row->beforePrice = someone.price + someone.stamina - 74;
        row->lowPrice = someone.lowPrice;
        row->pts = someone.price / 55.0;
        row->reb = 4.2;
        row->ast = 10.4;
        row->stl = 1.8;
        row->blk = 0.2;
        row->to = 2.4;
        row->pf = 2.2;
        row->attrCap = someone.price / 6;
        row->guaCap = someone.price / 19;
        catalogue->list.push(row);
        const Ref<TeamPlayerData> entry = make<TeamPlayerData>();
        entry->playerId = someone.id;
        entry->power = someone.stamina;
        entry->buyPrice = someone.price;
        Player::myPlayers.push(entry);
    }
    Player::initKXLPlayers(catalogue);
}

void loadThings()
{
    for (const int slot : slots)
        for (const int quality : {4, 5}) {
            const int id = articleOf(slot, quality);
            Equ::list.set(id,
                make<EquConfig>(id, slot, "总决赛装备", quality, 30, "B", "pts=+13;ast=+7", "离奖杯只差一场的时候，戴上它。", "",
                    0, 0, 50, 0));
        }
    for (int type = 0; type < 6; ++type) {
        const Ref<PlayerRingConfigData> kind = make<PlayerRingConfigData>();
        kind->ringId = (type % 5 + 1) * 100 + type + 1;
        kind->ringType = type;
        kind->ringColor = type % 5;
        kind->baseVal = 0.6;
        kind->increVal = 0.1;
        Prop::ringConfigListObj.set(kind->ringId, kind);
    }
    const Ref<PropsData> item = make<PropsData>();
    item->id = samples::item;
    item->name = "洞悉敌情";
    item->info = "比赛中看清对手的战术，本节全队防守提高 10%。每场比赛最多使用一次。";
    Prop::propList.push(item);
}

}

void samples::load()
{
    if (Player::getSingleKXLPlayer(players[0].id))
        return;
    loadPlayers();
    loadThings();
}

CommonUIGet::Equipment samples::fullSet(int quality, int level)
{
    CommonUIGet::Equipment worn;
    for (const int slot : slots) {
        const Ref<EquiData> article = make<EquiData>();
        article->equiId = articleOf(slot, quality);
        article->grade = level;
        worn.push(article);
    }
    return worn;
}

List<Ref<PlayerRingData>> samples::rings()
{
    List<Ref<PlayerRingData>> worn;
    for (const auto& [id, kind] : Prop::ringConfigListObj) {
        if (worn.count() == 6)
            break;
        const Ref<PlayerRingData> ring = make<PlayerRingData>();
        ring->ringId = id;
        ring->ringGrade = worn.count() * 3 + 1;
        worn.push(ring);
    }
    return worn;
}
