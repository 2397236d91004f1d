#include "modules/rankTop/RankTopMediator.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/LeagueInfo.h"
#include "common/kit/cards/PlayerInfo.h"
#include "common/stores/PriceHistory.h"
#include "common/util/ObjUtil.h"

namespace rankTop {

namespace {

constexpr int rankFightKind = 3;

// An answer that comes twice does not say again whom it was asked for.
void noteSearch(RankPanel& panel, const Echo& asked, const char* name)
{
    if (!asked.unasked())
        panel.pageThrough(asked.fields().has(name) ? asked[name].text() : "");
}

}

RankTopMediator::RankTopMediator(const Ref<RankTopBack>& view)
    : Mediator("rankTopMediator", view, "RankTop")
    , back(view)
    , needed_(make<Needed>(*this, [this] { back->stay(); }))
{
    using M = RankTopMediator;
    on("viewPlayerRank", &M::respondToViewPlayerRank);
    on("viewPlayerInfo", &M::respondToViewPlayerInfo);
    on("siewPlayerInfoWithAllClose", &M::respondToSiewPlayerInfoWithAllClose);
    on("viewTeamRank", &M::respondToViewTeamRank);
    on("viewLeagueRank", &M::respondToViewLeagueRank);
    on("viewLeagueInfo", &M::respondToViewLeagueInfo);

    hears(Service::PLAYERPRICECHANGE, "playerPriceChange", &M::respondToPlayerPriceChange);
    hears(Service::KXLPLAYERFIVEDAYDATA, "showKXLPlayerData", &M::respondToShowKXLPlayerData);
    hears(Service::RANKTEAM, "teamRank", &M::respondToTeamRank);
    hears(Service::RANKLEAGUE, "leagueRank", &M::respondToLeagueRank);
    hears(Service::APPLYLEAGUE, "applyLeague", &M::respondToApplyLeague);
    hears(Service::RFIGHT_RANK, "rfightRank", &M::respondToRfightRank);
}

void RankTopMediator::onRegister()
{
    back->closesModule(this);
    back->addTabs({
        [this] { playerRankClick(); },
        [this] { tl ? showClubs() : respondToViewTeamRank(); },
        [this] { ll ? showLeagues() : respondToViewLeagueRank(); },
        [this] { askRankFight(1, {}); },
    });
    showPlayers("");
}

// --- Players ---------------------------------------------------------------------------------------------------------

void RankTopMediator::showPlayers(const std::string& playerName)
{
    needed_->forget();
    playertb->showByRank(playerName);
    back->show(RankTopBack::players, playertb);
}

void RankTopMediator::playerRankClick()
{
    playertb->showPrompts();
    showPlayers("");
}

// The window outlives this module, so it asks in the name of the league's screens, whose box score led here.
void RankTopMediator::respondToSiewPlayerInfoWithAllClose(Value who)
{
    showPlayerInfo(who, EngineInter::checkModule("GameData") ? "GameData" : "");
    beRemove();
}

// Who: a player's id, or {pid, tm, kxlData} with one of his games.
void RankTopMediator::showPlayerInfo(const Value& who, const std::string& asker)
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer((who.isNumber() ? who : who["pid"]).integer());
    if (!player)
        return;
    const Ref<PlayerInfo>& window = PlayerInfo::getInstance();
    window->init(player, {.asker = asker, .ranking = player->rank});
    if (!who.isNumber()) {
        window->curTime = who["tm"].text();
        window->curPlayerData = who["kxlData"].object<KXLPlayerData>();
    }
    window->directCloseSetM(nullptr, false);
    window->centre();
    ObjUtil::addMC(Global::main, window);
}

void RankTopMediator::respondToPlayerPriceChange(Ref<MoneyList> prices)
{
    PlayerInfo::getInstance()->takePrices(*prices);
}

void RankTopMediator::respondToShowKXLPlayerData(Ref<KXLScorePlayerDataList> games)
{
    if (PlayerInfo::getInstance()->stage())
        PlayerInfo::getInstance()->showPlayerFiveDataPane(games->playerId, games->list);
}

// --- Clubs -----------------------------------------------------------------------------------------------------------

void RankTopMediator::askClubs(int page, const std::string& teamName)
{
    needed_->ask(Service::RANKTEAM, {{"pageNo", page}, {"pageSize", rowsAPage}, {"teamName", teamName}});
}

void RankTopMediator::respondToTeamRank(Ref<TeamList> page, const Echo& asked)
{
    tl = page;
    if (!ptb)
        ptb = make<PersonalTopBack>([this](int wanted, const std::string& teamName) { askClubs(wanted, teamName); });
    noteSearch(*ptb, asked, "teamName");
    showClubs();
}

void RankTopMediator::showClubs()
{
    needed_->came(Service::RANKTEAM);
    ptb->initData(*tl);
    back->show(RankTopBack::clubs, ptb);
}

// --- Leagues ---------------------------------------------------------------------------------------------------------

void RankTopMediator::askLeagues(int page, const std::string& leagueName)
{
    needed_->ask(Service::RANKLEAGUE, {{"pageNo", page}, {"pageSize", rowsAPage}, {"leagerName", leagueName}});
}

void RankTopMediator::respondToLeagueRank(Ref<LeagerList> page, const Echo& asked)
{
    ll = page;
    if (!ltb)
        ltb = make<LeagueTopBack>([this](int wanted, const std::string& leagueName) { askLeagues(wanted, leagueName); });
    noteSearch(*ltb, asked, "leagerName");
    showLeagues();
}

void RankTopMediator::showLeagues()
{
    needed_->came(Service::RANKLEAGUE);
    ltb->initData(*ll);
    back->show(RankTopBack::leagues, ltb);
}

void RankTopMediator::respondToViewLeagueInfo(Value league)
{
    LeagueInfo::getInstance()->init(league.object<LeagerData>(), this, Global::main);
}

void RankTopMediator::respondToApplyLeague(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("ApplyLeagueResult"));
}

// --- The rank fight --------------------------------------------------------------------------------------------------

void RankTopMediator::askRankFight(int page, const std::optional<std::string>& teamName)
{
    Value asked {{"tp", rankFightKind}, {"pageNo", page}};
    if (teamName)
        asked.set("teamName", *teamName);
    needed_->ask(Service::RFIGHT_RANK, asked);
}

void RankTopMediator::respondToRfightRank(Ref<PKAreanaRank> ranking, const Echo& asked)
{
    needed_->came(Service::RFIGHT_RANK);
    if (!rfight)
        rfight = make<RFightBack>([this](int wanted, const std::string& teamName) { askRankFight(wanted, teamName); });
    noteSearch(*rfight, asked, "teamName");
    if (!asked.unasked())
        rankFightPage_ = asked["pageNo"].integer();
    rfight->initData(*ranking, rankFightPage_);
    back->show(RankTopBack::rankFight, rfight);
}

}
