#include "common/kit/cards/PlayerInfo.h"

#include "common/Service.h"
#include "common/base/Asker.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/KXLPlayerDataPane.h"
#include "common/kit/figures/gradedName.h"
#include "common/stores/Player.h"
#include "common/stores/PriceHistory.h"
#include "common/util/say.h"
#include "platform/Text.h"

namespace {

constexpr const char* barCaptions[] {"Df", "Lb", "Qd", "Zg", "Fg", "Gm", "Sw"};
constexpr double barsFullScale = 95, barsGap = 24;
constexpr const char* captionColor = "#a9c6ea";

}

const Ref<PlayerInfo>& PlayerInfo::getInstance(const std::string& title)
{
    static const Ref<PlayerInfo> one = make<PlayerInfo>(title);
    return one;
}

PlayerInfo::PlayerInfo(const std::string& title)
    : BaseMC("Source_PlayerInfo")
    , bars_(add(make<PlayerDataMap>()))
    , curve_(add(make<PlayerPriceCurve>()))
{
    name = "PlayerInfo";
    bg = CommonUIGet::addCommBg(
        this, [this] { beClose(); }, title.empty() ? w("playerInfo") : title);
    histroy = addButton(
        "pos_histroy", w("statistics"), [this] { sendViewPlayerData(); }, GeneralBtn::quiet);
    histroy->name = "histroy";
    bars_->place(part("pos_detail")->x(), part("pos_detail")->y());
    const Rect map = part("pos_map")->bounds();
    curve_->place(map.x, map.y);
    curve_->size(map.width, map.height);
    for (std::size_t i = 0; i < std::size(barCaptions); ++i)
        write("txt_" + std::to_string(i + 1), w(barCaptions[i]) + ":");
}

void PlayerInfo::directCloseSetM(const Ref<Mediator>& mediator, bool throughMediator)
{
    closesModule(throughMediator ? mediator : nullptr);
}

// --- Filling it -----------------------------------------------------------------------------------------------------

void PlayerInfo::init(const Ref<PlayerData>& player, const PlayerInfoOptions& options)
{
    asker_ = options.asker;
    playerId = player->playerid;
    curPlayerData = nullptr;
    curTime.clear();
    histroy->visible(player->teamid > 0 && !asker_.empty());
    showCard();
    showTexts(*player, options);
    showTrend(*player);
    bars_->init(playerId, barsFullScale, 0, barsGap);
    showPrices(options);
    setBtn({});
}

void PlayerInfo::showCard()
{
    const Ref<PlayerFigure> card = CommonUIGet::getBenchPlayer(playerId, {.lock = false});
    card->name = "head";
    card->scale(part("pos_head")->width() / card->width());
    put("pos_head", card);
}

void PlayerInfo::showTexts(const PlayerData& player, const PlayerInfoOptions& options)
{
    writeHtml("txt_name", graded(player, player.name + "(" + player.position + ")"));
    writeHtml("txt_grade", graded(player, player.grade));

    const auto line = [this](const char* field, const char* caption, const std::string& html) {
        writeHtml(field, ObjUtil::swapColor(w(caption) + ": ", captionColor) + html);
    };
    const std::string team = Player::getKXLTeamName(player.teamid);
    const bool showsPower = options.power != -1;
    line("txt1", "Att", std::to_string(player.attrCap) + options.attackExtra);
    line("txt2", "Salay", options.salary);
    line("txt3", "Team", team.empty() ? "--" : team);
    line("txt4", "Def", std::to_string(player.guaCap) + options.defenceExtra);
    line("txt5", "Money", say::millions(player.price));
    line("txt6", showsPower ? "Power" : "Rank", std::to_string(showsPower ? options.power : options.ranking));

    const Ref<PlayerData> listed = Player::getSingleKXLPlayer(playerId);
    const int lowest = listed ? *listed->lowPrice : 0;
    write("txt_basePay", !listed ? "" : say::lowestPrice(lowest));
}

void PlayerInfo::showTrend(const PlayerData& player)
{
    constexpr int rise = 1, fall = 2;
    remove(find("riseDown").get());
    if (player.beforePrice == player.price)
        return;
    const Ref<Clip> mark = add(CommonUIGet::getRiseDownMc(player.beforePrice < player.price ? rise : fall));
    mark->name = "riseDown";
    const Ref<TextField> price = part<TextField>("txt5");
    mark->place(price->x() + price->textWidth() + 8, price->y() + 4);
}

void PlayerInfo::setBtn(const std::vector<Ref<DisplayObject>>& buttons, double gap)
{
    const Ref<Container> bar = part<Container>("mc_bottom");
    while (bar->count() > 1)
        bar->removeAt(1);
    const double height = bar->height();
    double x = 0;
    for (const Ref<DisplayObject>& one : buttons) {
        bar->add(one)->place(x, std::round((height - one->height()) / 2));
        x += one->width() + gap;
    }
}

// --- His prices -----------------------------------------------------------------------------------------------------

void PlayerInfo::showPrices(const PlayerInfoOptions& options)
{
    if (!Player::playerPriceChange.has(playerId))
        Asker {asker_.c_str()}(Service::PLAYERPRICECHANGE, {{"playerId", playerId}});
    setPriceCurve(playerId, options.prices.value_or(Player::playerPriceChange[playerId]));
}

void PlayerInfo::takePrices(const MoneyList& reply)
{
    const int id = PriceHistory::keep(reply);
    setPriceCurve(id, reply.list);
}

void PlayerInfo::setPriceCurve(int id, const List<Ref<MoneyData>>& prices)
{
    if (id == playerId)
        curve_->init(id, prices);
}

// --- His games ------------------------------------------------------------------------------------------------------

void PlayerInfo::sendViewPlayerData()
{
    KXLPlayerDataPane::getInstance()->clearAll();
    if (const auto games = Player::playerFiveDayData[playerId]; !games.empty())
        return showPlayerFiveDataPane(playerId, games);
    if (EngineInter::checkModule(asker_))
        return Asker {asker_.c_str()}(Service::KXLPLAYERFIVEDAYDATA, {{"playerId", playerId}});
    // The module that opened this has closed.
    Asker {"Main"}(Service::KXLPLAYERFIVEDAYDATA, {{"playerId", playerId}},
        Answer(this, [this](Ref<KXLScorePlayerDataList> games) { showPlayerFiveDataPane(games->playerId, games->list); }));
}

void PlayerInfo::showPlayerFiveDataPane(int id, const List<Ref<KXLScorePlayerData>>& games)
{
    if (id != playerId || !stage())
        return; // he has gone on to something else
    const Ref<KXLPlayerDataPane>& pane = KXLPlayerDataPane::getInstance();
    pane->init(id, games, curPlayerData, curTime);
    pane->show();
    Player::playerFiveDayData.set(id, games);
}
