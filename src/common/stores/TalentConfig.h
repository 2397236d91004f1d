#pragma once

#include "platform/Ref.h"

#include <string>
#include <vector>

// One of the club's talents, and how far the club has come with it.
struct TalentConfig final : public Counted {
    TalentConfig(int type, int id, int parentId, int grade, int needCount, int moneyFP, std::string name, std::string config,
        std::string info)
        : type(type)
        , id(id)
        , parentId(parentId)
        , grade(grade)
        , needCount(needCount)
        , moneyFP(moneyFP)
        , name(std::move(name))
        , config(std::move(config))
        , info(std::move(info))
    {
    }

    int type; // the tree: 1 match, 2 management, 3 support
    int id;
    int parentId; // the talent that must be learned first; 0: none
    int grade; // its highest level
    int needCount; // points that must be spent in the tree before
    int moneyFP; // what a level costs
    std::string name;
    std::string config; // what each level is worth: "{1%,2%,3%}"
    std::string info; // "_" stands for that worth

    // As the last look at its tree found it.
    bool study = false; // can be learned, or is
    bool has = false; // is learned
    int curGrade = 0; // to which level

    std::string value(int level) const; // what a level is worth; empty when there is none
    std::string getInfo(bool next = false) const;
};
