#pragma once

#include "platform/Ref.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

class MissionData;

// A mission as the client knows it: what it asks, what it brings and where it is done. The server only says how far the
// club is with it.
class MissionConfig final : public Counted {
public:
    MissionConfig(int type, int missionId, std::string missionName, std::string require, std::string award, std::string target,
        std::string info, std::string moreAward = "", int moduleId = 0);

    const int type; // its tab: 1 rookie, 2 main, 3 normal, 4 league; 5: on none
    const int missionId;
    const std::string missionName;
    const std::string require; // "grade>=12,missionid=103"; the server alone looks at the mission before
    const std::string award; // "moneyFP=20,moneyRP=60,propsid=301|301"
    const std::string target; // its description; "#temp" stands for how far the club has come
    const std::string info;
    const std::string moreAward;
    const int moduleId; // where its "go" button leads; 0: it has none
    const std::map<std::string, std::string, std::less<>> config; // the award, by kind

    int minGrade() const; // the club's level from which it is listed; 0 for "grade>=3|15"
    bool forBeginners() const; // that form: a main mission is listed only below level 15 then

    // What it brings of a kind, worked out for the club's level of today; none when it brings nothing of it.
    std::optional<std::string> getValue(std::string_view kind) const;
    int amount(std::string_view kind, double rate) const; // as the manager gets it: whole, and 0 for nothing
    std::vector<int> items() const; // that it brings; one may come twice
    std::string getTarget(const MissionData& record) const;

    // Works out an expression, as "100+5*grade" once the level stands in it. Each pass takes pairs from the left, so of
    // several "-" or "/" in a row the later ones may come first: 10-5-2+1 is 5-3.
    static std::string eval(const std::string& expression);
};
