#include "common/stores/TacticsInfo.h"

#include "common/Global.h"
#include "common/base/LoginState.h"
#include "common/stores/CoachConst.h"
#include "records/club.h"

namespace {

constexpr std::array<const char*, 5> positions {"C", "PF", "SF", "SG", "PG"};

bool isTactic(int id)
{
    return id >= 1 && id <= TacticsInfo::tacticsOfType;
}

bool isGrade(int grade)
{
    return grade >= 1 && grade <= TacticsInfo::topGrade;
}

std::string keyOf(int type, int id)
{
    return (type == TacticsInfo::attack ? "Att" : "Def") + std::to_string(id);
}

std::vector<TacticsInfo::Tactic> newTable(int type)
{
    std::vector<TacticsInfo::Tactic> table;
    for (const int id : type == TacticsInfo::attack ? TacticsInfo::attackOrder : TacticsInfo::defenceOrder) {
        const std::string name = keyOf(type, id), description = name + "Info";
        table.push_back({id, int(table.size()) + 1, Global::word(name), Global::word(description)});
    }
    return table;
}

template <class Entry>
Entry* withId(std::vector<Entry>& table, int id)
{
    const auto found = std::find_if(table.begin(), table.end(), [id](const Entry& entry) { return entry.id == id; });
    return found == table.end() ? nullptr : &*found;
}

}

std::vector<TacticsInfo::Tactic>& TacticsInfo::attackArr = perLogin<std::vector<Tactic>>();
std::vector<TacticsInfo::Tactic>& TacticsInfo::defendArr = perLogin<std::vector<Tactic>>();
std::vector<TacticsInfo::Coach>& TacticsInfo::coachList = perLogin<std::vector<Coach>>();
List<Ref<TacticsData>>& TacticsInfo::myTacticsList = perLogin<List<Ref<TacticsData>>>();
List<Ref<TeamCoachData>>& TacticsInfo::myCoachList = perLogin<List<Ref<TeamCoachData>>>();
bool& TacticsInfo::filled = perLogin(false);

// --- Filling --------------------------------------------------------------------------------------------------------

void TacticsInfo::init()
{
    attackArr = newTable(attack);
    defendArr = newTable(defence);
    coachList.clear();
    for (const int id : CoachConst::COACH_IDS)
        coachList.push_back({id, Global::word("coach" + std::to_string(coachList.size() + 1)), CoachConst::attackOf(id),
            CoachConst::defenceOf(id)});
    myTacticsList = {};
    myCoachList = {};
    filled = false;
}

void TacticsInfo::fill(const TacticsList& reply)
{
    myTacticsList = reply.tacticsList;
    myCoachList = reply.coachList;
    filled = true;
    initTactialValues();
    initCoachValues();
}

void TacticsInfo::initTactialValues()
{
    for (const Ref<TacticsData>& own : myTacticsList)
        if (Tactic* const tactic = getTacticalById(own->type, own->tactics)) {
            tactic->sta = own->stat;
            tactic->val = own->value;
            tactic->curgrade = own->grade;
        }
}

void TacticsInfo::initCoachValues()
{
    for (const Ref<TeamCoachData>& own : myCoachList) {
        Coach* const coach = getCoachById(own->coachId);
        if (!coach)
            continue;
        coach->hire = 1;
        coach->stat = own->stat;
        for (Tactic* const tactic : {getTacticalById(attack, coach->att), getTacticalById(defence, coach->def)}) {
            tactic->max[coachedGrade - 1] = coachedCap;
            tactic->expert = coach->stat;
        }
    }
}

// --- Reading --------------------------------------------------------------------------------------------------------

TacticsInfo::Tactic* TacticsInfo::getTacticalById(int type, int id)
{
    return withId(table(type), id);
}

TacticsInfo::Coach* TacticsInfo::getCoachById(int id)
{
    return withId(coachList, id);
}

std::string TacticsInfo::nameOf(int type, int id)
{
    return Global::word(keyOf(type, id));
}

int TacticsInfo::idOf(int type, const std::string& name)
{
    for (int id = 1; id <= tacticsOfType; ++id)
        if (nameOf(type, id) == name)
            return id;
    return 0;
}

int TacticsInfo::getTacticalNum(int type)
{
    return int(std::count_if(table(type).begin(), table(type).end(), [](const Tactic& tactic) { return tactic.curgrade != 0; }));
}

int TacticsInfo::getMaxProByTactical(int type, int id, int grade)
{
    const Tactic* const tactic = getTacticalById(type, id);
    return tactic && isGrade(grade) ? tactic->max[grade - 1] : 0;
}

std::vector<TacticsInfo::Effect> TacticsInfo::getPosInfoByGrade(int type, int id)
{
    std::vector<Effect> effects;
    if (isTactic(id))
        for (const int base : (type == attack ? attackEffect : defendEffect)[id - 1])
            effects.push_back({positions[effects.size()], base});
    return effects;
}

std::vector<TacticsInfo::Effect> TacticsInfo::getCurTacticalVal(int type, int id)
{
    std::vector<Effect> boosts;
    if (const Tactic* const tactic = getTacticalById(type, id); tactic && isGrade(tactic->curgrade))
        for (const Effect& base : getPosInfoByGrade(type, id))
            if (base.val > 0)
                boosts.push_back({base.pn, base.val * tacticalGrade[tactic->curgrade - 1] / 100});
    return boosts;
}

TacticsInfo::Study TacticsInfo::canStudyTactical(int type)
{
    const int learned = getTacticalNum(type);
    if (learned >= tacticsOfType)
        return {false, 0};
    if (Global::myTeamInfo->grade < studyLevel[learned])
        return {false, studyLevel[learned]};
    return {true, studyMoney[learned]};
}

bool TacticsInfo::recommended(int type, int id, int opponentsId)
{
    return answers(type == attack ? attacksAgainst : defencesAgainst, id, opponentsId);
}

// --- Changing -------------------------------------------------------------------------------------------------------

void TacticsInfo::sortByVal()
{
    for (const int type : {attack, defence})
        std::stable_sort(table(type).begin(), table(type).end(),
            [](const Tactic& a, const Tactic& b) { return std::tie(a.expert, a.val, a.nm) > std::tie(b.expert, b.val, b.nm); });
}

int TacticsInfo::getDefaultTactical(int type)
{
    for (const Tactic& tactic : table(type))
        if (tactic.sta == 1 && tactic.curgrade != 0)
            return tactic.id;
    return 0;
}

void TacticsInfo::setDefaultTactical(int type, int id)
{
    for (Tactic& tactic : table(type))
        tactic.sta = tactic.id == id;
}

void TacticsInfo::updateTactical(int type, int id)
{
    Tactic* const tactic = getTacticalById(type, id);
    if (!tactic)
        return;
    tactic->val = tactic->curgrade = 1;
    sortByVal();
}
