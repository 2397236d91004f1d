#pragma once

#include "platform/Ref.h"

#include <string>

// A computer team of the campaign.
struct NpcConfig final : public Counted {
    NpcConfig(int type, int teamId, int grade, int power, int logo, std::string teamName, std::string equips)
        : type(type)
        , teamId(teamId)
        , grade(grade)
        , power(power)
        , logo(logo)
        , teamName(std::move(teamName))
        , equips(std::move(equips))
    {
    }

    int type; // where it plays: 1 regular season, 2 post-season, 3 world tour, 4 all-star tour
    int teamId;
    int grade;
    int power;
    int logo; // its picture, and its place on the tour's map
    std::string teamName;
    std::string equips; // what a win over it can bring, joined by ","
};
