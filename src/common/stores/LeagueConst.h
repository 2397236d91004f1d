#pragma once

#include <algorithm>
#include <array>

// A building of a league at one grade.
struct LeagerServiceConfig {
    int grade, type;
    int js, fp; // the construction points and the funds that reaching this grade costs
    int num; // its effect
    int point = 0;
};

// The fixed rules of the leagues of clubs. Lengths count an ideograph as 2.
struct LeagueConst {
    // Rights go by the number, so the elite has those of a member.
    enum Post { leagueElite, member, manager, otherLead, lead };
    enum Building { main = 1, hotel, train, building, draft, scouts };

    // --- Founding ---
    static constexpr int minName = 1, maxName = 12, minInfo = 1, maxInfo = 100;
    static constexpr int minGrade = 8; // of the founder
    static constexpr int createMoney = 1000;
    static constexpr int Prop = 108; // the founder's item
    static constexpr int logoCard = 197, renameCard = 198;
    static constexpr int LOGONUM = 15;
    static constexpr int logoId(int number) { return 100 + number; }

    // --- Funds ---
    static constexpr int minSarary = 4500; // a club whose players earn less cannot donate
    static constexpr int enough = 2000; // who has donated this much draws the full welfare
    static constexpr int LeagueGrade = 5; // the highest, of a league and of a building
    static constexpr std::array keepMoney {20, 60, 100, 150, 200}; // an hour, by grade

    // --- Buildings ---
    // clang-format off
    static constexpr LeagerServiceConfig list[] = {
        {1, 1, 0, 0, 50},  {2, 1, 500, 5000, 75},  {3, 1, 2000, 20000, 100, 20}, {4, 1, 5000, 50000, 125, 60}, {5, 1, 20000, 200000, 150, 200},
        {1, 2, 0, 0, 1},   {2, 2, 300, 3000, 2},   {3, 2, 1200, 12000, 3},       {4, 2, 3000, 30000, 4},       {5, 2, 12000, 120000, 5},
        {1, 3, 0, 0, 2},   {2, 3, 300, 3000, 4},   {3, 3, 1200, 12000, 6},       {4, 3, 3000, 30000, 8},       {5, 3, 12000, 120000, 10},
        {1, 4, 0, 0, 100}, {2, 4, 300, 3000, 200}, {3, 4, 1200, 12000, 300},     {4, 4, 3000, 30000, 400},     {5, 4, 12000, 120000, 500},
        {1, 5, 0, 0, 2},   {2, 5, 300, 3000, 4},   {3, 5, 1200, 12000, 6},       {4, 5, 3000, 30000, 8},       {5, 5, 12000, 120000, 10},
        {1, 6, 0, 0, 10},  {2, 6, 300, 3000, 20},  {3, 6, 1200, 12000, 30},      {4, 6, 3000, 30000, 40},      {5, 6, 12000, 120000, 50},
    };
    // clang-format on

    // Null when there is no such row.
    static constexpr const LeagerServiceConfig* getConfig(int type, int grade)
    {
        for (const LeagerServiceConfig& row : list)
            if (row.type == type && row.grade == grade)
                return &row;
        return nullptr;
    }

    // What a member draws of a building's effect, by what he has donated.
    static int welfare(const LeagerServiceConfig& row, int donated)
    {
        return (row.num * std::clamp(donated, 0, enough) + enough / 2) / enough;
    }

    // The key of its name; empty for a post that does not exist.
    static constexpr const char* postWord(int post)
    {
        constexpr const char* words[] {"leagueElite", "member", "manager", "otherLead", "lead"};
        return post >= leagueElite && post <= lead ? words[post] : "";
    }
};
