/*
 * Gives store tests a common starting point: the constructor replaces the static stores with empty
 * ones, and small helpers fill them record by record. Each helper puts its record into a store
 * and, except for equipment(), returns it, so that a test can set further fields on what the store
 * holds. Records refer to each other by id only, and nothing here checks that the other side
 * exists. Tests use this to leave links open on purpose.
 */
#pragma once

#include "common/Global.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/Talent.h"
#include "platform/Files.h"
#include "platform/Json.h"
#include "records/social.h"

#include <gtest/gtest.h>

// Empty stores for each test, and short ways to fill them.
class Stores : public testing::Test {
protected:
    // The stores are static and outlive a test, so without this the records of one would show up
    // in the next.
    Stores()
    {
        Global::init();
        Player::players = make<PlayerList>();
        Player::xplayers = {};
        Player::myPlayers = {};
        Player::roomPlayers = {};
        Player::teamInfo = make<TeamPlayerList>();
        Player::myPlayersCard = {};
        Equ::list = {};
        Equ::myEquList = {};
        Prop::propList = {};
        Prop::myPropList = {};
        Prop::myService = {};
        Prop::ringConfigListObj = {};
        Prop::myRingList = {};
        Prop::myRingListObj = {};
        Talent::list = {};
        Talent::myTalentList = make<TeamTalentList>();
    }

    // Resets the shared values again, so that texts and club data do not reach tests that use
    // another fixture.
    ~Stores() override { Global::init(); }

    // The texts as the client ships them.
    static void readWords()
    {
        Global::langObject = json::read(files::read(APPLICATION_FILES "/all.js").value());
        // A part of langObject, so it can only be taken after that is read.
        Global::publicWord = Global::langObject["PublicWord"];
    }

    // Only the exact grade "X" goes to xplayers; "x" and "XS" land in the ordinary list. Ids may
    // repeat. No statistics are added, so such a player is rated by this base alone.
    static Ref<PlayerData> player(int id, const std::string& grade = "B", int attack = 100, int defence = 50)
    {
        const Ref<PlayerData> row = make<PlayerData>();
        row->playerid = id;
        row->grade = grade;
        row->attrCap = attack;
        row->guaCap = defence;
        (grade == "X" ? Player::xplayers : Player::players->list).push(row);
        return row;
    }
    // Slot 0 is the bench, 1 to 5 are on court. The player need not be in the catalogue.
    static Ref<TeamPlayerData> signedUp(int id, int slot = 0)
    {
        const Ref<TeamPlayerData> entry = make<TeamPlayerData>();
        entry->playerId = id;
        entry->position = slot;
        entry->power = 100;
        Player::myPlayers.push(entry);
        return entry;
    }
    static Ref<PlayerRingData> ring(int ringId, int grade, int wearer)
    {
        const Ref<PlayerRingData> ring = make<PlayerRingData>();
        ring->ringId = ringId;
        ring->ringGrade = grade;
        ring->ringPlayerId = wearer;
        Prop::myRingList.push(ring);
        // Rings are kept twice, in one list and by wearer, and both must agree. The list is set
        // again after the push so that a wearer's first ring is filed too.
        const List<Ref<PlayerRingData>> worn = Prop::myRingListObj[wearer];
        worn.push(ring);
        Prop::myRingListObj.set(wearer, worn);
        return ring;
    }
    static Ref<TeamTalentData> learned(int id, int grade)
    {
        const Ref<TeamTalentData> record = make<TeamTalentData>();
        record->id = id;
        record->grade = grade;
        Talent::myTalentList->talentList.push(record);
        return record;
    }
    // Wearer 0 means that it lies in the bag; equiId names the entry made by equipment().
    static Ref<EquiData> article(int id, int equiId, int wearer = 0, int grade = 0)
    {
        const Ref<EquiData> article = make<EquiData>();
        article->id = id;
        article->equiId = equiId;
        article->playerId = wearer;
        article->grade = grade;
        Equ::myEquList.push(article);
        return article;
    }
    static void equipment(int id, int type, const std::string& effects, int funds = 0, int points = 0, int medals = 0)
    {
        // The constructor takes points before funds, the other way round than this helper.
        Equ::list.set(id, make<EquConfig>(id, type, "", 3, 1, "", effects, "", "", points, funds, 0, medals));
    }
};

// The ids of a list of records, to compare with a list in a test.
template <class Row, class Field>
std::vector<int> idsOf(const List<Ref<Row>>& rows, Field Row::*id)
{
    std::vector<int> ids;
    // The pointer to member picks the field, such as &PlayerData::playerid. Order and duplicates
    // are kept, so a comparison checks the sorting too.
    for (const Ref<Row>& row : rows)
        ids.push_back(row.get()->*id);
    return ids;
}
