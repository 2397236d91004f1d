#include "modules/wpGame/WpGameTeamListBack.h"

#include "common/kit/lists/TouchScrollPane.h"
#include "display/Art.h"
#include "modules/wpGame/Tournaments.h"
#include "modules/wpGame/WpGameTeamRow.h"

namespace wpGame {

WpGameTeamListBack::WpGameTeamListBack(const std::string& title, const List<Ref<PKGroupUserData>>& clubs)
    : BaseMC("Wp_WpGameTeamListBack", "WpGame")
    , clubs_(clubs)
    , pane_(add(TouchScrollPane::downOver(*part("scrollTxt"))))
{
    name = "WpGameTeamListBack";
    write("title", title);
    clubs_.sort([](const Ref<PKGroupUserData>& a, const Ref<PKGroupUserData>& b) {
        return std::pair(isOwn(a), *a->grade) > std::pair(isOwn(b), *b->grade);
    });
    buildRows();
    pane_->source(rows_);
    pane_->dispatchEvents = true;
    pane_->onVerticalOffset = [this](double) { buildRows(); };
    sayEmpty("scrollTxt", clubs_.empty(), w("noClubs"));
}

WpGameTeamListBack::~WpGameTeamListBack() = default;

void WpGameTeamListBack::buildRows()
{
    constexpr int firstRows = 20, rowsOfStep = 3;
    constexpr double step = 24;
    const int depth = int(std::ceil(std::max(0.0, pane_->verticalScrollPosition()) / step));
    const int wanted = std::min(clubs_.count(), firstRows + rowsOfStep * depth);
    if (rows_->count() >= wanted)
        return;
    for (int i = rows_->count(); i < wanted; ++i) {
        const Ref<WpGameTeamRow> row = rows_->add(make<WpGameTeamRow>(clubs_[std::size_t(i)]));
        row->y(i * row->height());
        if (i % 2 == 0)
            row->insert(art::make("WpGameTeamRowBack"), 0);
    }
    if (pane_->source())
        pane_->update(false);
}

}
