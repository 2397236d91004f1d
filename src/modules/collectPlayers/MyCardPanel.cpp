#include "modules/collectPlayers/MyCardPanel.h"

#include "display/Art.h"

namespace collectPlayers {

MyCardPanel::MyCardPanel()
    : HeadPanel("Collect_MyCardPanel", "myCardPanel", 5)
{
}

void MyCardPanel::show(const Cards& cards)
{
    groups_ = MyPlayerCard::groupsOf(cards);
    write("caption", !groups_.empty() && groups_.front().isCan ? w("myHint") : "");
    flushPage(1);
}

void MyCardPanel::flushPage(int page)
{
    const auto [first, end] = turnTo(page, int(groups_.size()), w("noCards"));
    for (int at = first; at < end; ++at) {
        const MyPlayerCard& group = groups_[std::size_t(at)];
        const Ref<CollectHead> head = headOf(group.playerId, group.playerId, group.cardGrade, group.count);
        if (!head->find("better"))
            head->add(art::make("Collect_Better"))->name = "better";
        head->find("better")->visible(group.isCan);
        lay(head);
    }
}

}
