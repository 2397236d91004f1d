#include "modules/versusGame/RankPanel.h"

#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace versusGame {

RankPanel::RankPanel()
    : Fleeting("VsGameRankBg", "VersusGame")
    , pane_(add(TouchScrollPane::downOver(*part("scrollTxt"))))
{
    name = "rankPanel";
    write("caption", w("rankTitle"));
    for (const char* const column : {"rankHead", "teamHead", "timesHead"})
        write(column, w(column));
    onTap("closeBtn", [this] { close(); });
}

RankPanel::~RankPanel() = default;

void RankPanel::show(const HOFRankData& ranking)
{
    constexpr int mostRows = 30, podium = 3;
    const Ref<Container> rows = make<Container>();
    for (int place = 1; place <= std::min(mostRows, ranking.topList.count()); ++place) {
        const HOFRankTopData& entry = *ranking.topList[std::size_t(place - 1)];
        const Ref<View> row = rows->add(make<View>("VsGameRankRow"));
        const std::pair<std::string, std::string> cells[] {
            {"rank", std::to_string(place)}, {"team", text::escaped(*entry.name)}, {"times", std::to_string(entry.oneCount)}};
        for (const auto& [field, html] : cells) {
            row->writeHtml(field, ObjUtil::swapColor(html, place <= podium ? "#ff0000" : "#ffffff"));
            row->part(field)->name += std::to_string(place);
        }
        row->part("podium")->visible(place <= podium);
        row->y((place - 1) * row->height());
    }
    pane_->source(rows);
    sayEmpty("scrollTxt", ranking.topList.empty(), w("noRank"));
}

}
