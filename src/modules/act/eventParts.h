#pragma once

#include "common/kit/figures/Prize.h"
#include "records/social.h"

// What several panels of the events show alike.
namespace act {

Ref<SysAtvData> activityOf(int id); // none when it does not run
// Markup: its start and its end with that between them. Empty when it does not run.
std::string runTimeOf(int id, const std::string& between = "--");
std::string carnivalDate();

Prize prizeOf(int type, int id, int count = 0); // type 1 is an item, any other equipment

struct Ranked {
    double teamId;
    std::string name, count;
};
std::vector<Ranked> ranksIn(const std::string& text, int most); // "id:name:count," for each club

}
