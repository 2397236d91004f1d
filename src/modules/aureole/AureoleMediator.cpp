#include "modules/aureole/AureoleMediator.h"

#include "common/Service.h"
#include "common/base/Asker.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "modules/aureole/AurSearch.h"
#include "modules/aureole/AureoleBack.h"
#include "modules/aureole/RingRules.h"
#include "modules/aureole/ringGuide.h"
#include "platform/Text.h"

namespace aureole {

namespace {

void keepInStores(const List<Ref<PlayerRingData>>& rings)
{
    Prop::myRingList = rings;
    Prop::myRingListObj.clear();
    for (const Ref<PlayerRingData>& ring : rings) {
        const List<Ref<PlayerRingData>> worn = Prop::myRingListObj[ring->ringPlayerId];
        worn.push(ring);
        Prop::myRingListObj.set(ring->ringPlayerId, worn);
    }
    Player::count();
}

// The club plays with it from then on, also when the screen has gone.
constexpr auto keepWearer = [](Ref<DefaultData> reply, const Echo& asked) {
    const Ref<PlayerRingData> ring
        = Prop::myRingList.find([id = asked["id"].integer()](const Ref<PlayerRingData>& one) { return one->id == id; });
    if (reply->val != "0" || !ring)
        return;
    ring->ringPlayerId = asked["tp"] == int(AureoleBack::takeOn) ? asked["playerId"].integer() : AureoleBack::bag;
    keepInStores(Prop::myRingList);
};

// What a merge made of them only the next list tells. An open screen asks for that itself, and shows its records.
constexpr auto keepMerged = [](Ref<DefaultData> reply) {
    constexpr auto keep = [](Ref<PlayerRingList> list) {
        if (!EngineInter::checkModule("Aureole"))
            keepInStores(list->ringList);
    };
    if (reply->val == "0" && !EngineInter::checkModule("Aureole"))
        Asker {"Main"}(Service::RINGLIST, {}, Overlay::none, keep);
};

}

AureoleMediator::AureoleMediator(const Ref<AureoleBack>& view)
    : Mediator("aureoleMediator", view, "Aureole")
    , back_(view)
    , needed_(make<Needed>(*this, [this] { beRemove(); }))
{
    hears(Service::RINGLIST, "ringList", &AureoleMediator::respondToRingList);
    hears(Service::RINGOPERATE, "ringOperate", &AureoleMediator::respondToRingOperate);
    hears(Service::RINGMERGEMANY, "ringMergeMany", &AureoleMediator::respondToRingMergeMany);
    hears(Service::RINGSEARCH, "ringSearch", &AureoleMediator::respondToRingSearch);
    hears(Service::RINGSEARCHEND, "ringSearchEnd", &AureoleMediator::respondToRingSearchEnd);
    on("openSearch", &AureoleMediator::showSearch);
    on("toManager", &AureoleMediator::respondToToManager);
    on("closeSearch", &AureoleMediator::respondToCloseSearch);
    on("chooseRing", &AureoleMediator::respondToChooseRing);
    on("rookieWear", &AureoleMediator::respondToRookieWear);
    on("rookieChoosePlayer", &AureoleMediator::respondToRookieChoosePlayer);
}

AureoleMediator::~AureoleMediator() = default;

void AureoleMediator::onRegister()
{
    back_->closesModule(this);
    if (!back_->own)
        return showOtherClub();
    back_->explore = [this] { showSearch(); };
    back_->operate = [this](AureoleBack::Operation operation, int playerId, int id) {
        ask(Service::RINGOPERATE, {{"tp", int(operation)}, {"playerId", playerId}, {"id", id}}, keepWearer);
    };
    back_->mergeMany = [this](const std::string& ids, int baseId) {
        ask(spends(Service::RINGMERGEMANY), {{"ids", ids}, {"baseId", baseId}}, keepMerged);
    };
    back_->setPlayer(Player::myPlayers);
    needed_->ask(Service::RINGLIST);
}

void AureoleMediator::showOtherClub()
{
    const Ref<TeamPlayerList> club = RookieConst::playerObj.object<TeamPlayerList>();
    if (!club)
        return;
    back_->write("club", club->team ? club->team->teamName : "");
    back_->setdata(club->playerRingList ? club->playerRingList->ringList : List<Ref<PlayerRingData>>(), club->players);
    back_->setPlayer(club->players.copy());
    back_->chooseFirstPlayer();
}

void AureoleMediator::onRemove()
{
    RookieConst::ringType = 0;
    if (guideRuns())
        endGuide();
}

// --- The rings ------------------------------------------------------------------------------------------------------

void AureoleMediator::askRings()
{
    ask(Service::RINGLIST);
}

void AureoleMediator::respondToRingList(Ref<PlayerRingList> reply)
{
    if (!back_->own) // it was asked for at an earlier visit
        return;
    needed_->came(Service::RINGLIST);
    back_->setdata(reply->ringList, Player::myPlayers);
    keepInStores(reply->ringList);
    if (reply->ringList.empty() && !EngineInter::holdsSeat() && isFirstTime("haveShowRingStep", "show"))
        tell("Rookie", "showRing");
}

void AureoleMediator::respondToRingOperate(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply) || !back_->own)
        return;
    back_->updatePlayerAureole(asked["id"].integer());
}

void AureoleMediator::respondToRingMergeMany(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    CommonUIGet::alertBox(w("merged"));
    askRings();
}

// --- Exploring ------------------------------------------------------------------------------------------------------

void AureoleMediator::showSearch()
{
    if (!back_->own)
        return;
    if (!search_)
        search_ = make<AurSearch>();
    ObjUtil::addMC(back_, search_, {.x = 0, .y = 0});
    search_->opened();
}

// What names no manager is a refusal.
void AureoleMediator::respondToRingSearchEnd(Ref<DefaultData> reply)
{
    const int manager = text::toInt(reply->val);
    if (manager < 0 || manager >= rules::managerCount)
        refused(*reply);
    else if (search_)
        search_->showFEnd(manager, std::clamp(*reply->flag, 0, 1'000'000));
}

void AureoleMediator::respondToRingSearch(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (refused(*reply)) {
        if (search_)
            search_->clear();
        if (guideRuns())
            endGuide();
        return;
    }
    if (search_)
        search_->explored(asked["count"].integer(), text::toInt(*reply->gamedatetime));
    if (!search_ || !search_->stage()) // he has not waited for it
        askRings();
}

// --- The guide ------------------------------------------------------------------------------------------------------

void AureoleMediator::respondToToManager()
{
    if (search_)
        search_->showAss(1);
}

void AureoleMediator::respondToCloseSearch()
{
    if (search_)
        search_->beClose();
}

void AureoleMediator::respondToChooseRing()
{
    if (!back_->chooseFirstRing())
        endGuide();
}

void AureoleMediator::respondToRookieWear()
{
    back_->wear();
}

void AureoleMediator::respondToRookieChoosePlayer()
{
    back_->chooseFirstPlayer();
}

}
