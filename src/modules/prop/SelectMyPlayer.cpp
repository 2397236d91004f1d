#include "modules/prop/SelectMyPlayer.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/charts/PlayerPriceCurve.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/stores/Player.h"
#include "common/util/say.h"
#include "platform/Text.h"

namespace prop {

namespace {

std::string labelOf(int playerId)
{
    const Ref<PlayerData> row = Player::getSingleKXLPlayer(playerId);
    return text::escaped(Global::lang == "zh-tw" ? row->shortName : row->name);
}

}

SelectMyPlayer::SelectMyPlayer(int item, const std::vector<int>& players, int preferred)
    : BoxView("SelectMyPlayerMC", "Prop")
    , item(item)
    , players_(add(make<SelectPane>()))
{
    name = "SelectMyPlayer";
    const bool talk = item == ConstantNames::Prop_LaborBook;
    write("infoTxt", w(talk ? "selectTalkPlayer" : item == ConstantNames::Prop_ClosedNeedle ? "curePlayer" : "selGrimace"));
    if (!talk)
        part("prices")->leave();
    addBoxButton("okBtn", Global::word("Ok"), [this] { onOk(chosen()); });

    Value entries;
    for (const int id : players)
        entries.set(std::to_string(id), labelOf(id));
    const int first = std::ranges::count(players, preferred) > 0 ? preferred : players.at(0);
    const Rect place = part("inputPos")->bounds();
    players_->name = "players";
    players_->init(entries, {{std::to_string(first), labelOf(first)}}, place.width - 10, 40, false, false);
    players_->place(place.x, place.y);
    on(events::added, [this] { players_->showParent = parent(); }); // the list lies over the box's button
    players_->selectedCall = [this] {
        showChosen();
        onChange(chosen());
    };
    showChosen();
}

int SelectMyPlayer::chosen() const
{
    return players_->val().integer();
}

void SelectMyPlayer::showChosen()
{
    put("facePos", CommonUIGet::getBenchPlayer(chosen()));
    showPrices();
}

void SelectMyPlayer::showPrices()
{
    if (item != ConstantNames::Prop_LaborBook)
        return;
    const Ref<TeamPlayerData> player = Player::getMyPlayerById(chosen());
    write("prices/priceTxt", player ? w("salaryNow") + say::millions(player->buyPrice) : "");
    Ref<PlayerPriceCurve> curve;
    if (Player::playerPriceChange.has(chosen())) {
        curve = make<PlayerPriceCurve>();
        curve->init(chosen(), Player::playerPriceChange[chosen()], {.zoomable = false});
    }
    put("prices/curvePos", curve);
}

}
