#pragma once

#include "common/stores/ById.h"
#include "common/stores/EquConfig.h"
#include "common/stores/EquiGradeConfig.h"
#include "records/items.h"

#include <string>
#include <vector>

// The club's equipment, the catalogue it comes from and the table of strengthening. An article that the catalogue lacks is
// still listed, without type and quality.
struct Equ {
    static ById<Ref<EquConfig>> list;
    static List<Ref<EquiData>> myEquList;
    static const ById<EquiGradeConfig> gList; // levels 1 to 12; any other reads as zeros

    static constexpr int allTypes = -1;
    static constexpr int bag = 0; // the wearer of what nobody wears
    // What a player wears, and the type and quality of all that the list holds.
    static List<Ref<EquiData>> getMyEqu(int type, int playerId, const List<Ref<EquiData>>& from = myEquList);
    static Ref<EquiData> getEquById(int id);
    static Ref<EquConfig> configOf(const EquiData& article); // one without type and quality when the catalogue lacks it
    // Gives an article to a player. What he wore in its place goes to the bag.
    static void upMyEqu(int id, int playerId);
    static void takeOffEqu(int playerId);
    static void delMyEqu(int id);
    static void upEquGrade(int id, int grade);
    static std::vector<std::string> getEffect(int equiId);
    static std::string getColor(int level, int byQuality = 0); // not 0: the first number is a quality
    static List<Ref<EquiData>> getSellEqu(int money); // what the shop sells for 6 funds, 7 points, 9 medals
};
