/*
 * Fills the list of missions from missionTable, one entry for each row, with the texts added here.
 * The pre-season groups get texts put together from a letter and a set of guests, ids 122 to 126
 * have theirs in the code, and the other ids are looked up in the language file under "TaskWord".
 */
#include "common/stores/TaskConfig.h"

#include "common/Global.h"
#include "common/stores/missionTable.h"

#include <iterator>

namespace {

struct Texts {
    std::string name, target, info;
};

Texts textsOf(int id)
{
    switch (id) {
    case 122:
        return {"职业联赛季前赛", "职业联赛季前赛", "新赛季开始前，职业联赛的球队都来热身。和他们过过招，看看我们还差什么。"};
    case 123:
        return {"学习战术", "学习一个新的战术。", "战术对路，弱队也能赢强队。到战术板前挑一个，教练会带着大家练熟。"};
    case 124:
        return {"调整战术", "比赛中调整战术。", "对手变了，我们也要变。比赛中点开战术，换一套更克制他们的打法。"};
    case 125:
        return {"更换球员", "比赛中更换球员。", "主力跑不动的时候，让替补上去顶一阵。比赛中点开换人，把体力好的换上场。"};
    case 126:
        return {"使用道具", "比赛中使用道具。", "一瓶水、一声吼，都可能改变比分。比赛中点开道具，挑一件用上。"};
    default:
        const std::string number = std::to_string(id);
        return {Global::word("TaskWord", "taskName" + number), Global::word("TaskWord", "taskTarget" + number),
            Global::word("TaskWord", "taskRemark" + number)};
    }
}

// The twelve groups of the pre-season, A to L. The thirty teams of the league come twice.
constexpr int groupA = 601, groupL = 612;

Texts textsOfGroup(int id)
{
    static constexpr const char* guests[] {
        "渡鸦、驼铃、海盗、海龟和棕熊",
        "浪花、白熊、旋风、闪电和水手",
        "火炬、铁匠、白鹭、号角和牧人",
        "仙鹤、水獭、灯塔、石匠和猎人",
        "信使、风车、夜枭、飞鱼和急流",
        "船长、驯鹿、雪豹、犀牛和山猫",
    };
    // The letter follows the group, the guests repeat after six: id 608 gives group 7, so the
    // letter H and, as 7 % 6 is 1, the guests of group B. An id below groupA would give a negative
    // index; init checks the range first.
    const int group = id - groupA;
    const std::string target = std::string("主场迎战") + guests[group % std::size(guests)] + "。";
    return {std::string("职业联赛季前赛") + static_cast<char>('A' + group), target, "职业联赛新一轮季前赛开始了！" + target};
}

}

void TaskConfig::init()
{
    for (const MissionRow& row : missionTable) {
        const Texts texts = row.id >= groupA && row.id <= groupL ? textsOfGroup(row.id) : textsOf(row.id);
        list.set(row.id,
            make<MissionConfig>(
                row.type, row.id, texts.name, row.require, row.award, texts.target, texts.info, row.moreAward, row.moduleId));
    }
}
