#include "modules/fansSupportFight/AwardPanel.h"

#include "common/kit/figures/Prize.h"
#include "modules/fansSupportFight/FansRules.h"

namespace fans {

AwardPanel::AwardPanel()
    : FansPage("FSFAwardPanel", "awardPanel")
{
    constexpr double across = 462, down = 133;
    addWindow(w("AwardPaneltitleTxt"));
    writeHtml("awardDes", w("awardDes"));
    const Rect room = part("cells")->bounds();
    for (int tier = 0; tier < std::ssize(tiers); ++tier)
        add(cellOf(tier))->place(room.x + across * (tier % 2), room.y + down * (tier / 2));
}

Ref<View> AwardPanel::cellOf(int tier) const
{
    const Ref<View> cell = make<View>("FSFAwardCell");
    const auto& [points, items] = tiers[tier];
    cell->name = "cell";
    cell->writeHtml("rank", w("awardRank" + std::to_string(tier)));
    cell->part("points")->visible(points > 0);
    cell->write("grade", points > 0 ? w("jifenPoint") + std::to_string(points) : "");
    for (int k = 0; k < std::ssize(items); ++k) {
        if (items[k].item == 0)
            continue;
        const Ref<Container> icon = Prize {Prize::item, items[k].item, -1}.icon();
        icon->name = "prize";
        cell->put("prize" + std::to_string(k + 1), icon);
        cell->write("num" + std::to_string(k + 1), "*" + std::to_string(items[k].count));
    }
    return cell;
}

}
