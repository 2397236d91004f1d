#include "modules/scouts/ScoutsMediator.h"

#include "common/ConstantNames.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Signing.h"
#include "common/kit/ToShop.h"
#include "common/kit/cards/PlayerInfo.h"
#include "common/kit/figures/Prize.h"
#include "common/stores/Friend.h"
#include "common/stores/Player.h"
#include "common/stores/PriceHistory.h"
#include "common/stores/RookieConst.h"
#include "common/util/Cookie.h"
#include "common/util/ObjUtil.h"
#include "modules/scouts/ScoutConst.h"
#include "modules/scouts/ScoutLogBack.h"
#include "modules/scouts/ScoutsBack.h"
#include "platform/Text.h"

namespace scouts {

namespace {

constexpr double graceOfOffer = 1500; // by then the server has the next one
constexpr int confirmsFromStep = 90;

std::string nameOfItem(int item)
{
    return Prize {Prize::item, item}.name();
}

bool lacksCard(const Words& w, int item)
{
    return ToShop::lacks(item, w("NoRecallCard", nameOfItem(item)));
}

}

ScoutsMediator::ScoutsMediator(const Ref<ScoutsBack>& view)
    : Mediator("scoutsMediator", view, "Scouts")
    , back_(view)
    , needed_(make<Needed>(*this, [this] { giveUp(); }))
{
    on("viewMyScout", &ScoutsMediator::respondToViewMyScout);
    on("viewOtherScout", &ScoutsMediator::respondToViewOtherScout);
    on("selectPlayer", &ScoutsMediator::respondToSelectPlayer);
    on("moneyChange", &ScoutsMediator::respondToMoneyChange);
    on("topChange", &ScoutsMediator::respondToMoneyChange);
    on("playerPriceUpdate", &ScoutsMediator::respondToPlayerPriceUpdate);
    hears(Service::FREEMARKET, "freePlayers", &ScoutsMediator::respondToFreePlayers);
    hears(Service::SIGNPLAYER, "signPlayer", &ScoutsMediator::respondToSignPlayer);
    hears(Service::PLAYERPRICECHANGE, "playerPriceChange", &ScoutsMediator::respondToPlayerPriceChange);
    hears(Service::SCOUTSLOGLIST, "scoutLogList", &ScoutsMediator::respondToScoutLogList);
}

void ScoutsMediator::onRegister()
{
    back_->init(*this);
    if (!make<Cookie>()->isCookieExist("rookie_place_Scouts"))
        tell("Rookie", "place", {}, "Scouts");
    respondToViewMyScout();
}

void ScoutsMediator::leaving()
{
    ask(Service::DELSERVICE, {{"key", ConstantNames::Service_14}}, Overlay::none);
    if (RookieConst::step() == RookieConst::scouts)
        tell("Rookie", "go", {{"back", true}});
}

void ScoutsMediator::respondToMoneyChange()
{
    back_->showMeans();
}

// --- The offer ------------------------------------------------------------------------------------------------------

void ScoutsMediator::respondToViewOtherScout(double teamId)
{
    back_->showButtons(teamId == 0);
    viewOffer(teamId);
}

void ScoutsMediator::viewOffer(double teamId)
{
    friendTeamId_ = teamId;
    askOffer();
}

void ScoutsMediator::askOffer()
{
    const int service = friendTeamId_ != 0 ? Service::VIEWOTHERSCOUT : Service::FREEMARKET;
    const Value params = friendTeamId_ != 0 ? Value {{"friendTeamId", friendTeamId_}} : Value {{"flag", 0}};
    if (RookieConst::step() == RookieConst::scouts)
        ask(service, params, Overlay::none); // in its lesson the guide asks whether he tries again
    else
        needed_->ask(service, params, Overlay::none);
}

// Until their countdown ends, the players on the board are to be had, also when a friend's scout did not come.
void ScoutsMediator::giveUp()
{
    if (countdown_.left() == 0)
        return back_->beClose();
    friendTeamId_ = shownTeamId_;
    back_->showButtons(shownTeamId_ == 0);
}

void ScoutsMediator::recall()
{
    if (lacksCard(w, ConstantNames::Prop_ScoutRecallCard))
        return;
    recalled_ = make<Counted>();
    CommonUIGet::confirmBox(w("RecallInfo"), recalled_.get(), [this] {
        ask(spends(Service::FREEMARKET), {{"flag", 1}}, Overlay::none);
    });
}

void ScoutsMediator::respondToFreePlayers(Ref<MarketData> reply, const Echo& asked)
{
    const Value askedFriend = asked["friendTeamId"];
    const double owner = !asked["flag"].none() ? 0 : askedFriend.none() ? friendTeamId_ : askedFriend.number();
    if (owner == 0)
        tell("Main", "updateScoutsTime", reply->time);
    if (owner != friendTeamId_)
        return; // he has gone on to another scout
    needed_->forget();
    if (!offer_ || offer_->data->players != reply->players)
        recalled_ = nullptr;
    shownTeamId_ = owner;
    if (owner != 0)
        back_->writeHtml("othertname", "<b>" + w("teamScout", text::escaped(*reply->teamName)) + "</b>");
    else
        back_->write("othertname", w("name"));
    const double wait = reply->time + graceOfOffer;
    countdown_.start(
        this, wait / 1000, [this, wait](int passed) { back_->write("countTime", waitText(wait - 1000.0 * passed)); },
        [this] { askOffer(); });
    offer_.emplace(reply);
    drawOffer();
}

void ScoutsMediator::respondToPlayerPriceUpdate()
{
    if (!offer_)
        return;
    offer_ = Offer(offer_->data);
    drawOffer();
}

void ScoutsMediator::drawOffer()
{
    chosen_ = nullptr;
    back_->showOffer(*offer_);
    if (!offer_->freePlayers.empty() && (preselects_ || RookieConst::step() == RookieConst::scouts))
        choose(offer_->freePlayers.front());
}

// --- Choosing -------------------------------------------------------------------------------------------------------

void ScoutsMediator::choose(const Ref<PlayerData>& player)
{
    chosen_ = player;
    back_->showChoice(player->playerid, !offer_->isSigned(player->playerid));
}

void ScoutsMediator::tapPlayer(int playerId)
{
    choose(Player::getSingleKXLPlayer(playerId));
    tappedOnce_ = tappedOnce_ == playerId ? 0 : playerId;
    if (tappedOnce_ == 0)
        showChosen();
}

void ScoutsMediator::chooseMystery()
{
    chosen_ = offer_->mysteryPlayer;
    back_->showChoice(0, true);
}

void ScoutsMediator::showChosen()
{
    if (!chosen_)
        return;
    if (!info_)
        info_ = make<PlayerInfo>(w("playerinfo"));
    ObjUtil::addMC(back_, info_, {.x = 0, .y = 0});
    info_->init(chosen_, {.ranking = chosen_->rank});
    PriceHistory::need(*this, chosen_->playerid);
}

void ScoutsMediator::respondToPlayerPriceChange(Ref<MoneyList> reply)
{
    if (info_)
        info_->takePrices(*reply);
}

// --- Signing --------------------------------------------------------------------------------------------------------

void ScoutsMediator::signChosen()
{
    if (!chosen_)
        return;
    const MarketData& data = *offer_->data;
    const bool hidden = chosen_ == offer_->mysteryPlayer;
    const int price = hidden ? data.mysticPrice : chosen_->price;
    const std::string name = hidden ? w("MysteryPlayer") : chosen_->name;
    const std::string shortName = hidden ? name : text::escaped(chosen_->shortName);
    std::string question = w("ConfirmSign", shortName);
    Value request {{"playerId", chosen_->playerid}, {"todayPrice", chosen_->price}};

    if (shownTeamId_ != 0) {
        const std::string owner = text::escaped(*data.teamName);
        const Ref<FriendUserData> club = Friend::checkFriend(shownTeamId_);
        if (!club || club->type != FriendUserData::FRIEND_TYPE_TWO_WAY)
            return CommonUIGet::alertBox(w("noAddFriend", owner));
        const bool early = countdown_.left() > ScoutConst::freeSeconds, late = *data.signNum >= ScoutConst::MAX_SIGNNUM;
        if (early)
            question = w("callbackadd", owner, hidden ? "#ff0000" : Player::getColorByGrade(chosen_->grade), shortName);
        else if (late)
            question = w("usePropSign", *data.signNum, nameOfItem(ConstantNames::Prop_ScoutCallMake));
        request.set("teamId", ObjUtil::toNumber(data.teamId));
        request.set("useProp", early || late ? 1 : 0);
    }

    const bool onlyEarly = request["useProp"].truth() && *data.signNum < ScoutConst::MAX_SIGNNUM;
    auto sign = [this, request, name, price, onlyEarly]() mutable {
        if (onlyEarly && countdown_.left() <= ScoutConst::freeSeconds)
            request.set("useProp", 0); // while he thought, the time has come when it takes no card
        if (request["useProp"].truth() && lacksCard(w, ConstantNames::Prop_ScoutCallMake))
            return;
        if (Signing::passes(w, name, price))
            ask(spends(Service::SIGNPLAYER), request);
    };
    if (RookieConst::step() < confirmsFromStep)
        return sign();
    CommonUIGet::confirmBox(question + w("SignNormalMoney", price), this, sign);
}

void ScoutsMediator::respondToSignPlayer(Ref<DefaultData> reply, const Echo& asked)
{
    if (reply->val == ConstantNames::ErrorCode_101701)
        tell("Main", "triggerPriceChange");
    if (refused(*reply) || asked.unasked())
        return;
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(asked["playerId"].integer());
    const std::string name = player ? player->shortName : w("aPlayer");
    if (RookieConst::step() == RookieConst::scouts)
        return endGuidedSigning(name);
    CommonUIGet::alertBox(w("SignSucess", text::escaped(name)));
    askOffer();
}

// The guide may close this module in the middle of it.
void ScoutsMediator::endGuidedSigning(const std::string& playerName)
{
    RookieConst::playerName = playerName;
    tell("Rookie", "go");
    EngineInter::closeBigModule(moduleName);
    tell("Main", "showModule", {}, "Court");
    beRemove();
}

// --- The log --------------------------------------------------------------------------------------------------------

void ScoutsMediator::askLog()
{
    ask(Service::SCOUTSLOGLIST);
}

void ScoutsMediator::respondToScoutLogList(Ref<LogMarketFdListData> reply)
{
    if (!log_)
        log_ = make<ScoutLogBack>();
    log_->show(*back_, reply->LogMarketFdList);
}

}
