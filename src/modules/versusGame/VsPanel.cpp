#include "modules/versusGame/VsPanel.h"

#include "common/Global.h"
#include "common/kit/figures/PlayersCell.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/util/StateUtil.h"
#include "modules/versusGame/GameCount.h"
#include "modules/versusGame/ResultPanel.h"
#include "modules/versusGame/VersusData.h"
#include "modules/versusGame/VersusGameMediator.h"
#include "platform/Text.h"
#include "platform/Uptime.h"

namespace versusGame {

VsPanel::VsPanel(VersusGameMediator& mediator)
    : BaseMC("VsGameVsBg", "VersusGame")
    , mediator_(mediator)
    , rivals_(add(make<Container>()))
    , count_(add(make<GameCount>(*this, [this] { showResult(); })))
    , row_(add(TouchScrollPane::acrossOver(*part("txt"))))
{
    name = "vsPanel";
    row_->name = "row";
    addCross(&mediator);
    addButton("beginBtn", w("begin"), [this] { begin(); });
    addButton(
        "back", w("back"), [this] { mediator_.requestMainData(); }, GeneralBtn::quiet);
    addButton(
        "useProp", w("useProp"), [this] { mediator_.rqsUseCard(); }, GeneralBtn::quiet);
    write("myTeamName", Global::myTeamInfo->teamName);
    put("myLogo", CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo));
    for (const std::string side : {"my", "en"}) {
        write(side + "AttTitle", w("att"));
        write(side + "DefTitle", w("def"));
    }
    for (int slot = 0; slot < VersusConst::side; ++slot)
        write("empty" + std::to_string(slot + 1) + "/hint", w("emptySlot"));
}

VsPanel::~VsPanel() = default;

void VsPanel::leftStage()
{
    cancel(rests_);
    BaseMC::leftStage();
}

void VsPanel::updateInfo(const Ref<PKThreeResistData>& game)
{
    clear();
    entered_ = true;
    showArea(mediator_.areaLevel);
    write("enTeamName", w("repeat", mediator_.step));
    showRivals(text::integers(*game->npcPlayer));
    showRests(*game);
    cardUsed_ = mediator_.useProp;
    if (!game->myPlayer->empty() && game->residualTime != 0)
        gameBegin(game);
    showButtons();
}

void VsPanel::showArea(int area)
{
    write("areaLevel", w("level" + std::to_string(area)));
    if (area == area_)
        return;
    if (std::exchange(area_, area) != 0)
        removeAt(0);
    fillScreen("arenaBack" + std::to_string(area));
}

void VsPanel::showRivals(const std::vector<int>& playerIds)
{
    for (std::size_t i = 0; i < std::min(playerIds.size(), slots_.size()); ++i) {
        const Ref<PlayerFigure> figure = CommonUIGet::getFiledPlayer(playerIds[i], {.pos = true, .lock = false});
        figure->name = "rival";
        figure->standOn(*this, "rival" + std::to_string(i + 1) + "Spot");
        rivals_->add(figure);
        if (Player::getSingleKXLPlayer(playerIds[i]))
            ObjUtil::partButton(figure, [id = playerIds[i]] { CommonUIGet::getPlayerTips(id, {.kind = 1}); });
    }
    showFigures("enAtt", "enDenfence", figuresOfComputer(playerIds, VersusData::getInstance().addNpc));
}

void VsPanel::showFigures(const char* attackField, const char* defenceField, Figures figures)
{
    write(attackField, figures.attack);
    write(defenceField, figures.defence);
}

// While the next game is awaited, or when it was refused, there is only the way back.
void VsPanel::showButtons()
{
    const bool choosing = entered_ && !data_;
    part("beginBtn")->visible(choosing);
    part("back")->visible(!data_);
    part("useProp")->visible(choosing && !cardUsed_);
    part("versus")->visible(choosing);
    for (const auto& [playerId, cell] : cells_)
        dim(*cell);
}

// Nobody comes on while a game is counted; a tap still says why.
void VsPanel::dim(const PlayersCell& cell) const
{
    cell.inBtn->filters(data_ && cell.time == 0 ? std::vector {StateUtil::grayFilter} : std::vector<Ref<Filter>>());
}

void VsPanel::cardIsUsed()
{
    cardUsed_ = true;
    showButtons();
}

void VsPanel::clear()
{
    cancel(rests_);
    entered_ = false;
    data_ = nullptr;
    selectedIds_.clear();
    slots_ = {};
    rivals_->clear();
    count_->stop();
    remove(find("result").get());
    for (const char* const field : {"myGrade", "enGrade", "timeTxt", "enAtt", "enDenfence"})
        write(field, "");
    updatePlayers();
    showButtons();
}

// --- Choosing three -------------------------------------------------------------------------------------------------

const Ref<PlayersCell>& VsPanel::cellOf(int playerId)
{
    Ref<PlayersCell>& cell = cells_[playerId];
    if (!cell) {
        cell = PlayersCell::forPicking(playerId);
        cell->type = PlayersCell::restoresStamina;
        cell->cdTime(0, "", VersusConst::gamesOfPlayer);
        cell->leadsOn = cell->inBtn->leadsOn = true; // three are picked in a row, and a tap takes one back
        cell->on(events::click, [this, cell = cell.get()] { clickPlayer(*cell); });
    }
    return cell;
}

void VsPanel::updatePlayers()
{
    for (const auto& [playerId, cell] : cells_)
        cell->leave();
    for (const int playerId : PlayersCell::strongestFirst())
        if (std::ranges::count(selectedIds_, playerId) == 0)
            cellOf(playerId)->sitOn(*bench_);
    if (row_->source())
        row_->follow();
    else
        row_->source(bench_);
    for (int slot = 0; slot < VersusConst::side; ++slot) {
        const int playerId = slots_[std::size_t(slot)];
        part("empty" + std::to_string(slot + 1))->visible(playerId == 0);
        if (playerId != 0)
            cellOf(playerId)->standOn(*this, "slot" + std::to_string(slot + 1), slot + 1);
    }
    const VersusData& shared = VersusData::getInstance();
    showFigures("myAtt", "myDefence", figuresOfClub(selectedIds_, shared.addMyAtt, shared.addMyDef));
}

void VsPanel::clickPlayer(const PlayersCell& cell)
{
    const int playerId = cell.playerId;
    const bool onBench = cell.position() == PlayersCell::bench;
    if (onBench && cell.time > 0)
        return CommonUIGet::confirmBox(
            w("cdTime", (cell.time + 59) / 60), &mediator_, [this, playerId] { mediator_.requestPlayerTime(playerId); });
    if (data_)
        return CommonUIGet::alertBox(w("ingame"));
    if (!onBench) {
        std::erase(selectedIds_, playerId);
        std::ranges::replace(slots_, playerId, 0);
    } else if (!putOnCourt(playerId)) {
        return CommonUIGet::alertBox(w("full"));
    }
    updatePlayers();
}

bool VsPanel::putOnCourt(int playerId)
{
    const auto free = std::ranges::find(slots_, 0);
    if (free == slots_.end())
        return false;
    *free = playerId;
    selectedIds_.push_back(playerId);
    return true;
}

void VsPanel::begin()
{
    if (selectedIds_.size() < slots_.size())
        return CommonUIGet::alertBox(w("notenough"));
    std::vector<std::string> ids;
    for (const int playerId : selectedIds_)
        ids.push_back(std::to_string(playerId));
    mediator_.requestBegin(text::join(ids, ","));
}

// --- Their rests ----------------------------------------------------------------------------------------------------

void VsPanel::showRests(const PKThreeResistData& game)
{
    for (const auto& [playerId, cell] : cells_)
        cell->cdTime(0, "", VersusConst::gamesOfPlayer);
    for (const Ref<PKThreeResistPlayerData>& state : game.allPlayers)
        if (cells_.contains(state->playerId))
            cells_[state->playerId]->cdTime(state->coolingTime, "", state->pkAmount);
    restsAt_ = Uptime::now();
    rests_ = every(1000, this, [this] { calCdTime(); });
}

// A cell tells whole minutes, and is drawn anew only for those.
void VsPanel::calCdTime()
{
    bool anyRests = false;
    const int passed = Uptime::secondsSince(restsAt_);
    for (const auto& [playerId, cell] : cells_) {
        const int minutes = (cell->time + 59) / 60, left = std::max(0, cell->time - passed);
        if (std::exchange(cell->time, left) > 0 && (left + 59) / 60 < minutes) {
            cell->cdTime(left, "", cell->power);
            dim(*cell);
        }
        anyRests |= cell->time > 0;
    }
    if (!anyRests)
        cancel(rests_);
}

void VsPanel::endRest(int playerId)
{
    if (!cells_.contains(playerId) || cells_[playerId]->time == 0)
        return;
    cells_[playerId]->cdTime(0);
    dim(*cells_[playerId]);
}

// --- The game -------------------------------------------------------------------------------------------------------

void VsPanel::gameBegin(const Ref<PKThreeResistData>& game)
{
    data_ = game;
    remove(find("result").get());
    seatPlayersOf(*game);
    showButtons();
    count_->start(*game);
}

// Of a game that is taken up again.
void VsPanel::seatPlayersOf(const PKThreeResistData& game)
{
    const std::vector<int> playing = text::integers(*game.myPlayer);
    if (playing.empty() || std::ranges::is_permutation(playing, selectedIds_))
        return;
    selectedIds_.clear();
    slots_ = {};
    for (const int playerId : playing)
        putOnCourt(playerId);
    updatePlayers();
}

void VsPanel::showResult()
{
    writeHtml("myGrade", "<b>" + std::to_string(data_->myScore) + "</b>");
    writeHtml("enGrade", "<b>" + std::to_string(data_->npcScore) + "</b>");
    add(make<ResultPanel>(*data_, [this] { showEnd(); }));
    add(part("closeBtn"));
}

void VsPanel::showEnd()
{
    if (data_->myScore < *data_->npcScore)
        return mediator_.requestMainData();
    ++VersusData::getInstance().step;
    clear();
    mediator_.requestInVs(mediator_.areaLevel);
}

}
