#include "modules/act/ThankLottery.h"

#include "common/ConstantNames.h"
#include "common/Service.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Equ.h"
#include "common/stores/Prop.h"
#include "modules/act/eventParts.h"

namespace act {

namespace {

constexpr int prizesALine = 4;

std::string inColour(const std::string& html, const std::string& colour)
{
    return colour.empty() ? html : ObjUtil::swapColor(html, colour);
}

std::string getNameColor(const Prize& prize)
{
    static const std::map<int, std::string> ofQuality {
        {1, "#ffffff"}, {2, "#1eff00"}, {3, "#0070dd"}, {4, "#a335ee"}, {5, "#ff8000"}};
    const auto row = prize.kind == Prize::equipment ? Equ::list[prize.id] : nullptr;
    return row && ofQuality.contains(row->quality) ? ofQuality.at(row->quality) : "";
}

std::string stockOf(const Prize& prize, int count)
{
    if (prize.kind == Prize::item)
        return inColour(std::to_string(count), "#00ff00");
    return inColour(std::to_string(std::max(0, count)), Equ::getColor(count));
}

}

ThankLottery::ThankLottery(Mediator& mediator)
    : View("thankLottery", "Act")
{
    name = "thankLottery";
    const Rect grid = part("gridTxt")->bounds();
    for (int at = 0; at < std::ssize(cells_); ++at) {
        const Ref<View> cell = cells_[at] = add(make<View>("thankPropCell"));
        cell->name = "cell" + std::to_string(at);
        cell->place(grid.x + at % prizesALine * grid.width / prizesALine, grid.y + at / prizesALine * grid.height / 2);
    }
    for (const int kind : {1, 2}) {
        write("price" + std::to_string(kind), w("thankLottery" + std::to_string(kind - 1)));
        addButton("lottery" + std::to_string(kind), w("autumnEnterLottery"), [&mediator, kind] {
            mediator.ask(spends(Service::ACT_AUTUMN_LOTTERY), {{"tp", kind}});
        });
    }
    showHeartNum();
}

void ThankLottery::updateLottery(const List<Ref<PrizeData>>& prizes)
{
    for (int at = 0; at < std::min<long>(prizes.count(), std::ssize(cells_)); ++at) {
        const Prize prize = prizeOf(prizes[at]->type, prizes[at]->id);
        View& cell = *cells_[at];
        const std::string icon = (prize.kind == Prize::item ? "prop" : "equ") + std::to_string(prize.id);
        if (!cell.find(icon)) {
            const Ref<Container> made = prize.icon();
            made->name = icon;
            cell.put("pic", made);
            cell.writeHtml("pname", inColour(prize.name(), getNameColor(prize)));
            cell.write("leftTxt", w("stockLeft"));
        }
        cell.writeHtml("num", stockOf(prize, prizes[at]->num));
    }
}

void ThankLottery::showHeartNum()
{
    const Ref<MyPropsData> hearts = Prop::getMyProp(ConstantNames::Prop_Heart);
    write("heartTxt", w("hearts", hearts ? int(hearts->num) : 0));
}

}
