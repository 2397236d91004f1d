#include "modules/noviceBag/NoviceBagBack.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "common/util/StateUtil.h"
#include "records/club.h"

namespace noviceBag {

namespace {

constexpr int daysOfBag = 7;
constexpr double dayGap = 4;

std::string stateOf(const ActiveLoginDayDate& day, int today)
{
    if (day.day > today)
        return "Gift_Close";
    if (day.isReceive == 1)
        return "Gift_HaveGet";
    return day.day < today ? "Gift_OutTime" : "Gift_Get";
}

// More than their room holds get smaller.
Ref<Container> boxesOf(const ActiveLoginDayDate& day, double room)
{
    std::vector<Prize> gifts = Prize::listed(Prize::equipment, *day.equis);
    std::ranges::copy(Prize::listed(Prize::item, *day.props), std::back_inserter(gifts));
    const Ref<Container> boxes = make<Container>();
    for (const Prize& gift : gifts) {
        const Ref<View> box = make<View>("Gift_Box");
        box->name = "gift" + std::to_string(boxes->count());
        box->put("pic", Prize {gift.kind, gift.id}.icon());
        box->write("pnum", gift.count >= 1 ? "X" + std::to_string(gift.count) : "");
        box->x(boxes->count() * box->width());
        boxes->add(box);
    }
    if (boxes->width() > room)
        boxes->scale(room / boxes->width());
    return boxes;
}

}

NoviceBagBack::NoviceBagBack()
    : BaseMC("Gift_Back", "NoviceBag")
    , pane_(add(TouchScrollPane::downOver(*part("txt"))))
{
    addWindow(w("10007"));
    write("sayTxt", w("greeting"));
    const Rect her = part("secretary")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = this, .at = her});
    emptyRows();
}

std::vector<Ref<View>> NoviceBagBack::emptyRows()
{
    const Ref<Container> list = make<Container>();
    list->name = "dataPane";
    std::vector<Ref<View>> rows;
    for (int at = 0; at < daysOfBag; ++at) {
        const Ref<View> row = rows.emplace_back(list->add(make<View>("Gift_Row")));
        row->name = "cell" + std::to_string(at);
        row->y(at * (row->height() + dayGap));
        row->write("daynum", w("1000" + std::to_string(at)));
        row->part("today")->visible(false);
    }
    pane_->source(list);
    return rows;
}

void NoviceBagBack::showData(const ActiveLoginDayDateList& days)
{
    std::vector<Ref<ActiveLoginDayDate>> sorted(days.list.begin(), days.list.end());
    std::ranges::stable_sort(sorted, {}, [](const auto& day) { return int(day->day); });
    const std::vector<Ref<View>> rows = emptyRows();
    for (std::size_t at = 0; at < std::min(sorted.size(), rows.size()); ++at) {
        showDay(*rows[at], *sorted[at], days.day);
        if (int(sorted[at]->day) == int(days.day))
            pane_->verticalScrollPosition(std::clamp(rows[at]->y() - pane_->height() / 2, 0.0, pane_->maxVerticalScrollPosition));
    }
}

void NoviceBagBack::showDay(View& row, const ActiveLoginDayDate& day, int today)
{
    const Rect room = row.part("t1")->bounds();
    const Ref<Container> boxes = row.add(boxesOf(day, room.width));
    boxes->place(room.x, std::round(room.y + (room.height - boxes->height()) / 2));
    if (day.day > today)
        boxes->filters({StateUtil::grayFilter});
    row.part("today")->visible(day.day == today);

    const std::string state = stateOf(day, today);
    const Ref<View> icon = make<View>(state);
    icon->name = state;
    if (state == "Gift_Get")
        row.addButton("btnTxt", w("claim"), [this, number = int(day.day)] { claim(number); });
    else
        icon->write("txt", w(state));
    row.put(state == "Gift_Get" ? "iconTxt" : "stampTxt", icon);
}

}
