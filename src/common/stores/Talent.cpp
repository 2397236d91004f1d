#include "common/stores/Talent.h"

#include "common/Global.h"
#include "common/stores/talentTable.h"
#include "records/club.h"

ById<Ref<TalentConfig>> Talent::list;
Ref<TeamTalentList> Talent::myTalentList;

namespace {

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
    for (const TalentRow& row : talentTable) {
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

void Talent::learn(int id, int levels)
{
    Ref<TeamTalentData> record = getTalentById(id);
    if (!record) {
        record = make<TeamTalentData>();
        record->id = id;
        record->grade = 0;
        mine().push(record);
    }
    record->grade += levels;
}

List<Ref<TeamTalentData>> Talent::forget(int tree)
{
    const List<Ref<TeamTalentData>> forgotten;
    for (const Ref<TeamTalentData>& record : mine().copy())
        if (record->id / 100 == tree) {
            mine().remove(record);
            forgotten.push(record);
        }
    return forgotten;
}
