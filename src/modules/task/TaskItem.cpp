#include "modules/task/TaskItem.h"

#include "common/Global.h"
#include "common/kit/cards/PropTips.h"
#include "common/kit/figures/Prize.h"
#include "common/stores/TaskConfig.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "modules/task/TaskTabs.h"
#include "platform/Text.h"

namespace task {

namespace {

struct RewardClass {
    double rate;
    const char* colour;
};
constexpr RewardClass rewardClasses[] = {{1, "#CCCCCC"}, {1.5, "#0000ff"}, {2, "#CC00CC"}};
constexpr int rewardFields = 3, itemPlaces = 2;
constexpr Point stampPlace {67, 78};

bool hasClass(const MissionData& record)
{
    return record.type >= 0 && record.type < std::ssize(rewardClasses);
}

Ref<Container> itemHolder(int item)
{
    const Ref<Container> holder = Prize {Prize::item, item}.icon();
    holder->name = "prop";
    return holder;
}

}

TaskItem::TaskItem()
    : View("Task_TaskItem", "Task")
{
    name = "mission";
    button = true;
}

double TaskItem::getRate(const MissionData& record)
{
    return hasClass(record) ? rewardClasses[int(record.type)].rate : 1;
}

void TaskItem::setData(const Ref<MissionData>& record)
{
    data = record;
    config = TaskConfig::list[record->id];
    const std::string title = text::escaped(config->missionName);
    writeHtml("nameTxt", hasClass(*record) ? ObjUtil::swapColor(title, rewardClasses[int(record->type)].colour) : title);
    part<Clip>("plate")->stopAt(hasClass(*record) ? record->type + 1 : 1);
    write("targetTxt", config->getTarget(*record));
    part<Clip>("signs")->stopAt(config->type == TaskTabs::league ? 2 : 1);
    const Ref<Clip> picture = part<Clip>("picture");
    picture->stopAt(std::max(1, picture->frameOf("m" + std::to_string(config->missionId))));
    showRewards();
    showItems();
    showStamp();
}

void TaskItem::showRewards()
{
    const struct {
        const char* kind;
        std::string word, unit {};
    } rewards[] = {{"moneyRP", Global::word("EXP")}, {"moneyFP", Global::word("FP"), Global::word("Million")},
        {"moneyGX", w("GX")}, {"moneyJS", w("JS")}};
    std::vector<std::string> lines;
    for (const auto& reward : rewards)
        if (const int amount = config->amount(reward.kind, getRate(*data)); amount > 0)
            lines.push_back(reward.word + "+" + std::to_string(amount) + reward.unit);
    lines.resize(rewardFields);
    for (std::size_t i = 0; i < lines.size(); ++i)
        write("moneyTxt" + std::to_string(i + 1), lines[i]);
}

void TaskItem::showItems()
{
    const std::vector<int> items = config->items();
    for (std::size_t i = 0; i < itemPlaces; ++i)
        put("propTxt" + std::to_string(i), i < items.size() ? itemHolder(items[i]) : nullptr);
}

void TaskItem::showStamp()
{
    remove(std::exchange(stamp_, nullptr).get());
    if (!data->isOk)
        return;
    stamp_ = add(art::make("Task_Complete"));
    stamp_->name = "stamp";
    stamp_->deaf = true;
    stamp_->place(stampPlace.x, stampPlace.y);
}

}
