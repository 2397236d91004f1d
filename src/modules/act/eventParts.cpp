#include "modules/act/eventParts.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/base/Words.h"
#include "platform/Text.h"

namespace act {

Ref<SysAtvData> activityOf(int id)
{
    return Global::activityArr.find([id](const Ref<SysAtvData>& one) { return one->sysAtvId == id; });
}

std::string runTimeOf(int id, const std::string& between)
{
    const Ref<SysAtvData> running = activityOf(id);
    return running ? text::escaped(*running->startTime) + between + text::escaped(*running->endTime) : "";
}

std::string carnivalDate()
{
    const Ref<SysAtvData> running = activityOf(ConstantNames::ACT_Carnival);
    return running ? Words("Act")("carnivalDate", *running->startTime, *running->endTime) : "";
}

Prize prizeOf(int type, int id, int count)
{
    return {type == 1 ? Prize::item : Prize::equipment, id, count};
}

std::vector<Ranked> ranksIn(const std::string& text, int most)
{
    std::vector<std::string> entries = text::split(text, ",");
    if (!entries.empty())
        entries.pop_back();
    std::vector<Ranked> ranks;
    for (const std::string& entry : entries)
        if (const std::size_t first = entry.find(':'), last = entry.rfind(':'); first < last && std::ssize(ranks) < most)
            ranks.push_back(
                {text::toNumber(entry.substr(0, first)), entry.substr(first + 1, last - first - 1), entry.substr(last + 1)});
    return ranks;
}

}
