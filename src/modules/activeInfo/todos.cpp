#include "modules/activeInfo/todos.h"

#include "common/Global.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "records/club.h"
#include "records/hotNumbers.h"

#include <algorithm>

namespace activeInfo {

namespace {

constexpr int draftTask = 12, tableTip = 6, teamTip = 7, lastTip = 20;

struct Kind {
    int id;
    int level;
    Place place;
    const char* sign;
    const char* word = "";
};

using R = RookieConst;
constexpr Kind taskKinds[] = {
    {1, R::leagueBtn, Place::leagueMissions, "flag"},
    {2, 0, Place::missions, "scroll"},
    {3, R::immediatlyPk, Place::tables, "bolt"},
    {4, R::groupPkBtn, Place::teamRooms, "people"},
    {7, R::equMd, Place::workshop, "dumbbell"},
    {draftTask, 0, Place::draft, "door"},
    {13, R::rFightMd, Place::rankFight, "swords"},
};
constexpr Kind tipKinds[] = {
    {tableTip, R::immediatlyPk, Place::tables, "bolt"},
    {2, 0, Place::draft, "door", "draftNum"},
    {3, R::npc, Place::season, "hoop", "npcNum"},
    {4, R::ladderGameBtn, Place::ladder, "climb", "ladderNum"},
    {5, 0, Place::quiz, "ask", "answerNum"},
    {teamTip, R::groupPkBtn, Place::teamRooms, "people", "teamPkNum"},
    {8, R::rFightMd, Place::rankFight, "swords", "rfightPk"},
};

// The matches at a table are counted in three tiers.
struct Tier {
    int first, last, total, redFrom;
    const char* word;
};
constexpr Tier tableTiers[] = {{0, 1, 2, 2, "pkNum"}, {2, 7, 5, 5, "pkNum1"}, {8, 16, 10, 5, "pkNum2"}};

std::string counted(const char* word, int count, int total, bool red)
{
    return Words("ActiveInfo")(word)
        + ObjUtil::swapColor("（" + std::to_string(count) + "/" + std::to_string(total) + "）", red ? "#ff0000" : "#00ff00");
}

std::string labelOf(const Kind& kind, const HotNumData& tip)
{
    if (kind.id != tableTip)
        return counted(kind.word, tip.curr, tip.max, kind.id == teamTip && tip.curr >= tip.max);
    for (const Tier& tier : tableTiers)
        if (const int count = tip.curr - tier.first; tip.curr <= tier.last)
            return counted(tier.word, count, tier.total, count >= tier.redFrom);
    return "";
}

}

std::optional<Todo> todoOf(const ActivityInfoData& task)
{
    const Words w("ActiveInfo");
    const auto kind = std::ranges::find(taskKinds, int(task.activityId), &Kind::id);
    if (kind == std::end(taskKinds) || task.maxNum <= 0 || Global::myTeamInfo->grade < kind->level)
        return {};
    if (kind->id == draftTask && (Global::lang != "zh-cn" || Global::kxlVip == 0))
        return {};
    const std::string text = w("actTask_" + std::to_string(kind->id), int(task.maxNum));
    if (text.empty())
        return {};
    return Todo {kind->id, kind->place, kind->sign, text + w("day")};
}

std::vector<Todo> quickTipsOf(const Value& store)
{
    std::vector<Todo> tips;
    for (const Kind& kind : tipKinds) {
        const Ref<HotNumData> tip = store[std::to_string(kind.id)].object<HotNumData>();
        if (!tip || Global::myTeamInfo->grade < kind.level)
            continue;
        if (const std::string label = labelOf(kind, *tip); !label.empty())
            tips.push_back({kind.id, kind.place, kind.sign, label});
    }
    return tips;
}

std::string welfareOf(const Value& store)
{
    std::string welfare;
    const Ref<Table> all = store.table();
    for (const auto& [key, entry] : *all)
        if (const Ref<HotNumData> tip = entry.object<HotNumData>(); tip && tip->id > lastTip)
            welfare = Global::word("ActiveInfoWord", "week" + std::to_string(tip->id));
    return welfare;
}

}
