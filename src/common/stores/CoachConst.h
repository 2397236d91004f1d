#pragma once

#include <array>

// The eight coaches, in the order of their cards and of their names "coach1" to "coach8". An id is ten times the coach's attack
// tactic plus his defence tactic.
struct CoachConst {
    static constexpr std::array<int, 8> COACH_IDS {48, 22, 13, 34, 75, 66, 57, 81};
    static constexpr int attackOf(int coachId) { return coachId / 10; }
    static constexpr int defenceOf(int coachId) { return coachId % 10; }

    enum Status { closed, available, headCoach, assistant }; // of a CoachData
    static constexpr int mostAssistants = 2;
    static constexpr int cardsOfContract = 8;
};
