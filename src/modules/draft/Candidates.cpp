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
#include "display/Art.h"
#include "modules/draft/DraftRoomMediator.h"
#include "modules/draft/DraftRules.h"

namespace draft {

namespace {

constexpr const char* positionTabs[] {"", "C", "PF", "SF", "SG", "PG"};
constexpr double candidateStep = 134;

}

Candidates::Candidates(DraftRoomMediator& room)
    : View("Players_Panel", "Draft")
    , card(add(make<DraftPlayerInfoBackMc>()))
    , room_(room)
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
    selector->visible(!room_.inRookie);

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
    draftAllPlayers = Signing::players(ids);
    redraw();
}

void Candidates::redraw()
{
    playerId = 0;
    strip_ = make<Container>();
    const std::vector<Ref<PlayerData>> leftPlayer = shownOf(draftAllPlayers, pos, showHurt);
    for (const Ref<PlayerData>& player : leftPlayer) {
        const Ref<View> picture = make<View>("Draft_Candidate");
        picture->name = "DraftPlayer_" + std::to_string(player->playerid);
        picture->x(strip_->count() * candidateStep);
        const Ref<PlayerFigure> figure = CommonUIGet::getFiledPlayer(player->playerid, {.pos = true, .lock = false});
        figure->name = "figure";
        figure->standOn(*picture, "pos_player");
        ObjUtil::partButton(strip_->add(picture), [this, player] { showPlayerInfo(*player); });
        mark(player->playerid, false);
    }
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

bool Candidates::isMeOrSelectedPlayer(int id) const
{
    return Player::getMyPlayerById(id) || selectPlayers.contains(id);
}

void Candidates::markTaken(int id)
{
    if (!selectPlayers.insert(id).second)
        return;
    mark(id, true);
    if (id == playerId)
        offerSigning(false);
}

void Candidates::mark(int id, bool slides)
{
    const Ref<View> picture = pictureOf(id);
    if (!picture || !isMeOrSelectedPlayer(id))
        return;
    picture->button = false;
    picture->part("figure")->filters({StateUtil::grayFilter});
    if (!selectPlayers.contains(id))
        return;
    const Ref<View> taken = picture->add(make<View>("Selected"));
    taken->name = "IsSelectPlayer";
    taken->write("txt", w("taken"));
    if (!slides)
        return;
    taken->y(picture->height());
    Tween::to(taken, 0.5, {.y = 0});
}

// --- The card and the pick ------------------------------------------------------------------------------------------

void Candidates::showPlayerInfo(const PlayerData& player)
{
    if (player.playerid == playerId)
        return choosePlayer();
    playerId = player.playerid;
    pictureOf(playerId)->insert(frame_, 0);
    offerSigning(room_.inRookie || (room_.ownTurn() && !isMeOrSelectedPlayer(playerId)));
    card->show(player);
    room_.needPrices(playerId);
}

void Candidates::offerSigning(bool offered)
{
    part("SignBtn")->visible(offered);
}

void Candidates::choosePlayer()
{
    room_.choosePlayer(Player::getSingleKXLPlayer(playerId), !isMeOrSelectedPlayer(playerId));
}

}
