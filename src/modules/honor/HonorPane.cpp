#include "modules/honor/HonorPane.h"

#include "common/Global.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/kit/lists/PageBar.h"

namespace honor {

namespace {

constexpr int achievementsAPage = 5;

}

HonorPane::HonorPane()
    : ListMC("Honor_HonorPane", "Honor")
{
    name = "honorPane";
    ix = int(part("scrollTxt")->x());
    iy = int(part("scrollTxt")->y());
    cur = 4;
    write("pointsTitle", w("points"));
    setPage(part("pos_page")->x(), part("pos_page")->y(), achievementsAPage);

    const Ref<SelectPane> types = add(make<SelectPane>());
    types->name = "types";
    types->place(part("typeBtn")->x(), part("typeBtn")->y());
    types->showParent = Global::main;
    types->maxHeight = types->gapH * 7; // all six show
    types->init(w.raw("types"), {{"1", w.raw("types")["1"]}}, 150, 40, true, false);
    types->selectedCall = [this, types = types.get()] { selectType(types->val().integer()); };
}

void HonorPane::show(std::vector<Achievement> achievements)
{
    all_ = std::move(achievements);
    write("pointsTxt", pointsOf(all_));
    selectType(type_);
}

void HonorPane::selectType(int type)
{
    type_ = type;
    ofType_.clear();
    std::ranges::copy_if(
        all_, std::back_inserter(ofType_), [type](const Achievement& one) { return one.definition["type"] == type; });
    sayEmpty("scrollTxt", ofType_.empty(), w("none"));
    flushPage(1);
}

void HonorPane::flushPage(int page)
{
    clearAll2();
    const int count = int(ofType_.size()), first = (pageBar->showPage(page, count) - 1) * achievementsAPage;
    for (int at = first; at < std::min(first + achievementsAPage, count); ++at) {
        const Achievement& achievement = ofType_[std::size_t(at)];
        if (!pools.has(achievement.id))
            pools.set(achievement.id, make<HonorRow>(achievement));
        pools[achievement.id]->init(achievement);
        rowArr.push(pools[achievement.id]);
    }
    flush(false);
}

}
