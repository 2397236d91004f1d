#pragma once

#include "common/stores/ById.h"
#include "common/stores/TalentConfig.h"
#include "records/roster.h"

#include <array>
#include <string>

// The talents that a club can learn, in three trees of 15 (ids 101 to 115, 201 to 215, 301 to 315), and those it has learned.
struct Talent {
    static ById<Ref<TalentConfig>> list;
    static Ref<TeamTalentList> myTalentList; // none until the first load

    static void init(); // once the language file is there
    // The talents of a tree, marked with what the club has learned and can learn now.
    static List<Ref<TalentConfig>> checkTalent(int tree);
    struct Learned {
        Ref<TeamTalentData> record; // of the talent itself
        bool parent = false; // when it has none: whether its parent is learned
    };
    static Learned checkHas(int id, int parentId);
    struct Points {
        int only = 0; // left to spend; below 0 when more is learned than the club has points for
        std::array<int, 4> tree {}; // spent in the trees 1 to 3
    };
    static Points count();
    // What a learned talent is worth, "3%" or "10", and "0" when it is not learned. text::toInt reads the number.
    static std::string getTalentInfo(int id);
    static std::string getTalentInfo(int id, const List<Ref<TeamTalentData>>& learned);
    static Ref<TeamTalentData> getTalentById(int id);

    static void learn(int id, int levels = 1);
    static List<Ref<TeamTalentData>> forget(int tree); // gives what was learned in it
};
