#include "modules/draft/Candidates.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/Signing.h"
#include "common/kit/buttons/CheckBox_Btn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/util/StateUtil.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "modules/draft/DraftRules.h"

namespace draft {

namespace {

constexpr const char* positionTabs[] {"", "C", "PF", "SF", "SG", "PG"};
constexpr double candidateStep = 134;

}

Candidates::Candidates(Pool pool)
    : View("Players_Panel", "Draft")
    , card(add(make<DraftPlayerInfoBackMc>()))
    , kind_(pool)
    , pane_(add(TouchScrollPane::acrossOver(*part("masktxt"))))
    , frame_(art::make("DraftSelect_Frame"))
{
    name = "candidates";
    frame_->name = "DraftSelect_Frame";
    pane_->name = "strip";
    addButton("SignBtn", w("sign"), [this] { choosePlayer(); })->visible(false);
    addFilters();
}

void Candidates::addFilters()
{
    Value tabs;
    for (std::size_t key = 0; key < std::size(positionTabs); ++key)
        tabs.set(std::to_string(key), key == 0 ? Global::word("All") : positionTabs[key]);
    const Ref<SelectPane> selector = make<SelectPane>();
    selector->name = "tabSel";
    selector->maxHeight = std::size(positionTabs) * selector->gapH;
    selector->init(tabs, {{"0", tabs["0"]}}, 140, 40, true, false);
    selector->selectedCall = [this, selector = selector.get()] {
        pos = positionTabs[selector->val().integer()];
        redraw();
    };
    put("tabTxt", selector);
    selector->visible(kind_ == Pool::ofRoom);

    const Ref<CheckBox_Btn> box = make<CheckBox_Btn>();
    const auto turn = [this, box = box.get()] {
        box->hook->visible(showHurt = !showHurt);
        redraw();
    };
    box->name = "hurtBox";
    box->init(1, turn);
    put("hurtTxt", box);
    write("hurtmsg", w("ShowHurt"));
    part("hurtmsg")->on(events::click, turn);
}

// --- The strip ------------------------------------------------------------------------------------------------------

void Candidates::showAllPlayer(const std::string& ids)
{
    const int chosen = tapped_;
    draftAllPlayers = Signing::players(ids);
    redraw();
    if (!pictureOf(chosen))
        return;
    tapped_ = chosen; // he may have cleared a seat for him
    if (chosen != playerId)
        showPlayerInfo(*Player::getSingleKXLPlayer(chosen));
}

void Candidates::redraw()
{
    playerId = tapped_ = 0;
    strip_ = make<Container>();
    const std::vector<Ref<PlayerData>> leftPlayer = shownOf(draftAllPlayers, pos, showHurt);
    for (const Ref<PlayerData>& player : leftPlayer) {
        const Ref<View> picture = make<View>("Draft_Candidate");
        picture->name = "DraftPlayer_" + std::to_string(player->playerid);
        picture->x(strip_->count() * candidateStep);
        const Ref<PlayerFigure> figure = CommonUIGet::getFiledPlayer(player->playerid, {.pos = true, .lock = false});
        figure->name = "figure";
        figure->standOn(*picture, "pos_player");
        ObjUtil::partButton(strip_->add(picture), [this, player] {
            tapped_ = player->playerid;
            showPlayerInfo(*player);
        });
        mark(player->playerid, false);
    }
    dimTheDear();
    strip_->alpha(0);
    Tween::to(strip_, 1, {.alpha = 1});
    pane_->source(strip_);
    sayEmpty("empty", leftPlayer.empty(), w("nobody"));
    if (leftPlayer.empty())
        offerSigning(false);
    else
        showPlayerInfo(*leftPlayer.front());
}

Ref<View> Candidates::pictureOf(int id) const
{
    return strip_ ? strip_->find("DraftPlayer_" + std::to_string(id)).as<View>() : nullptr;
}

bool Candidates::isFree(int id) const
{
    return !Player::getMyPlayerById(id) && !selectPlayers.contains(id);
}

void Candidates::markTaken(int id, bool byUs)
{
    if (!selectPlayers.emplace(id, byUs).second)
        return;
    mark(id, true);
    if (id == playerId)
        offerSigning(false);
}

// Whom the club cannot pay now stands back, in its own turn.
void Candidates::dimTheDear()
{
    for (const Ref<PlayerData>& player : draftAllPlayers)
        if (const Ref<View> picture = pictureOf(player->playerid))
            picture->part("figure")->alpha(ownTurn_ && isFree(player->playerid) && !payable(*player) ? 0.4 : 1);
}

bool Candidates::payable(const PlayerData& player) const
{
    return kind_ == Pool::guided || Signing::lack(player.price) != Signing::Lack::funds;
}

void Candidates::mark(int id, bool slides)
{
    const Ref<View> picture = pictureOf(id);
    if (!picture || isFree(id))
        return;
    picture->button = false;
    picture->part("figure")->filters({StateUtil::grayFilter});
    const auto taken = selectPlayers.find(id);
    if (taken == selectPlayers.end())
        return;
    const Ref<View> sign = picture->add(make<View>("Selected"));
    sign->name = "IsSelectPlayer";
    sign->part("own")->visible(taken->second);
    sign->write("txt", w(taken->second ? "takenByUs" : "taken"));
    if (!slides)
        return;
    sign->y(picture->height());
    Tween::to(sign, 0.5, {.y = 0});
}

void Candidates::showSomebodyFree()
{
    constexpr double seconds = 0.5;
    const double from = pane_->horizontalScrollPosition();
    Ref<DisplayObject> first;
    for (const Ref<PlayerData>& player : shownOf(draftAllPlayers, pos, showHurt)) {
        const Ref<View> picture = isFree(player->playerid) && payable(*player) ? pictureOf(player->playerid) : nullptr;
        if (picture && picture->x() >= from && picture->x() + candidateStep <= from + pane_->width())
            return;
        if (!first)
            first = picture;
    }
    if (!first || pane_->lock)
        return;
    const double to = std::min(first->x(), pane_->maxHorizontalScrollPosition);
    glide_ = Tween::number(this, from, to, seconds,
        [this](double position) { pane_->lock ? glide_->stop() : pane_->horizontalScrollPosition(position); });
}

// --- The card and the pick ------------------------------------------------------------------------------------------

void Candidates::startTurn(bool own)
{
    playerId = 0;
    ownTurn_ = own;
    offerSigning(false);
    write("hint", own ? w(kind_ == Pool::guided ? "guidedHint" : "pickHint") : "");
    dimTheDear();
}

void Candidates::showPlayerInfo(const PlayerData& player)
{
    if (player.playerid == playerId)
        return choosePlayer();
    playerId = player.playerid;
    pictureOf(playerId)->insert(frame_, 0);
    offerSigning(ownTurn_ && (kind_ == Pool::guided || isFree(playerId)));
    tellCost();
    card->show(player);
    onLook(playerId);
}

void Candidates::followMoney()
{
    dimTheDear();
    tellCost();
}

void Candidates::tellCost()
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(playerId);
    if (player && ownTurn_ && kind_ == Pool::ofRoom)
        writeHtml("hint", isFree(playerId) ? costOf(*player) : w("pickHint"));
}

std::string Candidates::costOf(const PlayerData& player) const
{
    const int excess = Signing::overCap(player.price);
    const std::string fee = w("fee", say::millions(player.price));
    return excess > 0 ? fee + w("overCap", say::millions(excess)) : fee;
}

void Candidates::offerSigning(bool offered)
{
    part("SignBtn")->visible(offered);
}

void Candidates::choosePlayer()
{
    onChoose(Player::getSingleKXLPlayer(playerId), isFree(playerId));
}

}
