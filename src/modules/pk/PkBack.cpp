#include "modules/pk/PkBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/kit/figures/FieldPos.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "common/stores/TacticsInfo.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/DrawnAhead.h"
#include "modules/pk/BenchBar.h"
#include "modules/pk/CombinationScoreListMC.h"
#include "modules/pk/HeadPanel.h"
#include "modules/pk/LiveText.h"
#include "modules/pk/LookOnList.h"
#include "modules/pk/OperateBack.h"
#include "modules/pk/PKReport.h"
#include "modules/pk/PkMediator.h"
#include "modules/pk/PlayEffects.h"
#include "modules/pk/PlayerImg.h"
#include "modules/pk/TechCount.h"
#include "modules/pk/TechRow.h"
#include "modules/pk/WpGameProgressMc.h"
#include "platform/Text.h"

namespace pk {

namespace {

constexpr int guidedUpToLevel = 6, askedBelowLevel = 10; // before they leave a running match
constexpr double standsStill = 60'000; // milliseconds without a play
constexpr double entrance = 0.5;

}

Rect PkBack::screen()
{
    return {(artWidth - Global::mainWidth) / 2, 0, double(Global::mainWidth), double(Global::mainHeight)};
}

PkBack::PkBack()
    : View("Pk_PkBack", "Pk")
{
    name = "pkBack";
    for (const Ref<DisplayObject>& piece : children()) {
        piece->deaf = true;
        piece.as<Container>()->childrenDeaf = true;
    }
    for (const char* played : {"basket1", "basket2", "flashes"})
        part<Clip>(played)->stopAt(part<Clip>(played)->frames());
    fillScreen("pkBack");
    add(floor_);
}

PkBack::~PkBack() = default;

// --- The beginning --------------------------------------------------------------------------------------------------

void PkBack::init(PkMediator& media, const Ref<PKMainData>& record)
{
    media_ = &media;
    match = make<Match>(record);
    tell("Chat", "changeChannel", {{"chanel", Service::PK}, {"op", 1}});

    showFieldPlayer(match->me);
    showFieldPlayer(match->opp);
    effects = make<PlayEffects>(*this);
    if (!match->isStandBy) {
        Player::pkPlayerPower.clear();
        for (const Ref<PKPlayerPosData>& player : match->me.players)
            Player::pkPlayerPower.set(player->playerId, player->power);
        showTactics();
    }
    showPanels();
    drawWhatIsToCome();
    on(events::press, [this](Event& press) { hidePart(press); });
}

// They run out from the middle of the court.
void PkBack::showFieldPlayer(const Team& team)
{
    for (const CourtSlot& slot : team.field) {
        if (!slot.pobj)
            continue;
        const Point place = placeOf(team, slot);
        const Ref<FieldPos> badge = floor_->add(CommonUIGet::getFieldPosMc(slot.pn));
        badge->place(place.x + (PlayerImg::cardWidth - badge->width()) / 2, place.y + PlayerImg::cardHeight - 3);
        const Ref<PlayerImg> figure = renewFigure(team, slot.pobj->playerId);
        const int aside = ObjUtil::getRandomInt(0, 50);
        figure->place(
            artWidth / 2 + (&team == &match->me ? -aside : aside), Global::mainHeight / 2.0 + ObjUtil::getRandomInt(-50, 50));
        Tween::to(figure, entrance, {.x = place.x, .y = place.y});
    }
}

void PkBack::showTactics()
{
    if (TacticsInfo::myTacticsList.empty())
        return media_->ask(Service::TACTICALLIST);
    showMyAttOrDef(TacticsInfo::attack, match->me.info->tacticsJG);
    showMyAttOrDef(TacticsInfo::defence, match->me.info->tacticsFS);
}

void PkBack::showPanels()
{
    if (match->kind == ConstantNames::Multi_Pk && !match->isStandBy)
        put("progressPos", make<WpGameProgressMc>(*match->pkData));
    headPanel = add(make<HeadPanel>(*media_, match));
    headPanel->y(-30);
    Tween::to(headPanel, entrance, {.y = 0}, Ease::backOut);
    if (!match->rankFight()) {
        operateMc = add(make<OperateBack>(*media_, match));
        add(operateMc->lookOnMc)->place(screen().right(), 110);
    }
    chatBtn_ = ObjUtil::partButton(add(art::make("Chat_PKCHAT")));
    chatBtn_->name = "chatBtn";
    chatBtn_->place(screen().x + part("chatPos")->x(), part("chatPos")->y());
    chatBtn_->on(events::click, [this](Event& tap) {
        tap.stop();
        atChatButton("createMinichat", 250);
    });
    liveText = add(make<LiveText>(*media_, match));
    liveText->place(52, Global::mainHeight);
    exitBtn_ = add(
        CommonUIGet::getExitBtn([this] { exitPkRoom(); }, {.x = part("exitPos")->x() - screen().x, .y = part("exitPos")->y()}));
    exitBtn_->name = "exitBtn";
}

// So that nothing that opens during the match makes the ball stand still. A piece a picture, once the hall has slid in.
void PkBack::drawWhatIsToCome()
{
    constexpr double slide = 600, apart = 20, boardOnTile = 0.495;
    drawn_ = make<DrawnAhead>();
    double when = slide;
    const auto soon = [&](Task draw) {
        later(when += apart, this, [this, draw] {
            if (stage())
                draw();
        });
    };
    const auto symbol = [&](std::string name, double scale = 1) { soon([=, this] { drawn_->add(name, scale); }); };
    for (const char* name :
        {"GongJIBo", "Pk_PkLightEffect", "DunkEffect", "BlocksEffect", "Pk_LiveText", "Pk_ReportRewards", "SucWinMc"})
        symbol(name);
    for (const char* name : {"Pk_PKReport", "Pk_ReportPlayer", "Pk_ReportMvp", "MvpBest"})
        for (const double scale : {PKReport::entranceScale, 1.0})
            symbol(name, scale);
    soon([this] { drawn_->add(*make<TechCount>(*media_, match)); });
    for (const Team* team : {&match->me, &match->opp})
        for (const Ref<PKPlayerPosData>& player : team->players)
            soon([this, player] {
                const Ref<PKPlayerScoreData> line = make<PKPlayerScoreData>();
                line->playerId = player->playerId;
                const Ref<TechRow> row = make<TechRow>();
                row->init(*line);
                drawn_->add(*row);
            });
    if (match->isStandBy || match->rankFight())
        return;
    soon([] { art::load("tactical"); });
    symbol("pkUI");
    symbol("PkTacticalPaneMC");
    for (int tactic = 1; tactic <= 8; ++tactic)
        for (const char* board : {"Att_Panel_", "Def_Panel_"})
            symbol(board + std::to_string(tactic), boardOnTile);
}

void PkBack::hidePart(const Event& press)
{
    if (!press.target->isInside(liveText.get()))
        liveText->hideLive();
    if (operateMc && !press.target->isInside(operateMc->lookOnMc.get()))
        operateMc->lookOnMc->closeViewList();
    tell("Prop", "pkHideProp", Ref(press.target));
}

void PkBack::showChatLine(const std::string& line)
{
    atChatButton("createPopchat", 50, {{"word", line}});
}

void PkBack::atChatButton(const char* note, double above, Value chat)
{
    chat.set("parent", Ref(this));
    chat.set("x", chatBtn_->x());
    chat.set("y", chatBtn_->y() - above);
    tell("Chat", note, chat, std::to_string(Service::PK));
}

// --- The figures ----------------------------------------------------------------------------------------------------

Point PkBack::placeOf(const Team& team, const CourtSlot& slot) const
{
    const Ref<DisplayObject> marker = part(text::lower(slot.pn) + (&team == &match->me ? "1txt" : "2txt"));
    return {marker->x(), marker->y()};
}

Ref<PlayerImg> PkBack::figureOf(const Team& team, int playerId) const
{
    return find(PlayerImg::nameOf(playerId, &team == &match->me)).as<PlayerImg>();
}

Ref<BenchBar> PkBack::benchBar() const
{
    return find("BenchBarMc").as<BenchBar>();
}

std::vector<Ref<PlayerImg>> PkBack::ownFigures() const
{
    const Ref<BenchBar> bench = benchBar();
    std::vector<Ref<PlayerImg>> figures;
    for (const Ref<PKPlayerPosData>& player : match->me.players) {
        Ref<PlayerImg> figure = figureOf(match->me, player->playerId);
        if (!figure && bench)
            figure = bench->find(PlayerImg::nameOf(player->playerId, true, true)).as<PlayerImg>();
        if (figure)
            figures.push_back(figure);
    }
    return figures;
}

Ref<PlayerImg> PkBack::renewFigure(const Team& team, int playerId)
{
    remove(figureOf(team, playerId).get());
    if (const Ref<BenchBar> bench = benchBar(); bench && &team == &match->me) {
        bench->remove(bench->find(PlayerImg::nameOf(playerId, true, true)).get());
        bench->seat(playerId);
    }
    const CourtSlot* const slot = team.slotOf(playerId);
    if (!slot)
        return nullptr;
    const Ref<PlayerImg> figure = make<PlayerImg>(team, slot->pobj, &team == &match->me);
    standOnCourt(figure);
    const Point place = placeOf(team, *slot);
    figure->place(place.x, place.y);
    figure->jump();
    return figure;
}

void PkBack::standOnCourt(const Ref<PlayerImg>& figure)
{
    insert(figure, indexOf(floor_.get()) + 1);
}

// The own attack tactic marks the own players that it helps; the own defence tactic marks the opponents that it covers.
void PkBack::showMyAttOrDef(int kind, int tacticId)
{
    if (tacticId == 0 || !match || match->isStandBy)
        return;
    const std::vector<TacticsInfo::Effect> boosts = TacticsInfo::getCurTacticalVal(kind, tacticId);
    const Team& team = kind == TacticsInfo::attack ? match->me : match->opp;
    for (const CourtSlot& slot : team.field)
        if (const Ref<PlayerImg> figure = slot.pobj ? figureOf(team, slot.pobj->playerId) : nullptr) {
            const auto boost = std::ranges::find(boosts, slot.pn, &TacticsInfo::Effect::pn);
            figure->addAttOrDef(boost == boosts.end() ? std::nullopt : std::optional(boost->val));
        }
}

// --- The stream -----------------------------------------------------------------------------------------------------

void PkBack::updateEachRound(const Ref<PKWordData>& play)
{
    const PKStepRoundData& state = *play->stepRound;
    const double homeId = ObjUtil::toNumber(play->homeTeamId);
    playedAt_ = Clock::now();
    match->roundData = play;
    headPanel->everyRound(state);
    liveText->addLiveText(*play);
    headPanel->updateScoreDetail(state.step, homeId, state.homeCurrStepScore, state.awayCurrStepScore);
    if (match->me.id == homeId)
        headPanel->updateMorale(state.homeMorale, state.awayMorale);
    else
        headPanel->updateMorale(state.awayMorale, state.homeMorale);
    effects->showPlay(*play);
    const auto [own, others] = match->ownFirst(play->homePower, play->awayPower);
    takeStamina(match->me, own);
    takeStamina(match->opp, others);
    showStamina();
    headPanel->showAttAndDef(*play);
}

void PkBack::takeStamina(const Team& team, const List<Ref<PKPlayerPowerData>>& stamina)
{
    for (const Ref<PKPlayerPosData>& player : team.players) {
        const Ref<PKPlayerPowerData> now = stamina.find([&](const auto& one) { return one->playerId == player->playerId; });
        if (!now)
            continue;
        player->power = *now->power;
        if (team.id == Global::myTeamId)
            Player::pkPlayerPower.set(player->playerId, now->power);
    }
}

void PkBack::pkStopUpdatePlayerPower()
{
    for (const Ref<PKPlayerPosData>& player : match->me.players)
        if (const Ref<TeamPlayerData> entry = Player::getMyPlayerById(player->playerId))
            player->power = int(entry->power);
    showStamina();
}

void PkBack::showStamina()
{
    for (const Ref<PlayerImg>& figure : ownFigures())
        figure->updatePower();
    for (const Ref<PKPlayerPosData>& player : match->opp.players)
        if (const Ref<PlayerImg> figure = figureOf(match->opp, player->playerId))
            figure->updatePower();
}

void PkBack::showCombinationScoreList(const List<Ref<PKCombinationScore>>& games)
{
    Ref<CombinationScoreListMC> pane = find("CombinationScoreListMC").as<CombinationScoreListMC>();
    if (!pane) {
        pane = make<CombinationScoreListMC>();
        insert(pane, indexOf(headPanel.get()));
    }
    pane->show(games, match->me.id);
}

void PkBack::stopped()
{
    match->curPkState = 0;
    leaving_ = nullptr;
    ObjUtil::addLight(exitBtn_);
}

void PkBack::showPkReport(const BoxScores& boxScores, const Ref<PKWinData>& rewards)
{
    leaving_ = nullptr;
    if (match->kind == ConstantNames::Limit_Pk || match->kind == ConstantNames::Famous_Pk)
        return;
    remove(find("PKReport").get());
    tell("Tactical", "closeBack"); // these would lie over the report
    EngineInter::closeModule("Prop");
    PlayerTips::removePlayerTips();
    add(make<PKReport>(match, boxScores, rewards, *this));
}

// --- Leaving --------------------------------------------------------------------------------------------------------

void PkBack::exitPkRoom(int flag)
{
    if (!match)
        return;
    const int level = Global::myTeamInfo->grade;
    const bool playing = !match->isStandBy && Global::isPkNow;
    const bool guided = RookieConst::step() <= RookieConst::useProp && level <= guidedUpToLevel;
    const bool goesOn = EngineInter::connected() && Clock::now() - playedAt_ < standsStill; // else it may never end
    if (playing && match->curPkState == 1 && guided && goesOn)
        return CommonUIGet::alertBox(w("newExit"));
    PlayerTips::removePlayerTips();
    if (!playing || level >= askedBelowLevel)
        return leaveMatch(flag);
    leaving_ = make<Counted>();
    CommonUIGet::confirmBox(w("exitRoom"), leaving_.get(), [this, flag] { leaveMatch(flag); }, {.okText = w("iknow")});
}

void PkBack::leaveMatch(int flag)
{
    if (std::exchange(isExitPK_, true))
        return;
    if (!match->isStandBy)
        synchroPower();
    media_->ask(Service::PKEXITVIEW, {{"pkId", *match->pkData->pkid}}, Overlay::none);
    tell("Effect", "removePkLight");
    if (const Ref<DisplayObject> intro = Global::main->find("PkStartMC"))
        intro->leave(); // it would ask for the match's music afterwards
    tell("Engine", "playBgSound");
    tell("Chat", "changeChannel", {{"chanel", Service::PK}, {"op", 0}});
    EngineInter::closeBigModule("Pk");
    if (!match->isStandBy && flag == 1 && match->kind == ConstantNames::MAZE_Pk && !EngineInter::hasSeat())
        EngineInter::openBigModule("Duplicate");
    if (RookieConst::step() >= RookieConst::question2 && RookieConst::step() < RookieConst::useProp) // the guided match
        Global::myTeamInfo->helpStep = RookieConst::useProp;
}

void PkBack::synchroPower()
{
    for (const Ref<PKPlayerPosData>& player : match->me.players)
        if (const Ref<TeamPlayerData> entry = Player::getMyPlayerById(player->playerId))
            entry->power = *player->power;
    tell("Court", "flushLineup");
}

void PkBack::removeTimerEvent()
{
    if (operateMc)
        operateMc->removeTimerEvent();
}

}
