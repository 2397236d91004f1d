#pragma once

#include "common/base/Words.h"
#include "records/events.h"

// What the activity hub lists, and where each line leads.
namespace activeInfo {

enum class Place {
    leagueMissions,
    missions,
    tables,
    teamRooms,
    workshop,
    draft,
    rankFight,
    season,
    ladder,
    quiz,
    leagueShop,
    luck,
    firstPay,
    matchQuiz,
    daySign,
};

struct Todo {
    int id;
    Place place;
    std::string sign; // its picture
    std::string label; // markup
};

std::optional<Todo> todoOf(const ActivityInfoData& task); // none: it is not listed for this club
std::vector<Todo> quickTipsOf(const Value& store); // of Global::quickTipObj
std::string welfareOf(const Value& store); // empty when the store names none

}
