#pragma once

#include "common/stores/PData.h"
#include "platform/List.h"

namespace prop {

// What the use of an item begins with.
enum class Use {
    request, // most need nothing more
    leagueReward,
    onPlayer,
    workshop,
    xPlayer,
    loudspeaker,
    rename,
    contractTalk,
    needle,
    grimace,
    benchSeat,
    favouriteTeam,
    missions,
    coach,
    // Refused:
    levelTooLow,
    nobodyInjured,
    notInMatch,
    onlyInMatch,
    coolingDown,
};

// The rules of items, by their ids.
struct PropRules {
    static constexpr int item = 1, equipment = 2; // types of PData

    static bool checkUse(int id); // it can be used from the bag
    static bool checkSell(int id);
    static bool isFreezeProp(int id); // it shares the item cool-down of a match
    static bool checkUsePK(int id); // it suits the moment: in a match or outside
    static bool isService(int id); // it runs for a while
    static Use useOf(int id); // as the club stands now

    // In the order in which they are shown.
    static List<Ref<PData>> bagItems();
    static List<Ref<PData>> bagEquipment();
    static List<Ref<PData>> barItems(const std::string& list); // "getPKMyProp" or "getMyWater"
    static std::vector<int> barPlayers();
    static std::vector<int> playersFor(int id); // whom the picker of that item offers
};

}
