#include "modules/prop/UseMediator.h"

#include "common/ConstantNames.h"
#include "common/Constants.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Signing.h"
#include "common/kit/windows/veilBeneath.h"
#include "common/stores/Player.h"
#include "common/stores/PriceHistory.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "common/util/matchIsShown.h"
#include "modules/prop/PropRules.h"
#include "platform/Text.h"

namespace prop {

namespace {

constexpr int lossesCard = 137, newStarsCard = 146;
constexpr int talkCard = ConstantNames::Prop_LaborBook;

// The dialog says why, unless it was closed before a late reply.
template <class Dialog>
bool refusalShownIn(const Ref<Dialog>& dialog, const DefaultData& reply)
{
    if (reply.val == "0" || !dialog || !dialog->stage())
        return Mediator::refused(reply);
    dialog->showError(Mediator::whyRefused(reply));
    return true;
}

// Of a use that the server has accepted, also when the bag has closed.
constexpr auto keepUse = [](Ref<DefaultData> reply, const Echo& asked) {
    const int item = asked["propsId"].integer();
    if (reply->val != "0")
        return;
    if (PropRules::isService(item))
        tell("Main", "serviceUpdate", item);
    if (item != lossesCard)
        return;
    Global::myTeamInfo->allLoss = std::max(0, Global::myTeamInfo->allLoss - 10);
    tell("Office", "teamInfo");
};

std::string shortNameOf(int playerId)
{
    return text::escaped(Player::getSingleKXLPlayer(playerId)->shortName);
}

}

UseMediator::UseMediator(const Ref<PropBack>& back)
    : Mediator("useMediator", back, "Prop")
    , bag_(back->pane)
{
    hears(Service::USEPROP, "useProp", &UseMediator::respondToUseProp);
    hears(Service::SPEAK, "speak", &UseMediator::respondToSpeak);
    hears(Service::CHANGENAME, "changeName", &UseMediator::respondToChangeName);
    hears(Service::PLAYERPRICECHANGE, "playerPriceChangeProp", &UseMediator::respondToPlayerPriceChangeProp);
    hears(Service::ACTIVEPOS, "activePos", &UseMediator::sayResult);
    hears(Service::HALLOWEEN_USE, "useGrimace", &UseMediator::sayResult);
    hears(Service::LEAGUEPK_GETREWARD, "changeProp", &UseMediator::sayResult);
}

// --- A use begins ---------------------------------------------------------------------------------------------------

void UseMediator::useProp(const Ref<PData>& item)
{
    const auto confirm = [&](Task ok) { CommonUIGet::confirmBox(w("comfirm", text::escaped(item->name)), this, std::move(ok)); };
    switch (PropRules::useOf(item->id)) {
    case Use::request:
        return use(item->id);
    case Use::leagueReward:
        return ask(spends(Service::LEAGUEPK_GETREWARD), {{"propId", item->id}});
    case Use::onPlayer:
        return onPlayerWanted(item);
    case Use::workshop:
        return EngineInter::openPanelAndTell("Equ", "equUseQuick");
    case Use::xPlayer:
        return showXPlayers();
    case Use::loudspeaker:
        return showSpeak();
    case Use::rename:
        return showRename();
    case Use::contractTalk:
    case Use::needle:
    case Use::grimace:
        return showPicker(item->id);
    case Use::benchSeat:
        return confirm([this] { ask(spends(Service::ACTIVEPOS), {}, Signing::unlockedSeat()); });
    case Use::favouriteTeam:
        if (matchIsShown()) // the office would open beneath it
            return CommonUIGet::alertBox(w("noPK"));
        return confirm([this] { showFavouriteTeam(); });
    case Use::missions:
        return void(EngineInter::openPanel("Task"));
    case Use::coach:
        return EngineInter::openPanelAndTell("Tactical", "openCoach");
    case Use::levelTooLow:
        return CommonUIGet::alertBox(w("levelTooLow"));
    case Use::nobodyInjured:
        return CommonUIGet::alertBox(w("noIllPlayer"));
    case Use::notInMatch:
        return CommonUIGet::alertBox(w("noPK"));
    case Use::onlyInMatch:
        return CommonUIGet::alertBox(w("usePk"));
    case Use::coolingDown:
        return CommonUIGet::alertBox(w("noUse"));
    }
}

void UseMediator::use(int item, int playerId)
{
    Value asked = {{"propsId", item}};
    if (playerId != 0)
        asked.set("playerId", playerId);
    ask(spends(Service::USEPROP), asked, keepUse);
}

// --- Its reply ------------------------------------------------------------------------------------------------------

void UseMediator::respondToUseProp(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked()) // a second reply would move the guide on again
        return;
    const Ref<UseMediator> alive(this);
    onAnswered();
    if (refused(*reply))
        return;
    const int item = asked["propsId"].integer();
    applyUse(item);
    if (Global::isPkNow && (PropRules::isFreezeProp(item) || RookieConst::step() < RookieConst::strong))
        return usedInMatch(item, PropRules::isFreezeProp(item) && !asked["playerId"].none());
    CommonUIGet::alertBox(reply->gamedatetime->empty() ? w("useOK") : *reply->gamedatetime);
}

void UseMediator::applyUse(int item)
{
    if (RookieConst::step() >= RookieConst::tacticlChange && RookieConst::step() <= RookieConst::useProp)
        tell("Rookie", "go");
    if (item == newStarsCard && xplayChangePane_ && xplayChangePane_->stage())
        xplayChangePane_->showPlayers();
    if (item == ConstantNames::Prop_XPlayerChange)
        ObjUtil::closeMC(nullptr, std::exchange(xplayChangePane_, nullptr));
    if (myPlayerPane_ && myPlayerPane_->item == item) {
        if (item == talkCard && Prop::getMyProp(item))
            myPlayerPane_->showPrices();
        else
            myPlayerPane_->close();
    }
}

void UseMediator::usedInMatch(int item, bool onPlayer)
{
    const bool freezes = PropRules::isFreezeProp(item);
    if (freezes && !StateUtil::stopPkTimer->running()) {
        StateUtil::propTimer->reset();
        StateUtil::propTimer->start();
    }
    const bool fromHome = Constants::bigModuleOf(EngineInter::curBigModule).items;
    if (!fromHome || !freezes)
        CommonUIGet::alertBox(w("useOK"));
    if (fromHome && item == ConstantNames::Prop_SpyOnTactics)
        tell("Pk", "freezePropBtn");
    if (fromHome && onPlayer && facade && bag_->parent())
        beRemove(); // back to the match
}

void UseMediator::sayResult(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("useOK"));
}

// --- Loudspeaker and club name --------------------------------------------------------------------------------------

void UseMediator::showSpeak()
{
    if (!speakPane_)
        speakPane_ = make<SpeakPane>(w, [this](const std::string& msg) {
            ask(spends(Service::SPEAK), {{"msg", msg}}, Overlay::none);
        });
    ObjUtil::addMC(bag_, speakPane_, {.x = 160, .y = 96});
    veilBeneath(*speakPane_);
}

void UseMediator::respondToSpeak(Ref<DefaultData> reply)
{
    if (refusalShownIn(speakPane_, *reply))
        return;
    CommonUIGet::alertBox(w("speakSuc"));
    if (speakPane_)
        speakPane_->close();
}

void UseMediator::showRename()
{
    namePane_ = make<ChangeNamePane>();
    namePane_->onName.add(this, [this](const std::string& name) {
        ask(spends(Service::CHANGENAME), {{"teamName", name}}, [](Ref<DefaultData> reply, const Echo& asked) {
            if (reply->val != "0")
                return;
            Global::myTeamInfo->teamName = asked["teamName"].text();
            tell("Main", "teamNameChange");
        });
    });
    namePane_->open(this);
}

void UseMediator::respondToChangeName(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked["teamName"].none() || refusalShownIn(namePane_, *reply))
        return;
    CommonUIGet::alertBox(w("changSuc"));
    if (namePane_)
        namePane_->close();
}

// --- Items for one player -------------------------------------------------------------------------------------------

void UseMediator::showPicker(int item)
{
    const std::vector<int> players = PropRules::playersFor(item);
    if (players.empty())
        return CommonUIGet::alertBox(w("noPlayerFor"));
    myPlayerPane_ = make<SelectMyPlayer>(item, players, item == talkCard ? quickPid_ : 0);
    myPlayerPane_->onOk.add(this, [this, item](int playerId) { picked(item, playerId); });
    myPlayerPane_->open(this);
    if (item != talkCard)
        return;
    myPlayerPane_->onChange.add(this, [this](int playerId) { PriceHistory::ask(*this, playerId); });
    PriceHistory::ask(*this, myPlayerPane_->chosen());
}

void UseMediator::picked(int item, int playerId)
{
    const std::string who = ObjUtil::swapColor(shortNameOf(playerId), "#ff0000");
    if (item == ConstantNames::Prop_ClosedNeedle)
        return use(item, playerId);
    if (item == ConstantNames::Prop_HalloweenGrimace)
        return CommonUIGet::confirmBox(w("confirmGrimace", who), this, [this, playerId] {
            ask(spends(Service::HALLOWEEN_USE), {{"playerId", playerId}});
        });
    quickPid_ = playerId;
    if (Player::getPlayerIsLock(playerId))
        return CommonUIGet::alertBox(w("noUseTalkProp"));
    CommonUIGet::confirmBox(w("confirmTalkPlayer", who), this, [this, playerId] {
        use(talkCard, playerId);
        if (Prop::getMyProp(talkCard))
            showPicker(talkCard);
    });
}

void UseMediator::respondToPlayerPriceChangeProp(Ref<MoneyList> history)
{
    const int playerId = PriceHistory::keep(*history);
    if (myPlayerPane_ && myPlayerPane_->chosen() == playerId)
        myPlayerPane_->showPrices();
}

// --- Star, seat and favourite team ----------------------------------------------------------------------------------

void UseMediator::showXPlayers()
{
    const auto exchange = [this](int playerId) {
        if (playerId == 0)
            return CommonUIGet::alertBox(w("xPlayer"));
        CommonUIGet::confirmBox(w("confirmPlayer", shortNameOf(playerId)), this,
            [this, playerId] { use(ConstantNames::Prop_XPlayerChange, playerId); });
    };
    if (!xplayChangePane_)
        xplayChangePane_ = make<PropUseXPlayer>(exchange);
    ObjUtil::addMC(bag_, xplayChangePane_, {.x = 100, .y = 0});
    veilBeneath(*xplayChangePane_);
}

void UseMediator::showFavouriteTeam()
{
    if (EngineInter::curBigModule == "Office")
        tell("Office", "withoutChangeTeamTalent");
    else
        EngineInter::openAndTell("Office", "withoutChangeTeamTalent");
}

}
