#include "modules/teamInfo/TeamInfoBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Equ.h"
#include "common/stores/Honor.h"
#include "common/stores/LeagueConst.h"
#include "common/stores/Player.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "modules/teamInfo/TeamInfoMediator.h"
#include "platform/Text.h"

namespace teamInfo {

namespace {

constexpr double cardStep = 130, cardTop = 50, cardLeft = 8, levelGap = 8;

struct ActionButton {
    const char* name;
    const char* word; // a shared one
};
const std::map<Action, ActionButton> actionButtons {
    {Action::challenge, {"pk", "PK"}},
    {Action::watch, {"viewBtn", "VIEWPK"}},
    {Action::message, {"msg", "MSG"}},
    {Action::trade, {"trade", "TRADE"}},
    {Action::befriend, {"friend", "ADDFRIEND"}},
    {Action::honours, {"honorBtn", "viewHonor"}},
    {Action::equipment, {"viewEqu", "viewEqu"}},
};

std::string postOf(int leagerType)
{
    const std::string key = LeagueConst::postWord(leagerType);
    return key.empty() ? "-" : Global::word(key);
}

std::string titleOf(int honorId)
{
    const std::string title = Honor::title(honorId, "#ff6600");
    return title.empty() ? "" : title + "-";
}
}

TeamInfoBack::TeamInfoBack()
    : ListMC("TeamInfo_TeamInfoBack", "TeamInfo")
{
    addWindow(w("title"));
    for (const std::string label :
        {"att", "def", "money", "topMoney", "salary", "price", "league", "post", "rank", "record", "team", "star"})
        write(label + "Label", w(label));
    write("viewRing/face/txt", w("rings"));
    part("viewRing")->visible(false);
    scrollPane->name = "players";
    scrollAcross("pos_players");
    buttons_->name = "actions";
}

void TeamInfoBack::init(TeamInfoMediator& mediator)
{
    mediator_ = &mediator;
    closesModule(mediator_);
    onTap("viewRing", [this] { mediator_->showRing(); });
}

void TeamInfoBack::initData(const Ref<TeamPlayerList>& club)
{
    club_ = club;
    part("viewRing")->visible(true);
    showName();
    showStrength();
    showFacts();
    initPlayer();
    initBtn();
}

// --- The club -------------------------------------------------------------------------------------------------------

void TeamInfoBack::showName()
{
    const TeamData& team = *club_->team;
    put("logo", CommonUIGet::getTeamLogo(team.teamLogo));
    writeHtml("teamName",
        titleOf(team.honorId) + text::escaped(team.teamName) + "（" + Global::word(club_->online ? "onLine" : "outLine") + "）");
    const Ref<TextField> name = part<TextField>("teamName");
    part("level")->x(name->x() + std::min(name->width(), name->textWidth()) + levelGap);
    put("level", CommonUIGet::getLv(team.grade));
    write("rfTxt", *club_->areanaRank == 0 ? "" : w("arenaRank", *club_->areanaRank));
}

void TeamInfoBack::showStrength()
{
    const Player::TeamRating rated = Player::getAllCount(club_->players, club_->talentList, club_->equiList, club_->teamGroupList,
        *club_->team->talentTeamId, club_->playerRingList->ringList);
    const Player::Rating cards = Player::getPlayerCardAbility(club_->team, club_->players);
    writeHtml("att", say::withBonus(rated.attack + cards.attack, rated.bonusAttack));
    writeHtml("def", say::withBonus(rated.defence + cards.defence, rated.bonusDefence));
}

void TeamInfoBack::showFacts()
{
    const TeamData& team = *club_->team;
    const Player::Totals totals = Player::countTeam(club_->players);
    write("money", say::millions(team.moneyFP));
    write("topMoney", say::millions(team.priceGrade + team.priceLeager + team.priceTalent + team.priceFk + team.priceSNS));
    write("salary", say::millions(totals.salary));
    write("price", say::millions(totals.price));
    write("league", team.leagerName->empty() ? "-" : *team.leagerName);
    write("post", postOf(team.leagerType));
    write("rank", *team.rankAll);
    write("record", say::record(team.allWin, team.allLoss, "/"));
    const Ref<PlayerData> favourite = *team.talentTeamId == 0 ? nullptr : Player::getSingleKXLPlayer(team.talentTeamId);
    write("team", favourite ? Player::getKXLTeamName(favourite->teamid) : "-");
    write("star", favourite ? std::string(favourite->shortName) : "-");
}

// --- Its players ----------------------------------------------------------------------------------------------------

void TeamInfoBack::initPlayer()
{
    const Ref<Container> strip = make<Container>();
    double x = cardLeft;
    for (const Ref<TeamPlayerData>& player : byGrade(club_->players)) {
        strip->add(art::make("SeatShadow"))->place(x, 0);
        const Ref<PlayerFigure> card = strip->add(CommonUIGet::getFiledPlayer(player->playerId,
            {.pos = true,
                .lock = false,
                .equArr = Equ::getMyEqu(Equ::allTypes, player->playerId, club_->equiList),
                .toolTime = player->toolTime,
                .salary = player->buyPrice,
                .faceid = player->faceId}));
        card->name = "player";
        card->place(x, cardTop);
        ObjUtil::partButton(card, [this, player] { showTips(*player); });
        x += cardStep;
    }
    scrollPane->source(strip);
    sayEmpty("nobody", club_->players.empty(), w("noPlayers"));
}

void TeamInfoBack::showTips(const TeamPlayerData& player)
{
    const int id = player.playerId;
    if (!Player::getSingleKXLPlayer(id))
        return;
    List<Ref<PlayerRingData>> rings;
    for (const Ref<PlayerRingData>& ring : club_->playerRingList->ringList)
        if (ring->ringPlayerId == id)
            rings.push(ring);
    const auto more = [mediator = Weak<TeamInfoMediator>(mediator_), id] {
        if (const Ref<TeamInfoMediator> open = mediator.lock())
            open->more(id);
    };
    CommonUIGet::getPlayerTips(id,
        {.kind = 1,
            .buttons = 1,
            .salary = player.buyPrice,
            .equipment = Equ::getMyEqu(Equ::allTypes, id, club_->equiList),
            .lessTime = player.fromType == Player::timeLimited ? *player.stopTime : "",
            .rings = &rings,
            .more = more});
}

// --- Actions --------------------------------------------------------------------------------------------------------

void TeamInfoBack::initBtn()
{
    buttons_->clear();
    std::vector<Ref<DisplayObject>> row;
    for (const Action action : actionsFor(*club_)) {
        const bool leads = action == Action::challenge || action == Action::watch;
        const Ref<GeneralBtn> button = make<GeneralBtn>(true, leads ? "Source_GeneralBtn" : GeneralBtn::quiet);
        button->name = actionButtons.at(action).name;
        button->init(Global::word(actionButtons.at(action).word), [this, action] { mediator_->act(action); });
        button->isGray(action == Action::challenge && !club_->online);
        row.push_back(button);
    }
    ObjUtil::setMiddlePos(row, buttons_, bg->pos_bottom);
}

}
