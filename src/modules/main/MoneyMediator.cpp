#include "modules/main/MoneyMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Equ.h"
#include "common/stores/Honor.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/stores/Synthesis.h"
#include "common/stores/TacticsInfo.h"
#include "common/stores/Talent.h"
#include "common/stores/TaskConfig.h"
#include "common/util/ObjUtil.h"
#include "modules/main/CapRaise.h"
#include "modules/main/EquSuggestion.h"
#include "modules/main/EquUseProp.h"
#include "modules/main/MessageTypes.h"
#include "modules/main/UpGradeEffectMc.h"
#include "platform/Text.h"

namespace hub {

namespace {

constexpr double capCheckMilliseconds = 2000;
constexpr double suggestionMilliseconds = 4000, suggestionInMatchMilliseconds = 10'000;
constexpr double betweenSuggestions = 500; // whoever waits for the manager's answer comes first
constexpr int priceWaitSeconds = 30; // at most: not all clients ask at once
constexpr int plentyOfFunds = 1000;
constexpr int talentThatWaivesTheCap = 314;
constexpr int giftItem = 140;
constexpr int passingTitle = 183;

bool worthSharing(int level)
{
    return (level >= 10 && level <= 25 && level % 5 == 0) || (level >= 30 && level <= 40) || (level >= 45 && level <= 50);
}

}

MoneyMediator::MoneyMediator(const Ref<MainBack>& view)
    : SubMediator(NAME, view)
{
    MessageTypes::connect(*this);
    on("checkMoneyTop", &MoneyMediator::respondToCheckMoneyTop);
    on("triggerPriceChange", &MoneyMediator::respondToTriggerPriceChange);
    on("serviceUpdate", &MoneyMediator::respondToServiceUpdate);
    on("clearTask", &MoneyMediator::respondToClearTask);
    on("teamNameChange", &MoneyMediator::respondToTeamNameChange);
    on("changeLogo", &MoneyMediator::respondToChangeLogo);
    on("matchOver", &MoneyMediator::respondToMatchOver);
}

// --- Money, level and salary cap ------------------------------------------------------------------------------------

void MoneyMediator::respondToMoneyChange(const Ref<MTMoneyData>& now)
{
    TeamData& club = *Global::myTeamInfo;
    ClubBar& bar = *mainBack->teamInfo;
    const bool otherLevel = *now->grade != club.grade, otherFunds = *now->moneyFP != *club.moneyFP;
    if (*now->moneyFK != *club.moneyFK)
        bar.countCoupons(club.moneyFK, now->moneyFK);
    if (otherFunds)
        bar.countFunds(club.moneyFP, now->moneyFP);
    club.moneyFK = *now->moneyFK;
    club.moneyJF = *now->moneyJF;
    if (otherLevel)
        reachLevel(now->grade);
    club.moneyFP = *now->moneyFP;
    if (otherFunds)
        later(capCheckMilliseconds, this, [this] { sendNotification("checkMoneyTop", {}, "1"); });
    club.allLoss = *now->allloss;
    club.allWin = *now->allwin;
    club.giftCount = *now->giftCount;
    if (otherLevel || *now->moneyRP != *club.moneyRP) {
        club.moneyRP = *now->moneyRP;
        bar.initExp();
        bar.setLv();
    }
    tell("*", "moneyChange", now);
    tell("*", "teamInfo");
}

void MoneyMediator::reachLevel(int level)
{
    TaskConfig::myTask = nullptr;
    tell("Task", "taskChange");
    play(levelSound);
    UpGradeEffectMc::play(level);
    if (worthSharing(level))
        offerToShare(w("updateShare", level));
    tell("Friend", "changeGrade");
    Global::myTeamInfo->grade = level;
    if (level == RookieConst::ringBtn)
        RookieConst::level25 = true;
    mainBack->levelChanged();
}

void MoneyMediator::respondToTopChange(const Ref<MTPriceData>& cap)
{
    TeamData& club = *Global::myTeamInfo;
    club.powerLeager = *cap->powerLeager;
    club.equiLeager = *cap->equiLeager;
    club.priceFk = *cap->priceFk;
    club.priceGrade = *cap->priceGrade;
    club.priceTalent = *cap->priceTalent;
    club.priceLeager = *cap->priceLeager;
    club.priceSNS = *cap->priceSNS;
    Global::topMoney = club.priceFk + club.priceGrade + club.priceTalent + club.priceLeager + club.priceSNS;
    tell("*", "topChange", cap, CapRaise::after(club.priceFk) ? "0" : "1");
}

void MoneyMediator::respondToCheckMoneyTop(Value, const std::string& type)
{
    if (RookieConst::step() <= RookieConst::firePlayer)
        return;
    const int excess = Global::totalSalary - Global::topMoney;
    if (excess <= 0) {
        isoverTips = false;
        return;
    }
    const bool excused = text::toInt(Talent::getTalentInfo(talentThatWaivesTheCap)) != 0
        || (type.empty() && Global::myTeamInfo->moneyFP > plentyOfFunds);
    if (excused || std::exchange(isoverTips, true))
        return;
    const int hundreds = std::max(1, (excess + 50) / 100);
    const Ref<PlayerData> dearest = Player::getMaxSarary();
    notice(dearest ? w("overTop", hundreds, text::escaped(dearest->shortName)) : w("overTopNoName", hundreds));
}

// --- Players --------------------------------------------------------------------------------------------------------

void MoneyMediator::respondToTodayPriceChange(Ref<DefaultData> push)
{
    later(ObjUtil::getRandomInt(0, priceWaitSeconds) * 1000, this, [this, announced = push->val == "1"] {
        const Task fetch = [this] { respondToTriggerPriceChange(); };
        if (!announced)
            return fetch();
        priceNews_ = make<Counted>(); // yesterday's, still unread, goes
        CommonUIGet::alertPopBox(w("priceChange"), priceNews_.get(), fetch, {.okText = w("ok"), .close = fetch});
    });
}

void MoneyMediator::respondToTriggerPriceChange()
{
    ask(Service::SAVADATA);
}

void MoneyMediator::respondToSavaData(Ref<PlayerList> catalogue)
{
    if (!catalogue->list.empty()) {
        Player::initKXLPlayers(catalogue);
        Player::initHurtPlayers(catalogue->injuredPlayers);
        Player::initWeekOrMonth(catalogue->playerTypeList);
        Player::initEquProp(catalogue);
        Player::count();
    }
    Player::playerPriceChange.clear();
    Player::playerFiveDayData.clear();
    tell("*", "playerPriceUpdate");
}

void MoneyMediator::respondToPlayerChange(Ref<TeamPlayerList> roster)
{
    Player::myPlayers = roster->players;
    Player::myPlayers.sort([](const Ref<TeamPlayerData>& a, const Ref<TeamPlayerData>& b) {
        return ObjUtil::toNumber(a->createTime) < ObjUtil::toNumber(b->createTime);
    });
    // The rings of a player who has left are in the bag. No push tells that.
    for (const Ref<PlayerRingData>& ring : Prop::myRingList) {
        const int wearer = ring->ringPlayerId;
        if (wearer == 0 || Player::getMyPlayerById(wearer) || Player::getMyRoomPlayerById(wearer))
            continue;
        Prop::myRingListObj.remove(wearer);
        ring->ringPlayerId = 0;
    }
    Player::count();
    tell("Court", "flushLineup");
    tell("Pk", "pkStopUpdatePlayer");
    tell("MyTeamPlayer", "playersChanged");
    tell("FreeBuy", "playersChanged");
    tell("Office", "playersChanged");
    tell("Draft", "playersChanged");
}

void MoneyMediator::respondToPlayerCardChange(Ref<TeamColCapData> bonus)
{
    Player::teamInfo->team->colTeamCap = Global::myTeamInfo->colTeamCap = *bonus->colTeamCap;
    for (const Ref<TeamPlayerData>& changed : bonus->playerList)
        for (const Ref<TeamPlayerData>& own : Player::myPlayers)
            if (own->playerId == changed->playerId)
                own->colPlayCap = *changed->colPlayCap;
    tell("Court", "flushLineup");
}

void MoneyMediator::respondToMyCollectPlayers(Ref<TeamPlayerCollectData> album)
{
    Player::myPlayersCard.clear();
    for (const Ref<PlayerCollectData>& card : album->playerCollectList)
        Player::myPlayersCard.set(card->playerId, card);
}

void MoneyMediator::respondToSkillChange(Ref<DefaultData> skill)
{
    constexpr int opponentsTactics = 0, secretarysSkill = 1;
    if (skill->flag == secretarysSkill)
        return tell("Pk", "showSecSkill", skill->val);
    if (skill->flag != opponentsTactics)
        return CommonUIGet::alertBox(skill->val);
    opponentsTactics_ = make<Counted>();
    CommonUIGet::alertPopBox(skill->val, opponentsTactics_.get(), [] {});
    tell("Pk", "changeEnTac", skill->val);
}

void MoneyMediator::respondToMatchOver()
{
    opponentsTactics_ = nullptr;
}

void MoneyMediator::respondToTacticalChange()
{
    TacticsInfo::myTacticsList = {};
}

// --- Items and equipment --------------------------------------------------------------------------------------------

void MoneyMediator::respondToPropChange(const Ref<MyPropsList>& changes)
{
    if (changes->myPropsList.find([](const Ref<MyPropsData>& change) { return change->id == giftItem && change->num > 0; }))
        CommonUIGet::alertBox(w("getGift"));
    Prop::updateProp(changes->myPropsList);
    tell("*", "propChange");
}

void MoneyMediator::respondToServiceUpdate()
{
    ask(Service::PROPSERVICELIST, {}, Overlay::none);
}

void MoneyMediator::respondToPropServiceList(Ref<MyServiceList> services)
{
    Prop::myService = services->myServiceList;
    sendNotification("setServiceStatus");
}

void MoneyMediator::respondToEquListChange(const Ref<MyEquiList>& equipment)
{
    Equ::myEquList = equipment->myEquiList;
    tell("*", "equListChange");
}

// The record of an item stack carries it: its kind as `id`, its own id as `num`.
void MoneyMediator::respondToEquAddChange(const Ref<MyPropsData>& article)
{
    const Ref<EquiData> added = make<EquiData>();
    added->id = article->num;
    added->equiId = article->id;
    added->grade = 0;
    added->playerId = Equ::bag;
    if (RookieConst::step() >= RookieConst::level9)
        later(EngineInter::checkModule("Pk") ? suggestionInMatchMilliseconds : suggestionMilliseconds, this,
            [this, id = added->id] {
                unworn_.push_back(id);
                suggestWearer();
            });
    Equ::myEquList.push(added);
    tell("*", "equAddChange");
}

// One article after the other, as the first may take the place of the next. Whoever closes a suggestion gets no other for
// what came with it.
void MoneyMediator::suggestWearer()
{
    const bool guided = RookieConst::step() >= RookieConst::level9 && RookieConst::step() <= RookieConst::change;
    while (!suggesting_ && !unworn_.empty()) {
        const Ref<EquiData> article = Equ::getEquById(unworn_.front());
        unworn_.pop_front();
        const bool waits = !guided && article && article->playerId == Equ::bag;
        const Ref<PlayerData> wearer = waits ? EquSuggestion::wearerOf(article->equiId) : nullptr;
        if (!wearer)
            continue;
        suggesting_ = true;
        const Task accept = [=, this] {
            suggesting_ = false;
            ask(Service::EQUUSE, {{"id", article->id}, {"equiId", article->equiId}, {"playerId", wearer->playerid}});
        };
        const Task decline = [this] {
            suggesting_ = false;
            unworn_.clear();
        };
        make<EquUseProp>(article->equiId, *wearer, accept)->offer(this, decline);
    }
}

void MoneyMediator::respondToEquUse(Ref<DefaultData> reply, const Echo& asked)
{
    if (!Mediator::refused(*reply) && !asked.unasked()) {
        Equ::upMyEqu(asked["id"].integer(), asked["playerId"].integer());
        tell("Court", "flushLineup");
    }
    later(betweenSuggestions, this, [this] { suggestWearer(); });
}

void MoneyMediator::respondToSynSuc(Ref<EquiData> made)
{
    if (Synthesis::end(made))
        tell("Equ", "synSuc", made);
}

// --- League, missions, honours, name and logo -----------------------------------------------------------------------

void MoneyMediator::respondToLeagueChange(const Ref<TeamLeagueChangeData>& league)
{
    Global::myTeamInfo->leagerID = *league->leagerID;
    Global::myTeamInfo->leagerName = league->leagerName;
    if (*league->leagerID == 0)
        Global::myTeamInfo->leagerType = -1; // the post goes with the league
    tell("*", "leagueChange");
}

void MoneyMediator::respondToTaskChange(Ref<DefaultData> push)
{
    Global::hasTask = !push || push->val == "true";
    mainBack->showTask(Global::hasTask);
    TaskConfig::myTask = nullptr;
    tell("Task", "taskChange");
}

void MoneyMediator::respondToClearTask()
{
    Global::hasTask = false;
    mainBack->showTask(false);
}

void MoneyMediator::respondToHonorChange(Ref<DefaultData> push)
{
    const Value honor = Honor::of(push->val);
    if (honor.none())
        return;
    CommonUIGet::alertBox(w("honorChange", honor["name"]));
    play(honorSound);
    if (!honor["title"].truth())
        return;
    Global::myHonorIds += push->val + ",";
    Honor::wear(text::toInt(push->val), *this);
    tell("Office", "honorChange");
}

void MoneyMediator::respondToHonorChangeAll(Ref<DefaultData> push)
{
    Global::myHonorIds = push->val;
    if (Global::myTeamInfo->honorId == passingTitle)
        Global::myTeamInfo->honorId = 0;
    tell("Office", "honorChange");
}

void MoneyMediator::respondToTeamNameChange()
{
    mainBack->teamInfo->setTeamName();
}

void MoneyMediator::respondToChangeLogo()
{
    mainBack->teamInfo->setTeamLogo();
}

}
