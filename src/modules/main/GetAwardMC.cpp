#include "modules/main/GetAwardMC.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/kit/figures/Prize.h"

namespace hub {

GetAwardMC::GetAwardMC(const SignReward& reward, Task claim)
    : View("Main_GetAwardMC", "Main")
{
    name = "GetAwardMC";
    write("title", w("daySginWeek", reward.days));
    part("veil")->on(events::press, [this] { leave(); });
    const Task act = [this, claim] {
        leave();
        if (claim)
            claim();
    };
    addButton("awardBtn", w(claim ? "awardClaim" : "awardLater"), act, claim ? "Source_GeneralBtn" : GeneralBtn::quiet);

    std::vector<Ref<DisplayObject>> plates;
    const auto plate = [&](const std::string& name, const std::string& count, Task tip) {
        const Ref<View> made = make<View>("OnLineAwardBack");
        made->name = name;
        made->write("numTxt", count);
        plates.push_back(ObjUtil::partButton(made, std::move(tip)));
        return made->part<Container>("picture");
    };
    constexpr double size = 70;
    if (const int funds = reward.funds)
        plate("funds", w("fundCount", funds), [this, funds] {
            CommonUIGet::getTips(310, 30, w("addFund", funds));
        })->add(make<Clip>("FundGiftMc"));
    const auto offer = [&](const std::string& name, const Prize& prize) {
        plate(name, prize.count > 1 ? "X" + std::to_string(prize.count) : "", [prize] {
            prize.showCard();
        })->add(prize.picture(size));
    };
    for (const auto& [id, count] : reward.items)
        offer("item" + std::to_string(id), {Prize::item, id, count});
    if (reward.equipment)
        offer("equipment", {Prize::equipment, reward.equipment});

    const Rect row = part("row")->bounds();
    const double step = row.width / plates.size();
    for (std::size_t i = 0; i < plates.size(); ++i)
        add(plates[i])->place(std::round(row.x + step * (i + 0.5) - plates[i]->width() / 2), row.y);
}

}
