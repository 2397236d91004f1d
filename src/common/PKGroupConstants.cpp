#include "common/PKGroupConstants.h"

const ById<Ref<GameRule>> PKGroupConstants::gameRuleArr = [] {
    ById<Ref<GameRule>> all;
    const auto rule = [&](int id, int open, const char* bg, std::vector<int> rules, const char* times) {
        all.set(id, make<GameRule>(open, bg, std::move(rules), times));
    };
    rule(101, 1, "WpGameQuickMC", {1, 2, 3, 4, 6}, "oneHour");
    rule(102, 1, "WpGameQuickMC", {1, 2, 3, 4, 6}, "oneHour");
    rule(115, 1, "WpGameRapidFreeMC", {1, 2, 3, 4, 6}, "fourthMin");
    rule(117, 0, "WpGameEquipMC", {1, 20, 9, 10, 4, 6, 17}, "oneHalfHour");
    rule(118, 0, "WpGameEquipMC", {1, 20, 9, 10, 4, 6, 17}, "oneHalfHour");
    rule(119, 0, "WpGamePlayerMC", {1, 16, 11, 15, 10, 4}, "twoHour");
    rule(123, 0, "WpGameBallMC", {1, 18, 9, 10, 4, 6}, "oneHalfHour");
    rule(125, 0, "WpGameWeekendMC", {12, 14, 10, 4, 6}, "twoHour");
    rule(126, 0, "WpGameBallMC", {1, 18, 9, 10, 4, 6}, "oneHalfHour");
    rule(127, 0, "WpGameStoreMC", {1, 19, 9, 10, 4, 6}, "oneHalfHour");
    rule(130, 0, "WpGameEquipMC", {1, 20, 9, 10, 4, 6, 17}, "oneHalfHour");
    rule(131, 0, "WpGameBallMC", {1, 18, 9, 10, 4, 6}, "oneHalfHour");
    rule(140, 0, "WpGameRapidFreeMC128", {1, 22, 3, 4, 6}, "oneHour");
    rule(141, 0, "WpGamePlayerMCcard", {1, 21, 23, 10, 4}, "twoHour");
    return all;
}();
