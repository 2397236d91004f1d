#pragma once

#include "common/stores/TacticRules.h"
#include "records/tactics.h"

#include <string>
#include <vector>

// The eight attack and eight defence tactics and the eight coaches, with what the server last said of the club's own. The tactics
// module and the match share it: whichever starts resets it, and whichever gets a TACTICALLIST reply fills it.
//
// A type is 1 for attack; any other is defence. The tables are sorted in place, so an entry is found anew by its id.
struct TacticsInfo : TacticRules {
    static constexpr int attack = 1, defence = 2;

    struct Tactic {
        int id;
        int order;
        std::string nm, remark;
        int sta = 0; // 1: the club's default of its type
        int val = 0; // proficiency
        int expert = 0; // 1: its coach is in office
        int curgrade = 0; // 0: not learned
        std::array<int, topGrade> max = caps;
    };
    struct Coach {
        int id;
        std::string nm;
        int att, def;
        int stat = 0; // 1: in office
        int hire = 0; // 1: the server has listed him
    };
    struct Effect {
        std::string pn; // "C", "PF", "SF", "SG", "PG"
        int val; // percent
        bool operator==(const Effect&) const = default;
    };
    struct Study {
        bool iscan;
        int val; // the price in funds; when it cannot, the club level that is needed, or 0 with all eight learned
        bool operator==(const Study&) const = default;
    };

    static std::vector<Tactic>& attackArr;
    static std::vector<Tactic>& defendArr;
    static std::vector<Coach>& coachList;
    // Of the last reply. Whoever finds the first one empty asks TACTICALLIST.
    static List<Ref<TacticsData>>& myTacticsList;
    static List<Ref<TeamCoachData>>& myCoachList;

    static bool& filled; // since the last reset

    static void init();
    static void fill(const TacticsList& reply); // what it leaves out stays as it was

    static std::vector<Tactic>& table(int type) { return type == attack ? attackArr : defendArr; }
    static Tactic* getTacticalById(int type, int id);
    static Coach* getCoachById(int id);
    static std::string nameOf(int type, int id);
    static int idOf(int type, const std::string& name); // 0: no tactic has it
    static int getTacticalNum(int type); // learned ones
    static int getMaxProByTactical(int type, int id, int grade);
    static std::vector<Effect> getPosInfoByGrade(int type, int id); // the base effects on all five positions
    static std::vector<Effect> getCurTacticalVal(int type, int id); // the positions that gain, at the club's grade
    static Study canStudyTactical(int type);
    static bool recommended(int type, int id, int opponentsId); // against one of the opponent's of the other type

    static void sortByVal();
    static int getDefaultTactical(int type); // 0: none
    static void setDefaultTactical(int type, int id);
    static void updateTactical(int type, int id); // it has just been learned

private:
    static void initTactialValues();
    static void initCoachValues();
};
