#include "modules/friend/PaneRow.h"

#include "common/util/ObjUtil.h"

namespace friends {

PaneRow::PaneRow(const std::string& name, const std::string& caption, std::size_t mostCounted)
    : RowMC("Friend_PaneRow")
    , mostCounted_(mostCounted)
{
    this->name = name;
    ObjUtil::setButton(this);
    write("nameTxt", "+" + caption);
    fill({});
    open(false);
}

void PaneRow::fill(List<Ref<FriendUserData>> clubs)
{
    members_ = std::move(clubs);
    const auto online = static_cast<std::size_t>(std::ranges::count_if(members_, [](const auto& club) { return *club->online; }));
    const auto shown = [this](std::size_t count) { return std::to_string(std::min(count, mostCounted_)); };
    write("numTxt", "[" + shown(online) + "/" + shown(members_.size()) + "]");
}

void PaneRow::open(bool open)
{
    open_ = open;
    part("bg1")->visible(!open);
    part("bg2")->visible(open);
}

}
