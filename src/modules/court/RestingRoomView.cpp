#include "modules/court/RestingRoomView.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/util/say.h"
#include "display/Art.h"

namespace court {

RestingRoomView::RestingRoomView(const Acts& acts, Ref<MoveInHand> hand)
    : ListMC("Court_RestingRoomView", "Court")
    , hand_(std::move(hand))
    , mcSelected(art::make("Court_RoomPlayerSelected"))
{
    name = "RestingRoomView";
    mcSelected->name = "mcSelected";
    centre();
    write("title", w("roomTitle"));
    addButton("hireBtn", w("hire"), acts.hire);
    addButton("continueBtn", w("renew"), acts.hire, GeneralBtn::quiet);
    addButton("sellBtn", w("sell"), acts.sell);
    addButton("revokeBtn", w("REVOKE"), acts.sell);

    const Ref<Container> row = make<Container>();
    for (int index = 0; index < Player::ROOM_NUM; ++index) {
        const Ref<View> item = row->add(make<View>("Court_RestingRoomItemView"));
        item->name = "slot" + std::to_string(index);
        item->x(index * (item->width() + 4));
        item->write("mcSelling/txt", w("onSale"));
        ObjUtil::setButton(item);
        item->on(events::press, [this, index, pressed = acts.pressed] {
            select(index);
            pressed();
        });
        itemArr.push_back(item);
    }
    scrollAcross();
    scrollPane->source(row);
    fill({});
    updateItemBg();
}

void RestingRoomView::fill(const List<Ref<TeamPlayerData>>& players)
{
    const int chosen = getSelectPlayer() ? int(getSelectPlayer()->playerId) : 0;
    int place = MoveInHand::noSlot;
    players_ = players.copy();
    for (int index = 0; index < Player::ROOM_NUM; ++index) {
        const Ref<TeamPlayerData> entry = playerAt(index);
        if (entry && entry->playerId == chosen)
            place = index;
        itemArr[index]->put(
            "mcContainer/figure", entry ? CommonUIGet::getFiledPlayer(entry->playerId, {.faceid = entry->faceId}) : nullptr);
        itemArr[index]->write("mcContainer/txtSalary", entry ? say::millions(entry->buyPrice) : "");
    }
    updateSellingIcon(listings_);
    select(place);
}

void RestingRoomView::updateItemBg()
{
    const bool rented = Global::isOpenRoom();
    for (const Ref<View>& item : itemArr) {
        item->part("mcBgYes")->visible(rented);
        item->part("mcBgNo")->visible(!rented);
    }
    part("continueBtn")->visible(rented);
    part("hireBtn")->visible(!rented);
    write("hint", w(rented ? "roomHint" : "roomClosed"));
}

void RestingRoomView::updateSellingIcon(const Listings& listings)
{
    listings_ = listings;
    for (int index = 0; index < Player::ROOM_NUM; ++index)
        itemArr[index]->part("mcSelling")->visible(onSale(index));
    updateButtons();
}

void RestingRoomView::select(int index)
{
    hand_->slot = index;
    hand_->fromRoom = index != MoveInHand::noSlot && (hand_->fromRoom || getSelectPlayer());
    mcSelected->leave();
    if (getSelectPlayer())
        itemArr[index]->add(mcSelected);
    updateButtons();
}

void RestingRoomView::updateButtons()
{
    const bool anybody = bool(getSelectPlayer());
    part("sellBtn")->visible(anybody && IsUnSelling());
    part("revokeBtn")->visible(anybody && !IsUnSelling());
    part("hint")->visible(!anybody);
}

Ref<TeamPlayerData> RestingRoomView::playerAt(int index) const
{
    return index >= 0 && index < players_.count() ? players_[index] : nullptr;
}

bool RestingRoomView::sells() const
{
    return std::ranges::any_of(players_, [this](const auto& entry) { return listings_.hasInRoom(entry->playerId); });
}

bool RestingRoomView::onSale(int index) const
{
    const Ref<TeamPlayerData> entry = playerAt(index);
    return entry && listings_.hasInRoom(entry->playerId);
}

}
