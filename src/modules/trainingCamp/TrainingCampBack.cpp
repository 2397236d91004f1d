#include "modules/trainingCamp/TrainingCampBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/PlayersCell.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "modules/trainingCamp/BuyPanel.h"
#include "modules/trainingCamp/EndBanner.h"
#include "modules/trainingCamp/Hoop.h"
#include "modules/trainingCamp/TrainingCampMediator.h"
#include "platform/Uptime.h"

namespace trainingCamp {

namespace {

constexpr int duelSpot = 1, minute = 60;
constexpr const char* restColour = "#ff0000";
constexpr double bannerStay = 2000;

}

TrainingCampBack::TrainingCampBack()
    : BaseMC("TCampBg", "TrainingCamp")
    , row_(add(TouchScrollPane::acrossOver(*part("txt"))))
    , hoop_(add(make<Hoop>(*this)))
{
    fillScreen("campBack");
    row_->name = "row";
    write("title", w("title"));
    write("txt1", w("timesFree"));
    write("txt2", w("timesPay"));
    write("txt3", w("timeTrain"));
    write("buy/face/txt", w("buy"));
    writeHtml("emptySpot/hint", w("pickHint"));
}

TrainingCampBack::~TrainingCampBack() = default;

void TrainingCampBack::init(TrainingCampMediator& mediator)
{
    mediator_ = &mediator;
    addCross(mediator_);
    addButton("beginBtn", w("begin"), [this] { mediator_->rqsBegin(selectedId_); });
    addButton(
        "replaceBtn", "  " + w("replace") + "  ", [this] { mediator_->rqsReplace(); }, GeneralBtn::quiet);
    addRules("ruleBtn", Global::word("rule"), w("rule"));
    onTap("buy", [this] { showPacks(); });
}

void TrainingCampBack::showPacks()
{
    if (mediator_->renewsCounts([this] { showPacks(); }))
        return;
    if (!buyPanel_)
        buyPanel_ = make<BuyPanel>(*mediator_);
    add(buyPanel_)->price();
    if (const Ref<DisplayObject> banner = find("endBanner"))
        add(banner); // the same answer may have told how his duel ended
}

void TrainingCampBack::leftStage()
{
    cancel(duelTimer_);
    cancel(minutes_);
    BaseMC::leftStage();
}

// --- The club's players ---------------------------------------------------------------------------------------------

const Ref<PlayersCell>& TrainingCampBack::cellOf(int playerId)
{
    Ref<PlayersCell>& cell = cells_[playerId];
    if (cell)
        return cell;
    cell = PlayersCell::forPicking(playerId);
    cell->on(events::click, [this, cell = cell.get()] { clickPlayer(*cell); });
    return cell;
}

void TrainingCampBack::updatePlayers(int pick)
{
    if (pick != 0)
        selectedId_ = pick;
    if (!Player::getMyPlayerById(selectedId_)) // the last duel's player may have left the club
        selectedId_ = 0;
    for (const auto& [playerId, cell] : cells_)
        cell->leave();
    for (const int playerId : PlayersCell::strongestFirst()) {
        if (playerId == selectedId_)
            continue;
        const Ref<PlayersCell>& cell = cellOf(playerId);
        cell->sitOn(*bench_);
        cell->cdTime(cell->time, restColour);
    }
    row_->source(bench_);
    showPicked();
}

void TrainingCampBack::showPicked()
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(selectedId_);
    part("emptySpot")->visible(selectedId_ == 0);
    if (!player)
        showRatings("me", 0, 0);
    else if (Equ::getMyEqu(Equ::allTypes, selectedId_).empty())
        showRatings("me", player->attrCap, player->guaCap);
    else
        showRatings("me", Player::equPlayer(selectedId_).attack, Player::equPlayer(selectedId_).defence);
    if (selectedId_ != 0)
        cellOf(selectedId_)->standOn(*this, "meSpot", duelSpot);
}

void TrainingCampBack::showRatings(const std::string& side, double attack, double defence)
{
    write(side + "Att", w("att") + Value(attack).text());
    write(side + "Def", w("def") + Value(defence).text());
}

void TrainingCampBack::clickPlayer(const PlayersCell& cell)
{
    if (cell.time > 0)
        return mediator_->rqsClearTime(cell.playerId, cell.time);
    if (race_)
        return CommonUIGet::alertBox(w("inGame"));
    selectedId_ = cell.playerId == selectedId_ ? 0 : cell.playerId;
    updatePlayers();
    mediator_->guideOn();
}

// --- Their cool-downs -----------------------------------------------------------------------------------------------

void TrainingCampBack::setPlayerTime(const TeamSpetrainData& camp)
{
    for (const Ref<TeamSpetrainPlayerData>& rest : camp.playerList) {
        const double seconds = std::clamp(std::ceil(ObjUtil::toNumber(rest->lockSurplusTime) / 1000), 0.0, 1e9);
        if (const auto cell = cells_.find(rest->playerId); cell != cells_.end())
            cell->second->time = camp.todayBuyCount > 0 ? 0 : int(seconds);
    }
    countDown(0);
    cancel(minutes_);
    countedAt_ = Uptime::now();
    minutes_ = every(minute * 1000, this, [this] { countDown(Uptime::secondsSince(countedAt_)); });
}

void TrainingCampBack::countDown(int seconds)
{
    for (const auto& [playerId, cell] : cells_)
        cell->cdTime(cell->time - seconds, restColour);
}

void TrainingCampBack::clearCd(int playerId)
{
    if (cells_.contains(playerId))
        cells_[playerId]->cdTime(0);
}

// --- Counters and the boss ------------------------------------------------------------------------------------------

void TrainingCampBack::updateInfo(const TeamSpetrainData& camp)
{
    showCounters(camp);
    updateOppPlayer(camp.pkData->bossPlayerId);
    put("meLogo", CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo));
    write("meTeam", Global::myTeamInfo->teamName);
    begin(camp.pkData);
}

void TrainingCampBack::showCounters(const TeamSpetrainData& camp)
{
    write("freeTimes", *camp.freeCount);
    write("payTimes", *camp.todayBuyCount);
    write("usedTimes", *camp.useCount);
}

void TrainingCampBack::updateBuy(const TeamSpetrainData& camp)
{
    showCounters(camp);
    setPlayerTime(camp);
    if (find("buyPanel"))
        buyPanel_->price(); // for the pack that he has chosen meanwhile
    else if (buyPanel_)
        buyPanel_->chooseBtn(0);
}

void TrainingCampBack::updateOppPlayer(int bossId)
{
    remove(find("boss").get());
    const Ref<PlayerFigure> figure = CommonUIGet::getFiledPlayer(bossId, {.pos = true, .lock = false});
    figure->name = "boss";
    figure->standOn(*this, "oppSpot");

    const Ref<PlayerData> boss = Player::getSingleKXLPlayer(bossId);
    showRatings("opp", boss ? int(boss->attrCap) : 0, boss ? int(boss->guaCap) : 0);
    put("oppLogo", boss ? CommonUIGet::getTeamLogo(std::to_string(boss->teamid)) : nullptr);
    write("oppTeam", boss ? Player::getKXLTeamName(boss->teamid) : "");
    if (!boss)
        return;
    ObjUtil::partButton(figure, [bossId] { CommonUIGet::getPlayerTips(bossId, {.kind = 1}); });
    if (std::string(boss->grade).starts_with("S") && !std::exchange(RookieConst::trainSLevelTip, true))
        CommonUIGet::alertBox(w("cangetCard"));
}

// --- The duel -------------------------------------------------------------------------------------------------------

void TrainingCampBack::begin(const Ref<TeamSpetrainPKBossData>& duel)
{
    stopDuel();
    if (ObjUtil::toNumber(duel->pkStartTime) <= 0)
        return showScores(0, 0);
    race_.emplace(duel->myScore, duel->bossScore, int(std::clamp(ObjUtil::toNumber(duel->pkSurplusTime) / 1000, 0.0, 59.0)));
    showScores(race_->me.shown(), race_->boss.shown());
    write("time", race_->clock());
    if (race_->over())
        return showEnd(*duel);
    showButtons(false);
    duelTimer_ = every(1000.0 / ScoreRace::ticksOfSecond, this, [this, duel] { tick(*duel); });
}

void TrainingCampBack::tick(const TeamSpetrainPKBossData& duel)
{
    const ScoreRace before = *race_;
    race_->tick();
    const int mine = race_->me.shown() - before.me.shown(), his = race_->boss.shown() - before.boss.shown();
    if (mine > 0)
        hoop_->shoot(find("picked"), mine);
    if (his > 0)
        hoop_->shoot(find("boss"), his);
    if (mine > 0 || his > 0)
        showScores(race_->me.shown(), race_->boss.shown());
    if (race_->clock() != before.clock())
        write("time", race_->clock());
    if (race_->over())
        showEnd(duel);
}

// The bar below the scores is pulled to the side that trails.
void TrainingCampBack::showScores(int mine, int boss)
{
    constexpr double leadOfWholeBar = 24;
    write("meGrade", mine);
    write("oppGrade", boss);
    Tween::to(part("lead"), 0.1, {.scaleX = std::clamp(0.5 + (mine - boss) / leadOfWholeBar, 0.04, 0.96)});
}

void TrainingCampBack::showEnd(const TeamSpetrainPKBossData& duel)
{
    cancel(duelTimer_);
    race_.reset();
    showButtons(true);
    const Ref<EndBanner> banner = make<EndBanner>(duel);
    insert(banner, find("buyPanel") ? count() : indexOf(hoop_.get()) + 1); // he may look at the packs
    banner->slideIn();
    const double startedAt = ObjUtil::toNumber(duel.pkStartTime);
    duelTimer_ = later(EndBanner::slideSeconds * 1000 + bannerStay, this, [this, startedAt] {
        stopDuel();
        write("meGrade", "");
        write("oppGrade", "");
        selectedId_ = 0;
        updatePlayers();
        mediator_->duelShown(startedAt);
    });
}

void TrainingCampBack::showButtons(bool shown)
{
    part("beginBtn")->visible(shown);
    part("replaceBtn")->visible(shown);
}

void TrainingCampBack::stopDuel()
{
    cancel(duelTimer_);
    race_.reset();
    remove(find("endBanner").get());
    write("time", "");
    showButtons(true);
}

}
