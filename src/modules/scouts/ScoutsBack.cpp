#include "modules/scouts/ScoutsBack.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Signing.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/kit/windows/HoverTip.h"
#include "common/stores/Friend.h"
#include "common/stores/Player.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "modules/scouts/ScoutsMediator.h"
#include "platform/Text.h"

namespace scouts {

namespace {

constexpr int cardsInRow = 3;
constexpr double cardStepX = 184, cardStepY = 218;

}

ScoutsBack::ScoutsBack()
    : BaseMC("Sco_ScoutsBack", "Scouts")
    , frame_(art::make("Scouts_SelectBack"))
{
    fillScreen("scoutsBack");
    frame_->name = "selection";
    frame_->deaf = true;
    write("othertname", w("name"));
    write("fundMsg", Global::word("FP"));
    write("spaceMsg", w("capRoom"));
    write("timeMsg", w("LastTime"));
    write("overCap/txt", w("overCap"));
    makeSpecialCards();
}

void ScoutsBack::init(ScoutsMediator& mediator)
{
    mediator_ = &mediator;
    addCross(mediator_);
    addButton("signBtn", w("signPlayer"), [this] { mediator_->signChosen(); })->visible(false);
    addButton(
        "detailBtn", w("detail"), [this] { mediator_->showChosen(); }, GeneralBtn::quiet)
        ->visible(false);
    addButton(
        "recallBtn", w("ForceRecall"), [this] { mediator_->recall(); }, GeneralBtn::quiet);
    addButton(
        "logBtn", w("ViewLog"), [this] { mediator_->askLog(); }, GeneralBtn::quiet);
    addRules("ruleBtn", w("ViewRule"), w("rules"));
    addFriendControls();
    showMeans();
}

void ScoutsBack::beClose()
{
    mediator_->leaving();
    BaseMC::beClose();
}

void ScoutsBack::showMeans()
{
    write("fund", Signing::funds());
    writeHtml("moneyspace", Signing::capRoom());
    write("pnum", w("player_num") + Signing::squad());
    part("overCap")->visible(salary_ > 0 && Signing::overCap(salary_) > 0);
}

void ScoutsBack::showButtons(bool ownOffer)
{
    part("recallBtn")->visible(ownOffer);
    part("logBtn")->visible(ownOffer);
    part("ruleBtn")->visible(!ownOffer);
    part<SelectPane>("tabSel")->val(w("friendScouts"));
}

// --- The board ------------------------------------------------------------------------------------------------------

void ScoutsBack::makeSpecialCards()
{
    mystery_ = make<View>("Scouts_MysteryCard");
    mystery_->name = "mystery";
    mystery_->write("pname", w("MysteryPlayer"));
    ObjUtil::partButton(mystery_, [this] { mediator_->chooseMystery(); });
    HoverTip::on(
        mystery_, [this] { return "<b>" + w("MysteryPlayer") + w("NoData") + "</b><br/>" + w("MysteryText", mysticPrice_); },
        300);

    placeholder_ = make<View>("Free_Vip");
    placeholder_->name = "placeholder";
    placeholder_->write("pname", w("sec_talent"));
    HoverTip::on(
        placeholder_, [this] { return w("VipText"); }, 260);
}

Ref<DisplayObject> ScoutsBack::cardOf(const PlayerData& player, bool isSigned)
{
    const int id = player.playerid;
    Ref<View>& card = cards_[id];
    if (!card) {
        card = make<View>("Scouts_Card");
        card->name = "card";
        CommonUIGet::getFiledPlayer(id, {.pos = true, .w = 158, .h = 120})->standOn(*card, "pos_player");
        ObjUtil::partButton(card, [this, id] { mediator_->tapPlayer(id); });
    }
    card->part("signed")->visible(isSigned);
    card->write("signed/txt", w("signed"));
    card->write("price", Global::word("Sign") + ": " + say::millions(player.price));
    return card;
}

void ScoutsBack::showOffer(const Offer& offer)
{
    frame_->leave();
    salary_ = 0;
    showMeans();
    part("signBtn")->visible(false);
    part("detailBtn")->visible(false);
    mysticPrice_ = offer.data->mysticPrice;

    const Ref<Container> board = make<Container>();
    board->name = "board";
    const auto pin = [&](const Ref<DisplayObject>& card, int column, int row) {
        board->add(card)->place(column * cardStepX, row * cardStepY);
    };
    int place = 0;
    for (const Ref<PlayerData>& player : offer.freePlayers) {
        pin(cardOf(*player, offer.isSigned(player->playerid)), place % cardsInRow, place / cardsInRow);
        ++place;
    }
    if (offer.mysteryPlayer && place > 0 && place % cardsInRow == 0)
        pin(mystery_, cardsInRow, place / cardsInRow - 1);
    else if (offer.mysteryPlayer) {
        pin(mystery_, place % cardsInRow, place / cardsInRow);
        ++place;
    }
    if (offer.hasPlaceholder())
        pin(placeholder_, place % cardsInRow, place / cardsInRow);
    put("pos_players", board);
}

void ScoutsBack::showChoice(int playerId, bool canSign)
{
    salary_ = !canSign ? 0 : playerId == 0 ? mysticPrice_ : int(Player::getSingleKXLPlayer(playerId)->price);
    showMeans();
    (playerId == 0 ? mystery_ : cards_.at(playerId))->insert(frame_, 0);
    part("signBtn")->visible(canSign);
    part("detailBtn")->visible(playerId != 0);
}

// --- The friends' scouts --------------------------------------------------------------------------------------------

void ScoutsBack::addFriendControls()
{
    const Value own {{"0", w("friendScouts")}};
    Value entries = own.copy();
    for (const Ref<FriendUserData>& club : Friend::friendArr)
        if (club->type == FriendUserData::FRIEND_TYPE_ONE_WAY || club->type == FriendUserData::FRIEND_TYPE_TWO_WAY)
            entries.set(text::ofNumber(ObjUtil::toNumber(club->teamId)), text::escaped(club->teamName));
    const Ref<SelectPane> tabSel = make<SelectPane>();
    tabSel->name = "tabSel";
    tabSel->init(entries, own, part("pos_friends")->width() - 12, 40, false, false);
    put("pos_friends", tabSel);
    tabSel->selectedCall = [this, tabSel = tabSel.get()] {
        if (const double teamId = tabSel->val().number(); teamId != 0)
            viewFriend(teamId);
        else
            mediator_->sendNotification("viewMyScout");
    };
    onTap("fsLeft", [this] { stepToFriend(-1); })->visible(false);
    onTap("fsRight", [this] { stepToFriend(1); })->visible(!Friend::friendArr.empty());
}

void ScoutsBack::stepToFriend(int step)
{
    const int last = int(Friend::friendArr.size()) - 1;
    friendScoutsIndex = std::min(std::max(friendScoutsIndex + step, 0), last);
    part("fsLeft")->visible(friendScoutsIndex > 0);
    part("fsRight")->visible(friendScoutsIndex < last);
    if (last >= 0)
        viewFriend(ObjUtil::toNumber(Friend::friendArr[friendScoutsIndex]->teamId));
}

void ScoutsBack::viewFriend(double teamId)
{
    part("recallBtn")->visible(false);
    mediator_->viewOffer(teamId);
}

}
