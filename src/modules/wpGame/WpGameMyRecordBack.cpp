#include "modules/wpGame/WpGameMyRecordBack.h"

#include "display/Art.h"
#include "modules/wpGame/Tournaments.h"

namespace wpGame {

WpGameMyRecordBack::WpGameMyRecordBack(const List<Ref<PKGroupResultData>>& results)
    : ListMC("Wp_WpGameMyRecordBack", "WpGame")
{
    name = "WpGameMyRecordBack";
    centre();
    write("caption", w("myRecord"));
    addCross();
    results.sort([](const Ref<PKGroupResultData>& a, const Ref<PKGroupResultData>& b) { return *a->rank < *b->rank; });
    for (const Ref<PKGroupResultData>& result : results) {
        const Ref<GameRule> rule = ruleOf(result->pkId);
        if (!rule)
            continue;
        const std::string onPodium = result->rank >= 1 && result->rank <= 3 ? std::to_string(result->rank) : "";
        const Ref<RowMC> row = make<RowMC>("WpGameRecordRow");
        row->name = "record";
        row->write("gamename", *rule->config->pkName);
        row->write("title", w("rank" + onPodium, *result->rank));
        row->put("medal", art::make("WpGameMedal" + onPodium));
        rowArr.push(row);
    }
    cur = 4;
    scrollDown();
    flush();
    sayEmpty("scrollTxt", rowArr.empty(), w("noRecord"));
}

}
