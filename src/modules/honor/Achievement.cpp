#include "modules/honor/Achievement.h"

#include "platform/Text.h"

namespace honor {

std::vector<Achievement> achievementsOf(const Value& definitions, const List<Ref<HonorData>>& progress)
{
    std::vector<Achievement> all;
    const Ref<Table> table = definitions.table();
    for (const auto& [id, definition] : *table)
        all.push_back({text::toInt(id), definition});
    for (const Ref<HonorData>& told : progress)
        if (const auto known = std::ranges::find(all, *told->id, &Achievement::id); known != all.end()) {
            known->cur = told->num;
            known->max = told->max;
        }
    std::ranges::sort(all, [](const Achievement& a, const Achievement& b) {
        return std::tuple(a.done(), a.cur, b.id) > std::tuple(b.done(), b.cur, a.id);
    });
    return all;
}

int pointsOf(const std::vector<Achievement>& achievements)
{
    int sum = 0;
    for (const Achievement& one : achievements)
        sum += one.done() ? one.points() : 0;
    return sum;
}

}
