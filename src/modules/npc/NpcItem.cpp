#include "modules/npc/NpcItem.h"

#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"

namespace npc {

Ref<NpcItem> NpcItem::addTo(View& map, int logo, const std::string& teamName)
{
    const Ref<DisplayObject> anchor = map.part("txt" + std::to_string(logo));
    const Rect room = anchor->bounds();
    const Ref<NpcItem> item = make<NpcItem>(logo, room.width, teamName);
    item->place(room.x + room.width / 2, room.y + room.height / 2);
    map.insert(item, map.indexOf(anchor.get()) + 1);
    return item;
}

NpcItem::NpcItem(int logo, double size, const std::string& teamName)
    : View("Npc_NpcItem")
    , logomc_(CommonUIGet::getTeamLogo(std::to_string(logo), {.w = size, .h = size, .x = -size / 2, .y = -size / 2}))
    , size_(size)
{
    name = "team" + std::to_string(logo);
    insert(logomc_, 0);
    part("teamname")->y(size / 2);
    write("teamname/txt", teamName);
    show(State::open);
}

void NpcItem::show(State state)
{
    isPk = state != State::open;
    logomc_->filters(isPk ? std::vector {StateUtil::grayFilter} : std::vector<Ref<Filter>> {});
    part("pk_win")->visible(state == State::beaten);
    part("lock")->visible(state == State::locked);
}

void NpcItem::offer(Task tapped)
{
    ObjUtil::setButton(this);
    on(events::click, std::move(tapped));
    on(events::rollOver, [this] { grow(5); });
    on(events::rollOut, [this] { grow(0); });
}

void NpcItem::grow(double by)
{
    const double factor = (size_ + by) / size_;
    Tween::to(logomc_, 0.25, {.scaleX = factor, .scaleY = factor});
}

}
