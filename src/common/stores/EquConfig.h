#pragma once

#include "platform/Ref.h"

#include <string>

// An article of the equipment catalogue.
struct EquConfig final : public Counted {
    EquConfig(int id, int type, std::string name, int quality, int grade, std::string playerGrade, std::string config,
        std::string info, std::string playerId, int moneyJF, int moneyFP, int selFP, int xz)
        : id(id)
        , type(type)
        , name(std::move(name))
        , quality(quality)
        , grade(grade)
        , playerGrade(std::move(playerGrade))
        , config(std::move(config))
        , info(std::move(info))
        , playerId(std::move(playerId))
        , moneyJF(moneyJF)
        , moneyFP(moneyFP)
        , selFP(selFP)
        , xz(xz)
    {
    }

    int id;
    int type; // where it is worn; a player wears one article of each type
    std::string name;
    int quality; // 1 to 5
    int grade; // the club's level that it asks for
    std::string playerGrade; // the lowest grade of a player who may wear it; empty: anybody
    std::string config; // effects in percent: "pts=+5;reb=+3"
    std::string info;
    std::string playerId; // for these players alone, joined by ","; empty: for all
    // Prices in points and funds, what selling it brings, and the price in medals; 0: not sold for that.
    int moneyJF, moneyFP, selFP, xz;
};
