#pragma once

#include "common/stores/TacticsInfo.h"

namespace tactical {

// What the panel of a match knows: the club's two tactics in use, and the opponent's as far as they were told.
struct MatchTactics {
    struct Told {
        std::string name; // empty: not known
        int id = 0;

        // A name that no tactic has is shown, and leaves the id as it was.
        void hear(int type, const std::string& told)
        {
            name = told;
            if (const int named = TacticsInfo::idOf(type, told); named != 0 || told.empty())
                id = named;
        }
    };

    int pkAttId = 0, pkDefId = 0;
    Told enAtt, enDef;

    int inUse(int type) const { return type == TacticsInfo::attack ? pkAttId : pkDefId; }
    const Told& against(int type) const { return type == TacticsInfo::attack ? enDef : enAtt; }
};

}
