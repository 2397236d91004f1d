#pragma once

#include "common/stores/ById.h"
#include "common/stores/PData.h"
#include "records/items.h"
#include "records/rings.h"

#include <string>

// The item catalogue and what the club has: items, bonuses that run for a while, aura rings. A stack that an update brought
// with a count of 0 or less stays in the lists, but getMyProp does not give it.
struct Prop {
    static List<Ref<PropsData>> propList;
    static List<Ref<MyPropsData>> myPropList;
    static List<Ref<ServiceData>> myService;
    static ById<Ref<PlayerRingConfigData>> ringConfigListObj; // by ringId
    static List<Ref<PlayerRingData>>& myRingList;
    static ById<List<Ref<PlayerRingData>>>& myRingListObj; // by the player who wears them

    static Ref<PropsData> getProp(int id);
    static List<Ref<PropsData>> getPropList(int tab); // of the shop: 4 for funds, 5 hot, 8 for points, any other: of that type
    static List<Ref<PropsData>> searchPropByName(const std::string& text);

    static Ref<MyPropsData> getMyProp(int id);
    static List<Ref<PData>> getPKMyProp(); // what can be used in a match
    static List<Ref<PData>> getMyWater(); // drinks
    static bool isWater(int id) { return id >= 125 && id <= 136; }
    static List<Ref<MyPropsData>> getEquProp(); // stones for the equipment workshop
    static void updateProp(const List<Ref<MyPropsData>>& changes);
    static void upPropNum(int id, int more);
};
