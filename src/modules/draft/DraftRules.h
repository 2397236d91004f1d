#pragma once

#include "modules/draft/DraftConst.h"
#include "records/catalogue.h"
#include "records/signing.h"

namespace draft {

// The club's drafts of the day.
struct Allowance {
    static Allowance of(const std::string& draftNum); // "1|0"

    enum class Entry { free, paid, noneLeft, nonePaidLeft };
    Entry entry(bool early) const; // an early one is never free

    int freeDraftNum = 1;
    int finishFreeDraftNum = 0, finishPayDraftNum = 0;
};

// As their slots stand: until the picking begins the own club first, the others by id.
std::vector<Ref<DraftUserData>> clubsOf(const DraftOneData& room);
int positionOf(const DraftOneData& room, double teamId); // in the order of the picks, from 1; 0: none
int ownPickOf(const DraftOneData& room); // 0: the club has not picked

// Who of the pool, which is sorted, is shown. No position is all of them.
std::vector<Ref<PlayerData>> shownOf(const std::vector<Ref<PlayerData>>& pool, const std::string& position, bool showHurt);

}
