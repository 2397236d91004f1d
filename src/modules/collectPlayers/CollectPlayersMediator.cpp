#include "modules/collectPlayers/CollectPlayersMediator.h"

#include "common/ConstantNames.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "modules/collectPlayers/CpFusionPane.h"
#include "modules/collectPlayers/FusionRules.h"
#include "modules/collectPlayers/MyCardPanel.h"
#include "modules/collectPlayers/PlayerCardPanel.h"
#include "modules/collectPlayers/TeamPanel.h"
#include "platform/Text.h"

namespace collectPlayers {

namespace {

// What `tp` asks for.
constexpr int oneTeam = 0, allTeams = 1;
constexpr int allCards = 1, cardsToFuse = 2, cardsOfOne = 3;

void putInAlbum(const PlayerCardData& card)
{
    if (const Ref<PlayerCollectData> before = Player::myPlayersCard[card.playerId]; before && *before->grade >= *card.grade)
        return;
    const Ref<PlayerCollectData> entry = make<PlayerCollectData>();
    entry->playerId = *card.playerId;
    entry->grade = *card.grade;
    Player::myPlayersCard.set(card.playerId, entry);
}

}

CollectPlayersMediator::CollectPlayersMediator(const Ref<BaseMC>& view)
    : Mediator("collectPlayersMediator", view, "CollectPlayers")
    , back_(view)
    , teamPanel(make<TeamPanel>())
{
    using M = CollectPlayersMediator;
    on("showTeamCard", &M::respondToShowTeamCard);
    hears(Service::COLLECTPLAYER_TEAMID, "showPlayersPane", &M::respondToShowPlayersPane);
    hears(Service::COLLECT_PLAYERPID, "showPlayerCardPane", &M::respondToShowPlayerCardPane);
    hears(Service::COLLECT_PLAYERCARD, "collectPlayer", &M::respondToCollectPlayer);
    hears(Service::COLLECT_FUSION, "fusionPlayerCard", &M::respondToFusionPlayerCard);
    hears(Service::COLLECTPLAYER_PUSHCARDS, "colllectAllTeam", &M::respondToColllectAllTeam);
}

CollectPlayersMediator::~CollectPlayersMediator() = default;

void CollectPlayersMediator::onRegister()
{
    back_->closesModule(this);
    back_->addWindow();
    teamPanel->openTeam = [this](int teamId) { askTeam(teamId); };
    teamPanel->openPlayer = [this](int playerId) { askCardsOf(playerId); };
    respondToShowTeamCard();
}

void CollectPlayersMediator::select(Title title)
{
    selectedPanel = title;
    CommonUIGet::setCommTitle(back_->bg, List<Value> {w("title1"), w("title2"), w("title4")},
        {[this] { respondToShowTeamCard(); }, [this] { sendShowAllCardsPanel(); }, [this] { showFusion(); }}, title);
}

void CollectPlayersMediator::show(const Ref<HeadPanel>& panel)
{
    if (shown_ == panel)
        return;
    if (shown_)
        shown_->leave();
    if ((shown_ = panel))
        back_->add(panel);
}

// --- The album ------------------------------------------------------------------------------------------------------

void CollectPlayersMediator::respondToShowTeamCard()
{
    select(album);
    teamPanel->showTeams(1);
    show(teamPanel);
    ask(Service::COLLECTPLAYER_TEAMID, {{"kxlTeamId", ConstantNames::First_Team}, {"myColFlag", 1}, {"tp", allTeams}});
}

void CollectPlayersMediator::askTeam(int teamId)
{
    ask(Service::COLLECTPLAYER_TEAMID, {{"kxlTeamId", teamId}, {"myColFlag", 0}, {"tp", oneTeam}});
}

void CollectPlayersMediator::respondToShowPlayersPane(Ref<TeamPlayerCollectData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (asked["tp"] == allTeams)
        return teamPanel->mark(reply->myColData ? reply->myColData->collectList : List<Ref<CollectKXLTeamData>>());
    select(album);
    teamPanel->showPlayers(reply->playerCollectList);
    show(teamPanel);
}

void CollectPlayersMediator::respondToColllectAllTeam(Ref<MyCollectKXLTeamData> push)
{
    teamPanel->mark(push->collectList);
}

// --- The cards ------------------------------------------------------------------------------------------------------

void CollectPlayersMediator::sendShowAllCardsPanel()
{
    selectedPanel = myCards;
    show(nullptr);
    ask(Service::COLLECT_PLAYERPID, {{"playerId", ""}, {"tp", allCards}});
}

void CollectPlayersMediator::askCardsOf(int playerId)
{
    ask(Service::COLLECT_PLAYERPID, {{"playerId", playerId}, {"tp", cardsOfOne}});
}

void CollectPlayersMediator::respondToShowPlayerCardPane(Ref<TeamPlayerCardData> reply, const Echo& asked)
{
    if (asked["tp"] == allCards)
        showMyCards(reply->playerCardList);
    else if (asked["tp"] == cardsOfOne)
        showCardsOfOne(reply->playerCardList);
    else if (asked["tp"] == cardsToFuse && fusionPanel)
        fusionPanel->show(reply->playerCardList);
}

void CollectPlayersMediator::showMyCards(const Cards& cards)
{
    if (!myCardPanel) {
        myCardPanel = make<MyCardPanel>();
        myCardPanel->openPlayer = teamPanel->openPlayer;
    }
    select(myCards);
    myCardPanel->show(cards);
    show(myCardPanel);
}

void CollectPlayersMediator::showCardsOfOne(const Cards& cards)
{
    if (!playerCardPanel) {
        playerCardPanel = make<PlayerCardPanel>();
        playerCardPanel->collect = [this](const Ref<PlayerCardData>& card) {
            ask(spends(Service::COLLECT_PLAYERCARD), {{"cardId", *card->cardId}}, Answer(nullptr, [card](Ref<DefaultData> reply) {
                if (reply->val == "0")
                    putInAlbum(*card);
            }));
        };
        playerCardPanel->goBack = [this] {
            show(nullptr);
            if (selectedPanel == album)
                teamPanel->reflush();
            else if (selectedPanel == myCards)
                sendShowAllCardsPanel();
            else
                showFusion();
        };
    }
    playerCardPanel->show(cards);
    show(playerCardPanel);
}

void CollectPlayersMediator::respondToCollectPlayer(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    CommonUIGet::alertBox(w("collectWin"));
    if (playerCardPanel)
        playerCardPanel->collected(asked["cardId"].integer());
}

// --- Fusion ---------------------------------------------------------------------------------------------------------

void CollectPlayersMediator::showFusion()
{
    if (!fusionPanel) {
        fusionPanel = make<CpFusionPane>();
        fusionPanel->fuse = [this](const std::string& cardIds) { sendFusionPlayerCard(cardIds); };
    }
    selectedPanel = fusion;
    ask(Service::COLLECT_PLAYERPID, {{"playerId", ""}, {"tp", cardsToFuse}});
    fusionPanel->removeResult();
    show(fusionPanel);
}

void CollectPlayersMediator::sendFusionPlayerCard(const std::string& cardIds)
{
    ask(spends(Service::COLLECT_FUSION), {{"cardIds", cardIds}}, [](Ref<PlayerCardData> card) {
        if (!EngineInter::checkModule("CollectPlayers"))
            refused(card->errorId);
    });
}

void CollectPlayersMediator::respondToFusionPlayerCard(Ref<PlayerCardData> card, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (card->errorId == FusionRules::cannotBeFused)
        return CommonUIGet::alertBox(w("10004"));
    if (refused(card->errorId))
        return;
    if (fusionPanel)
        fusionPanel->showMergeEnd(*card, text::integers(asked["cardIds"].text()));
    CommonUIGet::alertBox(w("10006"));
}

}
