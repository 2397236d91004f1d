#pragma once

#include "common/ConstantNames.h"

#include <algorithm>
#include <iterator>
#include <vector>

// What the events promise. The server grants it; the panels only show it. For the icons and the practice server too.
namespace act {

struct Tier {
    const char* text; // begins with the amount or grade that reaches it
    const char* items; // "id:count,id:count"
    const char* equipment = "";
};
using Tiers = std::vector<Tier>;

inline const Tiers chargeTiers = {
    {"10", "107:1"},
    {"100", "104:1,107:3"},
    {"300", "104:1,111:1,128:1"},
    {"500", "308:1,114:1,128:2"},
    {"1000", "304:1,308:2,128:2"},
    {"2000", "305:2,162:1,128:3"},
    {"3000", "305:3,306:4,129:3"},
};
inline const Tiers bigChargeTiers = {
    {"500-999", "117:2,101:2,128:1"},
    {"1000-2999", "119:1,111:6,129:2"},
    {"3000-4999", "165:1,307:2,305:2,128:1"},
    {"5000-9999", "124:1,164:1,305:3,128:4"},
    {"10000-19999", "163:1,124:1,222:5"},
    {"20000以上", "163:2,124:1,164:2,165:2,222:10"},
};
inline const Tiers consumeTiers = {
    {"100～299", "104:1"},
    {"300～499", "101:1,111:1"},
    {"500～999", "304:1,308:1"},
    {"1000～2999", "305:1,308:1,239:2"},
    {"3000～4999", "164:1,124:2,306:1,222:1"},
    {"5000～8999", "124:2,305:3,306:5,222:2"},
    {"9000以上", "124:5,164:3,306:10,222:5"},
};
inline const Tiers dayConsumeTiers1 = {
    {"300-499", "131:4"},
    {"500-999", "132:2,128:3"},
    {"1000-2999", "304:2,138:1,112:2"},
    {"3000-4999", "305:2,304:3,308:2,129:2"},
    {"5000-9999", "124:1,305:3,308:2,129:5"},
    {"10000以上", "124:2,305:8,304:6,129:11"},
};
inline const Tiers dayConsumeTiers2 = {
    {"500-999", "117:2,101:1,128:3"},
    {"1000-2999", "117:3,120:3,129:3"},
    {"3000-4999", "164:1,117:6,307:8"},
    {"5000-9999", "164:2,165:2,233:1"},
    {"10000-19999", "163:1,124:1,233:3"},
    {"20000以上", "163:2,124:2,164:2,165:2,233:6"},
};
inline const Tiers firstPayTiers = {
    {"10", "104:1"},
    {"100", "104:2,131:1"},
    {"500", "308:2,112:1,128:2"},
    {"1000", "119:1,308:2,128:2"},
    {"3000", "124:1,305:2,304:1"},
    {"5000", "124:2,164:1,305:2"},
};
inline const Tiers firstPayTiersAbroad = {
    {"90～299", "104:1"},
    {"300～499", "104:2,111:2"},
    {"500～999", "101:2,114:3"},
    {"1000～2999", "308:3,112:3,304:2"},
    {"3000～4999", "124:1,305:2,304:2"},
    {"5000以上", "124:2,138:2,305:2,304:3"},
};
inline const Tiers strongTiers1 = {
    {"5", "117:1,101:1,128:2"},
    {"6", "120:2,111:2,128:2"},
    {"7", "119:1,111:2,129:2"},
    {"8", "121:1,307:3,129:2"},
    {"9", "124:1,138:2,129:2"},
};
inline const Tiers strongTiers2 = {
    {"8", "119:1,111:5,129:2"},
    {"9", "123:1,307:2,129:2"},
    {"10", "124:1,307:2,129:2"},
    {"11", "124:1,164:1", "215:1"},
    {"12", "124:1,165:1,129:10", "515:1"},
};

// An event whose panel is a table of tiers: one row is all that there is of it in the code.
struct TierEvent {
    enum Counts { firstPayment, strengthening, recharged, spent };

    int activity;
    const char* notification; // opens the panel
    const char* panel;
    const Tiers& tiers;
    Counts counts;
    const char* theme; // of its banner
    const char *title, *strip, *rules = ""; // keys of texts

    bool countsCoupons() const { return counts == recharged || counts == spent; }
};
inline const TierEvent tierEvents[] = {
    {ConstantNames::ACT_CHARGE, "showCharge", "ChargePanel", chargeTiers, TierEvent::recharged, "charge", "actTitle100",
        "charge"},
    {ConstantNames::ACT_BIGCHARGE, "showBigCharge", "BigChargePanel", bigChargeTiers, TierEvent::recharged, "bigCharge",
        "actTitle101", "charge"},
    {ConstantNames::ACT_CONSUME, "showConsume", "ActConsumePanel", consumeTiers, TierEvent::spent, "consume", "actTitle102",
        "actConsume"},
    {ConstantNames::ACT_DAYCONSUME1, "showDayConsume1", "DayConsume1", dayConsumeTiers1, TierEvent::spent, "daily", "actTitle103",
        "actConsume", "strongrule1"},
    {ConstantNames::ACT_DAYCONSUME2, "showDayConsume2", "DayConsume2", dayConsumeTiers2, TierEvent::spent, "daily", "actTitle103",
        "actConsume", "strongrule2"},
    {ConstantNames::ACT_FirstPay, "showFirstPay", "ActFirstPayPanel", firstPayTiers, TierEvent::firstPayment, "firstPay", "title",
        "firstPayStrip"},
    {ConstantNames::ACT_Strong1, "showStrong1", "ActStrong", strongTiers1, TierEvent::strengthening, "strong", "strongTitle",
        "strongStrip"},
    {ConstantNames::ACT_Strong2, "showStrong2", "ActStrong", strongTiers2, TierEvent::strengthening, "strong", "strongTitle",
        "strongStrip"},
};

inline constexpr int shareReward = 304; // the item for the day's first share, of the game or of a win

// The carnival: for its matches, and for sharing it.
inline const Tiers matchAreaTiers = {
    {"5", "104:2,111:1,128:2"},
    {"12", "304:1,138:2,129:1"},
    {"20", "305:1,308:3,129:3"},
};
inline constexpr const char* shareGifts = "137:1,306:2";

// How many of an item make a lot of its auction.
inline int getPropNum(int item)
{
    return item == 233 ? 3 : item == 222 ? 8 : 1;
}

}
