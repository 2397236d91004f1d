#include "modules/versusGame/ResultPanel.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "platform/Text.h"

namespace versusGame {

ResultPanel::ResultPanel(const PKThreeResistData& game, Task close)
    : View(game.award->empty() ? "VsGameLost" : "VsGameWin", "VersusGame")
{
    name = "result";
    const bool won = !game.award->empty();
    write("verdict", w(game.myScore == *game.npcScore ? "tie" : won ? "won" : "lost"));
    if (won)
        write("award23", w("stars")); // unless a coach comes
    else
        writeHtml("comfort", w(game.myScore < *game.npcScore ? "runOver" : "tied"));
    for (const std::string& item : text::split(*game.award, ","))
        if (const std::vector<std::string> pair = text::split(item, "="); pair.size() == 2)
            showAward(pair[0], pair[1]);
    addButton("endBtn", w("close"), std::move(close));
}

void ResultPanel::showAward(const std::string& key, const std::string& value)
{
    if (key == "rp" || key == "tc") {
        write(key == "rp" ? "award1" : "award2", value + w(key));
    } else if (key == "coach" && value != "0") {
        write("award23", Words().raw(key + value).text() + w(key));
    } else if (key == "card") {
        for (const Prize& card : Prize::listed(Prize::card, value)) {
            part("trophy")->visible(false);
            put("cardPos", card.icon());
        }
    }
}

}
