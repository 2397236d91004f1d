#pragma once

#include <map>
#include <string>
#include <vector>

// The campaigns of the super teams and the terms of their training. A group has the id of the league's team whose players
// make it; the server owns all progress.
struct VireoTeamConstants {
    static constexpr int myTeam = 100;
    static constexpr int trainingStage = 5, secondBigStep = 21;
    static constexpr int firstCap = 5, lastCap = 10; // the points with which each big step's training ends
    static constexpr int resetItem = 148;
    static constexpr int secondsForCoupon = 300; // of a training that is finished at once

    struct Group {
        std::string nm; // the key of its name
        int att, def; // percent
        std::vector<int> step1, step2; // the teams to beat

        const std::vector<int>& opponents(int bigStep) const { return bigStep == 1 ? step1 : step2; }
    };
    static inline const std::map<int, Group> teamStudyArr {
        {myTeam, {"myvt", 0, 0, {}, {}}},
        {101, {"dengta", 5, 5, {107, 121}, {105, 125, 123}}},
        {102, {"xuebao", 2, 8, {103, 126, 121, 107}, {128, 117, 119}}},
        {103, {"jiliu", 6, 4, {126, 121, 107}, {102, 105, 124, 117}}},
        {104, {"chuanzhang", 4, 6, {121, 105, 126, 107}, {123, 121, 107}}},
        {105, {"lieren", 8, 2, {121, 126, 107}, {118, 120, 128}}},
        {107, {"shanmao", 10, 0, {121, 121}, {101, 128, 117, 121}}},
        {109, {"feiyu", 8, 2, {114, 107, 101, 121}, {107, 102}}},
        {111, {"shijiang", 8, 2, {121, 105, 117}, {102, 105, 107}}},
        {112, {"xinshi", 10, 0, {103, 125}, {121, 127, 102, 119}}},
        {113, {"shuita", 2, 8, {108, 101, 107, 121}, {117, 114}}},
        {114, {"muren", 0, 10, {107, 101, 121}, {119, 117, 105}}},
        {118, {"yexiao", 2, 8, {107, 114, 126}, {117, 105}}},
        {120, {"tiejiang", 5, 5, {114, 107, 126}, {105, 105, 105}}},
        {121, {"haojiao", 5, 5, {105, 126, 107}, {107, 107}}},
        {125, {"shuishou", 5, 5, {121, 105, 126, 107}, {105, 120}}},
        {126, {"xiniu", 8, 2, {121, 107}, {101, 101, 101, 101}}},
        {128, {"fengche", 6, 4, {101, 107, 102}, {118, 108, 117, 105}}},
    };

    struct Award {
        int equ, prop;
    };
    static constexpr Award awd(int bigStep) { return bigStep == 1 ? Award {412, 303} : Award {414, 304}; }

    enum Kind { normal = 1, strong };
    struct Training {
        int chemistry, hours;
        int price; // funds for the normal kind, coupons for the strong one
        int limit; // not for the own team

        constexpr int milliseconds() const { return hours * 3'600'000; }
    };
    static constexpr Training training(int kind)
    {
        return kind == normal ? Training {300, 3, 30, 2} : Training {1200, 8, 30, 10};
    }

    enum Side { attack = 1, defence };

    // What a record's step stands for.
    struct Stage {
        int bigStep = 0, number = 0; // 0: no stage of the table

        static Stage of(int groupId, int step)
        {
            const int bigStep = step > 20 ? 2 : 1, number = step - 10 * bigStep;
            if (number >= trainingStage && step != 20)
                return {bigStep, trainingStage};
            const bool played = number >= 1 && number <= std::ssize(teamStudyArr.at(groupId).opponents(bigStep));
            return played ? Stage {bigStep, number} : Stage {};
        }
    };
};
