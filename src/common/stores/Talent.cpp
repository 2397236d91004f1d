#include "common/stores/Talent.h"

#include "common/Global.h"
#include "records/club.h"

ById<Ref<TalentConfig>> Talent::list;
Ref<TeamTalentList> Talent::myTalentList;

namespace {

struct Row {
    int id, parentId, grade, needCount, moneyFP;
    const char* config;
};

constexpr Row rows[]{
    {101, 0, 3, 0, 20, "{1%,2%,3%}"},
    {102, 0, 3, 0, 20, "{1%,2%,3%}"},
    {103, 101, 3, 4, 100, "{1%,2%,3%}"},
    {104, 102, 3, 4, 100, "{1%,2%,3%}"},
    {105, 0, 1, 4, 100, "{5%}"},
    {106, 0, 3, 4, 100, "{3,6,10}"},
    {107, 104, 3, 13, 200, "{1%,2%,3%}"},
    {108, 105, 3, 13, 200, "{5%,10%,15%}"},
    {109, 106, 3, 13, 200, "{3,6,10}"},
    {110, 0, 1, 21, 500, "{100%}"},
    {111, 0, 1, 21, 500, "{10%}"},
    {112, 109, 3, 21, 500, "{3,6,10}"},
    {113, 110, 1, 25, 1000, "{10%}"},
    {114, 111, 3, 25, 1000, "{3,5,8}"},
    {115, 113, 1, 29, 2000, "{100%}"},

    {201, 0, 3, 0, 20, "{5,10,15}"},
    {202, 0, 3, 0, 20, "{10%,20%,30%}"},
    {203, 0, 1, 0, 20, "{1}"},
    {204, 202, 3, 5, 100, "{1,2,3}"},
    {205, 0, 3, 5, 100, "{10%,20%,30%}"},
    {206, 0, 3, 10, 200, "{5%,10%,15%}"},
    {207, 210, 3, 19, 500, "{5%,10%,15%}"},
    {208, 205, 1, 10, 200, "{5%}"},
    {209, 0, 3, 10, 200, "{5%,10%,15%}"},
    {210, 204, 3, 10, 200, "{5%,10%,15%}"},
    {211, 208, 1, 19, 500, "{100%}"},
    {212, 209, 3, 19, 500, "{1%,3%,5%}"},
    {213, 207, 3, 25, 1000, "{3%,5%,8%}"},
    {214, 211, 1, 25, 1000, "{100%}"},
    {215, 213, 1, 29, 2000, "{100%}"},

    {301, 0, 1, 0, 20, "{100%}"},
    {302, 0, 3, 0, 20, "{3,6,10}"},
    {303, 0, 3, 0, 20, "{1,2,3}"},
    {304, 302, 3, 5, 100, "{10%,20%,30%}"},
    {305, 0, 1, 5, 100, "{10%}"},
    {306, 0, 3, 5, 100, "{20%,30%,50%}"},
    {307, 0, 3, 11, 200, "{10%,20%,30%}"},
    {308, 304, 3, 11, 200, "{1%,2%,3%}"},
    {309, 305, 3, 11, 200, "{10%,20%,30%}"},
    {310, 307, 3, 19, 500, "{10%,20%,30%}"},
    {311, 308, 3, 19, 500, "{10%,20%,30%}"},
    {312, 309, 1, 19, 500, "{100%}"},
    {313, 311, 3, 25, 1000, "{50,100,150}"},
    {314, 312, 1, 25, 1000, "{100%}"},
    {315, 313, 1, 29, 2000, "{50%}"},
};

List<Ref<TeamTalentData>> mine()
{
    return Talent::myTalentList ? Talent::myTalentList->talentList : List<Ref<TeamTalentData>>();
}

Ref<TeamTalentData> recordOf(int id, const List<Ref<TeamTalentData>>& learned)
{
    return learned.find([id](const Ref<TeamTalentData>& record) { return record->id == id; });
}

}

void Talent::init()
{
    for (const Row& row : rows) {
        const std::string id = std::to_string(row.id);
        list.set(row.id,
            make<TalentConfig>(row.id / 100, row.id, row.parentId, row.grade, row.needCount, row.moneyFP,
                Global::word("TalentWord", "talentName" + id), row.config, Global::word("TalentWord", "talentRemark" + id)));
    }
}

List<Ref<TalentConfig>> Talent::checkTalent(int tree)
{
    List<Ref<TalentConfig>> talents;
    for (int id = tree * 100 + 1; id <= tree * 100 + 15; ++id) {
        const Ref<TalentConfig> talent = list[id];
        if (!talent)
            continue;
        const Learned learned = checkHas(id, talent->parentId);
        talent->has = learned.record != nullptr;
        talent->study = talent->has || learned.parent || talent->parentId == 0;
        if (learned.record)
            talent->curGrade = learned.record->grade;
        talents.push(talent);
    }
    return talents;
}

Talent::Learned Talent::checkHas(int id, int parentId)
{
    if (const Ref<TeamTalentData> record = getTalentById(id))
        return {record};
    return {nullptr, getTalentById(parentId) != nullptr};
}

Talent::Points Talent::count()
{
    Points points;
    points.only = Global::myTeamInfo ? *Global::myTeamInfo->giftCount : 0;
    for (const Ref<TeamTalentData>& record : mine()) {
        points.only -= record->grade;
        if (const int tree = record->id / 100; tree >= 1 && tree <= 3)
            points.tree[tree] += record->grade;
    }
    return points;
}

std::string Talent::getTalentInfo(int id)
{
    return getTalentInfo(id, mine());
}

std::string Talent::getTalentInfo(int id, const List<Ref<TeamTalentData>>& learned)
{
    const Ref<TeamTalentData> record = recordOf(id, learned);
    const Ref<TalentConfig> talent = list[id];
    if (!record || !talent)
        return "0";
    record->grade = std::min(record->grade, talent->grade);
    const std::string value = talent->value(record->grade);
    return value.empty() ? "0" : value;
}

Ref<TeamTalentData> Talent::getTalentById(int id)
{
    return recordOf(id, mine());
}
